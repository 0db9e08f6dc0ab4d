/*
 * Fills a row of cells, each with a reward's picture and its count. No rewards become one cell
 * without a value, which hides its count and ignores taps.
 */
#include "Classes/map/layer/MapTasksAwardList.h"

#include "assets/catalogue.h"

bool MapTasksAwardsBoard::init() {
    AwardsBoard::init();
    addPicture("count", image_ui_num_board);
    m_count = addLabel("count", "", 20);
    return true;
}

void MapTasksAwardsBoard::setData(const std::optional<Reward>& reward) {
    widget("count")->setVisible(reward.has_value());
    AwardsBoard::setData(reward ? std::optional(reward->getType()) : std::nullopt);
    // Without a reward the old text may stay, since the board that carries it is hidden.
    if (reward) m_count->setString(std::to_string(reward->getCount()));
}

bool MapTasksAwardList::init(engine::Size size) {
    setOnTap({this, &MapTasksAwardList::explain});
    return ListOf::init(size, {.layout = AwardsBoard::kLayout, .pitch = 1.1f, .horizontal = true});
}

void MapTasksAwardList::setData(const std::vector<Reward>& rewards) {
    using Items = std::vector<std::optional<Reward>>;
    // `Items(1)` holds a single empty optional; otherwise each reward is wrapped in one.
    ListOf::setData(rewards.empty() ? Items(1) : Items(rewards.begin(), rewards.end()));
}

void MapTasksAwardList::explain(const std::optional<Reward>& reward) {
    if (reward) UIHelper::showItemToast(reward->getType());
}
