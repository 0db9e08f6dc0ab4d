/*
 * Shows the recruiting queue, the classes on offer and the soldiers in camp, and turns taps into
 * changes of the shared CallingUnitManager. The dialog keeps no figures of its own: recruitUnit()
 * and cancelUnit() alter the queue, and updateCallingList() reads everything afresh when refresh()
 * is called. Changes count as uncommitted until they are sent, and the population shown already
 * allows for them. Messages from the tutorial make the dialog point at the control that the
 * current step is about.
 */
#include "Classes/camp/barracks/RecruitDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/barracks/RecruitItemUIBoard.h"
#include "Classes/camp/barracks/RestraintRelationshipLayer.h"
#include "Classes/camp/barracks/WarriorsCallingList.h"
#include "Classes/camp/barracks/WarriorsCostGrid.h"
#include "Classes/camp/barracks/WarriorTime.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"

/// A class of which soldiers stand in the camp.
class RecruitedBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "warrior_recruited";

    bool init() {
        setRootLayout(kLayout);
        m_avatar = put("avatar", ClassAvatar::create(ClassAvatar::kSmall));
        setBackground("count", image_ui_num_board);
        m_count = addLabel("count", "", 20);
        return true;
    }
    // The list reuses its boards, so one board may get several classes in turn. Whatever depends
    // on the class must be set here, or it would still show the previous one.
    void setData(ClassType* type) {
        m_avatar->setClassType(type);
        m_count->setString(std::to_string(OwnArmy::countInCamp(type)));
    }

private:
    ClassAvatar* m_avatar = nullptr;
    MyLabel* m_count = nullptr;
};

namespace {

constexpr float kTitleSize = 28;

CallingUnitManager& queue() {
    return CallingUnitManager::getInstance();
}

// Takes the army's classes and drops those with nobody in camp, so the lower list has no boards
// with a count of 0.
std::vector<ClassType*> recruitedData() {
    std::vector<ClassType*> types = OwnArmy::classes();
    std::erase_if(types, [](ClassType* type) { return OwnArmy::countInCamp(type) <= 0; });
    return types;
}

}  // namespace

void openRecruitDialog() {
    openDialog<RecruitDialog>();
}

bool RecruitDialog::init() {
    // The rest looks for widgets in this layout, so nothing more is built if it could not be set
    // up.
    if (!CloseButtonDialog::init("ui_recruiting.json", "str_recruit_soldiers")) return false;
    addQueue();
    addOffer();
    addRecruited();
    m_guard = addLabel("popu_tips", "", 20, Align::Left);
    m_speed = addLabel("recruttime_tips", "", 20, Align::Right);

    listen(MyProtocal::kHideRelation, {this, &RecruitDialog::onHideRelation});
    listenToTutorial();
    return true;
}

// Builds the upper part: the total time, the queue itself and the help button. The labels and
// lists stay empty until updateCallingList() fills them.
void RecruitDialog::addQueue() {
    setBackground("calling_board", image_ui_savelineup_board, {40, 40, 2, 2});
    addLabel("up_title", LOC_STR("str_recruiting"), kTitleSize, Align::Left);
    m_time = put("list_top_back", WarriorTime::create());

    setBackground("calling_list", image_ui_forge_showbaord);
    m_queue = engine::make<WarriorsCallingList>(widget("queue")->getContentSize());
    widget("queue")->addChild(m_queue);
    m_queue->setOnTap({this, &RecruitDialog::onQueueTapped});

    CCScaleButton* help =
        addButton("helpbtn", image_extended_content_board, {this, &RecruitDialog::helpCallback});
    UIHelper::addNodeToCenter(help, UIHelper::createSprite(image_restraint_helpbtn));
}

void RecruitDialog::addOffer() {
    setBackground("all_units", image_ui_savelineup_board, {40, 40, 2, 2});
    addLabel("middle_title", LOC_STR("str_tip_recruit"), kTitleSize, Align::Left);
    setBackground("count", image_campbuilding_back);
    m_room = addLabel("room", "", 26);
    // The grid is given the dialog itself as well as its size, so it can reach the public
    // functions for recruiting and cancelling.
    m_offer = engine::make<WarriorsCostGrid>(this, widget("offer")->getContentSize());
    widget("offer")->addChild(m_offer);
}

void RecruitDialog::addRecruited() {
    setBackground("own_units", image_ui_savelineup_board);
    addLabel("down_title", LOC_STR("str_recruited"), kTitleSize, Align::Left);
    setBackground("units_list", image_ui_forge_typeboard);
    // The boards lie side by side in a row, and are reused while scrolling.
    m_recruited = RecruitedList::addTo(
        widget("units_list"),
        {.layout = RecruitedBoard::kLayout, .pitch = 1.1f, .horizontal = true, .reused = true});
    m_action = put("action", RecruitItemUIBoard::create());
}

