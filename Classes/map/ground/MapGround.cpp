/*
 * Holds the playing field: land, objects, hero and fog. init loads the map and builds the layers,
 * and onEnter puts the window and the hero in place. On each update the visible items run first,
 * then the hero and the instant items, and last the nodes that asked to leave are removed. Hit
 * tests search the list of objects that addItem fills. The guides go from checkGuide, which picks
 * an object, to setGuideItemWinCenter, which moves the window there, and end in showGuideItem.
 */
#include "Classes/map/ground/MapGround.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapInstantItemManager.h"
#include "Classes/map/ground/MapLoader.h"
#include "Classes/map/ground/MapReach.h"
#include "Classes/map/ground/WarFog.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/MapHelper.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "Classes/map/WarFogData.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/actions/Motion.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"

#include <algorithm>

using engine::Point;

namespace {

constexpr int kObjectLayerZ = 1;
constexpr int kMaskLayerZ = 10;
constexpr int kFogZ = 20001;
/// Figures, stars and arrows stand out of their object's rectangle by up to this.
constexpr float kOverhang = 80;
/// What is explained should be well inside the hero's sight.
constexpr float kGuideRange = EyeShotCover::getHeroShotRadius() - 20;
constexpr float kGuideSeconds = 0.5f;

// Goes by the order in which objects were added, so of two that overlap the earlier one is found;
// null when none passes.
template <class Test>
MapItemForHeroAction* findFirst(const std::vector<MapItemForHeroAction*>& objects, Test test) {
    const auto found = std::ranges::find_if(objects, [&](const auto* object) { return test(*object); });
    return found == objects.end() ? nullptr : *found;
}

}  // namespace

MapGround::MapGround() {
    // There must be a current MapLayer before a ground is made.
    MapLayer::_currentInstance->setMapGround(this);
}

// Defined here, where MapInstantItemManager is a complete type, as its unique_ptr needs that to
// delete it.
MapGround::~MapGround() = default;

bool MapGround::init(const std::string& path) {
    m_path = path;
    // Made before the loader runs, because addItem and addDecoration put their nodes into this
    // layer.
    m_objectLayer = engine::make<Node>();
    addChild(m_objectLayer, kObjectLayerZ);
    if (!MapLoader(*this).loadFromFile(path)) return false;
    m_groundColor = engine::premultiplied(hex2Color3B(getMap()->getBackgroundColor()), 255);
    m_instantItems = std::make_unique<MapInstantItemManager>(*this);

    m_hero = engine::make<MapHero>();
    if (!m_hero) return false;
    m_objectLayer->addChild(m_hero);
    // From now on the window is kept near the hero, except while an action moves it.
    setFocusNode(m_hero);

    m_maskLayer = engine::make<Node>();
    addChild(m_maskLayer, kMaskLayerZ);
    m_fog = WarFog::create(*this);
    if (!m_fog) return false;
    m_maskLayer->addChild(m_fog, kFogZ);
    return true;
}

void MapGround::onEnter() {
    MapBoard::onEnter();
    const Point hero = MapPvEData::instance().getHeroPos();
    setWinCenter(hero);
    m_hero->fogSpread(hero, true);
    // Brings the working set level with what is shown, before any walk begins.
    m_fog->getWarFogData().syncData();
    freeHero();
}

void MapGround::onExit() {
    // The hold is normally released by showGuideItem, which may not run any more if the map is
    // left while the window moves.
    m_touchHold.release();
    if (m_hero->isWalk()) MapPvEData::instance().save();
    MapBoard::onExit();
}

void MapGround::update(float seconds) {
    // Renews m_awake before the loop goes through it.
    checkChildVisible();
    for (MapItemWithType* item : m_awake) {
        if (item->getIsActive()) item->update(seconds);
    }
    m_hero->update(seconds);
    m_instantItems->update(seconds);
    // Comes last because forget erases from m_awake, which must not happen while the loop above
    // runs.
    execAsyncRemove();
}

void MapGround::draw(engine::Renderer& renderer) {
    const engine::Quad land = engine::Quad::covering({{}, getContentSize()}, m_groundColor);
    renderer.drawQuads({&land, 1}, nullptr);
}

