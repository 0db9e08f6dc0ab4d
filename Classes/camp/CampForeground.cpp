/*
 * Fills the camp layout with buildings, props and walking figures, then passes frames, refreshes
 * and touches on to them. The order in init matters: the owner is settled first, the figures'
 * manager exists before the buildings report the areas to walk around, and the figures come out
 * last. Each frame also compares the number of running works with the last one, so that a work
 * that ends by itself updates the badges. A touch remembers what it came down on, and clicks a
 * figure or building only if it ends there too.
 */
#include "Classes/camp/CampForeground.h"

#include "assets/catalogue.h"
#include "Classes/camp/barracks/CampBarracks.h"
#include "Classes/camp/buildings/CampBarbeacue.h"
#include "Classes/camp/buildings/CampChest.h"
#include "Classes/camp/buildings/CampForge.h"
#include "Classes/camp/buildings/CampGate.h"
#include "Classes/camp/buildings/CampLandlady.h"
#include "Classes/camp/buildings/CampLottery.h"
#include "Classes/camp/buildings/CampMine.h"
#include "Classes/camp/buildings/CampShop.h"
#include "Classes/camp/buildings/CampTent.h"
#include "Classes/camp/buildings/CampTestTower.h"
#include "Classes/camp/buildings/CampUnion.h"
#include "Classes/camp/buildings/CampUnitlab.h"
#include "Classes/camp/buildings/CampWorldBossNpc.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/figures/RenderHeroOut.h"
#include "Classes/camp/figures/UnitOutManager.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "skeleton/Skeleton.h"

#include <algorithm>

namespace {

constexpr float kWalkLeft = 100;
constexpr float kWalkBottom = 10;
constexpr float kWalkHeight = 120;

/// What stands about in the widgets whose names begin so: a picture, or a skeleton.
struct Prop {
    const char* prefix;
    const ImageData* picture = nullptr;
    const ResourceData* skeleton = nullptr;
};
const Prop kProps[] = {
    {.prefix = "prop_fence", .picture = &image_camp_fence_wood},
    {.prefix = "prop_flower", .picture = &image_camp_flower},
    {.prefix = "prop_rock", .picture = &image_camp_rock},
    {.prefix = "prop_tent", .picture = &image_tent_tent2},
    {.prefix = "prop_stores", .picture = &image_tent_tent3},
    {.prefix = "prop_flag", .skeleton = &spine_camp_flag},
    {.prefix = "prop_torch", .skeleton = &spine_camp_torch},
};

/// Calls for help, applicants for the leader, and gifts that the player could make.
int countUnionMatters() {
    const DataManager& data = DataManager::SharedManager();
    // Below this level union matters do not count, whatever the data holds.
    if (data.getLevel() < ParamsConfig::alia_start_lv) return 0;
    AlliaData& own = AlliaManager::SharedManager().getAlliaData();
    std::size_t count = own.getHelpsData().getItems().size();
    // Applicants count only when the player is the union's admin.
    if (own.getBasicData().getAdmin() == data.getUid()) count += own.getReqsData().getItems().size();
    // A wish adds 1 only if it is not flagged and the player owns enough: with 5 of a prop, a wish
    // for 5 counts and one for 6 does not.
    for (const auto& wish : own.getDonatData().getItems())
        count += !wish->flag && data.getPropCount(wish->id) >= wish->count;
    return static_cast<int>(count);
}

/// The player's own studies and upgrades.
int countRunningWorks() {
    const BasicData& own = DataManager::SharedManager().getOwnData();
    // An end time other than 0 means that the work is running. Each of the three terms adds 0 or
    // 1, so the result lies between 0 and 3.
    return (own.getUserAccount().getTeckUpgEnd() != 0) + (own.getArmyData().getTechUpgEnd() != 0) +
           own.getArmyData().getUpgradeData().isUpgradeing();
}

}  // namespace

// Constructor and destructor are defined here because the header only declares CampChest, and the
// reference to it needs the full type.
CampForeground::CampForeground() = default;
CampForeground::~CampForeground() = default;

bool CampForeground::init(CampLayer* camp) {
    m_camp = camp;
    // Shares ownership of the friend's data, so getOwner stays valid after DataManager has moved
    // on to another visit or to none.
    if (VisitFriendData* visited = DataManager::SharedManager().getVisitFriendData())
        m_friend = visited->shared_from_this();
    setRootLayout("camp_layout");
    // A smaller y gives a greater order: at a visible height of 640, a place at y 100 gets 540 and
    // covers one at y 300, which gets 340.
    for (WidgetLayout* place : getRootWidget()->getWidgetChildren())
        place->setZOrder(UIHelper::getVisibleHeight() - static_cast<int>(place->getPositionY()));

    // Must exist before addBuildings, which passes its blocked areas on to it through addBlock.
    m_figures = engine::make<UnitOutManager>(this);
    addChild(m_figures);
    addBuildings();
    addProps();
    if (m_friend && m_friend->getHasChest()) m_chest = engine::Ref<CampChest>::adopt(new CampChest(this));
    m_figures->initUnitOut();
    return true;
}

