/*
 * Sets a node's colour, opacity or visibility from the t that `step` or an ease hands to `update`.
 * `TintTo`, `FadeTo` and `Blink` first read the node's present state in `startWithTarget`, so each
 * run begins from what it finds. `clone` passes on the values given to `init` but not that state.
 */
#include "engine/actions/Looks.h"

#include "engine/stage/Node.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// Rounds to the nearest number, halves away from zero: from 0 to 255 at t = 0.5 is 127.5 and gives
// 128.
int between(int start, int end, float t) {
    return static_cast<int>(std::lround(static_cast<float>(start) + static_cast<float>(end - start) * t));
}

}  // namespace

// --- TintTo ---

bool TintTo::init(float seconds, Color3B end) {
    setDuration(seconds);
    m_end = end;
    return true;
}

Action* TintTo::clone() const {
    return make<TintTo>(getDuration(), m_end);
}

void TintTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getColor();
}

void TintTo::update(float t) {
    // A springy ease goes past the end.
    const auto channel = [t](int start, int end) {
        // Must be limited before the cast: from 200 to 250 at t = 1.2 is 260, which would wrap
        // round to 4 in eight bits.
        return static_cast<std::uint8_t>(std::clamp(between(start, end, t), 0, 255));
    };
    getTarget()->setColor(
        {channel(m_start.r, m_end.r), channel(m_start.g, m_end.g), channel(m_start.b, m_end.b)});
}

// --- Fades ---

bool FadeTo::init(float seconds, int opacity) {
    setDuration(seconds);
    m_end = opacity;
    return true;
}

Action* FadeTo::clone() const {
    return make<FadeTo>(getDuration(), m_end);
}

void FadeTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getOpacity();
}

void FadeTo::update(float t) {
    getTarget()->setOpacity(between(m_start, m_end, t));
}

bool FadeIn::init(float seconds) {
    setDuration(seconds);
    return true;
}

Action* FadeIn::clone() const {
    return make<FadeIn>(getDuration());
}

void FadeIn::update(float t) {
    getTarget()->setOpacity(between(0, 255, t));
}

bool FadeOut::init(float seconds) {
    setDuration(seconds);
    return true;
}

Action* FadeOut::clone() const {
    return make<FadeOut>(getDuration());
}

void FadeOut::update(float t) {
    getTarget()->setOpacity(between(255, 0, t));
}

// --- Blink ---

bool Blink::init(float seconds, int times) {
    setDuration(seconds);
    m_times = times;
    return true;
}

Action* Blink::clone() const {
    return make<Blink>(getDuration(), m_times);
}

void Blink::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_wasVisible = target->isVisible();
}

void Blink::update(float t) {
    const float turns = t * static_cast<float>(m_times);
    // Each turn is hidden in its first half and shown in its second. With 2 times, t = 0.1 gives
    // 0.2 turns, hidden, and t = 0.3 gives 0.6, shown. At t = 1 the fraction is 0 for whole turns,
    // which would hide the node, so the remembered state is used.
    getTarget()->setVisible(t == 1 ? m_wasVisible : turns - std::floor(turns) >= 0.5f);
}

void Blink::stop() {
    // Before the base call, which clears the target.
    if (getTarget()) getTarget()->setVisible(m_wasVisible);
    Action::stop();
}

// --- Show and Hide ---

Action* Show::clone() const {
    return make<Show>();
}

void Show::update(float) {
    getTarget()->setVisible(true);
}

Action* Hide::clone() const {
    return make<Hide>();
}

void Hide::update(float) {
    getTarget()->setVisible(false);
}

}  // namespace engine
