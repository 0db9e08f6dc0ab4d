/*
 * Chooses the moment and the kind of advice. checkLoginEvents tries the login list once after
 * initData; from then on update adds up seconds and, after kWaitSeconds, goes through the action
 * list. Both ways first pass innerCmmonCheck, which asks whether the player is free, and then a
 * suggestion's check, whose stored result its show may rely on. Scene and dialog events keep the
 * count of open dialogs, and SuggestionDialog stops the clock while it is on the stage.
 */
#include "guidance/SuggestionManager.h"

#include "Classes/data/DataManager.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/MyScene.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scheduler.h"
#include "guidance/SuggestionCoin.h"
#include "guidance/SuggestionDefence.h"
#include "guidance/SuggestionDona.h"
#include "guidance/SuggestionForge.h"
#include "guidance/SuggestionGift.h"
#include "guidance/SuggestionMaterial.h"
#include "guidance/SuggestionRuby.h"
#include "guidance/SuggestionStrengthen.h"
#include "guidance/SuggestionTask.h"
#include "guidance/SuggestionWorldBoss.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialManager.h"

#include <algorithm>

namespace {

constexpr float kWaitSeconds = 300;
// A player of level 3 gets no advice, neither at the login nor later; level 4 is enough.
constexpr int kFirstLevel = 4;

// The comma fold runs from left to right, so the order of the type arguments becomes the order of
// precedence in the list. push_back is used because a unique_ptr cannot be copied out of an
// initializer list.
template <class... Kinds>
std::vector<std::unique_ptr<Suggestion>> oneOfEach() {
    std::vector<std::unique_ptr<Suggestion>> list;
    (list.push_back(std::make_unique<Kinds>()), ...);
    return list;
}

engine::Scheduler& scheduler() {
    return engine::Director::shared().getScheduler();
}

/// The tutorial is also paused just before a lesson, and between two of its steps.
bool isInLesson() {
    const TutorialManager& tutorial = TutorialManager::SharedManager();
    const TutorialStage* stage = tutorial.getAvaliableTutoStage();
    return !tutorial.getIsPaused() || (tutorial.isStageInCurrScene(stage) && stage->showImmediately());
}

/// On a map, figures speak without a task to lead to. The camp's idle arrow gives way to any dialog.
bool isGuided(const MyScene& scene) {
    const TaskGuideManager& guide = TaskGuideManager::SharedManager();
    const TaskGuideLayer* layer = guide.getGuideLayer();
    return guide.getIsGuiding() || (scene.isMapScene() && layer && layer->isVisible());
}

bool isAtLeisure() {
    const DataManager& player = DataManager::SharedManager();
    const MyScene* scene = SceneManager::sharedManager().getCurrentScene();
    return player.getLevel() >= kFirstLevel && scene && (scene->isCampScene() || scene->isMapScene()) &&
           !player.getVisitFriendData() && !isGuided(*scene) && !isInLesson();
}

}  // namespace

SuggestionManager& SuggestionManager::shareInstance() {
    static SuggestionManager only;
    return only;
}

SuggestionManager::SuggestionManager()
    : m_loginSuggestions(oneOfEach<SuggestionWorldBoss, SuggestionDefence>()),
      m_actionSuggestions(
          oneOfEach<SuggestionTask, SuggestionForge, SuggestionRuby, SuggestionCoin, SuggestionMaterial,
                    SuggestionGift, SuggestionStrengthen, SuggestionDona>()) {}

// Defined here, where Suggestion is a complete type; the header only declares it, and the
// unique_ptrs need the full type to delete it.
SuggestionManager::~SuggestionManager() = default;

// --- At the login ---

void SuggestionManager::initData() {
    // Both fields are static, so this works before the manager exists.
    _isFirstLogin = true;
    _delayDuration = 0;
}

