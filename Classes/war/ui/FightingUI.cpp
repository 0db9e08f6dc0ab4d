/*
 * Passes frames, fades and the touches of one finger on to the panel of the player's hero. The
 * panel is made only when the army has a hero; without one the layer still goes through its
 * states, but takes no touches. While fading in, the layer waits for the panel to become normal
 * and then follows it. The hero's death and the end of the war fade out the panel alone, not the
 * layer.
 */
#include "Classes/war/ui/FightingUI.h"

#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/ui/HeroInWarUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarController.h"
#include "engine/input/Touch.h"

#include <algorithm>

namespace {

/// The first frame of a fight is slow, and would skip the fade.
constexpr float kLongestFadeStep = 1.0f / 30;

}  // namespace

bool FightingUI::init(WarController* controller) {
    return init(*controller->getRenderArmy(), *controller->getDragEffect());
}

bool FightingUI::init(RenderArmy& army, DragEffect& dragEffect) {
    MyWidgetLayer::init("ui_war_fight.json");
    const RenderHero* hero = army.getSelfHero();
    if (!hero) return true;

    m_panel = put("heroinfo_layout", engine::make<HeroInWarUI>(army, dragEffect, *hero->getLogicHero()));
    WidgetLayout* place = widget("heroinfo_layout");
    // Half its width left of the visible centre: a centre at 480 and a width of 300 give 330.
    place->setPositionX(ScreenLayout::getVisibleCenter().x - place->getWidth() / 2);
    listen(MyProtocal::Msg_MyHeroDead, {this, &FightingUI::fadeOutPanel});
    listen(MyProtocal::Msg_WarEnd, {this, &FightingUI::fadeOutPanel});
    return true;
}

void FightingUI::update(float dt) {
    const bool isFadingIn = getState() == kFadeIn;
    // A first frame of 0.5 s counts as 1/30 s during the fade, and in full after it.
    if (m_panel) m_panel->update(isFadingIn ? std::min(dt, kLongestFadeStep) : dt);
    // Read after the panel's update, since that is where the panel turns normal. Without a panel
    // the first frame ends the fade.
    if (isFadingIn && (!m_panel || m_panel->getState() == kNormal)) toNormal();
}

// --- Coming and going ---

void FightingUI::toNormal() {
    MyWidgetLayer::toNormal();
    if (m_panel) m_panel->toNormal();
}

void FightingUI::toFadeIn() {
    MyWidgetLayer::toFadeIn();
    if (m_panel) m_panel->toFadeIn();
}

void FightingUI::toFadeOut() {
    MyWidgetLayer::toFadeOut();
    fadeOutPanel();
}

void FightingUI::fadeOutPanel() {
    // Several events can ask for this in one fight; a panel that has finished must not start over.
    if (m_panel && m_panel->getState() != kFinished) m_panel->toFadeOut();
}

// --- Touches ---

bool FightingUI::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    // A finger that is no longer down does not block the next one, even if its end was never
    // reported here.
    const bool isBusy = m_finger && m_finger != touch && m_finger->isDown();
    if (!m_panel || isBusy || !canTouch() || !m_panel->touchBegin(touch->getLocation())) return false;
    m_finger = touch;
    return true;
}

void FightingUI::ccTouchMoved(engine::Touch* touch, engine::Event* /*event*/) {
    // Needs no test for the panel: `m_finger` is set only after a panel has accepted the touch.
    if (m_finger == touch) m_panel->touchMove(touch->getLocation());
}

void FightingUI::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    if (m_finger != touch) return;
    m_finger = nullptr;
    m_panel->touchEnd();
}

void FightingUI::ccTouchCancelled(engine::Touch* touch, engine::Event* /*event*/) {
    if (m_finger != touch) return;
    m_finger = nullptr;
    m_panel->touchCancel();
}
