#pragma once

/// Switches the delivery of touches off for the whole game, and on again at the latest when it goes itself.
///
/// Delivery is one flag: whoever lets go first switches it on for all, but never during a change of scene. A
/// node that has one releases it in `onExit`; `MyWidgetLayer::holdTouches` does that already.
class TouchHold {
public:
    TouchHold() = default;
    TouchHold(const TouchHold&) = delete;
    TouchHold& operator=(const TouchHold&) = delete;
    ~TouchHold() { release(); }

    void hold();
    /// Does nothing unless it holds.
    void release();

private:
    bool m_holds = false;
};
