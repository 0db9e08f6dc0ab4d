/*
 * Gives a camp building its badge, highlight, bubbles, touches and fire on top of a layout widget.
 * init comes first, since it stores the foreground and widget that the rest relies on; setAnimItem
 * or setStaticItem then adds the picture. hitTest records what was touched in m_touchFlag, and
 * selected and onClick act on that record. Fire follows the worn buildings of the camp's owner. In
 * a friend's camp a click offers help instead of opening the building, and the replies change the
 * friend's data.
 */
#include "Classes/camp/buildings/CampBuilding.h"

#include "assets/catalogue.h"
#include "Classes/camp/buildings/CampUpgradeLayer.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/configs/BldFixConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Motion.h"
#include "engine/base/Log.h"
#include "engine/sprites/ParticleSystem.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"

#include <algorithm>

namespace {

constexpr float kSelectScale = 1.1f;
constexpr float kScaleDuration = 0.1f;
constexpr float kFootprintShare = 0.4f;
constexpr float kHighlightY = 20;
constexpr int kPictureZ = 2;
constexpr int kLedLevel = 4;

struct Names {
    CampBuilding::CampBuildingType type;
    const char* key;
    const char* text;
};
constexpr Names kNames[] = {
    {CampBuilding::kForge, "smith", "str_blacksmith"},
    {CampBuilding::kBarracks, "barrack", "str_recruit_title"},
    {CampBuilding::kTownCenter, "depot", "str_depot"},
    {CampBuilding::kShop, "store", "str_store"},
    {CampBuilding::kUnitlab, "lab", "str_the_statue"},
    {CampBuilding::kUnion, "ahall", "str_union"},
    {CampBuilding::kGate, "wall", "str_wall"},
    {CampBuilding::kMine, "mine", "str_mine"},
    {CampBuilding::kWorldBoss, "", "str_expedition_registrar"},
    {CampBuilding::kTestTower, "", "str_mystery_title"},
};

// A type that is not in the table, such as kBarbecue, gets an empty key and text, so callers need
// no test for a missing entry.
Names namesOf(CampBuilding::CampBuildingType type) {
    const auto* found = std::ranges::find(kNames, type, &Names::type);
    return found == std::end(kNames) ? Names{type, "", ""} : *found;
}

struct Flame {
    const char* place;
    const ResourceData& particles;
    bool fillsPlace;
};
const Flame kFlames[] = {
    {"fire_big", plist_build_fire, true},
    {"fire_mid", plist_build_fire_small, false},
    {"fire_small", plist_build_fire_small2, false},
};

// Gives null when the particle system cannot be made, and the caller then leaves that flame out. A
// flame that fills its place is spread to both sides of the centre: a place 200 wide and a system
// 40 wide give a variance of 80.
engine::ParticleSystem* light(const Flame& flame, WidgetLayout* place) {
    auto* system = engine::make<engine::ParticleSystem>(flame.particles.loadPath);
    if (!system) return nullptr;
    if (flame.fillsPlace)
        system->getSettings().positionVariance.x = (place->getWidth() - system->getContentSize().width) / 2;
    system->setPositionType(engine::ParticleSystem::PositionType::Relative);
    system->setPosition({place->getWidth() / 2, 0});
    place->addChild(system);
    return system;
}

// Takes the member by reference, so that it never keeps pointing at the removed node. A null next
// just clears the place.
void replace(engine::Node*& shown, engine::Node* next) {
    if (shown) shown->removeFromParent();
    shown = next;
}

}  // namespace

std::string CampBuilding::getBuildingKey(CampBuildingType type) {
    return namesOf(type).key;
}

std::string CampBuilding::getBuildingName(CampBuildingType type) {
    return namesOf(type).text;
}

bool CampBuilding::init(CampForeground* foreground, WidgetLayout* widget, CampBuildingType type) {
    m_foreground = foreground;
    m_widget = widget;
    m_type = type;
    // The fields above must be set by now, as the badge needs the type and widget, and getFriend
    // the foreground. A visited camp gets its state here; in the player's own camp the first
    // update lights a fire.
    addBadge();
    addHighlight();
    if (getFriend()) initVisitBuildingState();
    return true;
}

void CampBuilding::update(float seconds) {
    if (m_animItem) m_animItem->update(seconds);
    updateFireState();
}

// Only a visited camp needs its state worked out again here, because update watches the fire in
// the player's own.
void CampBuilding::refresh() {
    updateGrey();
    if (getFriend()) initVisitBuildingState();
}

