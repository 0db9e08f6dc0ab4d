#pragma once

#include "engine/stage/Node.h"
#include "skeleton/AnimItem.h"

#include <vector>

class ImageData;

/// One strip of the camp's landscape: a picture that is repeated, or stretched, to a width.
///
/// The catalogue marks such pictures as "repeated", so that no joint shows.
class CampTiledLayer : public engine::Node {
public:
    [[nodiscard]] static CampTiledLayer* create(const ImageData& image, float width, bool stretch = false) {
        return engine::make<CampTiledLayer>(image, width, stretch);
    }
    bool init(const ImageData& image, float width, bool stretch);
    void update(float seconds) override;

    /// Stretches a picture that is lower than this. Call it before anything is added to the strip.
    void fillUpTo(float height);
    /// Has a skeleton play on every tile, at the place of a layout's widget. Nothing without that widget.
    void addAnimation(const std::string& layout, const std::string& widgetName, const ResourceData& skeleton);
    [[nodiscard]] float getLayerWidth() const { return getContentSize().width; }

private:
    float m_tileWidth = 0;
    int m_tileCount = 1;
    std::vector<engine::Ref<AnimItem>> m_animations;
};
