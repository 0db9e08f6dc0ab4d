#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class Reward;

/// The description of an item: lines from the top down. For `MyItemUIEx::showInfo`:
///
///     ItemInfo* info = ItemInfo::create();
///     info->addLine(effect, ItemInfo::kEffectColor);
///     info->formAllInfo(parent);
class ItemInfo : public MyWidgetLayer {
public:
    static constexpr float LABEL_PADDING = 10;
    static constexpr engine::Color3B kPlainColor{255, 255, 255};
    static constexpr engine::Color3B kEffectColor{0, 153, 255};

    [[nodiscard]] static ItemInfo* create() { return engine::make<ItemInfo>(); }
    bool init();

    /// Wrapped.
    MyLabel* addLine(const std::string& text, engine::Color3B color = kPlainColor, float fontSize = 20);
    /// See `UIHelper::AnalysisTextToLayer`.
    void addRichText(const std::string& text);
    void addRewards(const std::vector<Reward>& rewards);
    /// Stacks the lines, and becomes a child of the parent, which takes its size.
    void formAllInfo(engine::Node* parent);

    /// Icons with their counts, two in a row.
    [[nodiscard]] static engine::Node* giftContent(const std::vector<Reward>& rewards, float width);

private:
    [[nodiscard]] WidgetLayout* column() { return widget("level_limited"); }

    std::vector<engine::Ref<engine::Node>> m_lines;
};
