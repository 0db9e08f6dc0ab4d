#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/war/ui/WarFigure.h"

#include <deque>

/// Six chests of spoils, of which the player opens one. It holds the first reward whichever he picks; the
/// others then show what he has missed.
class PostWarLottery : public CloseButtonDialog {
public:
    [[nodiscard]] static PostWarLottery* create(std::vector<Reward> rewards) {
        return engine::make<PostWarLottery>(std::move(rewards));
    }
    /// Chests for which there is no reward are empty.
    bool init(std::vector<Reward> rewards);

    void update(float dt) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;

private:
    enum Step { kWaiting, kOpening, kRewardShown, kAllShown };

    [[nodiscard]] WidgetLayout* box(std::size_t chest);
    /// The number of chests when there is none at the point.
    [[nodiscard]] std::size_t findChest(engine::Point point);
    void toOpened();
    void getReward();
    void proOtherBox();
    void showBox(std::size_t chest, std::size_t reward);

    std::vector<Reward> m_rewards;
    std::deque<WarFigure> m_chests;
    std::size_t m_picked = 0;  ///< after `kWaiting`
    Step m_step = kWaiting;
};
