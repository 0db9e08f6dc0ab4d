/*
 * Runs a fight against the world boss, who enters with the life he has left, under a time limit.
 * initWarData notes that life, and packageWarEnd subtracts what remains of it to report the
 * damage. The timer is built hidden in setUILayout, started by showFightingUILayout and counted
 * down in update until the army retreats. If the boss turns out to be dead, at the start or at the
 * end, the player is told in a message box.
 */
#include "Classes/war/ui/WorldBossFightController.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/FighterPortrait.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarResultDialogWorldBoss.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "net/Error.h"
#include "net/NetResponse.h"

using engine::make;

namespace {

constexpr int kWarningSeconds = 5;
// For both sides together: the centred label gets 10 on each.
constexpr float kTimerMargins = 20;
constexpr float kTimerBelowButton = 30;

}  // namespace

void WorldBossFightController::initWarData(std::shared_ptr<WarInfoData> record) {
    FightController::initWarData(std::move(record));
    getRenderArmy()->hideWalls();
    Hero* boss = getBattleManager()->getLogicRightHero();
    if (!boss) return;
    // The cast is to a reference, so a record of another type throws std::bad_cast.
    const auto life =
        static_cast<float>(dynamic_cast<const WorldBossFightInfoData&>(*getFightInfoData())._bossHp);
    // deltaHp takes a change, not a value, and this one is reckoned from full life: with a maximum
    // of 10000 and 4000 left, it is -6000. The starting value is then read back from the boss, so
    // that the damage is measured from what he really has.
    boss->deltaHp(life - boss->getMaxData().hp);
    m_bossStartHp = boss->getCurrentData().hp;
}

void WorldBossFightController::setUILayout() {
    FightController::setUILayout();
    // Comes after the base class's layout because the timer is placed below m_closeButton. It must
    // also precede the methods that use m_timer, as they don't test it for null.
    addTimer();
    restoreLayout(LastLayoutData::_instance.getLastWBossLayout());
}

void WorldBossFightController::showPrepareUILayout() {
    FightController::showPrepareUILayout();
    getEnemyPortrait()->setVisible(false);
}

// --- The countdown ---

void WorldBossFightController::addTimer() {
    // The sample text gives the box its size, which is not adjusted later. The real time replaces
    // it before the timer is shown.
    m_timerLabel = MyLabel::create("00:90", 24);
    const engine::Size text = m_timerLabel->getRealSize();
    m_timer = make<engine::Node>();
    m_timer->setContentSize({text.width + kTimerMargins, text.height + kTimerMargins});
    m_timer->setAnchorPoint({0.5f, 0.5f});
    m_timer->setPosition(
        {ScreenLayout::getVisibleCenter().x, m_closeButton->getBoundingBox().minY() - kTimerBelowButton});
    m_timer->setVisible(false);
    UIHelper::setBackground(m_timer, image_ui_resource_bg);
    UIHelper::addNodeToCenter(m_timer, m_timerLabel);
    addChild(m_timer);
}

void WorldBossFightController::showFightingUILayout() {
    FightController::showFightingUILayout();
    // The time is set before the timer becomes visible, since update counts only while it is
    // visible.
    updateTime(ParamsConfig::wboss_time_limit);
    m_timer->setVisible(true);
}

void WorldBossFightController::hideAllUI() {
    FightController::hideAllUI();
    // The warning repeats forever and has to be stopped by hand. Hiding the timer also halts the
    // countdown.
    m_timerLabel->stopAllActions();
    m_timer->setVisible(false);
}

void WorldBossFightController::update(float dt) {
    FightController::update(dt);
    // The fight stands still behind the question whether to leave it, and so does its time.
    if (m_timer->isVisible() && getRenderArmy()->getPhase() == RenderArmy::kFighting)
        countDown(dt * getRenderArmy()->getUpdateSpeed());
}

