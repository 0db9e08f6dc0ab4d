/*
 * Runs the screen where the player arranges his guard: it shows the saved one, counts the changes
 * and sends the layout after a pause or when he leaves. Each change raises m_changes;
 * commitGuardLayout notes how many of them a request covers, and its success marks just those as
 * saved. update drives the timed saves, while onMsg_WarQuit starts the way out, which ends in
 * leave. Hero and totems are redrawn only when the player's data differ from what is shown.
 */
#include "Classes/war/ui/SetLayoutController.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/TotemItem.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/war/ui/Footprint.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarInfoData.h"
#include "Classes/war/UnitArmy.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "guidance/GuideTarget.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"
#include "login/LineRecovery.h"
#include "net/Requests.h"
#include "skeleton/UnitSkeletonFactory.h"

namespace {

constexpr float kCommitDelay = 10;
// One for each of the widgets fog0 to fog3 in the prepare UI; a further entry needs a further
// widget.
constexpr float kFogDrifts[] = {20, -20, -20, 20};
constexpr float kFogDriftTime = 2.5f;
constexpr float kDesignWidth = 960;
constexpr float kFogScale = 1.7f;  // so that the clouds run together
constexpr int kLessonColumn = 3;

}  // namespace

void SetLayoutController::initMsgListener() {
    using Self = SetLayoutController;
    listen(MyProtocal::Msg_Quit, {this, &Self::onMsg_WarQuit});
    listen(MyProtocal::kSelfLayoutChanged, {this, &Self::onSelfLayoutChanged});
    listen(MyProtocal::TutoMsg_War_DragHeroToDefence, {this, &Self::initDragHeroTutoData});
    listen(MyProtocal::TutoMsg_War_TotemBtn, {this, &Self::initClickTotemBtnTutoData});
    listen(MyProtocal::TutoMsg_War_QuitWar, {this, &Self::initClickQuitBtnTutoData});
}

// --- The screen ---

void SetLayoutController::initWarData(std::shared_ptr<WarInfoData> record) {
    WarController::initWarData(std::move(record));
    getWarBackGround()->setImageData(getWarInfoData()->_skinName, false);
    getRenderArmy()->preapreSetLayout();
    // Without a saved guard the field stays empty.
    if (const auto& guard = DataManager::SharedManager().getArmyData().getGuardLayout()->getArmyInfo())
        WarHelper::createArmy(*guard, true);
}

void SetLayoutController::setUILayout() {
    WarController::setUILayout();
    // Must come before the totem button, whose place is a widget of the prepare UI that this
    // creates.
    showPrepareUILayout();
    WidgetLayout* place = getPrepareUI()->widget("check_totem");
    PrepareUI::keepAtRightEdge(place);
    m_totemButton = addButton(place, PrepareUI::createBoardButton(image_ui_button_totem, openTotemDialog));
}

void SetLayoutController::showPrepareUILayout() {
    createPrepareUI(true);
    getPrepareUI()->activeConfirmButton(false);
}

void SetLayoutController::setDenseFog() {
    using namespace engine;
    int index = 0;
    for (const float drift : kFogDrifts) {
        const std::string name = "fog" + std::to_string(index++);
        // The field stays in the middle of a wide screen.
        WidgetLayout* place = getPrepareUI()->widget(name);
        // At a width of 1136 each cloud moves right by (1136 - 960) / 2 = 88.
        place->setPositionX(place->getPositionX() + (getContentSize().width - kDesignWidth) / 2);
        Sprite* fog = getPrepareUI()->put(name, UIHelper::createSprite(image_war_dense_fog));
        fog->setScale(kFogScale);
        // The second move takes back the first, so a cloud returns to its place every five seconds
        // and does not wander off.
        fog->runAction(make<Forever>(make<Sequence>(make<MoveBy>(kFogDriftTime, Point{drift, 0}),
                                                    make<MoveBy>(kFogDriftTime, Point{-drift, 0}))));
    }
}

