/*
 * Builds the camp's landscape once, from the sky forward, and afterwards only moves the clouds.
 * Strips and sun rays are handed to the parallax node, each with its share of the scrolling; the
 * clouds hang on the sky strip, so creatBackLayers has to run before addRandomCloud.
 */
#include "Classes/camp/CampBackGround.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampTiledLayer.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/ParallaxNode.h"

#include <cmath>
#include <numbers>

namespace {

constexpr float kSkyY = 173;
constexpr float kSunRadius = 85;
constexpr int kSunshineOpacity = 150;

// Clouds begin on a grid.
constexpr float kLowestCloud = 500;
constexpr engine::Size kCloudGrid{50, 80};
constexpr float kCloudChance = 0.1f;
constexpr float kCloudPictures = 3;

engine::Size screen() {
    return ScreenLayout::getVisibleRect().size;
}

}  // namespace

bool CampBackGround::init(engine::ParallaxNode* landscape) {
    m_landscape = landscape;
    landscape->addChild(this);
    creatBackLayers();
    addRandomCloud();
    return true;
}

void CampBackGround::creatBackLayers() {
    m_sky = addStrip(image_camp_bluesky, 0, kSkyY);
    // The sky starts at 173, so it has to cover only the rest of the screen's height.
    m_sky->fillUpTo(screen().height - kSkyY);
    // The first ray lies directly on the sky, the second behind the forest, as the layers are
    // added from the farthest to the nearest.
    addSunshine(0);
    addStrip(image_camp_castle_back, 0.1f, 268)
        ->addAnimation("camp_castle_layout.json", "airship", spine_camp_airship);
    addStrip(image_camp_hillside_back, 0.3f, 291);
    addSunshine(1);
    addStrip(image_camp_forest_back, 0.6f, 341);
    addStrip(image_camp_hillside_front, 0.8f, 268)
        ->addAnimation("camp_hillside_front_layout.json", "windmill", spine_camp_windmill);
    addStrip(image_camp_forest_front, 1, 258);
    addStrip(image_camp_grassland, 1, 0);
}

CampTiledLayer* CampBackGround::addStrip(const ImageData& image, float ratio, float y) {
    // A strip needs the screen's width plus the way it moves itself. On a screen of 960 the
    // landscape can scroll 4096 - 960 = 3136; at ratio 0.3 the strip moves 940.8 and is 1900.8
    // wide.
    const float width = screen().width + (kTotalWidth - screen().width) * ratio;
    CampTiledLayer* strip = CampTiledLayer::create(image, width, ratio == 0);
    m_landscape->add(strip, 0, {ratio, 1}, {0, y});
    return strip;
}

// --- The sun ---

void CampBackGround::addSunshine(int index) {
    engine::Sprite* ray = getSunshine(index);
    m_landscape->add(ray, 0, {0, 1}, ray->getPosition());
}

engine::Sprite* CampBackGround::getSunshine(int index) {
    // Ray 0 leans by 13 degrees and ray 1 by 43. Each has its right end on a circle of radius 85
    // around the upper right corner of the screen, and points away from that corner.
    const float degrees = 13 + 30 * static_cast<float>(index);
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    engine::Sprite* ray = UIHelper::createSprite(image_camp_sunshine);
    ray->setAnchorPoint({1, 0.5f});
    ray->setScale(screen().width / static_cast<float>(image_camp_sunshine.w));
    ray->setRotation(-degrees);
    ray->setOpacity(kSunshineOpacity);
    ray->setPosition(
        {screen().width - kSunRadius * std::cos(angle), screen().height - kSunRadius * std::sin(angle)});
    return ray;
}

engine::Sprite* CampBackGround::getSun() {
    engine::Sprite* sun = UIHelper::createSprite(image_camp_sun);
    sun->setAnchorPoint({1, 1});
    sun->setPosition({screen().width, screen().height});
    return sun;
}

// --- Clouds ---

void CampBackGround::addRandomCloud() {
    // A screen of 960 by 640 has 20 columns and 2 rows, at 500 and 580, so about 4 of the 40
    // places get a cloud.
    for (float x = 0; x < screen().width; x += kCloudGrid.width) {
        for (float y = kLowestCloud; y < screen().height; y += kCloudGrid.height) {
            if (!byChance(kCloudChance)) continue;
            // The cast drops the fraction: 2.7 becomes 2, which picks camp_cloud3.
            const int kind = static_cast<int>(randomFloat(0, kCloudPictures)) + 1;
            engine::Sprite* cloud =
                UIHelper::createSprite(UIHelper::getImage(HString::format("camp_cloud%d", kind)));
            // The grid is in screen heights but the cloud is a child of the sky, so the sky's own
            // 173 comes off: 500 becomes 327.
            cloud->setPosition({x, y - kSkyY});
            m_sky->addChild(cloud);
            m_clouds.push_back(cloud);
        }
    }
    // One speed for all, so no cloud overtakes another.
    m_cloudSpeed = randomFloat(10, 15);
}

void CampBackGround::update(float seconds) {
    for (engine::Node* cloud : m_clouds) {
        const float half = cloud->getContentSize().width / 2;
        const float x = cloud->getPositionX() + m_cloudSpeed * seconds;
        // The position is taken as the cloud's middle. A cloud 100 wide on a layer of 960 goes on
        // until its middle is past 1010, fully out of sight, and then starts again at -50, just
        // outside the left edge.
        cloud->setPositionX(x - half > m_sky->getLayerWidth() ? -half : x);
    }
}