void SuggestionManager::initListeners() {
    // Neither the events nor the scheduler take the same listener twice.
    EventUtil::addListener(this, &SuggestionManager::onEnterNewScene, MyProtocal::Msg_EnterNewScene);
    EventUtil::addListener(this, &SuggestionManager::onDialogOpened, MyProtocal::Msg_DialogOpen);
    EventUtil::addListener(this, &SuggestionManager::onDialogClosed, MyProtocal::Msg_DialogClose);
    EventUtil::addListener(this, &SuggestionManager::onSyncData, MyProtocal::Msg_SyncData);
    scheduler().schedule(this, &SuggestionManager::update, 0);
}

void SuggestionManager::checkLoginEvents() {
    if (!_isFirstLogin) return;
    resetState();
    // Cleared before the test of whether the player is free: if he is busy now, the advice of this
    // login is dropped, not put off, and the timed advice may begin.
    _isFirstLogin = false;
    if (!innerCmmonCheck()) return;
    const auto first = std::ranges::find_if(m_loginSuggestions, &Suggestion::check);
    if (first != m_loginSuggestions.end()) (*first)->show();
}

void SuggestionManager::resetState() {
    std::ranges::for_each(m_loginSuggestions, &Suggestion::reset);
    std::ranges::for_each(m_actionSuggestions, &Suggestion::reset);
}

// --- As time passes ---

void SuggestionManager::update(float seconds) {
    _delayDuration += seconds;
    if (_delayDuration < kWaitSeconds) return;
    checkByTimer();
    // The checks reset the wait when they refuse or show something; this covers the round in which
    // no advice applied, which would otherwise be repeated on each update.
    _delayDuration = 0;
}

void SuggestionManager::pauseTimer() {
    scheduler().pauseTarget(this);
    _delayDuration = 0;
}

void SuggestionManager::resumeTimer() {
    scheduler().resumeTarget(this);
    _delayDuration = 0;
}

void SuggestionManager::checkByTimer() {
    if (!_isFirstLogin && innerCmmonCheck()) innerActionCheck();
}

void SuggestionManager::checkByAction() {
    if (_delayDuration >= kWaitSeconds) checkByTimer();
}

bool SuggestionManager::innerCmmonCheck() {
    // The box that asks for a price is not counted among the dialogs.
    if (!s_isMuted && m_dialogNum == 0 && UIHelper::canTouch() && isAtLeisure()) return true;
    _delayDuration = 0;
    return false;
}

bool SuggestionManager::innerActionCheck() {
    Suggestion* firstNew = nullptr;
    Suggestion* firstDelayed = nullptr;
    // All are checked, even after one is chosen, to keep the delay marks right. One that applies
    // but comes after the first new one is marked; the mark falls when it no longer applies. Say A
    // and B apply unmarked: A is chosen and B marked. If A is gone next time and C applies
    // unmarked, C goes before B, even when B stands earlier in the list. B's turn comes when no
    // unmarked one applies.
    for (const auto& suggestion : m_actionSuggestions) {
        if (!suggestion->check()) {
            suggestion->setDelayShow(false);
        } else if (firstNew) {
            suggestion->setDelayShow(true);
        } else if (!suggestion->getDelayShow()) {
            firstNew = suggestion.get();
        } else if (!firstDelayed) {
            firstDelayed = suggestion.get();
        }
    }
    Suggestion* chosen = firstNew ? firstNew : firstDelayed;
    if (!chosen) return false;
    _delayDuration = 0;
    chosen->show();
    return true;
}

// --- Events ---

void SuggestionManager::onEnterNewScene(engine::Object*) {
    m_dialogNum = 0;
    _delayDuration = 0;
}

void SuggestionManager::onDialogOpened(engine::Object*) {
    ++m_dialogNum;
}

void SuggestionManager::onDialogClosed(engine::Object*) {
    // One of the last scene may close after the new one has been entered.
    m_dialogNum = std::max(m_dialogNum - 1, 0);
    checkByAction();
}

void SuggestionManager::onSyncData(engine::Object*) {
    checkByAction();
}
