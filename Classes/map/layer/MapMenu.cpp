/*
 * Adds the map's own buttons to the shared HUD and, once a frame, brings two things up to date:
 * the goal button, from the state of the current `MapGoal`, and the scale of the HUD. `toScaleOut`
 * and `toScaleIn` merely choose a direction; `update` moves the scale that way step by step, and
 * `setHudScale` applies it. Touches and the way home act on the hero of the current ground, so
 * these need a `MapLayer` whose ground is already set.
 */
#include "Classes/map/layer/MapMenu.h"

#include "assets/catalogue.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/ground/Teleport.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/layer/MapTasksDiag.h"
#include "Classes/map/minimap/MiniMap.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/ui/MainUI.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

#include <algorithm>

namespace {

constexpr float kSmallestScale = 0.2f;
constexpr float kScaleSeconds = 0.2f;
constexpr float kPulseSeconds = 0.3f;

MapHero& hero() {
    return *MapLayer::currentGround()->getMapHero();
}

}  // namespace

bool MapMenu::init() {
    HudLayer::init();
    enableTouch(true);
    m_home = addHudButton(kTopRight, "hud_home", image_ui_backcamp, {this, &MapMenu::backCampCallback});
    addLeftColumn();
    m_miniMap = addHudButton(kRightColumn, "hud_minimap", image_ui_mapicon,
                             {this, &MapMenu::menuMiniMapSwitchCallBack});
    addGroup();
    // `m_mapTaskState` starts as `kNone`, so this makes a button at once if the map has a goal,
    // and nothing otherwise.
    updateMapTaskState();
    return true;
}

void MapMenu::refresh() {
    HudLayer::refresh();
    if (MapLayer::currentGround()) hero().dress();  // he can change his clothes on the way
}

void MapMenu::onEnter() {
    HudLayer::onEnter();
    getMainUI()->showMoreRB();
}

void MapMenu::update(float seconds) {
    HudLayer::update(seconds);
    updateMapTaskState();
    updateScale(seconds);
}

bool MapMenu::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // The order matters: while a fight is starting the buttons are not even asked. A touch that
    // the HUD does not take leaves the hero as he is.
    if (hero().isStartingFight() || !HudLayer::ccTouchBegan(touch, event)) return false;
    hero().toStand();
    return true;
}

void MapMenu::backCampCallback() {
    // The flag is not cleared again, so a second tap during the way home has no effect.
    if (std::exchange(m_isGoingHome, true)) return;
    hero().toStand();
    Teleport::showGoHome(hero().getPosition());
}

void MapMenu::menuMiniMapSwitchCallBack() {
    MapLayer::_currentInstance->getMiniMap()->show(false, 0);
}

// --- The map's goal ---

void MapMenu::mapTasksCallback() {
    openDialog<MapTasksDiag>();
}

void MapMenu::updateMapTaskState() {
    const MapGoal::State state = MapGoal::current().state;
    // Stores the new state and compares the old one, so the button is rebuilt on a change and not
    // in every frame.
    if (std::exchange(m_mapTaskState, state) == state) return;
    removeMapTaskButton();
    if (state != MapGoal::kNone) createMapTaskButton(state == MapGoal::kRewardReady);
}

void MapMenu::createMapTaskButton(bool isComplete) {
    using namespace engine;
    m_mapTask = addHudButton(kTopRight, "hud_map_task",
                             isComplete ? image_ui_maptask_complete : image_ui_maptask_acceptable,
                             {this, &MapMenu::mapTasksCallback});
    if (!isComplete) return;
    m_mapTask->getNormalImage()->runAction(make<Forever>(
        make<Sequence>(make<ScaleTo>(kPulseSeconds, 1.1f), make<ScaleTo>(kPulseSeconds, 0.9f))));
}

void MapMenu::removeMapTaskButton() {
    if (!m_mapTask) return;
    // The main UI drops its entry while the button is still there. Then the pointer is nulled, on
    // which the check above relies when there was no button.
    getMainUI()->deleteRTBtn(1);
    std::exchange(m_mapTask, nullptr)->removeFromParent();
}

// --- Shrinking away ---

void MapMenu::toScaleOut() {
    // Or-ed, so that a second call during the same shrinking, with the group already folded, does
    // not forget that it was open.
    m_needsReopen |= getMainUI()->isExpanded();
    m_isScaledIn = false;
}

void MapMenu::toScaleIn() {
    m_isScaledIn = true;
    // A drag that was over before the next frame has folded nothing.
    if (m_hudScale == 1) m_needsReopen = false;
}

void MapMenu::toScaleInNow() {
    m_isScaledIn = true;
    // Must be set before `setHudScale(1)`, which unfolds the group and clears the flag.
    m_needsReopen = true;
    setHudScale(1);
}

void MapMenu::updateScale(float seconds) {
    // The whole way of 0.8 takes 0.2 seconds: a frame of 0.05 seconds changes the scale by 0.2,
    // from 1 to 0.8. The clamp yields the exact bounds, so `setHudScale` can compare with them.
    const float step = (1 - kSmallestScale) * seconds / kScaleSeconds;
    const float scale = std::clamp(m_hudScale + (m_isScaledIn ? step : -step), kSmallestScale, 1.0f);
    if (scale != m_hudScale) setHudScale(scale);
}

void MapMenu::setHudScale(float scale) {
    m_hudScale = scale;
    MainUI& hud = *getMainUI();
    hud.setScaleX(scale);
    hud.setScaleY(scale);
    hud.setVisible(scale > kSmallestScale);
    if (scale == 1 && std::exchange(m_needsReopen, false)) hud.showMoreRB_NoAction();
}
