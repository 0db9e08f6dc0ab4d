#pragma once

#include "engine/input/Touch.h"

#include <vector>

namespace engine {

class Layer;

/// Hands fingers to the layers that want them.
///
/// Asked first is the lower priority number, then what is drawn topmost. Only layers of the running scene
/// are asked that are visible with all their ancestors, and only for points inside the clip rectangle they
/// were last drawn under. A claimed finger belongs to its claimants until it is lifted; the others go to
/// the layers that take sets. Handlers may add, remove, release and disable handlers.
class TouchDispatcher {
public:
    /// `swallows` false: those behind are asked as well when this layer claims a finger.
    void add(Layer* layer, int priority, bool swallows = true);
    /// Cancels the layer's fingers at once, except the one whose end it is just being told.
    void remove(Layer* layer);

    /// One flag for all; the last call wins. Off cancels every finger; those that are down while it is off
    /// reach nobody until they have been lifted.
    void setDelivery(bool on);
    [[nodiscard]] bool isDelivering() const { return m_delivering; }

    /// From the host, in order of arrival; delivered by `deliver` in the next frame. The moves of one finger
    /// are merged. `location` is in world space.
    void fingerDown(int id, Point location);
    void fingerMoved(int id, Point location);
    void fingerUp(int id, Point location);
    /// As if all fingers had been taken away: when the application goes to the background.
    void cancelAll();

private:
    bool m_delivering = true;
};

}  // namespace engine
