#pragma once

/// Counts the changes of all that screens show and that no screen changes itself: the player's data, his
/// union, offers, rivals, letters, and whatever ends with time.
///
/// Whoever changes such data notes it, as often as he likes: the screens look once a frame
/// (`MyWidgetLayer::refresh`). Main thread only.
class DataChanges {
public:
    static void note() { ++s_count; }
    /// Never 0.
    [[nodiscard]] static unsigned count() { return s_count; }

private:
    static inline unsigned s_count = 1;
};
