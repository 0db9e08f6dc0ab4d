#pragma once

#include "engine/input/Touch.h"
#include "engine/stage/Layer.h"

#include <cstdint>
#include <vector>

namespace engine {

/// Hands fingers to the layers that want them.
///
/// Asked first is the lower priority number, then what is drawn topmost. Only layers of the running scene
/// are asked that are visible with all their ancestors, and only for points inside the clip rectangle they
/// were last drawn under. A claimed finger belongs to its claimants until it is lifted; the others go to
/// the layers that take sets. Handlers may add, remove, release and disable handlers.
class TouchDispatcher {
public:
    /// `swallows` false: those behind are asked as well when this layer claims a finger. Adding a layer again
    /// changes the two.
    void add(Layer* layer, int priority, bool swallows = true);
    /// Cancels the layer's fingers at once, but not one whose end is being told, and not before a handler of
    /// this layer that is running has returned.
    void remove(Layer* layer);
    /// The same for all layers from this node on down, which stay registered.
    void cancelUnder(const Node& root);

    /// One flag for all; the last call wins. Off cancels every finger; those that are down while it is off
    /// reach nobody until they have been lifted.
    void setDelivery(bool on);
    [[nodiscard]] bool isDelivering() const { return m_delivering; }
    /// As if all fingers had been taken away: when the application goes to the background.
    void cancelAll();

    // For the input queue. Places are world points.
    void fingerDown(int id, Point place);
    /// Only notes the move; `deliverMoves` then tells of all fingers that have moved.
    void fingerMoved(int id, Point place);
    void deliverMoves();
    void fingerUp(int id, Point place);
    /// Whether any finger is on the screen.
    [[nodiscard]] bool hasFingers() const { return !m_fingers.empty(); }
    /// Whether one of them has landed or moved in the last two seconds. The thumb that holds a tablet may
    /// rest on the screen for as long as the game is played.
    [[nodiscard]] bool hasActiveFingers() const;

private:
    struct Handler {
        Layer* layer;
        int priority;
        bool swallows;
    };
    using Layers = std::vector<Ref<Layer>>;
    struct Finger {
        Ref<Touch> touch;
        Layers owners;    // who was told of its landing and is to hear the rest
        Point place;      // where it has moved to, until that is told
        Point restPlace;  // it has stayed near this since then, by the steady clock
        std::int64_t restStart = 0;
        bool moved = false;
        bool claimed = false;   // owned one by one, not as part of a set
        bool silenced = false;  // reaches nobody any more

        void restAt(Point point);
    };

    [[nodiscard]] const Handler* find(const Layer* layer) const;
    [[nodiscard]] Finger* find(const Touch* touch);
    [[nodiscard]] Finger* find(int id);
    /// Who is to be asked for a finger that lands here, in order.
    [[nodiscard]] Layers candidates(Layer::TouchMode mode, Point place) const;
    bool offerOneByOne(Touch* touch);
    void offerInSets(Touch* touch);
    /// `lost`: nobody saw it being lifted, so its owners are told "cancelled".
    void end(int id, Point place, bool lost);
    /// The unclaimed fingers that the layer was told of, in order of landing.
    [[nodiscard]] Ref<TouchSet> fingersOf(const Layer* layer) const;

    /// Calls a handler; cancels for the layer come after it.
    template <class Call>
    void tell(Layer* layer, const Call& call);
    void cancel(Layer* layer);
    void cancelEveryone();

    std::vector<Handler> m_handlers;
    std::vector<Finger> m_fingers;     // in order of landing
    std::vector<Layer*> m_telling;     // whose handlers are running
    std::vector<Layer*> m_cancelLate;  // to be cancelled once their handler returns
    bool m_delivering = true;
};

}  // namespace engine
