/*
 * Lines up text buttons from left to right and puts count badges on their upper right corners.
 * `addTab` works out a button's place from the number of tabs so far and hands button, handler and
 * page to `TabBar`.
 */
#include "Classes/ui/controls/MyNewsBoyTab.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ViewUtil.h"

namespace {

constexpr float kFontSize = 28;
constexpr float kOverlap = 3;  // of the buttons with the page's edge
constexpr engine::Point kBadgeInset{5, 0};

}  // namespace

MyNewsBoyTab* MyNewsBoyTab::create(engine::Size size, bool) {
    return engine::make<MyNewsBoyTab>(size);
}

void MyNewsBoyTab::addTab(const std::string& text, const Handler& opened, engine::Node* page,
                          engine::Point offset) {
    auto* button = engine::make<TabButton>(image_ui_newsboy_tabbtn_unsel, image_ui_newsboy_tabbtn_sel, true,
                                           MyLabel::create(text, kFontSize), 0.0f);
    // Counted before `addButton`, so the third button starts two widths along. The offset's y is
    // not used.
    button->setPosition({offset.x + static_cast<float>(countTabs()) * button->getContentSize().width,
                         getContentSize().height - kOverlap});
    addButton(button, kPagesDepth + 1, opened, page);
}

void MyNewsBoyTab::setBadge(std::size_t index, int count) {
    TabButton* button = getTabBtns().at(index);
    // The old badge goes first, or a new count would be put on top of it.
    UIHelper::removeSubscrpit(button);
    if (count > 0)
        UIHelper::addSubscriptWithNum(button, count,
                                      pointInSize(button->getContentSize(), 1, 1) - kBadgeInset);
}