void MapGround::onClick(Point point) {
    // A click is ignored while a fight is starting, and an instant item that takes it keeps the
    // hero from walking.
    if (m_hero->isStartingFight() || m_instantItems->onClick(point)) return;
    m_hero->walkTo(point);
}

// --- Objects ---

void MapGround::addItem(MapItemWithType* item) {
    m_objectLayer->addChild(item, posy2ZOrder(item->getLandY()));
    // The bounds are taken once, here; visibility is judged by them from then on.
    m_sights.push_back({item->getBoundRect(), item, item});
    if (auto* object = dynamic_cast<MapItemForHeroAction*>(item)) m_objects.push_back(object);
    // Forgets the last checked window. Otherwise the next check would find it unchanged and leave
    // the new node out.
    m_checkedWindow = {};
}

void MapGround::addDecoration(Node* picture) {
    const engine::Rect bounds = picture->getBoundingBox();
    m_objectLayer->addChild(picture, posy2ZOrder(bounds.minY()));
    // Without an item, a picture is shown and hidden but never updated.
    m_sights.push_back({bounds, picture, nullptr});
    m_checkedWindow = {};
}

// Called just before a node is removed, so that none of the three lists keeps a pointer to it.
void MapGround::forget(const Node& node) {
    std::erase(m_objects, &node);
    std::erase(m_awake, &node);
    std::erase_if(m_sights, [&](const Sight& sight) { return sight.node == &node; });
}

MapItemForHeroAction* MapGround::findItemByID(int id) const {
    return findFirst(m_objects, [id](const MapItemForHeroAction& object) { return object.getID() == id; });
}

MapItemForHeroAction* MapGround::findSelected(Point point) {
    // Objects that are about to leave must not be selected any more. As this changes the lists, it
    // must not be called from the update of an item.
    execAsyncRemove();
    return findFirst(m_objects, [point](const MapItemForHeroAction& object) {
        return object.getIsEnable() && object.getSelectRect().contains(point);
    });
}

MapObstacleItem* MapGround::hitTestObstacle(Point point) const {
    // The cast relies on objects of the obstacle kind being MapObstacleItem; null stays null.
    return static_cast<MapObstacleItem*>(findFirst(m_objects, [point](const MapItemForHeroAction& object) {
        return object.getItemType()->kind == MapItemType::obstacle && object.getIsEnable() &&
               object.hitTest(point);
    }));
}

MapItemForHeroAction* MapGround::hitTestEnemy(Point point) const {
    return findFirst(m_objects, [point](const MapItemForHeroAction& object) {
        return object.getIsEnable() && object.isUnbeatenEnemy() && object.hitTest(point);
    });
}

// True when an obstacle forbids the step. Take a closed, usable one over tiles 4 to 6 in both
// directions, on walkable ground. From (3,5) to (4,5) is free, since the start lies outside. From
// (5,5) to (6,5) is free, since (6,5) is at the edge. From (4,5) to (5,5) goes inwards, and there
// isTryCross decides.
bool MapGround::isCrossing(IntPoint from, IntPoint to) const {
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    const Point start = geo.getTileCentre(from);
    const Point end = geo.getTileCentre(to);
    const MapObstacleItem* obstacle = hitTestObstacle(end);
    if (!obstacle || obstacle->getIsOpened()) return false;
    // One may step up to what can be used, along it, and away from it again.
    if (!obstacle->getShowInteractiveFlag()) return true;
    return obstacle->hitTest(start) && !isAtEdge(*obstacle, to) &&
           obstacle->isTryCross(WalkControler::directionOf(from, to), start, end);
}

// A tile is at the edge when the hero can stand on a tile beside it whose centre the obstacle does
// not cover.
bool MapGround::isAtEdge(const MapObstacleItem& obstacle, IntPoint tile) {
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    const auto [x, y] = tile;
    const IntPoint around[] = {{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}};
    return std::ranges::any_of(around, [&](IntPoint next) {
        return geo.getPathFlag(next.x, next.y) && !obstacle.hitTest(geo.getTileCentre(next));
    });
}

void MapGround::followStates() {
    for (MapItemForHeroAction* object : m_objects)
        object->followState();
    // After the objects, so that the hero's place is judged by their new states.
    freeHero();
}

