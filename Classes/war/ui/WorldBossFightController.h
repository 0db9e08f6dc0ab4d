#pragma once

#include "Classes/war/ui/FightController.h"

/// An attack on the world boss, who has what life the other players have left it. It ends when the time is
/// up, and what counts is the damage done.
class WorldBossFightController : public FightController {
public:
    void initWarData(std::shared_ptr<WarInfoData> record) override;
    void setUILayout() override;
    void update(float dt) override;
    void hideAllUI() override;

protected:
    void showPrepareUILayout() override;
    void showFightingUILayout() override;
    void onMsg_WarStart() override;
    Json::Value packageWarStart() override;
    Json::Value packageWarEnd() override;
    void onWarStartError(NetResponse* reply) override;
    void onWarEndFailed(NetResponse* reply) override;
    void showWarResultDialog() override;
    void leaveBattle() override { quitToCampScene(); }

private:
    void addTimer();
    void countDown(float seconds);
    void updateTime(int seconds);
    void startWarning();
    /// Another player has slain the boss.
    static void tellOfDeadBoss(const BoxAnswer& onClosed);
    void quitToCampScene();
    void onQuitToCampScene(int /*button*/, void* /*value*/) { quitToCampScene(); }

    float m_bossStartHp = 0;
    engine::Node* m_timer = nullptr;  ///< runs while it is visible
    MyLabel* m_timerLabel = nullptr;
    int m_timeLeft = 0;
    float m_timeAcc = 0;  ///< seconds since that last fell
};
