/*
 * Runs the spell circle as a small state machine: show plays its birth once and from then on only
 * moves it, update goes on to the standing animation, and after a fade hides it.
 */
#include "Classes/war/ui/DragSpellEffect.h"

#include "assets/catalogue.h"
#include "skeleton/SkeletonFactory.h"

DragSpellEffect::DragSpellEffect(engine::Node* parent) : m_figure(spine_ui_spell_drag) {
    m_figure->setOwnDraw();
    parent->addChild(m_figure.get());
    hide();
}

void DragSpellEffect::show(engine::Point point, float range) {
    m_figure->setPosition(point);
    if (m_state == kShown) return;
    m_state = kShown;
    m_figure->setScale(range);
    m_figure->setVisible(true);
    m_figure.play(SkeletonFactory::kBornAni);
}

void DragSpellEffect::fadeOut(bool gone) {
    m_state = kFading;
    m_figure.play(gone ? SkeletonFactory::kGoneAni : "interrupt");
}

void DragSpellEffect::hide() {
    m_state = kHidden;
    m_figure->setVisible(false);
}

void DragSpellEffect::update(float dt) {
    // A false from the figure's update is taken as the end of the current animation.
    if (m_state == kHidden || m_figure.update(dt)) return;
    if (m_state == kShown) {
        m_figure.play(SkeletonFactory::kStandAni);
    } else {
        hide();
    }
}
