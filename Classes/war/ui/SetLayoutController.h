#pragma once

#include "Classes/war/ui/WarController.h"

/// Where the player places the guard of his camp: a battle that never starts. A change is saved ten seconds
/// later, or when he leaves.
class SetLayoutController : public WarController {
public:
    [[nodiscard]] static SetLayoutController* create() { return engine::make<SetLayoutController>(); }
    void initWarData(std::shared_ptr<WarInfoData> record) override;
    void setUILayout() override;
    /// Hides the half of the field where an enemy would stand. After `setUILayout`.
    void setDenseFog();
    /// For when the scene has its guide layer.
    void showGuardTooWeakGuide();
    void refresh() override;
    void update(float dt) override;

    /// Whether there is a change that the server has not confirmed.
    [[nodiscard]] bool getLayoutChanged() const { return m_changes != m_savedChanges; }
    [[nodiscard]] CCScaleButton* getTotemBtn() const { return m_totemButton; }

private:
    void initMsgListener() override;
    void showPrepareUILayout();

    void onSelfLayoutChanged() { ++m_changes; }
    void onTotemChanged();
    void onMsg_UpdateHeroLook();
    void onMsg_WarQuit();

    [[nodiscard]] Json::Value packageGuard() const;
    /// The player waits for the one with which he leaves.
    void commitGuardLayout(bool isLeaving);
    /// Until the server has it, even if he plays on without this screen.
    void keepGuard() const;
    void onGuardLayoutSaved(NetResponse* reply);
    void commitGuardLayoutNetCallback(NetResponse* reply);
    void onLeavingFailed(NetResponse* reply);
    void leave();

    void initDragHeroTutoData();
    void initClickTotemBtnTutoData();
    void initClickQuitBtnTutoData();

    CCScaleButton* m_totemButton = nullptr;
    NetRequest m_commit;
    // Counted, since the player goes on while a save is on its way.
    int m_changes = 0;
    int m_sentChanges = 0;
    int m_savedChanges = 0;
    float m_commitTimer = 0;
    std::vector<int> m_heroLook;  // as it is drawn
    bool m_wasKeptFromLeaving = false;
};
