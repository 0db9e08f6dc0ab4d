#pragma once

/// A point of the field, in cells.
struct SpellPoint {
    float x = 0;
    float y = 0;
};
