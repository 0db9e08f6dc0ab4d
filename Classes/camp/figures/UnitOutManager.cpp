/*
 * Peoples a camp's walkable ground, moves its figures on each frame and answers what takes which
 * part of it. initUnitOut adds the guard, visitors, hero and soldiers in that order, and each
 * random place is tested against the blocked rectangles and the figures already listed, so the
 * blocks must be added before it runs. The list owns the figures, while m_hero only points at one
 * of them. In the player's own camp the hero may stay hidden until a teleport effect reports back
 * through onKeyPoint or onOver.
 */
#include "Classes/camp/figures/UnitOutManager.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/figures/RenderFrontGuardMan.h"
#include "Classes/camp/figures/RenderHeroOut.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/CampData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/TaskGuideManager.h"
#include "skeleton/AnimEffectItem.h"
#include "skeleton/Skeleton.h"

#include <algorithm>

using engine::make;
using engine::Point;
using engine::Rect;

namespace {

constexpr int kMostSoldiers = 5;
constexpr int kMostVisitors = 2;
constexpr int kTriesForAPlace = 100;
constexpr float kTeleportDelay = 1;
constexpr float kTeleportArrival = 0.4f;
/// Where the friend waits for a guided player: from the middle of the ground's far edge.
constexpr Point kGreetingOffset{-520, 80};

// Leans on the order of the SceneType values: those after kHeroChoose count, except kWorldMap.
// Moving or inserting a value there changes who arrives by teleport.
bool comesFromAfar() {
    const SceneManager::SceneType last = SceneManager::sharedManager().getLastSceneType();
    return last > SceneManager::kHeroChoose && last != SceneManager::kWorldMap;
}

}  // namespace

UnitOutManager::UnitOutManager() = default;
UnitOutManager::~UnitOutManager() = default;

bool UnitOutManager::init(CampForeground* foreground) {
    m_foreground = foreground;
    return true;
}

void UnitOutManager::update(float seconds) {
    // Walks over a copy of the list, because a figure may call removeUnitOut in its own update and
    // so change m_figures under the loop. The copied references also keep such a figure alive
    // until the loop is done.
    for (const engine::Ref<RenderUnitOut>& figure : Figures(m_figures))
        figure->update(seconds);
}

// --- Who is there ---

void UnitOutManager::initUnitOut() {
    // Those whose places are fixed come first, so that the others leave them room.
    addUnitOut(make<RenderFrontGuardMan>(m_foreground));
    // These come before the hero and the soldiers since they stand on set places, which
    // getInitialPosition then avoids. While a guide runs, a friend's camp is shown without them.
    if (m_foreground->getIsVisitFriend() && !TaskGuideManager::SharedManager().isGuiding()) addVisitors();
    createHero();
    addSoldiers();
}

void UnitOutManager::createHero() {
    const BasicData& owner = m_foreground->getOwner();
    m_hero =
        make<RenderHeroOut>(m_foreground, owner.getUserAccount(), owner.getHeroData().getActiveEquipsID());
    // Later code must cope with a null m_hero too, as a camp may have no hero.
    if (!m_hero) return;
    const bool isVisit = m_foreground->getIsVisitFriend();
    const bool greets = isVisit && TaskGuideManager::SharedManager().isGuiding(TaskKind::Help);
    const engine::Size ground = m_foreground->getWalkArea().size;
    // Only the hero who greets a guided player keeps standing, at a set place and without a test
    // for collision. In other cases he starts on a random place.
    m_hero->setKeepStandState(greets);
    m_hero->appear(
        RenderUnitOut::kFreeWalker,
        {greets ? Point{ground.width / 2, ground.height} + kGreetingOffset : getInitialPosition(*m_hero)});
    addUnitOut(m_hero);
    if (isVisit) return;
    // He is added and has his place already, but stays invisible for one second until teleportHero
    // plays the effect where he then is.
    if (comesFromAfar()) {
        m_hero->setVisible(false);
        scheduleOnce(&UnitOutManager::teleportHero, kTeleportDelay);
    }
}

void UnitOutManager::addVisitors() {
    const std::vector<VisitorInfo>& visitors = m_foreground->getOwner().getCampData().getVisitors();
    int placed = 0;
    // Goes from the back of the list to the front. The count rises only when a figure was really
    // added, so a skipped visitor leaves his place to the next one: if the last entry has no user,
    // the one before it gets "visitor_1".
    for (auto visitor = visitors.rbegin(); visitor != visitors.rend() && placed < kMostVisitors; ++visitor) {
        const WidgetLayout* place = m_foreground->findWidget(HString::format("visitor_%d", placed + 1));
        // The player is not shown as a visitor of his friend, since that would put his own hero
        // there.
        if (!place || !visitor->user || visitor->user->getUid() == DataManager::SharedManager().getUid())
            continue;
        auto* hero = make<RenderHeroOut>(m_foreground, *visitor->user, visitor->eqList);
        if (!hero) continue;
        hero->setKeepStandState(true);
        hero->appear(RenderUnitOut::kFreeWalker, {place->getPosition()});
        addUnitOut(hero);
        ++placed;
    }
}

