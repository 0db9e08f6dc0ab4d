#pragma once

#include "Classes/war/ui/WarFigure.h"

#include <deque>
#include <memory>

class Bonus;
class BonusSet;

/// The totems of one side, in a row behind its grid.
class RenderTotem {
public:
    explicit RenderTotem(bool isLeft) : m_isLeft(isLeft) {}

    [[nodiscard]] bool getIsLeft() const { return m_isLeft; }
    /// Shows these instead; an empty entry leaves its place empty. Null shows none.
    void setData(const BonusSet* totems);
    void update(float dt);
    /// The totem at this point of the screen, or null.
    [[nodiscard]] Bonus* checkTouch(engine::Point point) const;

private:
    struct Totem {
        Totem(std::shared_ptr<Bonus> shown, bool isOnLeft);
        ~Totem();
        Totem(const Totem&) = delete;
        Totem& operator=(const Totem&) = delete;

        std::shared_ptr<Bonus> bonus;
        WarFigure figure;
        engine::Ref<engine::Node> touchArea;  ///< shows nothing
    };

    bool m_isLeft;
    std::deque<Totem> m_totems;
};
