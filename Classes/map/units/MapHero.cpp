/*
 * Plans the hero's walks, moves him along them and starts what awaits him at the end. `walkTo`
 * finds a path, `pathTest` shortens it to what he can reach, and `confirmWalk` sets him off;
 * `update` then carries him on until `onWalkEnd` hands over to an obstacle, a target or an attack.
 * His place is kept in `MapPvEData`: the walk writes it there, and the figure follows through
 * `followData`. The fog is uncovered along the way, and its data are saved in advance.
 */
#include "Classes/map/units/MapHero.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/ground/MapInstantItemManager.h"
#include "Classes/map/ground/WarFog.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/MapSkin.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "Classes/map/WarFogData.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/ViewUtil.h"
#include "net/GameNet.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace {

constexpr int kHeroId = 1;
constexpr float kSpeed = 180;  // units a second
constexpr float kStepSoundInterval = 0.5f;
/// The share of his attack after which the blow lands.
constexpr float kStrikeAt = 0.7f;
constexpr float kTilesAFootprint = 1.5f;

// Shares of his size
constexpr Point kFeet{0.5f, 0.15f};
constexpr float kArrowHeight = 1.3f;
/// Puts him in front of what stands on his own tile.
constexpr float kToes = 2;

MapPvEData& map() {
    return MapPvEData::instance();
}

/// Clear of its tile's edges, where a rounding error would put him on the next tile.
Point clearOfEdges(const MapGeo& geo, Point point) {
    constexpr float kMargin = 1;
    const engine::Size tile = geo.getTileSize();
    // On a tile of 60 by 40 the limits are 29 and 19, so a point 29.8 right of the centre and 5
    // above it ends 29 right and 5 above.
    const Point away = point - geo.getTileCentre(geo.points2map(point));
    const float width = tile.width / 2 - kMargin;
    const float height = tile.height / 2 - kMargin;
    return point - away + Point(std::clamp(away.x, -width, width), std::clamp(away.y, -height, height));
}

ClassType* heroType() {
    return DataManager::SharedManager().getHeroType();
}

}  // namespace

// The geometry is dereferenced here, so the map must be loaded before he is made.
MapHero::MapHero() : m_geo(map().getMapGeo()), m_walk(*m_geo) {}

MapHero::~MapHero() = default;

bool MapHero::init() {
    if (!heroType()) return false;
    // The looks come first, because the figure's size becomes his own. `dress` placed the figure
    // by the size he had before, so its place is set again below.
    dress();
    const engine::Size size = m_figure->getSize();
    MapItemForHeroAction::init(MapItemType::hero, {{}, size}, kHeroId);
    setAnchorPoint(kFeet);
    m_figure->setPosition(pointInSize(size, kFeet.x, kFeet.y));
    m_arrow.emplace(*this, pointInSize(size, kFeet.x, kArrowHeight));
    return true;
}

void MapHero::onEnter() {
    MapItemForHeroAction::onEnter();
    EventUtil::addListener(this, &MapHero::followData, MapPvEData::Msg_HeroPos);
    EventUtil::addListener(this, &MapHero::askAgain, MapPvEData::Msg_Refreshed);
    // Hands his own tile back to the data. The listeners must be in place by then, so that
    // `followData` hears of it and places him.
    adjustPosition();
    toStand();
    // On a later visit without a stored fog this device does not know what was uncovered, so the
    // server is asked for the visited objects.
    m_lacksExplored = !map().getIsFirst() && map().getWarFogData()->hasNoCache();
    if (m_lacksExplored) ask(Requests::kListVisited, Json::objectValue, {this, &MapHero::refreshExplored});
}

void MapHero::onExit() {
    EventUtil::removeListener(this, MapPvEData::Msg_HeroPos);
    EventUtil::removeListener(this, MapPvEData::Msg_Refreshed);
    MapItemForHeroAction::onExit();
}

void MapHero::update(float seconds) {
    if (isWalk()) walk(seconds);
    MapItemForHeroAction::update(seconds);
    m_arrow->update(seconds);
    // The blow lands during the attack animation. If that is missing, the percent is 1 and he
    // strikes at once.
    if (isAttack() && m_figure.getPercent() > kStrikeAt) {
        strike();
    } else if (m_state == kEnterWar && !(m_walk.target && m_walk.target->isAsking())) {
        // The fight is on its way, or there is none: too little energy, a refusal, a lost request.
        m_walk.clear();
        toStand();
    }
}

// --- Planning ---

