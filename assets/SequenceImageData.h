#pragma once

#include "assets/ImageData.h"
#include "engine/base/Geometry.h"

/// A part of an atlas that holds the frames of an animation, in rows.
class SequenceImageData : public ImageData {
public:
    SequenceImageData(const char* path, const char* type, const char* name, const ImageData* parent, int x,
                      int y, int w, int h, int frameCount);

    int frameCount;
    std::vector<engine::Rect> frames;  ///< in the order of playing, pixels of the atlas
};