void SetLayoutController::update(float dt) {
    WarController::update(dt);
    // Counts from the first unsaved change, and later ones do not put it off. It rests while a
    // save is on its way, so timed saves do not overlap.
    if (getLayoutChanged() && !m_commit.isOpen()) m_commitTimer += dt;
    // In the middle of a drag, the unit in the player's hand would be missed. And the lesson on a page may
    // have to repeat a lost request, whose button the answer's data would take away.
    const bool isBusy = getPrepareUI()->getDragUICreator()->isDraging() ||
                        (Tutorial::isInLesson() && CloseButtonDialog::getForemost());
    // While the player is busy the timer keeps its value, so the save goes out in the first free
    // frame after that.
    if (m_commitTimer > kCommitDelay && !isBusy) commitGuardLayout(false);
    if (Tutorial::host(this)) Tutorial::resume();
}

void SetLayoutController::refresh() {
    onMsg_UpdateHeroLook();
    onTotemChanged();
}

void SetLayoutController::onTotemChanged() {
    std::vector<ClassType*> types;
    for (const auto& item : DataManager::SharedManager().getArmyData().getTotems())
        types.push_back(item ? ClassType::Get(item->getID()) : nullptr);
    BonusSet& totems = getBattleManager()->getLeftArmy()->getBonusSet();
    const auto typeOf = [](const auto& bonus) { return bonus ? bonus->getInfo()->getClassType() : nullptr; };
    // Compares slot by slot, with null for an empty slot on either side. The same totems in other
    // slots count as a change: A and null is not null and A.
    if (std::ranges::equal(types, totems.getBonuses(), {}, {}, typeOf)) return;
    totems.getBonuses().clear();
    for (ClassType* type : types)
        totems.getBonuses().push_back(type ? std::make_shared<Bonus>(BonusInfo::create(type)) : nullptr);
    getRenderArmy()->onBattle_TotemChanged(&totems);
}

void SetLayoutController::onMsg_UpdateHeroLook() {
    const RenderHero* hero = getRenderArmy()->getSelfHero();
    const std::vector<int> look = DataManager::SharedManager().getHeroData().getActiveEquipsID();
    // The order matters: without a hero on the field the look is not remembered, so it still
    // counts as new once he stands there. Otherwise the exchange stores the new look and compares
    // the old one with it.
    if (!hero || std::exchange(m_heroLook, look) == look) return;
    UnitSkeletonFactory::sharedManager()->initiateHeroSkeleton(*hero->getSkeleton(), hero->getUnitType(),
                                                               look);
}

// --- Saving and leaving ---

void SetLayoutController::onMsg_WarQuit() {
    // Ends a drag before the layout is looked at, as a unit still in the player's hand would be
    // missing from what is sent.
    getPrepareUI()->cancelTouch();
    if (getLayoutChanged()) {
        commitGuardLayout(true);
    } else {
        leave();
    }
}

Json::Value SetLayoutController::packageGuard() const {
    Json::Value body;
    JsonUtil::saveArrayArray(body, MyProtocal::kForm, getLayout());
    return body;
}

void SetLayoutController::commitGuardLayout(bool isLeaving) {
    m_commitTimer = 0;
    // Remembers which state this request carries, as m_changes may grow before the answer.
    m_sentChanges = m_changes;
    // A guard still waiting to be repeated could reach the server after this one and overwrite it,
    // so it is dropped first.
    const bool wasKept = LineRecovery::instance().forget(Requests::kSetGuard);  // it is older
    Json::Value body = packageGuard();
    Tutorial::addCheckPoint(body);
    if (isLeaving) {
        m_commit = request(Requests::kSetGuard, body, &SetLayoutController::commitGuardLayoutNetCallback);
        m_commit.onFailure({this, &SetLayoutController::onLeavingFailed});
    } else {
        // Has no failure handler of its own. If it fails, m_savedChanges stays behind, the timer
        // runs again, and the next save carries the layout as it is then.
        m_commit = request(Requests::kSetGuard, body, &SetLayoutController::onGuardLayoutSaved, false);
    }
    if (wasKept) keepGuard();  // he may go to the title before the line is back
}

