/*
 * Fills a dialog with the localized rules, stacked in one column that scrolls. The backgrounds are
 * set first, then the list gets its text.
 */
#include "mystery/MysteryRuleDialog.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/utils/CCLocalizedString.h"

#include <ranges>

namespace {

constexpr float kGap = 10;

}  // namespace

bool MysteryRuleDialog::init() {
    if (!CloseButtonDialog::init("mystery_rule_dialog", "str_mystery_rule")) return false;
    setBackground("content_back", image_ui_savelineup_board);
    setBackground("content", image_ui_forge_showbaord);
    initRuleText(widget("content_list"));
    return true;
}

void MysteryRuleDialog::initRuleText(WidgetLayout* list) {
    auto* column = engine::make<engine::Node>();
    column->setCascadeOpacity(true);
    const std::vector<std::string> rules = LOC_STR_ARRAY("array_mysteryrule");
    float height = 0;
    // Goes from the last rule to the first because y grows upwards. If the last is 30 high and the
    // one before it 50, they lie at 0 and 40, and the column is 100 high with the gap on top.
    for (const std::string& rule : rules | std::views::reverse) {
        MyLabel* label = MyLabel::create(rule, 24, false, list->getWidth());
        label->setColor(Colors::kInk);
        label->setAnchorPoint({});
        label->setPositionY(height);
        column->addChild(label);
        height += label->getRealSize().height + kGap;
    }
    column->setContentSize({list->getWidth(), height});
    MyScrollView::addTo(list, column);
}
