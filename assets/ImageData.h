#pragma once

#include "assets/ResourceData.h"

/// A picture: a file of its own, or a part of an atlas.
///
/// A part of an atlas has no path; its name is that of its sprite frame.
class ImageData : public ResourceData {
public:
    ImageData(const char* path, const char* type, const char* name, const ImageData* parent, int x, int y,
              int w, int h)
        : ResourceData(path ? path : "", type, name), parent(parent), x(x), y(y), w(w), h(h) {}

    /// Null when there is no picture of this name.
    [[nodiscard]] static const ImageData* find(const std::string& name) {
        return dynamic_cast<const ImageData*>(GetResourceDataByNameAndType(name.c_str(), "image"));
    }

    /// The file that its pixels lie in.
    [[nodiscard]] const std::string& getTexturePath() const { return parent ? parent->loadPath : loadPath; }

    const ImageData* parent;  ///< the atlas; null for a picture file
    /// In pixels of the atlas from its top left.
    int x, y, w, h;
};
