/*
 * Shows one item's picture at a time and shrinks it to fit the room; `show` can be called again
 * for another item.
 */
#include "Classes/ui/controls/ItemIcon.h"

#include "Classes/utils/render/ResourceDataHelper.h"

ItemIcon* ItemIcon::create(engine::Size room, int type, const ImageData* image) {
    return engine::make<ItemIcon>(room, type, image);
}

bool ItemIcon::init(engine::Size room, int type, const ImageData* image) {
    m_room = room;
    show(type, image);
    return true;
}

void ItemIcon::show(int type, const ImageData* image) {
    // Children left from the previous item would otherwise stay on the new one.
    removeAllChildren();
    if (image) {
        ResourceDataHelper::createSpirte(*image, this);
        ResourceDataHelper::setPieceUISprite(this, type);
    } else {
        setFrame(nullptr);
    }
    const engine::Size size = getContentSize();
    // Each side is scaled alone and never enlarged: 120 by 60 in a room of 80 by 80 becomes 80 by
    // 60.
    setScaleX(size.width > m_room.width ? m_room.width / size.width : 1);
    setScaleY(size.height > m_room.height ? m_room.height / size.height : 1);
}
