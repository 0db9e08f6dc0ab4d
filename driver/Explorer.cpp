/*
 * Leads the hero over a map by taps and drags, to visit its objects, fight its enemies and clear
 * it. He does not look for a way round obstacles, so a search over the tiles finds one, and
 * `approach()` walks it in stages with a new search after each. `visit()` then taps the object
 * itself. `clearMap()` repeats choosing, visiting and fighting until nothing is left, while
 * `findNextOnMap()` makes the same choice but only returns the gesture for it. New levels and
 * guides have to be read away between these actions, as they would take the next tap.
 */
#include "driver/Explorer.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/MapScene.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "Classes/utils/HString.h"
#include "driver/Driver.h"
#include "driver/PlayFight.h"
#include "driver/View.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "guidance/GuideTarget.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <deque>
#include <map>

using engine::Point;

namespace {

/// Tiles that the hero is sent at once.
constexpr std::size_t kStage = 12;
/// The HUD lies along the screen's edges.
constexpr float kFreeOfHud = 170;
// A longer way takes several drags.
constexpr float kLongestDrag = 280;
/// How long a finger has to move for a drag; the rest at its end keeps the map from sliding on.
constexpr int kDragFrames = 10;

class Entrance : public engine::Object {
public:
    bool init() { return true; }
    // A refusal is passed over here; `enterMap()` reports it from the request.
    void onAnswer(NetResponse* reply) {
        if (reply->result == 0) MapScene::enter(reply);
    }
};

// Asked for anew at each use, since a step may lead to another map or out of the map altogether.
// Throws instead of returning null, so callers need no check.
MapGround& ground() {
    if (!MapLayer::currentGround()) throw StepError("no map is shown");
    return *MapLayer::currentGround();
}

// On a screen of 1136 by 640 this begins at (170, 170) and measures 796 by 300.
engine::Rect freeArea() {
    const engine::Size screen = engine::Director::shared().getWindowSize();
    return {kFreeOfHud, kFreeOfHud, screen.width - 2 * kFreeOfHud, screen.height - 2 * kFreeOfHud};
}

/// Moves the map without a tap and without sliding.
void dragBy(Driver& driver, Point way) {
    engine::InputQueue& input = engine::Director::shared().getInput();
    // The drag lies evenly about the middle: one of 280 begins 140 before it and ends 140 after
    // it.
    const Point from = middleOf(freeArea()) - way * 0.5f;
    input.fingerDown(0, from);
    for (int i = 1; i <= kDragFrames; ++i) {
        driver.frames();
        input.fingerMoved(0, from + way * (static_cast<float>(i) / kDragFrames));
    }
    driver.frames(kDragFrames);
    input.fingerUp(0, from + way);
    driver.frames(kDragFrames);
}

/// Where a point of the map is on the screen, once it has been dragged clear of the HUD.
Point bringIntoView(Driver& driver, Point point) {
    constexpr int kMostDrags = 6;
    // The map may not move far enough to bring a point near its edge into the free area. After six
    // drags the point is taken where it is.
    for (int i = 0; i < kMostDrags && !freeArea().contains(ground().convertToWorldSpace(point)); ++i) {
        const Point way = middleOf(freeArea()) - ground().convertToWorldSpace(point);
        dragBy(driver, way.normalized() * std::min(way.length(), kLongestDrag));
    }
    return ground().convertToWorldSpace(point);
}

// Looks once without waiting, for what may rightly be missing. `locate()` would wait for it and
// then throw.
bool isSeen(const std::string& target) {
    return View::look().find(target) != nullptr;
}

void tapEach(Driver& driver, std::initializer_list<const char*> targets) {
    // Each target is looked up only after the tap before it has settled, so it may be something
    // which that tap has opened.
    for (const char* target : targets)
        driver.tap(driver.locate(target));
}

/// The news of a new level lies in front of all else.
void readNewLevel(Driver& driver) {
    // Closing one such dialog may bring up another.
    while (dynamic_cast<const HeroUpgradeDialog*>(CloseButtonDialog::getForemost()))
        tapEach(driver, {"okBtn"});
}

void waitForHero(Driver& driver) {
    // The walk may end outside the map, and then there is no hero left to ask.
    while (MapLayer::currentGround() && !ground().getMapHero()->isStand())
        driver.frames();
    driver.settle();
}

MapItemForHeroAction& findObject(const std::string& name) {
    const std::size_t mark = name.find('#');
    const MapItemType* type = MapItemType::Get(name.substr(0, mark));
    // "treasure_box#2" is the second box by ID, and a name without a mark means the first. With
    // boxes 31, 12 and 20 that is 20, in whatever order the ground lists them. A rank below 1
    // matches nothing and ends in the error.
    int rank = mark == std::string::npos ? 1 : HString(name.substr(mark + 1)).to<int>();
    std::vector<MapItemForHeroAction*> objects = ground().getMapObjects();
    std::ranges::stable_sort(objects, {}, &MapItemForHeroAction::getID);
    for (MapItemForHeroAction* object : objects) {
        if (object->getItemType() == type && --rank == 0) return *object;
    }
    throw StepError("the map has no \"" + name + "\"");
}

// The goal never bars the way to itself, and an obstacle that has been opened bars nothing.
bool isBarred(Point point, const MapItemForHeroAction& goal) {
    const MapItemForHeroAction* enemy = ground().hitTestEnemy(point);
    const MapObstacleItem* obstacle = ground().hitTestObstacle(point);
    return (enemy && enemy != &goal) || (obstacle && obstacle != &goal && !obstacle->getIsOpened());
}

/// The shortest way round all that would stop the hero, who does not look for one himself. It begins with his
/// own tile; empty when there is none.
std::vector<IntPoint> findFreeWay(const MapItemForHeroAction& goal) {
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    const IntPoint start = MapPvEData::instance().getHeroVPos();
    // For each tile reached, the next one towards the goal; an empty entry has not been reached.
    // The search spreads from the goal, so the links already run in the hero's direction and the
    // way need not be reversed.
    std::vector<std::optional<IntPoint>> next(geo.getTileCount());
    std::deque<IntPoint> open{goal.getStopPosition()};
    // The goal's link to itself only marks it as reached.
    next[geo.getIndex(open.front())] = open.front();
    for (; !open.empty() && !next[geo.getIndex(start)]; open.pop_front()) {
        const auto [x, y] = open.front();
        for (const IntPoint tile : {IntPoint{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}}) {
            if (!geo.getPathFlag(tile.x, tile.y) || next[geo.getIndex(tile)]) continue;
            // The hero's own tile is let through whatever lies on it, since he is standing there
            // already.
            if (tile != start && isBarred(geo.getTileCentre(tile), goal)) continue;
            next[geo.getIndex(tile)] = open.front();
            open.push_back(tile);
        }
    }
    if (!next[geo.getIndex(start)]) return {};
    std::vector<IntPoint> way{start};
    // If he already stands at the goal, the way is that one tile. So a size of 0 can only mean
    // that there is no way.
    while (way.back() != goal.getStopPosition())
        way.push_back(*next[geo.getIndex(way.back())]);
    return way;
}

/// Walks in stages until the object is one stage away.
void approach(Driver& driver, const MapItemForHeroAction& goal) {
    const MapPvEData& map = MapPvEData::instance();
    const MapGeo& geo = *map.getMapGeo();
    while (true) {
        // Searched again after each stage, as the map may have changed during the walk.
        const std::vector<IntPoint> way = findFreeWay(goal);
        if (way.empty()) throw StepError("the way is barred");
        // The way counts his own tile, so 12 tiles are 11 steps.
        if (way.size() <= kStage) return;
        // A tap on an object would mean that object.
        std::size_t end = kStage - 3;
        // The stage ends at index 9 of the way, or at the first tile after it with nothing on it
        // to select.
        while (end + 1 < way.size() && ground().findSelected(geo.getTileCentre(way[end])))
            ++end;
        // Every tile up to the goal has something on it, so the tap on the goal itself has to do
        // the rest.
        if (end + 1 == way.size()) return;
        driver.tap(bringIntoView(driver, geo.getTileCentre(way[end])));
        waitForHero(driver);
        readMapGuides(driver);
        // Something stopped him early. Going on could repeat the same stage without end.
        if (map.getHeroVPos() != way[end]) throw StepError("the way is barred");
    }
}

// The `Ref` keeps the object alive even if the visit takes it off the map.
void visit(Driver& driver, const engine::Ref<MapItemForHeroAction>& object) {
    approach(driver, *object);
    // Has to be noted before the tap, which may set him walking.
    const bool isThere = MapPvEData::instance().getHeroVPos() == object->getStopPosition();
    const Point spot = bringIntoView(driver, object->getPosition());
    driver.tap(spot);
    if (!isThere && object->getShowInteractiveFlag()) {
        // The first tap must have made the object the target of his walk. If not, something else
        // took the tap or stands in the way, and a second tap would go wrong too.
        if (ground().getMapHero()->getWalkInfo().target != object) {
            waitForHero(driver);
            throw StepError("the way is barred");
        }
        // The second tap is left out for an enemy; `fightMapEnemy()` goes on from here.
        if (object->isEnemy()) return;
        driver.tap(spot);
    }
    waitForHero(driver);
}

// --- Clearing a map ---

bool isLeftToDo(const MapItemForHeroAction& object) {
    const MapItemType* type = object.getItemType();
    // A trigger is judged by this alone, whatever its type.
    if (const auto* trigger = dynamic_cast<const MapTrigger*>(&object)) return !trigger->getIsOpened();
    if (type == &MapItemType::treasure_box) return object.getUnitState() == 0;
    return object.isUnbeatenEnemy() || type->kind == MapItemType::pickup;
}

bool canBeDone(const MapItemForHeroAction& object) {
    // A roadblock can be left to do without ever being chosen, and so can a door while he has no
    // portkeys. This is how `clearMap()` can come to the point where nothing leads on.
    if (!isLeftToDo(object) || object.getItemType() == &MapItemType::roadblock) return false;
    return object.getItemType() != &MapItemType::door ||
           DataManager::SharedManager().getPropCount(ClassType::portkeys.id) > 0;
}

/// The nearest thing to do, else the gate that he has taken least; null when he can reach neither.
MapItemForHeroAction* chooseNext(std::map<int, int>& visits) {
    // Limits the walks to and fro through the same gate.
    constexpr int kMostPassages = 4;
    MapItemForHeroAction* best = nullptr;
    std::pair<int, std::size_t> bestRank;
    for (MapItemForHeroAction* object : ground().getMapObjects()) {
        const bool isGate = object->getItemType() == &MapItemType::teleporter_bind;
        const int count = visits[object->getID()];
        if (isGate ? count >= kMostPassages : !canBeDone(*object)) continue;
        // Pairs compare by their first part, so anything to do comes before every gate: a thing 40
        // tiles away, {0, 40}, beats an unused gate at 3, {1, 3}. Among gates the visits count
        // first, then the way.
        const std::pair rank{isGate ? count + 1 : 0, findFreeWay(*object).size()};
        // A size of 0 means that he cannot get there. Of equals, the first in the list stays.
        if (rank.second == 0 || (best && bestRank <= rank)) continue;
        best = object;
        bestRank = rank;
    }
    return best;
}

// The number is the object's ID, not the rank that `findObject()` reads after "#".
std::string nameOf(const MapItemForHeroAction& object) {
    return object.getItemType()->name + " " + std::to_string(object.getID());
}

}  // namespace