template <class Building>
CampBuilding* CampForeground::build(const std::string& name) {
    // The building takes its place from the layout widget of that name. The list holds plain
    // pointers; it is being a child of this layer that keeps the building alive.
    CampBuilding* building = engine::make<Building>(this, widget(name));
    addChild(building);
    m_buildings.push_back(building);
    return building;
}

void CampForeground::addBuildings() {
    // The braces are evaluated from left to right, so m_buildings gets the same order as the touch
    // list.
    m_touchOrder = {
        build<CampTestTower>("testtower"), build<CampLottery>("lottery"),
        build<CampLandlady>("landlady"),   build<CampWorldBossNpc>("world_boss"),
        build<CampForge>("forge"),         build<CampBarracks>("barrack"),
        build<CampTent>("town_center"),    build<CampUnitlab>("unitlab"),
        build<CampMine>("gold_mine"),      build<CampShop>("shop"),
        build<CampGate>("gate"),           build<CampUnion>("union"),
    };
    // Left out of the touch list: it is refreshed and updated like the others, but cannot be
    // tapped and does not block the figures' way.
    build<CampBarbeacue>("barbecue");
    for (const CampBuilding* building : m_touchOrder)
        addBlock(building->getBlockRect());
}

void CampForeground::addProps() {
    for (WidgetLayout* place : getRootWidget()->getWidgetChildren()) {
        // Only the beginning of the name has to fit, so the layout can number its props:
        // "prop_rock2" gets the rock. Widgets that fit no prefix are skipped.
        const auto* prop = std::ranges::find_if(
            kProps, [place](const Prop& each) { return place->getName().starts_with(each.prefix); });
        if (prop == std::end(kProps)) continue;
        if (prop->picture) {
            UIHelper::addNodeToBottomCenter(place, UIHelper::createSprite(*prop->picture));
            continue;
        }
        // Skeletons have to be updated each frame and are therefore kept in m_props; a picture
        // needs nothing more once it is in the tree.
        AnimItem* item = m_props.emplace_back(engine::Ref<AnimItem>::adopt(new AnimItem(*prop->skeleton)));
        item->changePlayer(AnimItem::kDefaultAni, false, true);
        item->setPosition({place->getWidth() / 2, 0});
        // An item without a skeleton is not shown, but stays in the list.
        if (item->getSkeleton()) place->addChild(item->getSkeleton());
    }
}

void CampForeground::onEnter() {
    MyWidgetLayer::onEnter();
    if (m_friend && TaskGuideManager::SharedManager().isGuiding(TaskKind::Help)) showCheerGuide();
    DataManager::SharedManager().freshTodoData();  // work may have ended while he was away
}

void CampForeground::refresh() {
    for (CampBuilding* building : m_buildings)
        building->refresh();
    if (m_chest) m_chest->refresh();
    m_figures->refresh();
    // Comes with every refresh, so the badges follow the data that the buildings have just been
    // shown.
    updateBuildingSubscript();
}

void CampForeground::update(float seconds) {
    m_figures->update(seconds);
    m_effects.updateItems(seconds);
    for (CampBuilding* building : m_buildings)
        building->update(seconds);
    for (AnimItem* prop : m_props)
        prop->update(seconds);
    if (m_chest) m_chest->update(seconds);
    noticeFinishedWork();
}

void CampForeground::noticeFinishedWork() {
    const int running = countRunningWorks();
    // The exchange stores the new count even when the method returns here. From 1 to 2 a work has
    // begun and nothing happens; from 2 to 1 one has ended and the rest runs, once for that
    // change.
    if (running >= std::exchange(m_runningWorks, running)) return;
    // It changes badges, limits and what is open just as a reply does, but none comes.
    DataManager::SharedManager().freshTodoData();
    DataChanges::note();
}

const BasicData& CampForeground::getOwner() const {
    return m_friend ? m_friend->getFriendBasicData() : DataManager::SharedManager().getOwnData();
}

Json::Value CampForeground::addressFriend() const {
    Json::Value body;
    // The id comes from getOwner, so in the player's own camp this would address the player.
    body[SPara::kPearUid] = getOwner().getUserAccount().getUid();
    return body;
}

CampBuilding* CampForeground::getCampBuilding(CampBuilding::CampBuildingType type) const {
    // The boss's figure is in m_buildings like the others, so it is ruled out before the search.
    if (type == CampBuilding::kNone || type == CampBuilding::kWorldBoss) return nullptr;
    const auto found = std::ranges::find(m_buildings, type, &CampBuilding::getBuildingType);
    return found == m_buildings.end() ? nullptr : *found;
}

