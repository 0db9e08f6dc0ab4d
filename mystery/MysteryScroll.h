#pragma once

/// Where the mystery land may be scrolled to. A position is that of its left edge on the screen: 0 or less.
///
/// A finger can drag it up to its edges; at rest, a margin stays hidden at either end.
struct MysteryScroll {
    static constexpr float kMargin = 50;

    float landWidth = 0;
    float screenWidth = 0;

    /// The position of rest that shows a point of the land as near to the screen's middle as can be.
    [[nodiscard]] float showing(float x) const;
    /// Where a finger's move takes it.
    [[nodiscard]] float dragged(float position, float move) const;
    /// Where it comes to rest when it is let go after this last move.
    [[nodiscard]] float glided(float position, float lastMove) const;
};
