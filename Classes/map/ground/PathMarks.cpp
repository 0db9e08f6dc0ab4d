/*
 * Gives each kind of mark its skeleton and picture, and its own turn in the common course of
 * phases. When the birth is over, a path flag starts to loop and a ban mark finishes, while
 * footprints watch for the hero. Footprints and the interactive flag take him from the current
 * ground, so there must be one with a hero when they are updated or tapped.
 */
#include "Classes/map/ground/PathMarks.h"

#include "assets/catalogue.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapHelper.h"
#include "Classes/map/units/MapHero.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

// In tiles
constexpr float kFootprintRange = 2;
constexpr float kFlagReach = 2.5f;

// Pictures of the bone "flag"
constexpr int kUnreachable = 1;
constexpr int kGoal = 2;

constexpr float kDimmed = 0.5f;
constexpr float kBanSpeed = 1.3f;

MapHero& hero() {
    return *MapLayer::currentGround()->getMapHero();
}

}  // namespace

bool PathPoint::init(engine::Point place) {
    MapInstantItem::init(spine_map_path_point, SkeletonFactory::kDefaultAni, place);
    setPathPointType(kFootprint);
    return true;
}

void PathPoint::setPathPointType(Type type) {
    m_figure.showAttachment("path_point", type);
}

void PathPoint::update(float seconds) {
    MapInstantItem::update(seconds);
    const float distance = hero().getPosition().distance(getPosition());
    // A hero who stands still leaves the footprints around him alone. While he walks near, this is
    // called in each update, which the base class allows.
    if (hero().isWalk() && distance < MapHelper::getMapTileGridSize(kFootprintRange)) toFadeOut();
}

bool PathFlag::init(engine::Point place) {
    MapInstantItem::init(spine_map_path_flag, SkeletonFactory::kBornAni, place);
    m_figure.showAttachment("flag", kGoal);
    return true;
}

void PathFlag::toNormal() {
    MapInstantItem::toNormal();
    m_figure.play(SkeletonFactory::kStandAni, MapFigure::kLoop);
}

bool VirtualFootFlag::init(engine::Point place) {
    PathFlag::init(place);
    // Replaces the picture that `PathFlag::init` has just chosen, so it must come after it.
    m_figure.showAttachment("flag", kUnreachable);
    m_figure->setColor(kDimmed);
    return true;
}

bool InteractiveFlag::init(engine::Point place, bool isEnemy) {
    m_isEnemy = isEnemy;
    return MapInstantItem::init(isEnemy ? spine_map_blade : spine_map_interactive, SkeletonFactory::kBornAni,
                                place);
}

bool InteractiveFlag::hitTest(engine::Point point) const {
    return point.distance(getPosition()) < MapHelper::getMapTileGridSize(kFlagReach);
}

void InteractiveFlag::onClick() {
    // An enemy's flag ignores the tap, yet the manager still counts it as taken.
    if (m_isEnemy) return;
    m_figure.play(SkeletonFactory::kClickAni, MapFigure::kOnce);
    hero().confirmWalk();
}

bool BanItem::init(engine::Point place) {
    return MapInstantItem::init(spine_map_ban, SkeletonFactory::kDefaultAni, place);
}

void BanItem::update(float seconds) {
    // Time runs faster for this mark: a frame of 0.1 seconds counts as 0.13.
    MapInstantItem::update(seconds * kBanSpeed);
}