GuideGesture findNextOnMap() {
    // Empty at each call, so here a gate always counts as not yet taken.
    std::map<int, int> visits;
    const MapItemForHeroAction* goal = MapLayer::currentGround() ? chooseNext(visits) : nullptr;
    if (!goal) return {};
    const std::vector<IntPoint> way = findFreeWay(*goal);
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    const Point place = ground().convertToWorldSpace(
        way.size() <= kStage ? goal->getPosition() : geo.getTileCentre(way[kStage - 3]));
    if (freeArea().contains(place)) return {GuideGesture::kTap, place, place};
    const Point middle = middleOf(freeArea());
    // For a place 200 to the right of the middle, the finger goes from 100 right of it to 100
    // left.
    const Point half =
        (middle - place).normalized() * std::min((middle - place).length(), kLongestDrag) * 0.5f;
    return {GuideGesture::kDrag, middle - half, middle + half};
}

void enterMap(Driver& driver, const std::string& map) {
    Json::Value body;
    // "12,elite" sends 1, and "12" sends 0.
    body["t"] = map.ends_with(",elite") ? 1 : 0;
    body["id"] = HString(map).to<int>();
    const NetRequest request = GameNet::instance().send(
        Requests::kEnterMap, body, {engine::make<Entrance>(), &Entrance::onAnswer}, true);
    driver.settle();
    // The reply comes in a later frame, so the result can be read only after settling.
    if (request.getResult() != 0) throw StepError("the server does not let the player in");
}

