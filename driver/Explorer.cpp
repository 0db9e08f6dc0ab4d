#include "driver/Explorer.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/MapScene.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/utils/HString.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/GameNet.h"

using engine::Point;

namespace {

constexpr int kEnterMap = 320;
/// Tiles that the hero is sent at once.
constexpr std::size_t kStage = 12;
/// The HUD lies along the screen's edges.
constexpr float kFreeOfHud = 170;
/// How long a finger has to move for a drag; the rest at its end keeps the map from sliding on.
constexpr int kDragFrames = 10;

class Entrance : public engine::Object {
public:
    bool init() { return true; }
    void onAnswer(NetResponse* reply) {
        if (reply->result == 0) MapScene::enter(reply->json);
    }
};

MapGround& ground() {
    if (!MapLayer::currentGround()) throw StepError("no map is shown");
    return *MapLayer::currentGround();
}

engine::Rect freeArea() {
    const engine::Size screen = engine::Director::shared().getWindowSize();
    return {kFreeOfHud, kFreeOfHud, screen.width - 2 * kFreeOfHud, screen.height - 2 * kFreeOfHud};
}

/// Moves the map without a tap and without sliding.
void dragBy(Driver& driver, Point way) {
    engine::InputQueue& input = engine::Director::shared().getInput();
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
    constexpr float kLongestDrag = 280;
    constexpr int kMostDrags = 6;
    for (int i = 0; i < kMostDrags && !freeArea().contains(ground().convertToWorldSpace(point)); ++i) {
        const Point way = middleOf(freeArea()) - ground().convertToWorldSpace(point);
        dragBy(driver, way.normalized() * std::min(way.length(), kLongestDrag));
    }
    return ground().convertToWorldSpace(point);
}

void waitForHero(Driver& driver) {
    while (MapLayer::currentGround() && !ground().getMapHero()->isStand())
        driver.frames();
    driver.settle();
}

MapItemForHeroAction& findObject(const std::string& name) {
    const std::size_t mark = name.find('#');
    const MapItemType* type = MapItemType::Get(name.substr(0, mark));
    int rank = mark == std::string::npos ? 1 : HString(name.substr(mark + 1)).to<int>();
    std::vector<MapItemForHeroAction*> objects = ground().getMapObjects();
    std::ranges::stable_sort(objects, {}, &MapItemForHeroAction::getID);
    for (MapItemForHeroAction* object : objects) {
        if (object->getItemType() == type && --rank == 0) return *object;
    }
    throw StepError("the map has no \"" + name + "\"");
}

/// Walks in stages until the tile is one stage away.
void approach(Driver& driver, IntPoint goal) {
    const MapPvEData& map = MapPvEData::instance();
    MapGeo& geo = *map.getMapGeo();
    while (true) {
        const IntPoint start = map.getHeroVPos();
        const std::vector<IntPoint> way = geo.getTileSearcher().findPath(start, goal);
        if (way.empty() && start != goal) throw StepError("no way leads there");
        if (way.size() <= kStage) return;
        // A tap on an object would mean that object.
        std::size_t end = kStage - 3;
        while (end + 1 < way.size() && ground().findSelected(geo.getTileCentre(way[end])))
            ++end;
        if (end + 1 == way.size()) return;
        driver.tap(bringIntoView(driver, geo.getTileCentre(way[end])));
        waitForHero(driver);
        readMapGuides(driver);
        if (map.getHeroVPos() != way[end]) throw StepError("the way is barred");
    }
}

}  // namespace

void enterMap(Driver& driver, const std::string& map) {
    Json::Value body;
    body["t"] = map.ends_with(",elite") ? 1 : 0;
    body["id"] = HString(map).to<int>();
    const NetRequest request =
        GameNet::instance().send(kEnterMap, body, {engine::make<Entrance>(), &Entrance::onAnswer}, true);
    driver.settle();
    if (request.getResult() != 0) throw StepError("the server does not let the player in");
}

void readMapGuides(Driver& driver) {
    while (const TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer()) {
        if (!guide->isVisible()) return;
        // The last touch reaches the map, where a tap would send the hero off.
        dragBy(driver, {0, 1});
        driver.settle();
    }
}

void visitMapObject(Driver& driver, const std::string& name) {
    readMapGuides(driver);
    const engine::Ref<MapItemForHeroAction> object = &findObject(name);
    approach(driver, object->getStopPosition());

    const bool isThere = MapPvEData::instance().getHeroVPos() == object->getStopPosition();
    const Point spot = bringIntoView(driver, object->getPosition());
    driver.tap(spot);
    if (!isThere && object->getShowInteractiveFlag()) {
        if (ground().getMapHero()->getWalkInfo().target != object) {
            waitForHero(driver);
            throw StepError("the way is barred");
        }
        if (object->isEnemy()) return;
        driver.tap(spot);
    }
    waitForHero(driver);
}