void MapHero::walkTo(Point point) {
    // This comes before the clearing because `toStand` saves an interrupted walk, and can tell one
    // just by the steps left in it.
    toStand();
    m_walk.clear();
    m_walk.tapped = point;
    MapItemForHeroAction* target = ground().findSelected(point);
    m_walk.target = target;
    const IntPoint here = map().getHeroVPos();
    const IntPoint goal = target ? target->getStopPosition() : m_geo->getMapPos(point);
    // He is there already, so no path is sought and the arrival is played at once. A tap on his
    // own tile with no target does nothing more.
    if (here == goal) {
        m_walk.obstacle = dynamic_cast<MapObstacleItem*>(target);
        if (target) onWalkEnd();
        return;
    }

    // A first guess from the columns, which `turnAhead` corrects once the path shows a sideways
    // step.
    turn(here.x >= goal.x);
    map().setHeroPos(clearOfEdges(*m_geo, map().getHeroPos()));
    m_walk.findPath(map().getHeroPos(), m_geo->getTileCentre(goal));
    // Without a path the tap gets a ban mark, and he goes back to where his tile puts him, since
    // he has just been shifted off its edges.
    if (!m_walk.curStep()) {
        ground().getInstantItemManager().showBan(point);
        m_walk.clear();
        adjustPosition();
        return;
    }
    turnAhead();
    // Copied before `pathTest` shortens the walk, so that `showFootPath` knows both lengths.
    const WalkControler uncut = m_walk;
    pathTest();
    showFootPath(uncut);
    showFlag();
    // A target with an interactive flag leaves the walk planned until `confirmWalk` is called from
    // elsewhere; otherwise he sets off now.
    if (!m_walk.target || !m_walk.target->getShowInteractiveFlag()) confirmWalk();
}

// Walks a copy of the path step by step to find where it ends, and cuts the real walk there. On
// the way it uncovers the fog in the data but not on the screen; `confirmWalk` saves that.
void MapHero::pathTest() {
    ground().getWarFog()->getWarFogData().syncData();
    Point place = map().getHeroPos();
    WalkControler trial = m_walk;
    int steps = 0;
    const MapItemForHeroAction* stopper = nullptr;
    // An enemy met on the fourth step breaks out with `steps` at 3, so the walk ends before him. A
    // closed obstacle that is not crossed lets the count reach 4, and he steps up to it.
    for (; trial.curStep() && !stopper; ++steps) {
        const IntPoint from = m_geo->points2map(place);
        trial.goForword(place, trial.getStepRest());
        fogSpread(place, false);
        const IntPoint to = m_geo->points2map(place);
        if (from == to) continue;  // to the middle of his tile

        // What bars the way must not depend on where in his tile he sets off.
        const Point centre = m_geo->getTileCentre(to);
        m_walk.enemy = ground().hitTestEnemy(centre);
        stopper = m_walk.enemy.get();
        if (stopper) break;
        MapObstacleItem* obstacle = ground().hitTestObstacle(centre);
        // Overwritten from tile to tile, and with null too, so obstacles he has passed are
        // forgotten.
        m_walk.obstacle = obstacle;
        const bool isCrossing = ground().isCrossing(from, to);
        // He stops where he steps up to it, but not on his way out.
        const bool isClosed = obstacle && !obstacle->getIsOpened();
        if (isCrossing || (isClosed && !obstacle->hitTest(m_geo->getTileCentre(from)))) stopper = obstacle;
        if (isCrossing) break;
    }
    m_walk.cut(static_cast<float>(steps) * m_walk.getStepLength());
    // He must not act on a target that he will not reach. If he taps a creep behind a closed door,
    // the door is the stopper and the creep is dropped.
    const bool isUnmet = m_walk.target && m_walk.target->isUnbeatenEnemy() && !m_walk.enemy;
    if (isUnmet || (stopper && m_walk.target != stopper)) m_walk.target = nullptr;
}

// Takes the path by value, since measuring it uses it up.
void MapHero::showFootPath(WalkControler uncut) {
    const float tile = uncut.getStepLength();
    Point place = map().getHeroPos();
    while (uncut.curStep()) {
        uncut.goForword(place, kTilesAFootprint * tile);
        // With tiles of 60 the marks lie 90 apart. On a path of 600 none is set beyond 540, which
        // leaves the goal free; if the walk was cut to 240, the last one is at 180.
        if (uncut.getWalked() > uncut.getTotal() - tile || uncut.getWalked() >= m_walk.getTotal()) return;
        ground().getInstantItemManager().showFootPoint(place);
    }
}

