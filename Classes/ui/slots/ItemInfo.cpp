/*
 * Builds the text block that describes an item. The add methods only collect nodes in `m_lines`,
 * made to the width of the column widget; none of them has a place yet. `formAllInfo` then stacks
 * them, derives the height from them and hands the block to its parent, so every line has to be
 * added before that call.
 */
#include "Classes/ui/slots/ItemInfo.h"

#include "Classes/configs/Reward.h"

#include <ranges>

namespace {

constexpr float kRewardSize = 40;

}  // namespace

bool ItemInfo::init() {
    setRootLayout("item_info");
    return true;
}

MyLabel* ItemInfo::addLine(const std::string& text, engine::Color3B color, float fontSize) {
    MyLabel* label = MyLabel::create(text, fontSize, false, column()->getWidth());
    label->setColor(color);
    m_lines.emplace_back(label);
    return label;
}

void ItemInfo::addRichText(const std::string& text) {
    m_lines.emplace_back(UIHelper::AnalysisTextToLayer(text, column()->getWidth(), 20));
}

void ItemInfo::addRewards(const std::vector<Reward>& rewards) {
    m_lines.emplace_back(giftContent(rewards, column()->getWidth()));
}

void ItemInfo::formAllInfo(engine::Node* parent) {
    float height = LABEL_PADDING;
    for (const engine::Ref<Node>& line : m_lines | std::views::reverse) {
        line->setAnchorPoint({});
        line->setPosition({column()->getPositionX(), height});
        addChild(line, 1);
        height += line->getContentSize().height + LABEL_PADDING;
    }
    m_lines.clear();
    setHeight(height);
    parent->setContentSize(getContentSize());
    parent->addChild(this);
}

engine::Node* ItemInfo::giftContent(const std::vector<Reward>& rewards, float width) {
    auto* block = engine::make<engine::Node>();
    block->setCascadeOpacity(true);
    const float height =
        kRewardSize * static_cast<float>(UIHelper::calRowCount(static_cast<int>(rewards.size()), 2));
    block->setContentSize({width, height});
    for (std::size_t i = 0; i < rewards.size(); ++i) {
        // Fills left to right, then down. In a block 80 high, reward 2 falls in column 0 of row 1,
        // its middle at 80 - 1.5 * 40 = 20.
        const engine::Point left{static_cast<float>(i % 2) * width / 2,
                                 height - (static_cast<float>(i / 2) + 0.5f) * kRewardSize};
        engine::Sprite* icon = UIHelper::createItemIcon(rewards[i].getType());
        UIHelper::shrinkToFit(icon, {kRewardSize, kRewardSize});
        icon->setPosition(left + engine::Point{kRewardSize / 2, 0});
        block->addChild(icon);

        MyLabel* count = MyLabel::create("X " + std::to_string(rewards[i].getCount()), 20);
        count->setAnchorPoint({0, 0.5f});
        count->setPosition(left + engine::Point{kRewardSize + 4, 0});
        block->addChild(count);
    }
    return block;
}