void RecruitDialog::onExit() {
    // The queue outlives the dialog. Changes left in it would still be there at the next opening,
    // and would go on reducing the population shown. Doing it here covers each way in which the
    // dialog leaves the stage, not just the close button.
    queue().removeAllUnCommitted();
    CloseButtonDialog::onExit();
}

// --- The queue ---

int RecruitDialog::getRemainingPopulation() {
    // The cost of unsent changes is taken off what is free now: with 20 places left and unsent
    // recruits that need 6, the dialog shows 14.
    return DataManager::SharedManager().getPopulationLeft() - queue().getUnCommittedCost().getPopu();
}

// Redraws all parts together, since one tap can change the total time, the queue, the room left
// and what the offer may show.
void RecruitDialog::updateCallingList() {
    m_time->setTotalTime(queue().getCallingTotalTime());
    m_queue->updateData(queue().getCallingUnits());
    m_room->setString(
        HString::format("%s:%d", LOC_STR("str_remaining_population"), getRemainingPopulation()));
    m_offer->refill();
    m_recruited->updateData(recruitedData());
    m_guard->setString(OwnArmy::guardText());
    m_speed->setString(HString::format("%s:%d%%", LOC_STR("str_recruiting_speed"),
                                       DataManager::SharedManager().getUserAccount().recrCutPercent()));
}

void RecruitDialog::recruitUnit(const ClassType* type) {
    // One tap is one soldier, so three taps on a class add 3 to the queue. The change is made in
    // the manager alone; the display follows with the next refresh.
    queue().updateCallingUnit(type, 1);
}

void RecruitDialog::cancelUnit(const ClassType* type) {
    queue().updateCallingUnit(type, -1);
}

void RecruitDialog::onQueueTapped(const std::shared_ptr<CallingUnitExData>& units) {
    const ClassType* type = ClassType::Get(units->getID());
    // An entry whose class is unknown, or from which nothing more may be taken, gives a message
    // and leaves the queue as it is.
    if (!type || !units->cancelUnitEnabled()) return ToastBox::show(LOC_STR("str_limit_is_reached"));
    cancelUnit(type);
}

// --- Who beats whom ---

void RecruitDialog::helpCallback() {
    // The barracks are hidden rather than removed, so their lists and the unsent changes are still
    // there when the player comes back from the board.
    widget("barracks")->setVisible(false);
    put("board", RestraintRelationshipLayer::create(), Align::Center, 1)->toFadeIn();
}

// The counterpart of helpCallback(). Without this message the dialog would stay empty after the
// board has gone.
void RecruitDialog::onHideRelation() {
    widget("barracks")->setVisible(true);
}

// --- The tutorial ---

void RecruitDialog::listenToTutorial() {
    listen(MyProtocal::TutoMsg_Camp_AddSoldiers, {this, &RecruitDialog::initAddSoldiersTutoData});
    listen(MyProtocal::TutoMsg_Camp_AddNewSoldiers, {this, &RecruitDialog::initAddNewSoldiersTutoData});
    listen(MyProtocal::TutoMsg_Camp_Recurit, {this, &RecruitDialog::initRecruitTutoData});
    listen(MyProtocal::TutoMsg_Camp_RecuritBoost, {this, &RecruitDialog::initRecruitBoostTutoData});
    listen(MyProtocal::TutoMsg_Camp_CloseBarrack, {this, &RecruitDialog::initRecruitCloseTutoData});
}

// The index counts from 0 in the order of the offer, so 0 is the first class and 1 the second. The
// grid is passed along with the view that lies in it.
void RecruitDialog::pointAtClass(unsigned index) {
    Tutorial::pointAt(m_offer->viewAt(index), m_offer);
}

void RecruitDialog::initAddSoldiersTutoData() {
    pointAtClass(0);
}

void RecruitDialog::initAddNewSoldiersTutoData() {
    pointAtClass(1);
}

void RecruitDialog::initRecruitTutoData() {
    Tutorial::pointAt(m_action->getBtn1());
}

// The same button as in the step before, since recruiting and boosting share it.
void RecruitDialog::initRecruitBoostTutoData() {
    Tutorial::pointAt(m_action->getBtn1());
}

void RecruitDialog::initRecruitCloseTutoData() {
    Tutorial::pointAt(getCloseBtn());
}