// Puts the hero back on the map's initial tile when his own cannot be reached from there. If the
// initial tile is not walkable itself, he stays where he is.
void MapGround::freeHero() {
    const MapPvEData& map = MapPvEData::instance();
    const MapGeo& geo = *map.getMapGeo();
    const IntPoint start = map.getInitVPos();
    if (!geo.getPathFlag(start.x, start.y) || MapReach(*this, start).contains(map.getHeroVPos())) return;
    m_hero->changeToPosition(geo.getTileCentre(start));
}

// --- What is in the window ---

void MapGround::adjustWinPos() {
    // The base class first, since it may still shift the window that the check then uses.
    MapBoard::adjustWinPos();
    checkChildVisible();
}

void MapGround::checkChildVisible() {
    const engine::Rect window = getWinRect();
    // Stores the new window and compares the old one with it, so frames without movement cost
    // almost nothing.
    if (std::exchange(m_checkedWindow, window) == window) return;
    // A window of 800 x 480 at (100,100) becomes 960 x 640 at (20,20).
    const engine::Rect seen{window.origin - Point(kOverhang, kOverhang),
                            {window.size.width + 2 * kOverhang, window.size.height + 2 * kOverhang}};
    m_awake.clear();
    for (const Sight& sight : m_sights) {
        const bool isSeen = MapHelper::fastIntersects(sight.bounds, seen);
        sight.node->setVisible(isSeen);
        if (isSeen && sight.item && sight.item->isUpdatable()) m_awake.push_back(sight.item);
    }
}

// --- Guides ---

bool MapGround::isDueForGuide(const MapItemWithType& item) const {
    const Point place = item.getPosition();
    return item.getNeedGuide() && item.isVisible() && item.isItemGuided() && !m_fog->isInFog(place) &&
           place.distance(MapPvEData::instance().getHeroPos()) < kGuideRange;
}

bool MapGround::checkGuide() {
    TaskGuideManager& guides = TaskGuideManager::SharedManager();
    // The hero may arrive somewhere while the player is still reading.
    const bool isBusy = m_onGuideItemShown || (guides.getGuideLayer() && guides.getGuideLayer()->isVisible());
    if (!m_isPlotGuided || isBusy || Tutorial::isShown()) return false;

    std::vector<int> kinds;
    std::map<int, MapItemWithType*> examples;
    for (MapItemWithType* object : m_objects) {
        if (!isDueForGuide(*object)) continue;
        kinds.push_back(object->getItemType()->id);
        // Of several objects of one kind, the last one in the list serves as the example.
        examples[kinds.back()] = object;
    }
    const MapPvEData& map = MapPvEData::instance();
    // The minimap has its turn when no object is due, once creeps have been explained and it has
    // not.
    if (kinds.empty() && map.isItemGuided(MapItemType::creep.id, 0) &&
        !map.isItemGuided(MapItemType::guide_minimap.id, 0)) {
        kinds.push_back(MapItemType::guide_minimap.id);
    }
    if (kinds.empty()) return false;
    const int kind = MapPvEData::getFirstGuide(kinds);
    // The minimap has no example, so this yields null, and setGuideItemWinCenter then does
    // nothing.
    m_guideItem = examples[kind];
    guides.startGuidance(kind, -1);
    return true;
}

// Jumps to the object to learn which position the window's limits allow there, jumps back, and
// then glides to it. Touches are held meanwhile. Without a guide item the callback is not called.
void MapGround::setGuideItemWinCenter(const engine::Callback<void()>& then) {
    if (!m_guideItem) return;
    m_touchHold.hold();
    const Point start = getPosition();
    setWinCenter(m_guideItem->getPosition());
    const Point end = getPosition();
    setPosition(start);
    runAction(engine::make<engine::MoveTo>(kGuideSeconds, end));
    // A timer, since whoever stops the move must not leave the game deaf.
    m_onGuideItemShown = then;
    scheduleOnce(&MapGround::showGuideItem, kGuideSeconds);
}

void MapGround::showGuideItem(float) {
    m_touchHold.release();
    // Emptied before the call, so that checkGuide no longer counts as busy and the callback may
    // start another move.
    std::exchange(m_onGuideItemShown, nullptr)();
}