// The order of the cases matters: an enemy he is going to fight comes before one that bars his
// way, and that before a closed obstacle. The plain flag is left for a walk that nothing stops.
void MapHero::showFlag() {
    MapInstantItemManager& marks = ground().getInstantItemManager();
    const MapItemForHeroAction* target = m_walk.target.get();
    const MapObstacleItem* obstacle = m_walk.obstacle.get();
    if (target && target->isEnemy()) {
        // Of a creep unknown to the data there is nothing to show, so neither board nor flag
        // appears.
        if (!map().getCreepInfo(target->getID())) return;
        openEnemyBoard(target->getID());
        marks.showInteractiveFlag(target->getPosition(), true);
    } else if (m_walk.enemy) {
        marks.showVirtualFootFlag(m_walk.tapped);
    } else if (obstacle && !obstacle->getIsOpened()) {
        if (obstacle->getShowInteractiveFlag()) marks.showInteractiveFlag(obstacle->getPosition(), false);
        if (target != obstacle) marks.showVirtualFootFlag(m_walk.tapped);
    } else if (target && target->getShowInteractiveFlag()) {
        marks.showInteractiveFlag(target->getPosition(), false);
    } else {
        marks.showFootFlag(m_walk.tapped);
    }
}

// --- Going ---

void MapHero::confirmWalk() {
    // A second confirmation while he walks or fights has no effect.
    if (!isStand()) return;
    // The walk may have been cut to nothing, as when the enemy is on the next tile. Then he has
    // arrived without a step.
    if (!m_walk.curStep()) return onWalkEnd();
    saveFog();  // with what the walk is going to uncover: the game may end before he has arrived
    toWalk();
}

void MapHero::toStand() {
    // Stopped on his way, he may be left there for good.
    if (std::exchange(m_state, kStand) == kWalk && m_walk.curStep()) map().save();
    playAnimation();
    ground().getInstantItemManager().clearFootPath();
}

void MapHero::toWalk() {
    m_state = kWalk;
    // Starts full, so that the first step is heard at once.
    m_sinceStepSound = kStepSoundInterval;
    playAnimation();
}

void MapHero::walk(float seconds) {
    Point place = map().getHeroPos();
    // A frame of 0.1 seconds gives him 18 units. What one step leaves over goes into the next, so
    // his speed does not depend on where the tiles end.
    float way = seconds * kSpeed;
    while (way > 0 && m_walk.curStep()) {
        Point next = place;
        way -= m_walk.goForword(next, std::min(way, m_walk.getStepRest()));
        // The move is tried on `next`, so if it is barred he keeps the last place that was free.
        if (isBarred(m_geo->points2map(place), m_geo->points2map(next))) {
            m_walk.clear();  // that was not so when he planned it
        } else {
            place = next;
        }
    }
    playStepSound(seconds);
    turnAhead();
    map().setHeroPos(place);
    if (m_walk.curStep()) return;
    onWalkEnd();
    // Comes after `onWalkEnd`, which may still adjust his place.
    map().save();
}

bool MapHero::isBarred(IntPoint from, IntPoint to) const {
    return from != to && (ground().hitTestEnemy(m_geo->getTileCentre(to)) || ground().isCrossing(from, to));
}

void MapHero::playStepSound(float seconds) {
    m_sinceStepSound += seconds;
    const bool floats = heroType() == &ClassType::hero_magister_none;
    if (floats || m_sinceStepSound < kStepSoundInterval) return;
    SoundManager::sharedManager()->playSoundEffect(*MapSkin::of(map().getSkin()).footstep);
    m_sinceStepSound = 0;
}

void MapHero::onWalkEnd() {
    MapItemForHeroAction* target = m_walk.target.get();
    if (target) {
        const float ahead = target->getPositionX() - getPositionX();
        // Within one unit he keeps his side, as the difference is too small to show where the
        // target is.
        if (std::abs(ahead) > 1) turn(ahead < 0);
        // Leaves before the walk is cleared: `strike` and `update` still need its target.
        if (target->isEnemy()) return toPrepareWar();
    }
    // Both pointers are taken out first, because clearing the walk empties it.
    MapItemForHeroAction* obstacle = m_walk.obstacle.get();
    m_walk.clear();
    toStand();
    adjustPosition();
    const Point place = map().getHeroPos();
    // The obstacle comes before the target, and either must have him within its reach: a walk that
    // was barred on the way may have ended short of both.
    if (obstacle && obstacle->hitTest(place)) {
        obstacle->onHeroStop();
    } else if (target && target->hitTest(place)) {
        target->onHeroStop();
    } else {
        checkGuide();
    }
}

