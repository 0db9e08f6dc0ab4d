/*
 * Stacks tab buttons from the top down along the right edge. Both forms of `addTab` build a
 * button, with an icon or a text, and leave its place and its entry in `TabBar` to `addBelow`.
 * Pages are switched by visibility once they have been opened.
 */
#include "Classes/ui/controls/MyPolymerizerTab.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

namespace {

constexpr float kFontSize = 28;
constexpr float kIconShift = 10;  // the back's left edge lies under the dialog's board

}  // namespace

MyPolymerizerTab* MyPolymerizerTab::create(engine::Size size, bool) {
    return engine::make<MyPolymerizerTab>(size);
}

void MyPolymerizerTab::addTab(const ImageData& icon, const Handler& opened, engine::Node* page,
                              engine::Point offset) {
    addBelow(engine::make<TabButton>(image_tab_unsel_back, image_tab_sel_back, true,
                                     ResourceDataHelper::createSpirte(icon), kIconShift),
             opened, page, offset);
}

void MyPolymerizerTab::addTab(const std::string& text, const Handler& opened, engine::Node* page,
                              engine::Point offset) {
    addBelow(engine::make<TabButton>(image_tab_unsel_back, image_tab_sel_back, false,
                                     MyLabel::create(text, kFontSize), 0.0f),
             opened, page, offset);
}

void MyPolymerizerTab::addBelow(TabButton* button, const Handler& opened, engine::Node* page,
                                engine::Point offset) {
    const engine::Size size = button->getContentSize();
    // One more than the tabs so far, since y is the button's lower edge: in a height of 400 the
    // third button of 80 stands at 160.
    const float y = getContentSize().height - static_cast<float>(countTabs() + 1) * size.height;
    button->setPosition(engine::Point{getContentSize().width - size.width, y} + offset);
    addButton(button, 0, opened, page);
}

void MyPolymerizerTab::openPage(engine::Node& page) {
    // `closePage` only hides a page, so one that is opened again has to be made visible here.
    page.setVisible(true);
    TabBar::openPage(page);
}
