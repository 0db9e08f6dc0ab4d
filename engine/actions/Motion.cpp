/*
 * Moves, scales and turns a node. Apart from `Place`, the actions read the node's value in
 * `startWithTarget` and work out each new one from that start and t, not from the last frame, so
 * rounding does not pile up and changes made by others to the same value meanwhile are
 * overwritten. None has a `stop` of its own: one that is stopped early leaves the node where the
 * last `update` put it.
 */
#include "engine/actions/Motion.h"

#include "engine/stage/Node.h"

namespace engine {
namespace {

/// Ends exactly at the end value, which a sum of rounded parts might miss.
template <class Value>
Value between(Value start, Value end, float t) {
    // A t past 1 from a springy ease takes the formula and overshoots: from 10 to 20 at 1.1 gives
    // 21.
    return t == 1 ? end : start + (end - start) * t;
}

// Both scales travel as one `Point`, so that `between` can mix them together.
Point scaleOf(const Node* node) {
    return {node->getScaleX(), node->getScaleY()};
}

void setScale(Node* node, Point scale) {
    node->setScaleX(scale.x);
    node->setScaleY(scale.y);
}

}  // namespace

// --- MoveTo ---

bool MoveTo::init(float seconds, Point end) {
    setDuration(seconds);
    m_end = end;
    return true;
}

Action* MoveTo::clone() const {
    return make<MoveTo>(getDuration(), m_end);
}

// The start is read at each start, so an action that is kept and run again sets out from where the
// node is by then.
void MoveTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getPosition();
}

void MoveTo::update(float t) {
    getTarget()->setPosition(between(m_start, m_end, t));
}

// --- MoveBy ---

bool MoveBy::init(float seconds, Point way) {
    setDuration(seconds);
    m_way = way;
    return true;
}

Action* MoveBy::clone() const {
    return make<MoveBy>(getDuration(), m_way);
}

// Run twice, it moves the node twice: by 10 from x = 5 leads to 15, then to 25.
void MoveBy::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getPosition();
}

void MoveBy::update(float t) {
    getTarget()->setPosition(m_start + m_way * t);
}

// --- BezierTo ---

bool BezierTo::init(float seconds, Point control1, Point control2, Point end) {
    setDuration(seconds);
    m_control1 = control1;
    m_control2 = control2;
    m_end = end;
    return true;
}

Action* BezierTo::clone() const {
    return make<BezierTo>(getDuration(), m_control1, m_control2, m_end);
}

void BezierTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getPosition();
}

void BezierTo::update(float t) {
    const float u = 1 - t;
    // The four weights add up to 1; at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8. At t = 1 u is 0 and
    // only the end counts, so the curve needs no special case there. The control points pull on
    // the path, which need not pass through them.
    getTarget()->setPosition(m_start * (u * u * u) + m_control1 * (3 * t * u * u) +
                             m_control2 * (3 * t * t * u) + m_end * (t * t * t));
}

// --- Place ---

bool Place::init(Point position) {
    m_position = position;
    return true;
}

Action* Place::clone() const {
    return make<Place>(m_position);
}

// Without a duration the first `step` comes here once, so t does not matter.
void Place::update(float) {
    getTarget()->setPosition(m_position);
}

// --- ScaleTo ---

bool ScaleTo::init(float seconds, float scaleX, float scaleY) {
    setDuration(seconds);
    m_end = {scaleX, scaleY};
    return true;
}

Action* ScaleTo::clone() const {
    return make<ScaleTo>(getDuration(), m_end.x, m_end.y);
}

void ScaleTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = scaleOf(target);
}

void ScaleTo::update(float t) {
    setScale(getTarget(), between(m_start, m_end, t));
}

// --- ScaleBy ---

bool ScaleBy::init(float seconds, float factorX, float factorY) {
    setDuration(seconds);
    m_factor = {factorX, factorY};
    return true;
}

Action* ScaleBy::clone() const {
    return make<ScaleBy>(getDuration(), m_factor.x, m_factor.y);
}

void ScaleBy::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = scaleOf(target);
}

void ScaleBy::update(float t) {
    // The factor itself goes from 1 to its end: with a scale of 2 and a factor of 3, t = 0.5 gives
    // factor 2 and scale 4, and t = 1 gives 6.
    const Point factor = between({1, 1}, m_factor, t);
    setScale(getTarget(), {m_start.x * factor.x, m_start.y * factor.y});
}

// --- RotateTo ---

bool RotateTo::init(float seconds, float degrees) {
    setDuration(seconds);
    m_end = degrees;
    return true;
}

Action* RotateTo::clone() const {
    return make<RotateTo>(getDuration(), m_end);
}

void RotateTo::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getRotation();
}

void RotateTo::update(float t) {
    getTarget()->setRotation(between(m_start, m_end, t));
}

// --- RotateBy ---

bool RotateBy::init(float seconds, float degrees) {
    setDuration(seconds);
    m_turn = degrees;
    return true;
}

Action* RotateBy::clone() const {
    return make<RotateBy>(getDuration(), m_turn);
}

void RotateBy::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_start = target->getRotation();
}

void RotateBy::update(float t) {
    // The turn is not cut to one circle: 720 degrees from 30 is at 210 for t = 0.25 and ends at
    // 750 after two full turns.
    getTarget()->setRotation(m_start + m_turn * t);
}

}  // namespace engine
