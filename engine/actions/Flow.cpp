/*
 * Waits, calls objects, removes the node, or drives other actions. Groups and `Forever` have their
 * own `step`, which moves their parts on and deals with the time left over, while `Ease` keeps the
 * base `step` and passes a bent t to the `update` of its action. Starting, stopping and
 * `holdCalled` go down to the parts. A part may call something that stops or restarts the outer
 * action, so each `step` here compares `getRun` before and after.
 */
#include "engine/actions/Flow.h"

#include "engine/base/Log.h"
#include "engine/stage/Node.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace engine {

// --- Delay ---

bool Delay::init(float seconds) {
    setDuration(seconds);
    return true;
}

Action* Delay::clone() const {
    return make<Delay>(getDuration());
}

// --- Calls ---

namespace {

// Takes or gives up the reference to the called object. With `AllButNodes` a node is let go but
// another object stays held, so this can be called again whenever the node enters or leaves the
// stage.
void holdAs(Action::Hold hold, Ref<Object>& held, Object* called) {
    if (hold == Action::Hold::All || (hold == Action::Hold::AllButNodes && !dynamic_cast<Node*>(called))) {
        held = called;
    } else if (held) {
        // At the frame's end: this may be the last to hold whoever stops the action.
        held->retain();
        held->autorelease();
        held = nullptr;
    }
}

}  // namespace

bool Call::init(const Callback<void()>& call) {
    m_call = call;
    return true;
}

// The copy holds nothing until it gets a `holdCalled` of its own.
Action* Call::clone() const {
    return make<Call>(m_call);
}

// The duration stays 0, so the first `step` ends the action and comes here once, with t = 1.
void Call::update(float) {
    m_call();
}

void Call::holdCalled(Hold hold) {
    holdAs(hold, m_called, m_call.getTarget());
}

bool CallWithNode::init(const Callback<void(Node*, void*)>& call, void* data) {
    m_call = call;
    m_data = data;
    return true;
}

Action* CallWithNode::clone() const {
    return make<CallWithNode>(m_call, m_data);
}

void CallWithNode::update(float) {
    m_call(getTarget(), m_data);
}

void CallWithNode::holdCalled(Hold hold) {
    holdAs(hold, m_called, m_call.getTarget());
}

// --- RemoveSelf ---

bool RemoveSelf::init(bool cleanup) {
    m_cleanup = cleanup;
    return true;
}

Action* RemoveSelf::clone() const {
    return make<RemoveSelf>(m_cleanup);
}

void RemoveSelf::update(float) {
    getTarget()->removeFromParent(m_cleanup);
}

// --- Groups ---

bool ActionGroup::init(std::vector<Ref<Action>> parts) {
    m_parts = std::move(parts);
    if (std::erase(m_parts, nullptr) > 0) {
        Log::assertion("a missing action in a group", __FILE__, __func__, __LINE__);
    }
    // Adds up from 0 through the subclass: parts of 1, 2 and 0.5 seconds make 3.5 in a `Sequence`
    // and 2 in a `Together`.
    for (const Ref<Action>& part : m_parts)
        setDuration(withPart(getDuration(), part->getDuration()));
    return true;
}

void ActionGroup::holdCalled(Hold hold) {
    for (const Ref<Action>& part : m_parts)
        part->holdCalled(hold);
}

// Uses `copy` and not `clone`, so that the parts keep their tags.
std::vector<Ref<Action>> ActionGroup::copyParts() const {
    std::vector<Ref<Action>> parts;
    for (const Ref<Action>& part : m_parts)
        parts.emplace_back(part->copy());
    return parts;
}

Action* Sequence::clone() const {
    return make<Sequence>(copyParts());
}

float Sequence::withPart(float seconds, float part) const {
    return seconds + part;
}

void Sequence::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_current = 0;
    // Only the first part starts here. A later one starts when the one before it has ended, and so
    // reads the position or colour that the node has by then.
    if (!m_parts.empty()) m_parts.front()->startWithTarget(target);
}

void Sequence::stop() {
    // After the last part has ended `m_current` equals the size, and no part is left to stop.
    if (m_current < m_parts.size()) m_parts[m_current]->stop();
    Action::stop();
}

float Sequence::step(float seconds) {
    const unsigned run = getRun();
    while (m_current < m_parts.size()) {
        Action* part = m_parts[m_current];
        // The rest goes to the next part: with 0.2 s to go in this one, a frame of 0.5 s leaves
        // 0.3 s. A part without duration gives back all it got, so several can run in one frame.
        seconds = part->step(seconds);
        // Whatever it called may have stopped this sequence, and even started it again.
        if (run != getRun() || !part->isDone()) return -1;
        part->stop();
        if (++m_current < m_parts.size()) m_parts[m_current]->startWithTarget(getTarget());
    }
    // An empty sequence comes straight here and gives back the whole time.
    finish();
    return seconds;
}

Action* Together::clone() const {
    return make<Together>(copyParts());
}

float Together::withPart(float seconds, float part) const {
    return std::max(seconds, part);
}

void Together::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    for (const Ref<Action>& part : m_parts)
        part->startWithTarget(target);
}

