#pragma once

#include "engine/stage/Node.h"

class MyNumber;

/// The badge on a button or an icon: a small count, or a plain dot. Its position is its middle.
class Subscript : public engine::Node {
public:
    [[nodiscard]] static Subscript* create(bool withNumber);
    bool init(bool withNumber);

    /// A dot ignores it.
    void setString(int number);
    [[nodiscard]] int getNumber() const { return m_shown; }

private:
    engine::Node* m_background = nullptr;
    MyNumber* m_number = nullptr;  // null for a dot
    int m_shown = 0;
};
