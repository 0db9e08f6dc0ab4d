/*
 * Offers each landing finger to the seen layers whose clip contains it, and tells its owners of
 * moves, lifting and cancelling. Layers in one-by-one mode are asked first and may claim the
 * finger; if none does, it goes to the layers in set mode. m_fingers holds each finger's owners,
 * and later events go by these. Handlers may remove or cancel layers in the middle of a call, so
 * the loops walk over copies and look fingers up again, and tell puts off cancelling a layer that
 * is still being called.
 */
#include "engine/input/TouchDispatcher.h"

#include "engine/base/Clock.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <algorithm>

namespace engine {
namespace {

constexpr std::int64_t kActiveMilliseconds = 2000;
constexpr float kTremble = 10;  // design units: no finger is quite still

bool contains(const auto& list, const Layer* layer) {
    return std::find(list.begin(), list.end(), layer) != list.end();
}

bool isUnder(const Node* node, const Node& root) {
    while (node && node != &root)
        node = node->getParent();
    return node;
}

// A layer is seen when it and all its parents are visible and the topmost of them is the running
// scene.
bool isSeen(const Node* node) {
    const Node* top = node;
    for (; node; node = node->getParent()) {
        if (!node->isVisible()) return false;
        top = node;
    }
    return top == Director::shared().getRunningScene();
}

}  // namespace

// --- Who takes part ---

void TouchDispatcher::add(Layer* layer, int priority, bool swallows) {
    std::erase_if(m_handlers, [layer](const Handler& handler) { return handler.layer == layer; });
    m_handlers.push_back({layer, priority, swallows});
}

void TouchDispatcher::remove(Layer* layer) {
    // The handler goes first, so offers under way pass the layer over.
    std::erase_if(m_handlers, [layer](const Handler& handler) { return handler.layer == layer; });
    cancel(layer);
}

const TouchDispatcher::Handler* TouchDispatcher::find(const Layer* layer) const {
    for (const Handler& handler : m_handlers) {
        if (handler.layer == layer) return &handler;
    }
    return nullptr;
}

TouchDispatcher::Layers TouchDispatcher::candidates(Layer::TouchMode mode, Point place) const {
    std::vector<Handler> asked;
    for (const Handler& handler : m_handlers) {
        const Layer& layer = *handler.layer;
        if (layer.getTouchMode() == mode && layer.isInDrawnClip(place) && isSeen(&layer)) {
            asked.push_back(handler);
        }
    }
    // Lower priority values are asked first; among equals, the layer drawn later comes first.
    std::sort(asked.begin(), asked.end(), [](const Handler& left, const Handler& right) {
        if (left.priority != right.priority) return left.priority < right.priority;
        return left.layer->isDrawnAfter(*right.layer);
    });
    // Held, so that a layer lives through the caller's loop even if a handler drops it.
    Layers held;
    held.reserve(asked.size());
    for (const Handler& handler : asked)
        held.emplace_back(handler.layer);
    return held;
}

// --- Fingers ---

TouchDispatcher::Finger* TouchDispatcher::find(const Touch* touch) {
    for (Finger& finger : m_fingers) {
        if (finger.touch == touch) return &finger;
    }
    return nullptr;
}

TouchDispatcher::Finger* TouchDispatcher::find(int id) {
    for (Finger& finger : m_fingers) {
        if (finger.touch->getId() == id) return &finger;
    }
    return nullptr;
}

Ref<TouchSet> TouchDispatcher::fingersOf(const Layer* layer) const {
    const Ref<TouchSet> set = Ref<TouchSet>::adopt(new TouchSet);
    for (const Finger& finger : m_fingers) {
        if (!finger.claimed && contains(finger.owners, layer)) set->add(finger.touch);
    }
    return set;
}

void TouchDispatcher::fingerDown(int id, Point place) {
    // The host has missed that it was lifted; nobody knows where, so this is no tap.
    if (const Finger* finger = find(id)) end(id, finger->touch->getLocation(), true);

    // A resting finger gets its current place as the previous one too, so its delta is (0, 0) when
    // a set tells of the new finger.
    for (const Finger& resting : m_fingers)
        resting.touch->moveTo(resting.touch->getLocation());
    const Ref<Touch> touch = Ref<Touch>::adopt(new Touch(id));
    touch->moveTo(place);
    Finger landed;
    landed.touch = touch;
    landed.restAt(place);
    // Nothing resets this: a finger that lands while delivery is off stays unheard until it is
    // lifted, even if delivery comes back.
    landed.silenced = !m_delivering;
    m_fingers.push_back(std::move(landed));
    if (m_delivering && !offerOneByOne(touch)) offerInSets(touch);
    // From now on it has a previous place.
    touch->moveTo(touch->getLocation());
}

bool TouchDispatcher::offerOneByOne(Touch* touch) {
    bool claimed = false;
    for (const Ref<Layer>& layer : candidates(Layer::TouchMode::OneByOne, touch->getLocation())) {
        const Handler* handler = find(layer);
        if (!handler) continue;  // one of those before has removed it
        // Copied now, since the call below may change m_handlers and leave the pointer dangling.
        const bool swallows = handler->swallows;
        bool claims = false;
        tell(layer, [&] {
            claims = layer->ccTouchBegan(touch, nullptr);
            Finger* finger = find(touch);
            if (!claims || !finger) return;
            finger->claimed = true;
            // Noted inside tell, so that a cancel put off during the call finds the layer among
            // the owners.
            finger->owners.push_back(layer);
        });
        claimed |= claims;
        const Finger* finger = find(touch);
        // True also when the finger has gone or been silenced, which keeps it from the sets.
        // Without swallowing, several layers can claim one finger.
        if (!finger || finger->silenced || (claims && swallows)) return true;
    }
    return claimed;
}

void TouchDispatcher::offerInSets(Touch* touch) {
    for (const Ref<Layer>& layer : candidates(Layer::TouchMode::Sets, touch->getLocation())) {
        Finger* finger = find(touch);
        if (!finger || finger->silenced) return;
        if (!find(layer)) continue;
        // Owner first: fingersOf then includes the new finger beside those the layer already has.
        finger->owners.push_back(layer);
        const Ref<TouchSet> down = fingersOf(layer);
        tell(layer, [&] { layer->touchesBegan(down, nullptr); });
    }
}

void TouchDispatcher::fingerMoved(int id, Point place) {
    if (Finger* finger = find(id)) {
        finger->place = place;
        finger->moved = true;
        // Measured from the resting place, not the last one, so slow drift adds up: steps of 4 in
        // one direction restart the rest at 12.
        if ((place - finger->restPlace).length() > kTremble) finger->restAt(place);
    }
}

void TouchDispatcher::Finger::restAt(Point point) {
    restPlace = point;
    restStart = Clock::get().steadyMilliseconds();
}

bool TouchDispatcher::hasActiveFingers() const {
    const std::int64_t now = Clock::get().steadyMilliseconds();
    return std::ranges::any_of(
        m_fingers, [now](const Finger& finger) { return now - finger.restStart < kActiveMilliseconds; });
}

void TouchDispatcher::deliverMoves() {
    std::vector<Ref<Touch>> claimed;
    Layers inSets;
    for (Finger& finger : m_fingers) {
        // Every finger steps, moved or not, so that a still one has delta (0, 0) in the sets told
        // below.
        finger.touch->moveTo(finger.moved ? finger.place : finger.touch->getLocation());
        if (!std::exchange(finger.moved, false)) continue;
        if (finger.claimed) claimed.push_back(finger.touch);
        for (const Ref<Layer>& owner : finger.owners) {
            if (!finger.claimed && !contains(inSets, owner)) inSets.push_back(owner);
        }
    }
    for (const Ref<Touch>& touch : claimed) {
        const Finger* moved = find(touch);
        // This makes a copy of the owners, since a handler may change the list; each is checked
        // again before its call.
        for (const Ref<Layer>& layer : moved ? moved->owners : Layers()) {
            const Finger* finger = find(touch);
            if (!finger || !contains(finger->owners, layer)) continue;
            tell(layer, [&] { layer->ccTouchMoved(touch, nullptr); });
        }
    }
    for (const Ref<Layer>& layer : inSets) {
        const Ref<TouchSet> down = fingersOf(layer);
        if (down->count() > 0) tell(layer, [&] { layer->touchesMoved(down, nullptr); });
    }
}

void TouchDispatcher::fingerUp(int id, Point place) {
    end(id, place, false);
}

void TouchDispatcher::end(int id, Point place, bool lost) {
    Finger* found = find(id);
    if (!found) return;
    // It is out of the list before anybody hears of its end, so that nobody can be told "cancelled" as well.
    const Finger finger = std::move(*found);
    m_fingers.erase(m_fingers.begin() + (found - m_fingers.data()));
    finger.touch->moveTo(place);
    finger.touch->lift();
    const Ref<TouchSet> lifted = Ref<TouchSet>::adopt(new TouchSet);
    lifted->add(finger.touch);
    for (const Ref<Layer>& layer : finger.owners) {
        const bool cancelled = lost || !find(layer);  // one of those before may have removed it
        tell(layer, [&] {
            if (finger.claimed) {
                cancelled ? layer->ccTouchCancelled(finger.touch, nullptr)
                          : layer->ccTouchEnded(finger.touch, nullptr);
            } else {
                cancelled ? layer->touchesCancelled(lifted, nullptr) : layer->touchesEnded(lifted, nullptr);
            }
        });
    }
}

// --- Cancelling ---

template <class Call>
void TouchDispatcher::tell(Layer* layer, const Call& call) {
    // A stack, because a handler may cause calls to further layers, or to the same one again.
    m_telling.push_back(layer);
    call();
    m_telling.pop_back();
    // Only the end of the outermost call into the layer runs a cancel that was put off, and erase
    // drops repeats, so it runs once.
    if (!contains(m_telling, layer) && std::erase(m_cancelLate, layer) > 0) cancel(layer);
}

void TouchDispatcher::cancel(Layer* layer) {
    if (contains(m_telling, layer)) {
        m_cancelLate.push_back(layer);
        return;
    }
    const auto owns = [layer](const Finger& finger) { return contains(finger.owners, layer); };
    if (std::none_of(m_fingers.begin(), m_fingers.end(), owns)) return;
    // This and the set are taken before the owners are erased, which would leave the set empty and
    // might let the layer go.
    const Ref<Layer> held(layer);
    const Ref<TouchSet> inSet = fingersOf(layer);
    std::vector<Ref<Touch>> claimed;
    for (Finger& finger : m_fingers) {
        // Ownership ends before the calls, so a cancel from within a handler finds nothing left
        // and nobody is told twice.
        if (std::erase(finger.owners, layer) > 0 && finger.claimed) claimed.push_back(finger.touch);
    }
    for (const Ref<Touch>& touch : claimed)
        tell(layer, [&] { layer->ccTouchCancelled(touch, nullptr); });
    if (inSet->count() > 0) tell(layer, [&] { layer->touchesCancelled(inSet, nullptr); });
}

void TouchDispatcher::cancelUnder(const Node& root) {
    Layers under;
    for (const Finger& finger : m_fingers) {
        for (const Ref<Layer>& owner : finger.owners) {
            if (isUnder(owner, root) && !contains(under, owner)) under.push_back(owner);
        }
    }
    for (const Ref<Layer>& layer : under)
        cancel(layer);
}

void TouchDispatcher::cancelEveryone() {
    // Layers being told are included, because one that is just claiming a finger is not an owner
    // yet; its cancel waits for tell. Repeats do no harm: the second cancel finds nothing owned.
    Layers owners(m_telling.begin(), m_telling.end());
    for (Finger& finger : m_fingers) {
        finger.silenced = true;
        owners.insert(owners.end(), finger.owners.begin(), finger.owners.end());
    }
    for (const Ref<Layer>& layer : owners)
        cancel(layer);
}

void TouchDispatcher::setDelivery(bool on) {
    if (m_delivering == on) return;
    m_delivering = on;
    if (!on) cancelEveryone();
}

void TouchDispatcher::cancelAll() {
    for (const Finger& finger : m_fingers)
        finger.touch->lift();
    cancelEveryone();
    // Cleared last, since cancelling finds the layers through the owners. A later move or lift of
    // these fingers finds no entry and is ignored.
    m_fingers.clear();
}

}  // namespace engine
