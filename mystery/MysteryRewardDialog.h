#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/ui/CloseButtonDialog.h"

#include <optional>

/// Shows the treasure that comes next in the mystery land. It has no close button: it goes when that has been
/// claimed, also when no reply tells so.
class MysteryRewardDialog : public CloseButtonDialog {
public:
    bool init();
    void refresh() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;

private:
    void setRewardData();
    void claim();
    void claimNetCallback(NetResponse* reply);

    /// The claim's reply has replaced it in the player's data by the time that it rises.
    std::optional<Reward> m_reward;
    int m_nodeId = 0;
};
