#pragma once

#include "engine/stage/Node.h"

#include <vector>

class CampTiledLayer;
class ImageData;

namespace engine {
class ParallaxNode;
class Sprite;
}  // namespace engine

/// The landscape behind the camp's buildings: strips that move the slower the farther they are, and the
/// clouds.
class CampBackGround : public engine::Node {
public:
    static constexpr float kTotalWidth = 4096;

    /// Adds itself and its strips to the landscape.
    static CampBackGround* create(engine::ParallaxNode* landscape) {
        return engine::make<CampBackGround>(landscape);
    }
    bool init(engine::ParallaxNode* landscape);
    /// Lets the clouds drift.
    void update(float seconds) override;

    /// These have their places on the screen. The rays are counted from the uppermost, 0.
    [[nodiscard]] static engine::Sprite* getSun();
    [[nodiscard]] static engine::Sprite* getSunshine(int index);

private:
    void creatBackLayers();
    /// `ratio` is its share of the landscape's speed.
    CampTiledLayer* addStrip(const ImageData& image, float ratio, float y);
    void addSunshine(int index);
    void addRandomCloud();

    engine::ParallaxNode* m_landscape = nullptr;
    CampTiledLayer* m_sky = nullptr;
    std::vector<engine::Node*> m_clouds;
    float m_cloudSpeed = 0;
};