CampUI* CampBuilding::getCampUI() const {
    return m_foreground->getCampLayer()->getCampUI();
}

VisitFriendData* CampBuilding::getFriend() const {
    return m_foreground->getVisitedFriend();
}

bool CampBuilding::isPlayerLed() {
    // True at exactly this level, not from it onwards.
    return DataManager::SharedManager().getLevel() == kLedLevel;
}

// --- Its looks ---

void CampBuilding::addBadge() {
    WidgetLayout* place = m_widget->checkWidgetByName("upgrade");
    // The place is optional. Without it m_badge stays null, which setSubscriptCount allows for.
    if (!place) return;
    m_badge = CampUpgradeLayer::create();
    m_badge->setModel(CampUpgradeLayer::kName);
    m_badge->setNoUpg(getBuildingName(m_type));
    UIHelper::addNodeToTopCenter(place, m_badge);
}

void CampBuilding::addHighlight() {
    m_highlight = UIHelper::createSprite(image_building_highlight);
    const engine::Size own = m_highlight->getContentSize();
    m_highlight->setAnchorPoint({0.5f, 0});
    // The larger ratio makes the highlight cover the widget both ways: a sprite of 100 by 100 on a
    // widget of 200 by 150 is scaled by 2, not by 1.5.
    m_highlight->setScale(std::max(m_widget->getWidth() / own.width, m_widget->getHeight() / own.height));
    m_highlight->setPosition({m_widget->getWidth() / 2, kHighlightY});
    m_highlight->setVisible(false);
    m_widget->addChild(m_highlight, -1);
}

// A skeleton whose origin is its middle is raised by half its height, so one 80 high stands at y
// 40 with its feet on the widget's lower edge. If there is no skeleton node, m_picture is null,
// and scaling, greying and swelling pass it over.
void CampBuilding::setAnimItem(const ResourceData& skeleton, const std::string& state, Origin origin) {
    m_animItem = engine::Ref<AnimItem>::adopt(new AnimItem(skeleton));
    m_animItem->setUpdateZOrderEnabled(false);
    m_animItem->setAnimDelegate(this);
    play(state);
    m_picture = m_animItem->getSkeleton();
    if (!m_picture) return;
    const float y = origin == Origin::Middle ? m_animItem->getSize().height / 2 : 0;
    m_picture->setPosition({m_widget->getWidth() / 2, y});
    m_widget->addChild(m_picture, kPictureZ);
}

void CampBuilding::setStaticItem(const ImageData& image) {
    m_picture = UIHelper::createSprite(image);
    UIHelper::addNodeToBottomCenter(m_widget, m_picture, kPictureZ);
}

// The scale is absolute, so the last one is divided out of y first: y 40 at scale 1 becomes 20 at
// 0.5, and a later 0.8 makes it 32.
void CampBuilding::setScale(float scale) {
    if (scale < 0 || scale > 1) engine::Log::assertion("scale out of range", __FILE__, __func__, __LINE__);
    if (!m_picture) return;
    // One whose origin is its middle keeps its feet on the ground.
    m_picture->setPositionY(m_picture->getPositionY() * scale / m_pictureScale);
    m_picture->setScale(scale);
    // Zero is not remembered, because the next call divides by this value.
    if (scale > 0) m_pictureScale = scale;
}

void CampBuilding::setOpeningLevel(int level) {
    m_openingLevel = level;
    updateGrey();
}

void CampBuilding::updateGrey() {
    // Goes by the level of the camp's owner, so a friend's buildings are grey by the friend's
    // progress. An opening level of 5 is already met at level 5.
    if (m_picture) UIHelper::setGray(m_picture, m_foreground->getOwner().getLevel() < m_openingLevel);
}

void CampBuilding::setSubscriptCount(int count) {
    if (m_badge) m_badge->setSubscriptCount(getFriend() ? 0 : count);
}

// Gives null when the layout has no such place; setLeftBubble and setRightBubble accept that as no
// bubble.
engine::Node* CampBuilding::addBubble(const std::string& place, const ImageData& image) {
    WidgetLayout* box = m_widget->checkWidgetByName(place);
    if (!box) return nullptr;
    engine::Sprite* bubble = UIHelper::createSprite(image);
    UIHelper::addNodeToCenter(box, bubble);
    return bubble;
}

void CampBuilding::setLeftBubble(engine::Node* bubble) {
    replace(m_leftBubble, bubble);
}

void CampBuilding::setRightBubble(engine::Node* bubble) {
    replace(m_rightBubble, bubble);
}

// --- Its place ---

