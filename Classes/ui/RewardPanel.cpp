/*
 * Shows a list of rewards with one `RewardPair` for each, on top of `ListOf`. `setData` notes the
 * coin reward and drops empty entries before handing the list on; `fill` turns one reward into its
 * pair.
 */
#include "Classes/ui/RewardPanel.h"

#include "Classes/configs/ClassType.h"
#include "Classes/utils/render/ResourceDataHelper.h"

RewardPanel* RewardPanel::create(engine::Size size, unsigned columns) {
    return engine::make<RewardPanel>(size, columns);
}

RewardPanel* RewardPanel::addTo(engine::Node* parent, unsigned columns) {
    RewardPanel* panel = create(parent->getContentSize(), columns);
    parent->addChild(panel);
    return panel;
}

bool RewardPanel::init(engine::Size size, unsigned columns) {
    const bool bitmapFont = true;
    return ListOf::init(size, {.layout = "rewardPair", .columns = columns}, bitmapFont);
}

void RewardPanel::setData(std::vector<Reward> rewards) {
    // Reset first, so a list without coins does not keep the amount of the one before.
    m_coinReward = 0;
    for (const Reward& reward : rewards) {
        if (reward.getType() == ClassType::coin.id) m_coinReward = reward.getCount();
    }
    // Only exact zeros go; a negative count stays and is shown as a loss.
    std::erase_if(rewards, [](const Reward& reward) { return reward.getCount() == 0; });
    ListOf::setData(std::move(rewards));
}

void RewardPanel::fill(RewardPair& pair, const Reward& reward) {
    bool isClass = false;
    const ImageData* icon = ResourceDataHelper::getItemUIImageData(reward.getType(), &isClass);
    // Classes are shown as "x3", other items as "+3" unless `m_useProductSign` is set.
    pair.setData(reward.getType(), icon, reward.getCount(), isClass || m_useProductSign);
}
