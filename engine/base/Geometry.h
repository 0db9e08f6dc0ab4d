#pragma once

#include <cstdint>

namespace engine {

/// A point or a vector in design units, y up.
struct Point {
    float x = 0;
    float y = 0;

    friend bool operator==(const Point&, const Point&) = default;
    friend Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
    friend Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
    friend Point operator*(Point a, float factor) { return {a.x * factor, a.y * factor}; }
    Point& operator+=(Point other) { return *this = *this + other; }
    Point& operator-=(Point other) { return *this = *this - other; }

    [[nodiscard]] float length() const;
    [[nodiscard]] float distance(Point other) const { return (*this - other).length(); }
    /// The same direction with length 1; (0, 0) stays (0, 0).
    [[nodiscard]] Point normalized() const;
};

struct Size {
    float width = 0;
    float height = 0;

    friend bool operator==(const Size&, const Size&) = default;
    friend Size operator*(Size size, float factor) { return {size.width * factor, size.height * factor}; }
};

struct Rect {
    Point origin;
    Size size;

    Rect() = default;
    Rect(Point origin, Size size) : origin(origin), size(size) {}
    Rect(float x, float y, float width, float height) : origin{x, y}, size{width, height} {}

    friend bool operator==(const Rect&, const Rect&) = default;
    [[nodiscard]] float minX() const { return origin.x; }
    [[nodiscard]] float minY() const { return origin.y; }
    [[nodiscard]] float midX() const { return origin.x + size.width / 2; }
    [[nodiscard]] float midY() const { return origin.y + size.height / 2; }
    [[nodiscard]] float maxX() const { return origin.x + size.width; }
    [[nodiscard]] float maxY() const { return origin.y + size.height; }

    /// The lower and the left edge belong to it, the upper and the right one do not.
    [[nodiscard]] bool contains(Point point) const;
    /// False when they only touch.
    [[nodiscard]] bool intersects(const Rect& other) const;
    /// What both cover; empty when they do not meet.
    [[nodiscard]] Rect intersection(const Rect& other) const;
};

/// Maps (x, y) to (ax + cy + tx, bx + dy + ty).
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    friend bool operator==(const Affine&, const Affine&) = default;
    [[nodiscard]] Point apply(Point point) const {
        return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty};
    }
    /// The upright box around the mapped rectangle.
    [[nodiscard]] Rect apply(const Rect& rect) const;
    /// The way back; the identity when there is none (a scale of 0).
    [[nodiscard]] Affine inverted() const;
    /// One map that does `first` and then `second`.
    [[nodiscard]] static Affine concat(const Affine& first, const Affine& second) {
        return {second.a * first.a + second.c * first.b,
                second.b * first.a + second.d * first.b,
                second.a * first.c + second.c * first.d,
                second.b * first.c + second.d * first.d,
                second.a * first.tx + second.c * first.ty + second.tx,
                second.b * first.tx + second.d * first.ty + second.ty};
    }
};

/// Red, green, blue: 0 to 255.
struct Color3B {
    std::uint8_t r = 255, g = 255, b = 255;
    friend bool operator==(const Color3B&, const Color3B&) = default;
};

/// Not premultiplied: alpha beside the plain colour.
struct Color4B {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;
    friend bool operator==(const Color4B&, const Color4B&) = default;
};

}  // namespace engine
