/*
 * Runs the barracks as a small state machine on the front wall's animation. While the building
 * stands, updateStand() picks the next animation; when another one ends, onOver() does. A finished
 * recruit starts the door animation and is added to the camp's UnitOutManager as a figure that has
 * not yet appeared; at the door's key point onKeyPoint() sends out the waiting figures. The back
 * wall, the guard and the board are separate objects that update() has to drive along with the
 * building.
 */
#include "Classes/camp/barracks/BarracksWall.h"

#include "assets/catalogue.h"
#include "Classes/camp/barracks/BarrackBoard.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampUI.h"
#include "Classes/camp/figures/RenderUnitOut.h"
#include "Classes/camp/figures/RenderWallGuardMan.h"
#include "Classes/camp/figures/UnitOutManager.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/MyProtocal.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr char kStand1[] = "stand1";
constexpr char kStand2[] = "stand2";
constexpr char kUnitOut[] = "unitout";
constexpr char kIdle[] = "recruiting1";  // played backwards
constexpr char kWork[] = "recruiting2";

constexpr float kLongestStand = 5;
// For an animation of 2 seconds the recruits step out after 0.4 seconds.
constexpr float kDoorOpenAt = 0.2f;  // of its animation
constexpr float kHighlightScale = 2.8f;
constexpr float kDoorStep = 10;
constexpr float kLastTurn = 70;  // before the end of the recruits' way

bool isRecruiting() {
    return CallingUnitManager::getInstance().calling();
}

}  // namespace

BarracksWall::BarracksWall() = default;
BarracksWall::~BarracksWall() = default;

bool BarracksWall::init(CampForeground* foreground, WidgetLayout* widget) {
    // Comes first, because the walls are put into the widget that the base class keeps.
    CampBuilding::init(foreground, widget, kBarracks);
    addWalls();
    m_wallMan = engine::make<RenderWallGuardMan>(foreground, widget);
    m_board = BarrackBoard::create(foreground->widget("barrack_board"));
    getHighlight()->setScale(kHighlightScale);
    foreground->listen(MyProtocal::Msg_Recruit_Finished, {this, &BarracksWall::onRecruitFinished});
    return true;
}

void BarracksWall::addWalls() {
    m_backWall = engine::Ref<AnimItem>::adopt(new AnimItem(spine_camp_barrack1));
    m_backWall->setUpdateZOrderEnabled(false);
    m_backWall->changePlayer("stand", false, true);
    putWall(*m_backWall, "back_wall");
    // The front wall is the building's own animation, the one whose states updateStand() and
    // onOver() follow. The back wall just stands, and needs its own update and scale.
    setAnimItem(spine_camp_barrack2, kStand1);
    putWall(*getAnimItem(), "front_wall");
}

void BarracksWall::putWall(const AnimItem& wall, const std::string& place) {
    WidgetLayout* box = getWidgetLayout()->checkWidgetByName(place);
    Skeleton* skeleton = wall.getSkeleton();
    // If the widget or the skeleton is missing, the wall stays where it was.
    if (!box || !skeleton) return;
    // A node can have one parent only, so the skeleton must leave its old one before it is added
    // to the box.
    skeleton->removeFromParent();
    skeleton->setPosition({box->getWidth() / 2, 0});
    box->addChild(skeleton);
}

void BarracksWall::setScale(float scale) {
    CampBuilding::setScale(scale);
    // The base class does not know the back wall or the board, so they are scaled here to keep
    // fitting the front.
    if (Skeleton* back = m_backWall->getSkeleton()) back->setScale(scale);
    m_board->setScale(scale);
}

void BarracksWall::open() {
    getCampUI()->startRecruit();
}

// --- At work ---

void BarracksWall::update(float seconds) {
    updateStand(seconds);
    CampBuilding::update(seconds);
    m_backWall->update(seconds);
    if (m_wallMan) {
        // While the building is broken the guard is hidden and also stands still, so he goes on
        // from the same spot afterwards.
        m_wallMan->setVisible(!isBuildingBroken());
        if (!isBuildingBroken()) m_wallMan->update(seconds);
    }
    // The queue is the player's own, so in a friend's camp the board is not updated and stays
    // down.
    if (!getFriend()) m_board->update(seconds);
}