engine::Rect CampForeground::getWalkArea() {
    // The area ends where the gate's widget is placed: with the gate at x 900 it runs from 100 to
    // 900, and from 10 to 130 in height.
    return {kWalkLeft, kWalkBottom, widget("gate")->getPositionX() - kWalkLeft, kWalkHeight};
}

void CampForeground::addBlock(const engine::Rect& rect) {
    m_figures->addBlockRect(rect);
}

void CampForeground::updateBuildingSubscript() {
    const DataManager& data = DataManager::SharedManager();
    // The results are used without a check for null, so addBuildings must create every type named
    // in this method.
    getCampBuilding(CampBuilding::kForge)->setSubscriptCount(data.workshopBadge);
    getCampBuilding(CampBuilding::kTownCenter)->setSubscriptCount(data.userTechBadge);
    // A closed lab shows no badge, even if there is a count for it.
    const bool isLabOpen = data.getLevel() >= ParamsConfig::lab_open_lv;
    getCampBuilding(CampBuilding::kUnitlab)->setSubscriptCount(isLabOpen ? data.labBadge : 0);
    getCampBuilding(CampBuilding::kMine)->setSubscriptCount(data.pkCoinBadge);
    getCampBuilding(CampBuilding::kTestTower)->setSubscriptCount(data.mysteryBadge);
    getCampBuilding(CampBuilding::kGate)->setSubscriptCount(data.getArmyData().getGuardTooWeak() ? 1 : 0);
    getCampBuilding(CampBuilding::kUnion)->setSubscriptCount(countUnionMatters());
}

// --- The guide of a first visit ---

void CampForeground::showCheerGuide() {
    TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    const RenderHeroOut* host = m_figures->getHeroUnit();
    // With no guide layer or no host to point at, the guidance is ended and not left waiting for a
    // tap.
    if (!guide || !host) return TaskGuideManager::SharedManager().stopGuidance();
    const engine::Size size = host->getSize();
    // The host's position is the middle of its feet. One 40 wide at x 200 gives an area that
    // begins at 180.
    const engine::Rect area{convertToWorldSpace(host->getPosition()) - engine::Point{size.width / 2, 0},
                            size};
    guide->setTouchProcessLayer(this);
    guide->setGuideStringArray("visit_cheer");
    // The tap on the host leads on to showOtherTips, which ends the guidance before it shows the
    // remaining lines.
    guide->setEndCallbackO(this, &CampForeground::showOtherTips);
    guide->showGuide(middleOf(area), area, TaskGuideLayer::kArrow);
}

void CampForeground::showOtherTips(engine::Object* /*sender*/) {
    TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    TaskGuideManager::SharedManager().stopGuidance();
    if (!guide) return;
    guide->setTouchProcessLayer(this);
    guide->showLines("visit_tips");
}

// --- Touches ---

CampBuilding* CampForeground::getTouchedBuilding(const engine::Touch* touch) const {
    for (CampBuilding* building : m_touchOrder) {
        if (building->hitTest(touch->getLocation())) return building;
    }
    return nullptr;
}

bool CampForeground::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    // The chest comes before all else and reacts as soon as the finger is down; nothing is
    // remembered as pressed, so the end of this touch clicks nothing.
    if (m_chest && m_chest->hitTest(touch->getLocation())) {
        m_chest->onClick();
        return true;
    }
    // Figures can be tapped only in a friend's camp, and there they win over the buildings behind
    // them.
    m_pressedFigure = m_friend ? m_figures->hitTest(touch->getLocation()) : nullptr;
    if (m_pressedFigure) return true;

    m_pressedBuilding = getTouchedBuilding(touch);
    // False tells the dispatcher that this layer does not want the touch.
    if (!m_pressedBuilding) return false;
    m_pressedPart = m_pressedBuilding->getTouchFlag();
    m_pressedBuilding->selected();
    return true;
}

void CampForeground::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // The reference is weak: if the figure has gone while the finger was down, it is null and
    // nothing is clicked.
    if (m_pressedFigure && m_pressedFigure == m_figures->hitTest(touch->getLocation()))
        m_pressedFigure->onClick();
    CampBuilding* building = m_pressedBuilding;
    // The order of the conditions matters: getTouchedBuilding runs the hit test again, and only
    // then is the flag compared with the part pressed at the start.
    if (building && getTouchedBuilding(touch) == building && building->getTouchFlag() == m_pressedPart)
        building->onClick();
    // An ended touch is cleaned up just like a cancelled one, so the building is unselected
    // whether it was clicked or not.
    ccTouchCancelled(touch, event);
}

void CampForeground::ccTouchCancelled(engine::Touch* /*touch*/, engine::Event* /*event*/) {
    // The member is already null when unselected runs.
    if (m_pressedBuilding) std::exchange(m_pressedBuilding, nullptr)->unselected();
    m_pressedFigure = nullptr;
}
