/*
 * Shows one chosen item at a time, with a description that scrolls and, if the layout has room, a
 * name and a picture. The parts are built once and refilled by show, which first empties the board
 * with restore and then fills it from the item's action object. That object, m_action, is what the
 * buttons share: they act on the item shown when they are pressed, not on one fixed when they were
 * made.
 */
#include "Classes/ui/slots/ItemDetailBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/slots/MyItemUI.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

void addSized(engine::Node* box, engine::Sprite* picture, float margin) {
    const engine::Size size = picture->getContentSize();
    // The longer side decides, so that neither exceeds the box's height less the margin: a box 90
    // high with a margin of 10 scales a picture of 160 by 100 by 0.5, to 80 by 50.
    picture->setScale((box->getContentSize().height - margin) / std::max(size.width, size.height));
    UIHelper::addNodeToCenter(box, picture);
}

}  // namespace

bool ItemDetailBoard::init(const std::string& layout) {
    setRootLayout(layout);
    // A layout without an icon gets no head, and the later checks of m_name tell the two kinds
    // apart.
    if (findWidget("icon")) {
        UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board);
        addHead();
        addDescription("attr_desc");
    } else {
        addDescription("desc");
    }
    return true;
}

// Name and description stand on dark wells: the colours of qualities and effects need that.
void ItemDetailBoard::addHead() {
    setBackground("name", image_ui_common_board);
    m_name = addText("text", "", 24, Align::Left);
    addPicture("icon", image_ui_board_bg_small);
    // An empty node between the two pictures of the icon, so that the item can change without
    // touching either.
    m_picture = put("icon", engine::make<engine::Node>());
    m_picture->setPosition({});
    m_picture->setContentSize(widget("icon")->getContentSize());
    addPicture("icon", image_ui_commonframe_coarse);
}

void ItemDetailBoard::addDescription(const std::string& name) {
    setBackground(name + "_bg", image_ui_common_board);
    m_description = engine::make<engine::Layer>();
    m_description->setCascadeOpacity(true);
    m_description->setContentSize(widget(name)->getContentSize());
    m_scroll = MyScrollView::addTo(widget(name), m_description);
    m_scroll->setBounceable(false);
    m_emptyNote = addText(name + "_bg", LOC_STR("str_nothing_chosen"), 22, Align::Center);
}

RectTextButton* ItemDetailBoard::addActionButton(const std::string& name, const std::string& key,
                                                 void (MyItemUIEx::*act)()) {
    return hideOnRestore(addTextButton(name, key, [this, act] {
        // The local reference keeps the action alive while it runs, since it may lead to restore,
        // which drops m_action.
        if (const engine::Ref<MyItemUIEx> action = m_action) (action.get()->*act)();
    }));
}

void ItemDetailBoard::showItem(MyItemState* slot) {
    // A null slot, or one that is not a MyItemUI, clears the board.
    const auto* source = dynamic_cast<MyItemUI*>(slot);
    show(source ? source->getUIEx() : nullptr);
}

void ItemDetailBoard::show(const engine::Ref<MyItemUIEx>& action) {
    const engine::Ref<MyItemUIEx> shown = action;  // it may be our own, which `restore` forgets
    // This and the height must be read before restore wipes them. Showing the same item again at
    // the same height keeps the reader's place in the text; anything else scrolls to the top.
    const bool isNews = !m_action || !shown || !m_action->getItem().isSameAs(shown->getItem());
    const float height = m_description->getContentSize().height;
    restore();
    if (!shown) return;
    m_action = shown;
    m_emptyNote->setVisible(false);
    if (m_name) setNameAndIcon(m_action->getItem());
    showButtons(*m_action);
    m_action->showInfo(m_description, this);
    if (isNews || m_description->getContentSize().height != height) m_scroll->scrollToTop();
}

void ItemDetailBoard::setNameAndIcon(const BattleItem& item) {
    const auto* equipment = dynamic_cast<const HeroEquipItem*>(&item);
    const QualityType* quality = equipment ? equipment->getQualityType() : nullptr;
    m_name->setString(kindOf(item) == ItemKind::Gift ? LOC_STR("str_gift") : m_action->getItemName());
    m_name->setColor(EquipItemUIEx::getQuailityColor(quality));
    // The back is added before the icon so that it lies beneath, and its smaller margin leaves a
    // rim visible around it.
    if (engine::Sprite* back = EquipItemUIEx::createQualityFrame(quality)) addSized(m_picture, back, 10);
    addSized(m_picture, UIHelper::createItemIcon(item.getLookID()),
             kindOf(item) == ItemKind::Skill ? 16 : 20);
}

void ItemDetailBoard::restore() {
    MyItemUIBoard::restore();
    m_action = nullptr;
    if (m_name) {
        m_name->setString("");
        m_picture->removeAllChildren();
    }
    m_description->removeAllChildren();
    m_emptyNote->setVisible(true);
    // These nodes are hidden, not removed, so they can serve the next item.
    for (const engine::Ref<Node>& node : m_perItem)
        node->setVisible(false);
}
