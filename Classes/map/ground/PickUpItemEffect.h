#pragma once

#include "engine/stage/Node.h"

class ImageData;

/// An item's icon and how many were gained. It rises, fades and removes itself.
class PickUpItemEffect : public engine::Node {
public:
    /// Without a picture there is only the number.
    bool init(engine::Point place, int itemId, const ImageData* image, int count);
};