engine::Point CampBuilding::getPosition() const {
    return m_widget->getPosition();
}

engine::Rect CampBuilding::getTouchRect() const {
    return {getPosition(), m_widget->getContentSize()};
}

// Covers the widget's width but only the lowest 0.4 of the picture's height: 80 for one 200 high.
// A picture or an animation must have been set before.
engine::Rect CampBuilding::getFootprint() const {
    const float height = m_animItem ? m_animItem->getSize().height : m_picture->getContentSize().height;
    return {getPosition(), {m_widget->getWidth(), height * kFootprintShare}};
}

// --- Touches ---

bool CampBuilding::hitTest(engine::Point point) {
    // Cleared first, because the flag outlives a touch and bubbleHitTest only ever sets it.
    // Without this an earlier hit would count again.
    m_touchFlag = kMissed;
    // Bubbles are tried before the body, so a bubble that overlaps it wins. The body is tested in
    // the foreground's space, since getTouchRect is given in that space.
    if (!bubbleHitTest(point) && getTouchRect().contains(m_foreground->convertToNodeSpace(point)))
        m_touchFlag = kBody;
    return m_touchFlag != kMissed;
}

bool CampBuilding::bubbleHitTest(engine::Point point) {
    if (m_rightBubble && UIHelper::hitTest(point, m_rightBubble)) {
        m_touchFlag = kRightBubble;
    } else if (m_leftBubble && UIHelper::hitTest(point, m_leftBubble)) {
        m_touchFlag = kLeftBubble;
    }
    return m_touchFlag != kMissed;
}

// A running scale is stopped first, so that quick presses do not leave two actions pulling at one
// node. The target is absolute: a picture at 0.8 swells to 0.88 and returns to 0.8, however often
// it is pressed.
void CampBuilding::swell(engine::Node* node, float scale, bool pressed) {
    if (!node) return;
    node->stopAllActions();
    node->runAction(engine::make<engine::ScaleTo>(kScaleDuration, pressed ? scale * kSelectScale : scale));
}

void CampBuilding::selected() {
    if (m_touchFlag == kBody) m_highlight->setVisible(true);
    if (m_swells) swell(m_picture, m_pictureScale, true);
}

void CampBuilding::unselected() {
    m_highlight->setVisible(false);
    if (m_swells) swell(m_picture, m_pictureScale, false);
}

// In a friend's camp only the right bubble acts. Both helpers may be called, because one gives up
// when the building burns and the other when it does not, so a tap sends at most one request. In
// the player's own camp a fire comes before opening.
void CampBuilding::onClick() {
    if (getFriend()) {
        if (m_touchFlag != kRightBubble) return;
        AccelerateFriend();
        helpFriendsOutFire();
    } else if (isBuildingBroken()) {
        helpSelfOutFire();
    } else if (m_touchFlag == kBody) {
        open();
    }
}

// --- Fire ---

bool CampBuilding::isBuildingBroken() const {
    const std::set<std::string>& burning = m_foreground->getOwner().getUserAccount().getWornBuildings();
    // Asked on each update, so the empty set is ruled out before a key is built.
    return !burning.empty() && burning.contains(getBuildingKey(m_type));
}

// Runs again on each refresh of a visited camp. A fire already shown is left alone, or its flames
// would restart and its event be posted again. toNormalState clears the right bubble, so it has to
// come before toAccelerateState sets one.
void CampBuilding::initVisitBuildingState() {
    if (isBuildingBroken()) {
        if (!m_fireShown) toFireState();
        return;
    }
    toNormalState();
    if (isCanUpgrade()) toAccelerateState();
}

// In the player's own camp the fire is compared with what is shown, so a change is acted on once
// and not in every frame. In a friend's camp only the bubble is withdrawn here; the flames wait
// for a refresh.
void CampBuilding::updateFireState() {
    if (getFriend()) {
        toHelpUnableState();
    } else if (const bool burns = isBuildingBroken(); burns != m_fireShown) {
        burns ? toFireState() : toNormalState();
    }
}

void CampBuilding::toHelpUnableState() {
    // The player may put out one fire in each visit.
    if (m_fireShown && !getFriend()->getCanFix()) setRightBubble(nullptr);
}

void CampBuilding::toFireState() {
    // Set before the event is posted, so that a refresh made by a listener does not light the fire
    // a second time.
    m_fireShown = true;
    fired();
    // The flames show in any case, but a visitor who can no longer help gets no bubble.
    if (getFriend() && !getFriend()->getCanFix()) return;
    EventUtil::postEvent(MyProtocal::kUpdateFriendsData);
    setRightBubble(addBubble("bubble_right", image_camp_fire));
}