void BarracksWall::updateStand(float seconds) {
    const std::string& state = getAnimItem()->getCurState();
    // Any other animation is left to finish, and the count of standing time begins anew after it.
    if (state != kStand1 && state != kStand2) {
        m_standTime = 0;
    } else if (isRecruiting()) {
        // Work starts from a stand, at the next frame after the queue begins, not in the middle of
        // the door's animation.
        play(kWork);
    } else if ((m_standTime += seconds) > kLongestStand) {
        // After more than five seconds one of the two stands is drawn at random, which may be the
        // same one again.
        m_standTime = 0;
        play(byChance(0.5f) ? kStand1 : kStand2);
    }
}

void BarracksWall::onOver(const std::string& state) {
    if (state == kUnitOut) onKeyPoint(state);  // one long frame may have passed over it
    // The stands are changed by time in updateStand(), not by their end.
    if (state == kStand1 || state == kStand2) return;
    // Work repeats as long as there is something to train, and also follows the door directly.
    // When the queue is empty, the door leads to the closing animation and that to the stand; work
    // that ends leads straight to the stand. If training starts during the closing animation, it
    // waits for the stand.
    if (state != kIdle && isRecruiting()) {
        play(kWork);
    } else if (state == kUnitOut) {
        getAnimItem()->changePlayer(kIdle, true, false);
    } else {
        play(kStand1);
    }
}

// --- Recruits ---

void BarracksWall::onRecruitFinished() {
    play(kUnitOut);
    if (const AnimationPlayer* door = getAnimItem()->getCurrentPlayer()) {
        // Read after play(), so that the duration is the door animation's. If there is no player,
        // no key point is set here.
        getAnimItem()->setKeyPointTime(door->getDuration() * kDoorOpenAt);
        getAnimItem()->setKeyPointEnabled(true);
    }
    // The class is taken off the board as it is read, so the next message cannot find an old one.
    // The default is a typed null, so that the value can be read as the same pointer type in
    // either case.
    const Any type = SharedMapManager::sharedManager().getAndRemoveValue(MyProtocal::kRecruit_UnitType,
                                                                         static_cast<ClassType*>(nullptr));
    CampForeground* camp = getCampForeground();
    // The figure joins the list at once but does not appear until the door is open.
    camp->getUnitOutManager()->addUnitOut(engine::make<RenderUnitOut>(camp, type.value<ClassType*>()));
}

void BarracksWall::onKeyPoint(const std::string& state) {
    if (state != kUnitOut) return;
    for (const engine::Ref<RenderUnitOut>& figure : getCampForeground()->getUnitOutManager()->getUnitOuts()) {
        // Several recruits may be waiting for one opening. Those already on their way are skipped,
        // which also lets onOver() call this a second time without sending anyone twice.
        if (!figure->getIsInited()) sendOut(*figure);
    }
}

void BarracksWall::sendOut(RenderUnitOut& recruit) {
    CampForeground* camp = getCampForeground();
    const engine::Point door = camp->widget("unitout_start")->getPosition();
    const engine::Point quarters = camp->widget("unitout_end")->getPosition();
    const float way = door.y - kDoorStep;
    const ArmyData::UnitCounts& army = camp->getOwner().getArmyData().getAvailableUnits();
    const auto ofHisClass = army.find(recruit.getUnit()->getClassType());

    // The first of each class stays in the open; the others join their comrades in the tents.
    if (ofHisClass == army.end() || ofHisClass->second < 2) {
        recruit.appear(RenderUnitOut::kFreeWalker, {{door.x, way}});
    } else {
        // With the door at (300, 120) and the quarters at (600, 40) he goes from (300, 119) down
        // to (300, 110), along to (530, 110), and then slantwise to (600, 40).
        recruit.appear(RenderUnitOut::kPathWalker,
                       {{door.x, door.y - 1}, {door.x, way}, {quarters.x - kLastTurn, way}, quarters});
    }
}