// The seconds are scaled by the speed of the fight, so at double speed the clock runs twice as
// fast. Fractions gather in m_timeAcc until they exceed one second. With 2.3 gathered and 90 left,
// the clock goes to 88 and 0.3 is kept.
void WorldBossFightController::countDown(float seconds) {
    m_timeAcc += seconds;
    if (m_timeAcc <= 1) return;
    const int whole = static_cast<int>(m_timeAcc);
    // Checked before the label changes, so the countdown ends in a retreat without showing 00:00.
    if (whole >= m_timeLeft) return retreat();

    // True only for the step that crosses the limit, so the warning starts once. It also holds
    // when 5 itself is skipped, as from 6 to 4, and needs the old m_timeLeft, so it must come
    // before updateTime.
    if (m_timeLeft > kWarningSeconds && m_timeLeft - whole <= kWarningSeconds) startWarning();
    m_timeAcc -= static_cast<float>(whole);
    updateTime(m_timeLeft - whole);
}

void WorldBossFightController::updateTime(int seconds) {
    m_timeLeft = seconds;
    // 90 seconds read 01:30; full hours are dropped.
    m_timerLabel->setString(HString::format("%02d:%02d", seconds / 60 % 60, seconds % 60));
}

void WorldBossFightController::startWarning() {
    // The tint takes no time, so the colour jumps and then the size changes for half a second. A
    // full round, growing in red and shrinking in white, takes one second.
    const auto beat = [](engine::Color3B color, float scale) {
        return make<engine::Sequence>(make<engine::TintTo>(0.0f, color), make<engine::ScaleTo>(0.5f, scale));
    };
    m_timerLabel->runAction(
        make<engine::Forever>(make<engine::Sequence>(beat({255, 0, 0}, 1.2f), beat({255, 255, 255}, 1))));
}

// --- Requests ---

void WorldBossFightController::onMsg_WarStart() {
    requestWarStart();
    // Stored without waiting for the reply; setUILayout restores it the next time.
    rememberLayout(&LastLayoutData::setLastWBossLayout);
}

Json::Value WorldBossFightController::packageWarStart() {
    return JsonBuilder().setObject("replay", packageArmies(false)).build();
}

void WorldBossFightController::onWarStartError(NetResponse* reply) {
    // The reply may come when another controller has taken over, and must not open a box on its
    // screen.
    if (getCurrentWarController() != this) return;
    if (reply->result != Error::BossIsDead) return UIHelper::showErrorMessage(reply, false);
    tellOfDeadBoss({this, &WorldBossFightController::onQuitToCampScene});
}

void WorldBossFightController::onWarEndFailed(NetResponse* reply) {
    // The empty answer means that closing the box leads nowhere, unlike after a failed start,
    // where it leads to the camp.
    FightController::onWarEndFailed(reply);
    // No other screen tells of this error.
    if (reply->result == Error::BossIsDead && getCurrentWarController() == this) tellOfDeadBoss({});
}

void WorldBossFightController::tellOfDeadBoss(const BoxAnswer& onClosed) {
    MyMessageBox::showMessage(LOC_STR("str_boss_dead_title"),
                              HString::format(LOC_STR("str_boss_dead_content"), LOC_STR("array_boss_5[0]")),
                              onClosed);
}

Json::Value WorldBossFightController::packageWarEnd() {
    const Hero* boss = getBattleManager()->getLogicRightHero();
    Json::Value body = packageOutcome();
    // A boss who began with 4000 and has 1500 left gives 2500; without a boss the damage is 0.
    body["hurt"] = boss ? m_bossStartHp - boss->getCurrentData().hp : 0.0f;
    return body;
}

void WorldBossFightController::showWarResultDialog() {
    // The way back to the camp hangs on the dialog's end, so it is set only if a dialog was
    // opened.
    if (auto* dialog = openDialog<WarResultDialogWorldBoss>(getResultData()))
        dialog->setFinishCallbcak({this, &WorldBossFightController::quitToCampScene});
}

void WorldBossFightController::quitToCampScene() {
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}