// Packs the layout of this moment, which may be newer than the one in the request that failed. The
// earlier entry is forgotten first, so that one guard at most waits to be repeated.
void SetLayoutController::keepGuard() const {
    LineRecovery& line = LineRecovery::instance();
    line.forget(Requests::kSetGuard);
    line.sendUntilAnswered(Requests::kSetGuard, packageGuard());
}

void SetLayoutController::onGuardLayoutSaved(NetResponse* /*reply*/) {
    // Takes the count that was sent, not the present one: if 3 changes were sent and a fourth
    // followed, 3 are saved, getLayoutChanged stays true and another save comes.
    m_savedChanges = m_sentChanges;
}

void SetLayoutController::commitGuardLayoutNetCallback(NetResponse* reply) {
    onGuardLayoutSaved(reply);
    leave();
}

// Once he is kept here, so that he knows; a server that goes on refusing must not lock him in.
void SetLayoutController::onLeavingFailed(NetResponse* reply) {
    if (UIHelper::hasLeftStage(this)) return;
    getRenderArmy()->pauseFight(false);
    // The exchange gives the old value: false at the first failure, so the player stays, and true
    // at the next, so he gets out.
    if (!std::exchange(m_wasKeptFromLeaving, true)) return;
    // Only a fault of the line is worth repeating in the background; a guard that the server
    // refused would be sent in vain.
    if (Error::isFaultOfTheLine(reply->result)) keepGuard();
    leave();
}

void SetLayoutController::leave() {
    // Counts everything as saved, even what was not, so that an update before the scene has
    // changed does not send the guard again.
    m_savedChanges = m_changes;
    m_commitTimer = 0;
    SceneManager::sharedManager().goBackMainScene(SceneManager::kCommon);
    getRenderArmy()->pauseFight(false);
    // The value is thrown away on purpose: left on the board, it would still be there for whoever
    // asks next.
    SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kTutoCheckByServer);
}

// --- Guidance ---

void SetLayoutController::showGuardTooWeakGuide() {
    const DataManager& player = DataManager::SharedManager();
    const TutorialCheckPoint* reached = player.getTutorialCheckPoint();
    const bool lessonIsToCome = reached && reached->id < TutorialCheckPoint::set_defence.id;
    TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    // Silent unless the guard is too weak and the guide layer exists, and also while the lesson on
    // defence is still ahead. A player without a checkpoint counts as having no lesson to come.
    if (!player.getArmyData().getGuardTooWeak() || lessonIsToCome || !guide) return;
    guide->setTouchProcessLayer(this);
    guide->showLines("guardweak");
}

void SetLayoutController::initDragHeroTutoData() {
    ClassType* hero = DataManager::SharedManager().getHeroType();
    DragWarriorUI* button = getPrepareUI()->getDragUIManager()->getDragWarriorUI(hero);
    // A hero who cannot be dragged would leave the lesson waiting, so the step is passed over.
    if (!button || button->getWarriorCount() == 0) return Tutorial::passStep();  // he is on guard already
    const int width = Footprint(hero).width;
    engine::Rect column(WarHelper::leftGridToScreenCenterX(kLessonColumn, width, true),
                        WarHelper::kBottomOffset, static_cast<float>(WarHelper::kGridSize * width),
                        WarHelper::kGridSize * WarHelper::kGridRows);
    // Taken from the full column, before it is shortened. With 5 rows of 40 the drop point lies
    // 100 above the column's foot, while the area shown ends at 160.
    const engine::Point drop = middleOf(column);
    column.size.height -= WarHelper::kGridSize;  // he hovers above the finger, and would miss the grid
    Tutorial::dragTo(button, column, drop, getPrepareUI());
}

void SetLayoutController::initClickTotemBtnTutoData() {
    Tutorial::pointAt(m_totemButton);
}

void SetLayoutController::initClickQuitBtnTutoData() {
    Tutorial::pointAt(m_closeButton);
}
