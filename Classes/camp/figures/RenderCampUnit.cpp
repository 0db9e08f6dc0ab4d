/*
 * Drives a figure by the name of its current animation: `update` moves it on while it walks and
 * asks whether to leave while it stands. Subclasses choose the goals through `toNextPatrol` and
 * `walkTo`, and hear of an arrival in `toNextState`.
 */
#include "Classes/camp/figures/RenderCampUnit.h"

#include "Classes/utils/MathUtils.h"
#include "skeleton/Skeleton.h"

bool RenderCampUnit::init(ClassType* type) {
    m_unit = CampUnit::create(type);
    if (!m_unit) return false;
    m_unit->setAnimDelegate(this);
    // Replaces the scale by unit type that `CampUnit::create` has set.
    m_unit->getSkeleton()->setScale(unitScaleFactor);
    return true;
}

void RenderCampUnit::setVisible(bool visible) {
    m_unit->getSkeleton()->setVisible(visible);
}

void RenderCampUnit::update(float seconds) {
    // Runs on in every state; only `showStand` sets it back to zero.
    m_standTime += seconds;
    m_unit->update(seconds);
    if (isIn(CampUnit::kWalk)) {
        updatePatrolState();
    } else if (isIn(CampUnit::kStand)) {
        updateStandState();
    }
}

void RenderCampUnit::updatePatrolState() {
    const engine::Point next = getPosition() + (m_target - getPosition()).normalized() * kStep;
    // With 0.8 left, a step of 0.5 would leave 0.3, so it goes straight to the target. The first
    // test also covers a target already reached, to which there is no direction.
    const bool arrives = getPosition().distance(m_target) < kStep || next.distance(m_target) < kStep;
    setPosition(arrives ? m_target : next);
    if (arrives) toNextState();
}

void RenderCampUnit::updateStandState() {
    if (!isRested()) return;
    m_unit->hasCool() && byChance(0.5f) ? showCool() : showPatrol();
}

void RenderCampUnit::onOver(const std::string& state) {
    if (state == CampUnit::kCool) showStand();
}

void RenderCampUnit::showStand() {
    m_standTime = 0;
    play(CampUnit::kStand);
}

void RenderCampUnit::showClick() {
    play(CampUnit::kClick);
    m_unit->setToNextState(CampUnit::kStand);
}

void RenderCampUnit::walkTo(engine::Point target) {
    m_target = target;
    play(CampUnit::kWalk);
    // A walk straight up or down counts as one to the left.
    m_unit->updateOrientation(target.x <= getPosition().x);
}