// Flames are made at the first fire and then kept, so later ones only show and restart them.
// Places are found by part of their name: a widget called fire_big2 would count as fire_big, and
// one building can have several flames of a kind.
void CampBuilding::fired() {
    for (engine::ParticleSystem* flame : m_flames) {
        flame->setVisible(true);
        flame->restart();
    }
    if (!m_flames.empty()) return;
    for (WidgetLayout* place : m_widget->getWidgetChildren()) {
        for (const Flame& kind : kFlames) {
            if (place->getName().find(kind.place) == std::string::npos) continue;
            if (engine::ParticleSystem* flame = light(kind, place)) m_flames.push_back(flame);
        }
    }
}

void CampBuilding::toNormalState() {
    m_fireShown = false;
    setRightBubble(nullptr);
    for (engine::ParticleSystem* flame : m_flames) {
        flame->setVisible(false);
        flame->stop();
    }
}

// The body only explains that the building cannot be used while it burns; the bubble leads to the
// payment, priced by building and player level.
void CampBuilding::helpSelfOutFire() {
    if (m_touchFlag == kBody) {
        ToastBox::show(
            HString::format(LOC_STR("str_function_cannot_be_used"), LOC_STR(getBuildingName(m_type))));
    } else if (m_touchFlag == kRightBubble) {
        const int level = DataManager::SharedManager().getLevel();
        DialogUtils::confirmToPurchase(
            BldFixConfig::sharedConfigs()->getFixCost(getBuildingKey(m_type), level),
            DialogUtils::kPutOutFire, {this, &CampBuilding::outFireCallback});
    }
}

void CampBuilding::outFireCallback(int payKind, void* /*count*/) {
    Json::Value body;
    body["name"] = getBuildingKey(m_type);
    body["t"] = UIHelper::getCurTypeStr(payKind);
    m_foreground->request(Requests::kPutOutFire, body, {this, &CampBuilding::outFireNetCallback});
}

void CampBuilding::helpFriendsOutFire() {
    if (!isBuildingBroken() || !m_fireShown) return;
    Json::Value body = m_foreground->addressFriend();
    body["name"] = getBuildingKey(m_type);
    m_foreground->request(Requests::kPutOutFriendsFire, body, {this, &CampBuilding::outFireNetCallback});
}

// Answers both requests, told apart by whether a friend is visited. The friend's data is repaired,
// and the one help used up, before the event goes out, so listeners read the new state. In the
// player's own camp nothing is repaired here: the flames go out once update finds the building
// gone from the worn set.
void CampBuilding::outFireNetCallback(NetResponse* /*reply*/) {
    if (VisitFriendData* visited = getFriend()) {
        ToastBox::show(LOC_STR("str_help_friends_outfire"));
        visited->getFriendBasicData().getUserAccount().repairBuilding(getBuildingKey(m_type));
        visited->setDone("canfix");
    }
    EventUtil::postEvent(MyProtocal::kUpdateFriendsData);
}

// --- Speeding up a friend's work ---

bool CampBuilding::isCanUpgrade() const {
    // In the player's own camp there is no friend, so the answer is no. While visiting, only the
    // barracks, town center and unitlab can qualify, each by its own flag in the friend's data.
    const VisitFriendData* visited = getFriend();
    if (!visited) return false;
    return (m_type == kBarracks && visited->getcanUpgBarrack()) ||
           (m_type == kTownCenter && visited->getcanUpgDepot()) ||
           (m_type == kUnitlab && visited->getcanUpgLab());
}

void CampBuilding::toAccelerateState() {
    setRightBubble(addBubble("bubble_right", image_camp_accelerate));
}

void CampBuilding::AccelerateFriend() {
    // Tested again at the tap, since the bubble may also stand for a fire, which has to be put out
    // first.
    if (!isCanUpgrade() || isBuildingBroken()) return;
    Json::Value body = m_foreground->addressFriend();
    body["name"] = getBuildingKey(m_type);
    m_foreground->request(Requests::kLendHand, body, {this, &CampBuilding::boostNetCallback});
}

void CampBuilding::boostNetCallback(NetResponse* /*reply*/) {
    ToastBox::show(LOC_STR("str_toast_accelerate_succ"));
    // The request goes out only after isCanUpgrade has found a friend, so this reply belongs to a
    // visit. The help is recorded under the building's key, where a fire uses "canfix" for the
    // whole camp.
    getFriend()->setDone(getBuildingKey(m_type));
}