void readMapGuides(Driver& driver) {
    readNewLevel(driver);
    // One guide may follow another. A hidden one takes no touches and is left alone.
    while (const TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer()) {
        if (!guide->isVisible()) return;
        // The last touch reaches the map, where a tap would send the hero off.
        dragBy(driver, {0, 1});
        driver.settle();
        readNewLevel(driver);
    }
}

void visitMapObject(Driver& driver, const std::string& name) {
    readMapGuides(driver);
    // An enemy is only walked up to and tapped here, not fought.
    visit(driver, &findObject(name));
}

void fightMapEnemy(Driver& driver) {
    // Needs the question that `visit()` leaves open after tapping an enemy.
    tapEach(driver, {"str_tofight"});
    waitForHero(driver);
    readMapGuides(driver);
    deployArmy(driver);
    fightToEnd(driver);
    driver.wait(1);
    readNewLevel(driver);
    // Neither the spoils nor the offer to replenish is sure to come, so each is looked for first.
    if (isSeen("str_war_spoils")) {
        tapEach(driver, {"box1"});
        driver.wait(1);
        tapEach(driver, {"box1", "box1"});
    }
    if (isSeen("ui_replenish_btn")) {
        tapEach(driver, {"ui_replenish_btn", "ok", "ui_speedup_btn"});
        if (isSeen("ok")) tapEach(driver, {"ok"});  // what is free is not asked for
    }
    tapEach(driver, {"close"});
}

void clearMap(Driver& driver) {
    // Counted by object ID over the whole run, so gates keep their counts when he comes back to a
    // map.
    std::map<int, int> visits;
    while (true) {
        readMapGuides(driver);
        const std::vector<MapItemForHeroAction*> objects = ground().getMapObjects();
        const auto left = std::ranges::find_if(objects, [](const auto* each) { return isLeftToDo(*each); });
        if (left == objects.end()) return;
        MapItemForHeroAction* object = chooseNext(visits);
        if (!object) throw StepError("nothing leads to " + nameOf(**left));
        const bool isAgain = ++visits[object->getID()] > 1;
        // A thing still left to do after its visit would be chosen again and again.
        if (isAgain && isLeftToDo(*object)) throw StepError(nameOf(*object) + " is still there");
        // Read before the visit, after which the plain pointer may no longer be valid.
        const bool isEnemy = object->isEnemy();
        visit(driver, object);
        if (isEnemy) fightMapEnemy(driver);
    }
}
