/*
 * Draws one cell that holds an item, its count and any marks over it. `init` builds the fixed
 * parts from a layout, and `addTo` makes the finished stand the face of a button. Both `setData`
 * overloads go through `show`, which empties the cell first, so whatever is laid on top has to be
 * added after it.
 */
#include "Classes/camp/ui/items/ItemStand.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/MaterialFeed.h"
#include "Classes/camp/ui/items/WorkshopPiece.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/ui/slots/EquipItemUIEx.h"

namespace {

constexpr float kHighlightRim = 10;  // no wider than what lists leave free beside their cells
constexpr float kPressedScale = 1.06f;

}  // namespace

ItemStand* ItemStand::addTo(engine::Node* widget, const char* layout, Handler tapped) {
    auto* stand = engine::make<ItemStand>(layout);
    CCScaleButton* button = CCScaleButton::create(image_ui_item_empty, std::move(tapped));
    // The button is created with a placeholder picture, which the stand then replaces; taps go to
    // the button.
    button->setNormalImage(stand);
    button->setScaleParam(kPressedScale);
    stand->addButton(widget, button);
    return stand;
}

bool ItemStand::init(const char* layout) {
    setRootLayout(layout);
    // The layout chooses the look: one with a "frame" widget gets the empty-item picture and a big
    // frame, any other the plain board.
    addPicture("back", findWidget("frame") ? image_ui_item_empty : image_ui_strengthen_itenboard);
    if (findWidget("frame")) addPicture("frame", image_ui_commonframe_big);
    const engine::Size back = widget("back")->getContentSize();
    // The rim sticks out on both sides: a back 100 wide gets a highlight of 100 + 2 * 10 = 120.
    m_highlight =
        UIHelper::createNineSlice(image_ui_sel_yellow_big, {57, 56, 1, 1},
                                  {back.width + 2 * kHighlightRim, back.height + 2 * kHighlightRim});
    put("highlight", m_highlight)->setVisible(false);
    return true;
}

void ItemStand::setData(const WorkshopPiece& piece) {
    show(piece ? piece.look->id : 0);
    // This has to follow `show`, which would otherwise remove the quality frame along with the old
    // icon.
    if (piece) put("icon", EquipItemUIEx::createQualityFrame(piece.quality), Align::Center, -1);
}

void ItemStand::setData(const stMaterial& material) {
    show(material.id, std::to_string(material.count));
}

// An id of 0 or less just leaves the cell empty, even when a count is given. Null is returned then
// too, so callers must check before they use the label.
MyLabel* ItemStand::show(int itemId, const std::string& count) {
    for (const char* name : {"icon", "count", "marks"})
        widget(name)->removeAllChildren();
    if (itemId <= 0) return nullptr;
    engine::Sprite* icon = UIHelper::createItemIcon(itemId);
    UIHelper::shrinkToFit(icon, widget("icon")->getContentSize());
    put("icon", icon);
    if (count.empty()) return nullptr;
    put("count", UIHelper::createNineSlice(image_count_back, widget("count")->getContentSize()));
    return addLabel("count", count, 20);
}

void ItemStand::addMark(const ImageData& image, Align align) {
    addPicture("marks", image, align);
}