void MapHero::toPrepareWar() {
    m_state = kPrepareWar;
    playAnimation();
}

void MapHero::strike() {
    m_state = kEnterWar;
    playAnimation();
    // The target may be gone by now. `update` then finds no request pending and lets him stand.
    if (m_walk.target) m_walk.target->onHeroStop();
    SoundManager::sharedManager()->playSoundEffect(sound_fight);
}

void MapHero::checkGuide() {
    if (isStand()) ground().checkGuide();
}

// --- His place, and the fog around it ---

void MapHero::adjustPosition() {
    map().setHeroVPos(map().getHeroVPos());
}

void MapHero::followData(engine::Object*) {
    setPosition(map().getHeroPos());
}

void MapHero::setPosition(Point position) {
    MapItemForHeroAction::setPosition(position);
    // His depth follows his height on the map, so he passes behind what is lower and in front of
    // what is higher.
    setZOrder(ground().posy2ZOrder(position.y - kToes));
    fogSpread(position, true);
}

void MapHero::changeToPosition(Point point) {
    // With no steps left, `toStand` does not save the place he is leaving; the new one is saved
    // below.
    m_walk.clear();  // it began elsewhere
    toStand();
    map().setHeroPos(point);
    map().save();
    // `setPosition` uncovers the fog that is shown. This does the same for the data, and must come
    // before they are saved.
    fogSpread(point, false);
    saveFog();
    ground().setWinCenter(point);
}

void MapHero::fogSpread(Point point, bool shown) {
    // He is made before the fog.
    if (WarFog* fog = ground().getWarFog()) fog->spread(point, EyeShotCover::getHeroShotRadius(), shown);
}

void MapHero::saveFog() {
    // Without a file the device asks again when he comes back.
    if (!m_lacksExplored) ground().getWarFog()->getWarFogData().toFile();
}

void MapHero::askAgain(engine::Object*) {
    // While the first request is still under way a second one would be of no use.
    if (m_lacksExplored && !isAsking())
        GameNet::instance().request(Requests::kListVisited, Json::objectValue, this,
                                    &MapHero::refreshExplored, false);
}

void MapHero::refreshExplored(NetResponse* reply) {
    // After a failed reply the flag stays set, so the next refresh of the data asks again.
    if (reply->result != 0 || !isRunning()) return;
    // Must be cleared before the end, or `saveFog` would write nothing.
    m_lacksExplored = false;
    WarFogData& fog = ground().getWarFog()->getWarFogData();
    if (!isWalk()) fog.syncData();  // else it knows the rest of his way
    for (const int id : JsonUtil::AsVector<int>(JsonUtil::member(reply->json, "objs"))) {
        const MapItemForHeroAction* object = ground().findItemByID(id);
        if (!object) continue;
        // Done twice, once for the fog on the screen and once for the data that go into the file.
        fogSpread(object->getPosition(), true);
        fogSpread(object->getPosition(), false);
    }
    saveFog();
}

// --- Looks ---

void MapHero::dress() {
    ClassType* type = heroType();
    // A new skeleton is built just when the equipment has changed. It starts with its own
    // defaults, so the shadow, the side and the animation are set again afterwards.
    const std::vector<int> worn = DataManager::SharedManager().getHeroData().getActiveEquipsID();
    // After a damaged reply he keeps his looks too.
    if (!type || m_worn == worn) return;
    m_worn = worn;
    Skeleton* skeleton = UnitSkeletonFactory::sharedManager()->createHeroSkeleton(type, false, worn, nullptr);
    m_figure.showUnit(*this, skeleton, *type, pointInSize(getContentSize(), kFeet.x, kFeet.y));
    m_figure->enableShadowBone(false);  // he has his halo
    m_figure.face(m_facesLeft);
    playAnimation();
}

void MapHero::turn(bool left) {
    m_facesLeft = left;
    m_figure.face(left);
}

void MapHero::turnAhead() {
    const WalkStep::Direction side = m_walk.nextLeftRight();
    // Where the rest of the way has no sideways step, he keeps the side he has.
    if (side != WalkStep::kNone) turn(side == WalkStep::kLeft);
}

void MapHero::playAnimation() {
    // The attack plays once, so that its percent rises to the mark for which `update` waits.
    if (isAttack()) {
        m_figure.play(SkeletonFactory::kAttack1Ani, MapFigure::kOnce);
    } else {
        m_figure.play(isWalk() ? SkeletonFactory::kWalkAni : SkeletonFactory::kStandAni, MapFigure::kLoop);
    }
}
