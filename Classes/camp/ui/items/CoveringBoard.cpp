/*
 * Swaps an item's details with the outline beside them, so that one of the two is visible at a
 * time. The swap sits in `setVisible`, and the ways back run through `uncover`.
 */
#include "Classes/camp/ui/items/CoveringBoard.h"

#include "assets/catalogue.h"
#include "Classes/ui/slots/MyItemUIGroupBase.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr engine::Color3B kNoRoomColor{255, 0, 0};

}  // namespace

bool CoveringBoard::init(engine::Node* outline) {
    // Has to be set before anything calls `setVisible`, which uses it without a null test.
    m_outline = outline;
    ItemDetailBoard::init("item_detail");
    addButton("back_btn", image_ui_return_btn, {this, &CoveringBoard::uncover});
    setVisible(false);
    return true;
}

void CoveringBoard::setVisible(bool visible) {
    m_outline->setVisible(!visible);
    ItemDetailBoard::setVisible(visible);
}

void CoveringBoard::onItemGone() {
    uncover();
    restore();
}

MyLabel* CoveringBoard::addNoRoomNote(const std::string& key) {
    MyLabel* note = addText("load_btn", LOC_STR(key), 24, Align::Center);
    note->setColor(kNoRoomColor);
    // Red cannot be read on the board itself.
    UIHelper::addNodeToCenter(
        note, UIHelper::createNineSlice(image_ui_common_board, widget("load_btn")->getContentSize()), -1);
    return hideOnRestore(note);
}

void CoveringBoard::uncover() {
    // A hidden board counts as showing no item, so a second call leaves the focus of the worn
    // group alone.
    const MyItemUIEx* shown = isVisible() ? getUIEx() : nullptr;
    // The outline would go on describing what has lost its frame to the item here.
    if (MyItemUIGroupBase* worn = shown && !shown->isWorn() ? shown->getSwitchGroup() : nullptr) {
        // For an item that is not worn, the switch group is the one on the outline; its focus and
        // its board are cleared together.
        worn->setActiveUI(nullptr);
        if (MyItemUIBoard* board = worn->getMyUIBoard()) board->restore();
    }
    setVisible(false);
}