void UnitOutManager::addSoldiers() {
    const ArmyData::UnitCounts& army = m_foreground->getOwner().getArmyData().getAvailableUnits();
    int placed = 0;
    // The order of the class array decides who is seen when the army has more than five classes.
    // However many soldiers of a class are available, one figure stands for them.
    for (ClassType* type : ClassType::getUnitClassTypeArray()) {
        const auto owned = army.find(type);
        if (owned == army.end() || owned->second <= 0) continue;
        auto* soldier = make<RenderUnitOut>(m_foreground, type);
        if (!soldier) continue;
        soldier->appear(RenderUnitOut::kFreeWalker, {getInitialPosition(*soldier)});
        addUnitOut(soldier);
        if (++placed == kMostSoldiers) return;
    }
}

void UnitOutManager::addUnitOut(RenderUnitOut* figure) {
    if (figure) m_figures.emplace_back(figure);
}

void UnitOutManager::removeUnitOut(RenderUnitOut* figure) {
    // teleportHero, onKeyPoint and refresh test m_hero before they use it, so it has to be cleared
    // when the list lets go of him.
    if (figure == m_hero) m_hero = nullptr;
    std::erase_if(m_figures, [figure](const RenderUnitOut* each) { return each == figure; });
}

RenderUnitOut* UnitOutManager::hitTest(Point point) const {
    RenderUnitOut* foremost = nullptr;
    for (RenderUnitOut* figure : m_figures) {
        if (!figure->hitTest(point)) continue;
        // Of two figures at the same z order, the one added first stays the choice, because the
        // comparison is strict.
        if (!foremost || figure->getUnit()->getZOrder() > foremost->getUnit()->getZOrder()) foremost = figure;
    }
    return foremost;
}

// --- The hero ---

void UnitOutManager::teleportHero(float /*seconds*/) {
    const auto effect = engine::Ref<AnimItem>::adopt(new AnimEffectItem(spine_map_effect_teleport));
    // With no effect to play, no key point would ever come, so the callback is made directly and
    // shows the hero at once.
    if (!m_hero || !effect->getSkeleton()) return onKeyPoint(AnimItem::kDefaultAni);
    effect->setAnimDelegate(this);
    // The hero is to appear at 0.4 within the effect, not at its end. onOver repeats the call,
    // which does no harm to a hero already visible.
    effect->setKeyPointTime(kTeleportArrival);
    effect->setKeyPointEnabled(true);
    effect->changePlayer(AnimItem::kDefaultAni, false, false);
    effect->setPosition(m_hero->getPosition());
    m_foreground->addChild(effect->getSkeleton());
    m_foreground->getEffects().addAnimItem(effect);
}

void UnitOutManager::onKeyPoint(const std::string& /*state*/) {
    if (m_hero) m_hero->setVisible(true);
}

void UnitOutManager::refresh() {
    if (!m_hero) return;
    m_hero->getUnit()->dress(m_foreground->getOwner().getHeroData().getActiveEquipsID());
    m_hero->refresh();
}

// --- The ground ---

void UnitOutManager::addBlockRect(const Rect& rect) {
    // Keeps just the part that lies on the walk area. A rectangle that misses the area or only
    // touches its edge has no extent left and is dropped.
    const Rect part = rect.intersection(m_foreground->getWalkArea());
    if (part.size.width > 0 && part.size.height > 0) m_blocks.push_back(part);
}

bool UnitOutManager::checkCollision(const Rect& rect, const RenderUnitOut* asking) const {
    const auto blocks = [&](const Rect& block) { return block.intersects(rect); };
    const auto standsThere = [&](const RenderUnitOut* figure) {
        // The asking figure is left out, or the ground under its own feet would block it. Figures
        // not yet inited take no ground.
        return figure != asking && figure->getIsInited() && blocks(figure->getCoverAt(figure->getPosition()));
    };
    return std::ranges::any_of(m_blocks, blocks) || std::ranges::any_of(m_figures, standsThere);
}

Point UnitOutManager::getInitialPosition(const RenderUnitOut& figure) const {
    const Rect ground = m_foreground->getWalkArea();
    // Keeps half a cover's width free at the left and right: on a ground from 0 to 2000, a cover
    // 80 wide gives x between 40 and 1960. There is no such margin for y.
    const float margin = figure.getCoverSize().width / 2;
    Point place;
    // The number of draws is limited so that a full ground cannot hold the loop for ever. After
    // 100 failures the last draw is returned although something stands there.
    for (int i = 0; i < kTriesForAPlace; ++i) {
        place = {randomFloat(ground.minX() + margin, ground.maxX() - margin),
                 randomFloat(ground.minY(), ground.maxY())};
        if (!checkCollision(figure.getCoverAt(place), &figure)) break;
    }
    return place;
}

// Unlike getInitialPosition this tests no collision and keeps no margin, so a caller who needs
// free ground must ask checkCollision himself.
Point UnitOutManager::getRandomPosition() const {
    const Rect ground = m_foreground->getWalkArea();
    return {randomFloat(ground.minX(), ground.maxX()), randomFloat(ground.minY(), ground.maxY())};
}
