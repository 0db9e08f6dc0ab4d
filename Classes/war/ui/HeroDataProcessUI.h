#pragma once

class FadeProgress;
class Unit;

namespace engine {
class Node;
}

/// A framed bar that follows the life or the mana of a unit. It is full at what the unit has at first.
class HeroDataProcessUI {
public:
    enum Value { kHp, kMp };
    enum Color { kRed, kBlue };

    /// Fills the widget. Both outlive it; without a unit the frame stays empty.
    HeroDataProcessUI(engine::Node* widget, const Unit* unit, Value value, Color color);

    /// Hidden when nothing is left.
    void update();

private:
    [[nodiscard]] float read() const;

    const Unit* m_unit;
    Value m_value;
    FadeProgress* m_bar;
};
