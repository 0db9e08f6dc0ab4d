#pragma once

/// A tile of a map: the column from the left and the row from the bottom.
struct IntPoint {
    int x = 0;
    int y = 0;

    friend bool operator==(IntPoint, IntPoint) = default;
};