void Together::stop() {
    for (const Ref<Action>& part : m_parts) {
        // Parts that have ended were stopped in `step` and have no target any more.
        if (part->getTarget()) part->stop();
    }
    Action::stop();
}

float Together::step(float seconds) {
    const unsigned run = getRun();
    float left = seconds;
    bool isDone = true;
    for (Action* part : m_parts) {
        // `stop` leaves the done mark set, so a part that ended in an earlier frame is passed over
        // until the group starts again.
        if (part->isDone()) continue;
        const float rest = part->step(seconds);
        if (run != getRun()) return -1;
        if (part->isDone()) {
            part->stop();
            // The smallest rest belongs to the part that ended last. With 0.1 s and 0.3 s to go, a
            // frame of 0.5 s leaves 0.4 and 0.2, and 0.2 is returned.
            left = std::min(left, rest);
        } else {
            isDone = false;
        }
    }
    if (!isDone) return -1;
    finish();
    return left;
}

// --- Forever ---

bool Forever::init(Action* action) {
    setDuration(std::numeric_limits<float>::infinity());
    m_action = action;
    return action != nullptr;
}

Action* Forever::clone() const {
    return make<Forever>(m_action->copy());
}

void Forever::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_action->startWithTarget(target);
}

void Forever::stop() {
    m_action->stop();
    Action::stop();
}

void Forever::holdCalled(Hold hold) {
    m_action->holdCalled(hold);
}

float Forever::step(float seconds) {
    const unsigned run = getRun();
    float left = seconds;
    float before = 0;
    // Starts over with what is left: an action of 0.2 s in a frame of 0.5 s begins a third round
    // with 0.1 s. The loop also ends when a round used no time, as it would otherwise never finish
    // for an action without duration.
    do {
        before = left;
        left = m_action->step(left);
        if (run != getRun() || !m_action->isDone()) return -1;
        m_action->stop();
        m_action->startWithTarget(getTarget());
    } while (left > 0 && left < before);
    return -1;
}

// --- Ease ---

bool Ease::init(Action* action, Curve curve, float rate) {
    if (!action) return false;
    // These do their work in `step` and have an empty `update`, so a bent t would not reach their
    // parts.
    if (dynamic_cast<ActionGroup*>(action) || dynamic_cast<Forever*>(action)) {
        Log::assertion("a group of actions cannot be eased", __FILE__, __func__, __LINE__);
    }
    setDuration(action->getDuration());
    m_action = action;
    m_curve = curve;
    m_rate = rate;
    return true;
}

Action* Ease::clone() const {
    return make<Ease>(m_action->copy(), m_curve, m_rate);
}

void Ease::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_action->startWithTarget(target);
}

void Ease::holdCalled(Hold hold) {
    m_action->holdCalled(hold);
}

// The inner action is stopped too, so that it can put things back, as `Blink` does with
// visibility.
void Ease::stop() {
    m_action->stop();
    Action::stop();
}

namespace {

// Four pieces of parabolas that meet at 1. The weight is 2.75 squared, so the first piece reaches
// 1 at t = 1 / 2.75; the later ones dip to 0.75, 0.9375 and 0.984375. For t = 0.5 the second gives
// 0.015625 + 0.75 = 0.765625.
float bounce(float t) {
    constexpr float kWeight = 7.5625f;
    constexpr float kPart = 1 / 2.75f;
    if (t < kPart) return kWeight * t * t;
    const auto hop = [t](float middle, float height) {
        const float away = t - middle * kPart;
        return kWeight * away * away + height;
    };
    if (t < 2 * kPart) return hop(1.5f, 0.75f);
    if (t < 2.5f * kPart) return hop(2.25f, 0.9375f);
    return hop(2.625f, 0.984375f);
}

float bent(Ease::Curve curve, float rate, float t) {
    constexpr float kPi = std::numbers::pi_v<float>;
    // Without this `ExponentialOut` would end at about 0.999, and actions that test for t == 1
    // would miss their end.
    if (t <= 0 || t >= 1) return t;  // exact at both ends
    switch (curve) {
        case Ease::Curve::In:
            return std::pow(t, rate);
        case Ease::Curve::Out:
            return 1 - std::pow(1 - t, rate);
        case Ease::Curve::InOut:
            // Two mirrored halves that meet at 0.5: with rate 2, t = 0.25 gives 0.125 and t = 0.75
            // gives 0.875.
            return t <= 0.5f ? std::pow(2 * t, rate) / 2 : 1 - std::pow(2 - 2 * t, rate) / 2;
        case Ease::Curve::ExponentialOut:
            return 1 - std::exp2(-10 * t);
        case Ease::Curve::SineOut:
            return std::sin(t * kPi / 2);
        case Ease::Curve::ElasticOut:
            // A sine with a period of 0.3 that fades out. The shift of 0.075 is a quarter period,
            // so the curve begins at 1 - 1 = 0; at t = 0.15 it is at about 1.35, well past the
            // end.
            return 1 + std::exp2(-10 * t) * std::sin((t - 0.075f) * 2 * kPi / 0.3f);
        case Ease::Curve::BounceOut:
            return bounce(t);
    }
    return t;
}

}  // namespace

void Ease::update(float t) {
    m_action->update(bent(m_curve, m_rate, t));
}

}  // namespace engine
