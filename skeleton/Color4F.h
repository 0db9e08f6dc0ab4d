#pragma once

/// A colour that pictures are multiplied with, each channel from 0 to 1. Premultiplied: to fade, lower all
/// four.
struct Color4F {
    float r = 1, g = 1, b = 1, a = 1;
    friend bool operator==(const Color4F&, const Color4F&) = default;
};
