#include "Classes/ui/controls/MyNewsBoyTab.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"

namespace {

constexpr float kFontSize = 28;
constexpr float kOverlap = 3;  // of the buttons with the page's edge

}  // namespace

MyNewsBoyTab* MyNewsBoyTab::create(engine::Size size, bool) {
    return engine::make<MyNewsBoyTab>(size);
}

void MyNewsBoyTab::addTab(const std::string& text, const Handler& opened, engine::Node* page,
                          engine::Point offset) {
    auto* button = engine::make<TabButton>(image_ui_newsboy_tabbtn_unsel, image_ui_newsboy_tabbtn_sel, true,
                                           MyLabel::create(text, kFontSize), 0.0f);
    button->setPosition({offset.x + static_cast<float>(countTabs()) * button->getContentSize().width,
                         getContentSize().height - kOverlap});
    addButton(button, kPagesDepth + 1, opened, page);
}
