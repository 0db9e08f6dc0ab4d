#pragma once

#include "Classes/ui/HudLayer.h"

class CampLayer;

/// The camp's HUD, and the place from which its dialogs are opened, by its own buttons and by the buildings.
///
/// In a friend's camp it has only his name and the way home; every other button is null there. It gets frames
/// and touches from the camp layer. Badges and arrows are in CampUIBadges.cpp.
class CampUI : public HudLayer {
public:
    /// On the board under `MyProtocal::kBackCampType`: what the player was doing when he left his camp.
    enum BackCampType { kNothing = 0, kVisit = 1, kComparison = 2, kRevenge = 3, kMapFinished = 4 };

    [[nodiscard]] static CampUI* create(CampLayer* camp) { return engine::make<CampUI>(camp); }
    bool init(CampLayer* camp);
    void onEnter() override;
    void update(float seconds) override;

    // --- Opening; some first check the player's level, or ask the server ---
    void startRecruit();
    void startForge();
    void startTent();
    void startUnitlab();
    void startStore();
    void startGiftExchange();
    void startUnion();
    void startCrusade();
    void startTasks() { taskBtnCallback(); }

    [[nodiscard]] CCScaleButton* getMailBtn() const { return m_mail; }
    [[nodiscard]] CCScaleButton* getTaskBtn() const { return m_tasks; }
    /// Also null when there were no activities as the camp was entered.
    [[nodiscard]] CCScaleButton* getActivityBtn() const { return m_activity; }
    [[nodiscard]] CCScaleButton* getMapBtn() const { return m_map; }
    [[nodiscard]] CCScaleButton* getBagBtn() const { return m_bag; }
    [[nodiscard]] CCScaleButton* getFriendsBtn() const { return m_friends; }
    [[nodiscard]] CCScaleButton* getPvpBtn() const { return m_pvp; }

    /// The buttons of map and arena are grey until these open. Own camp only.
    void updateClosedButtons();
    /// Takes away the arrow that beginners get on a button, and one that is about to come.
    void stopClickBtnGuide();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    [[nodiscard]] bool isVisit() const;
    void addVisitBar();
    void addButtons();

    void initAfterEnterCampScene();
    /// False when none waits.
    bool showPopUpMail();
    void resumeErrand(int errand);

    void backToMyCampCallback();
    void onOpenPvpDiag();
    void pvpRankInfoNetCallback(NetResponse* reply);
    void pvpChallengeInfoNetCallback(NetResponse* reply);
    void openPvpDiagWhenComplete();

    // --- CampUIBadges.cpp ---
    void updateSubscripts() override;
    [[nodiscard]] int countTasks() const override;
    void listenForDialogs();
    void delayShowClickBtnGuide(float seconds);
    void showClickBtnGuide();
    /// The one that a player of this level should tap, or null.
    [[nodiscard]] CCScaleButton* getGuidedButton() const;

    CampLayer* m_camp = nullptr;
    ScaleSuperscriptButton* m_map = nullptr;
    CCScaleButton* m_pvp = nullptr;

    NetRequest m_ranking;
    NetRequest m_rivals;
    bool m_hasArrived = false;
    bool m_showsArrow = false;
};
