#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class TypeCountData;

/// The reward for the day's first login, among those of the other days of its cycle.
///
/// It has no close button, and stays for as long as the player's data say that the reward waits.
class LoginReward : public CloseButtonDialog {
public:
    [[nodiscard]] static LoginReward* create() { return engine::make<LoginReward>(); }
    bool init();
    void refresh() override;

private:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override {}
    void addGreeting(const TypeCountData& reward);
    /// Days count from 0.
    void addDay(int day, int today, const TypeCountData& reward);

    void getReward();
    void login_rewNetCallBack(NetResponse* reply);
};
