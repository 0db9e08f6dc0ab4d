/*
 * Runs the screen of a recorded fight: it hands the recording to the army's renderer and lets the
 * player start, speed up, restart and share it. Start and restart are posted as messages and come
 * back to the handlers that initMsgListener has bound, while sharing opens a dialog directly. The
 * battle manager's state tells whether the fight has begun, which decides what the play button
 * does and whether taps on the field are taken. initWarData has to run before any handler, as they
 * read the recording from m_replay.
 */
#include "Classes/war/ui/ReplayController.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/ReplayFriendsSelDialog.h"
#include "Classes/war/ui/UnitInfoBox.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarInfoData.h"
#include "engine/input/Touch.h"

#include <json/value.h>

namespace {

constexpr float kButtonGap = 10;
/// Figures stand a little above their cell.
constexpr engine::Point kFeetToBody{0, WarHelper::kGridSize / 4};

}  // namespace

void ReplayController::initMsgListener() {
    listen(MyProtocal::Msg_Start, {this, &ReplayController::onMsg_WarStart});
    listen(MyProtocal::Msg_Quit, {this, &ReplayController::onMsg_WarQuit});
    listen(MyProtocal::Msg_Reset, {this, &ReplayController::onMsg_WarReset});
}

// The record must be a ReplayInfoData, as ReplayScene passes it: the static cast does not check.
void ReplayController::initWarData(std::shared_ptr<WarInfoData> record) {
    // Shares the record before the next line moves it away; afterwards `record` is empty.
    m_replay = std::static_pointer_cast<ReplayInfoData>(record);
    WarController::initWarData(std::move(record));
    getWarBackGround()->setImageData(m_replay->_skinName, false);
    // Its walls rise at once, and must not do so in a landscape that there are no pictures of.
    m_replay->_replayData->setBgSkin(getSkinName());
    getRenderArmy()->prepareForReplay(m_replay->_replayData, m_replay->_isFlip);
    describeBattle();
    addPortraits();
}

void ReplayController::setUILayout() {
    WarController::setUILayout();
    m_replayPlayButton =
        addPlayerButton(image_replay_play, 0.27f, {this, &ReplayController::onPlayButtonClicked});
    addPlayerButton(image_replay_restart, 0.5f, {this, &ReplayController::onReplayButtonClicked});
    addPlayerButton(image_replay_share, 0.73f, {this, &ReplayController::onShareButtonClicked});

    m_warTechButton->setVisible(false);
    CCScaleButton* tech = addIconButton(image_ui_war_tech, {this, &ReplayController::warTechButtonClicked});
    const float middle = ScreenLayout::getVisibleCenter().x;
    // Half of one button and half of the gap: with a tech button 70 wide it is (70 + 10) / 2 = 40,
    // so the two stand 80 apart, evenly about the middle of the screen.
    const float offset = (tech->getContentSize().width + kButtonGap) / 2;
    tech->setPosition({middle - offset, m_closeButton->getPositionY()});
    m_closeButton->setPositionX(middle + offset);
}

// The icon lies on a common board, so onPlayButtonClicked can exchange it without making a new
// button.
CCScaleButton* ReplayController::addPlayerButton(const ImageData& icon, float x, Handler handler) {
    CCScaleButton* button = CCScaleButton::create(image_ui_closebtn_board, std::move(handler));
    setIcon(button, icon);
    button->setTouchEnabled(true);
    button->setPosition(
        {x * ScreenLayout::getVisibleRect().size.width, 0.8f * button->getContentSize().height});
    addChild(button);
    return button;
}

// --- Playing ---

bool ReplayController::hasStarted() const {
    return getBattleManager()->getState() != BattleManager::kPrepared;
}

// One button with two jobs. While the battle is still prepared, a press swaps the icon and posts
// the start; after that, a press only changes the speed.
void ReplayController::onPlayButtonClicked() {
    if (hasStarted()) return cycleSpeed(m_replayPlayButton);
    setIcon(m_replayPlayButton, image_replay_speedup1);
    EventUtil::postEvent(MyProtocal::Msg_Start);
}

void ReplayController::onMsg_WarStart() {
    getRenderArmy()->startFight();
}

void ReplayController::onReplayButtonClicked() {
    EventUtil::postEvent(MyProtocal::Msg_Reset);
}

// Nothing is rewound. The recording is written out as JSON again and watched from its start in a
// scene that replaces this one, seen from the same side.
void ReplayController::onMsg_WarReset() {
    Fights::watchReplay(m_replay->_replayData->ToJson(), m_replay->_isFlip, SceneManager::kReplace);
}

void ReplayController::onShareButtonClicked() {
    openDialog<ReplayFriendsSelDialog>(m_replay->_replayData->ToJson());
}

// --- Taps on the field ---

bool ReplayController::ccTouchBegan(engine::Touch* /*touch*/, engine::Event* /*event*/) {
    return canTouch() && !hasStarted();
}

void ReplayController::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    // The fight may have begun between the finger's going down and its lifting, so this asks
    // again, and a drag does not count as a tap.
    if (getRenderArmy()->getPhase() != RenderArmy::kPrepared || UIHelper::isTouchDraged(touch)) return;
    // Totems come first: a tap that finds one does not go on to look for a unit.
    if (showTotemInfo(touch->getLocation(), this)) return;
    // The search goes by cells, so the figure's rise is taken off the tap: if a cell were 40 high,
    // a tap at a height of 100 would be looked up at 90.
    if (const RenderUnit* view = RenderUnitHelper::findTouchUnit(touch->getLocation() - kFeetToBody))
        UnitInfoBox::show(view->getLogicUnit(), this);
}

// --- Leaving ---

void ReplayController::onMsg_WarQuit() {
    // Only asks. The scene changes, if at all, from onQuitDialogCallback.
    MyMessageBox::showConfirm(LOC_STR("str_confirm_exit_playback"), "",
                              {this, &ReplayController::onQuitDialogCallback});
}

void ReplayController::onQuitDialogCallback(int button, void* /*value*/) {
    // Also after a yes: the map may refuse, and then the player stays.
    getRenderArmy()->pauseFight(false);
    if (button == BoxAnswer::kOk) restoreScene();
}

// A player who came from the map goes back to it only if a current map is known. With a negative
// id neither branch runs, and he stays in the replay.
void ReplayController::restoreScene() {
    SceneManager& scenes = SceneManager::sharedManager();
    if (scenes.getLastMainSceneType() != SceneManager::kMap)
        scenes.goBackMainScene(SceneManager::kCommon);
    else if (DataManager::SharedManager().getMapIdInfo().getCurMapId() >= 0)
        returnToMap();
}
