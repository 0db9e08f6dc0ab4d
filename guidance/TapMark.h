#pragma once

#include "engine/stage/Node.h"

class AnimItem;

/// The hand that taps on its position again and again. Hidden at first.
class TapMark : public engine::Node {
public:
    TapMark();
    ~TapMark() override;
    bool init();

    /// Shows it there, from the beginning of its movement.
    void showAt(engine::Point position);
    /// Ends its actions, too.
    void hide();
    void update(float seconds) override;

private:
    engine::Ref<AnimItem> m_animation;
};

/// An action that leads a pointer along `move` and back to `start` unseen, for ever.
[[nodiscard]] engine::Action* repeatDrag(engine::Action* move, engine::Point start);
/// How far such a pointer goes in a second.
inline constexpr float kDragGuideSpeed = 200;
