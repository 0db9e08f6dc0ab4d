#pragma once

#include "Classes/ui/Handler.h"
#include "engine/controls/Slider.h"

/// A slider that is grabbed at its ends by the whole thumb too, which turns grey under the finger.
class MySlider : public engine::Slider {
public:
    /// `onLifted` is called whenever the finger is lifted, also without a change. Null when a sprite is.
    [[nodiscard]] static MySlider* create(engine::Sprite* background, engine::Sprite* progress,
                                          engine::Sprite* thumb, Handler onLifted = {});
    bool init(engine::Sprite* background, engine::Sprite* progress, engine::Sprite* thumb, Handler onLifted);

    /// The value at a point of its own space, as far as a finger may choose it.
    [[nodiscard]] float valueForLocation(engine::Point point) const;

    [[nodiscard]] bool isTouchInside(engine::Touch* touch) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void sliderBegan(engine::Point point);
    void sliderMoved(engine::Point point);
    void sliderEnded();

    Handler m_onLifted;
};
