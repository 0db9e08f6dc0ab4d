#pragma once

#include "engine/sprites/Sprite.h"

class ImageData;

/// The picture of an item, with the badge of a piece, in a room of its own: a side that is too long is
/// squeezed, the other stays.
class ItemIcon : public engine::Sprite {
public:
    /// `type` is the item's id. Without a picture it shows nothing and has no size.
    [[nodiscard]] static ItemIcon* create(engine::Size room, int type = 0, const ImageData* image = nullptr);
    bool init(engine::Size room, int type, const ImageData* image);

    void show(int type, const ImageData* image);

private:
    engine::Size m_room;
};
