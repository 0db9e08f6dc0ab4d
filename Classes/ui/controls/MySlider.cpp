/*
 * Turns touches into slider values. A touch that lands in the grab area selects the slider, tints
 * the thumb and sets the value at once, and each move sets it again from the finger's place.
 * Lifting and cancelling both undo the tint and the selection, but only lifting calls the handler.
 * Every point is converted to the slider's own space before it is used.
 */
#include "Classes/ui/controls/MySlider.h"

#include <algorithm>

namespace {

constexpr engine::Color3B kHeldThumb{166, 166, 166};

}  // namespace

MySlider* MySlider::create(engine::Sprite* background, engine::Sprite* progress, engine::Sprite* thumb,
                           Handler onLifted) {
    return engine::make<MySlider>(background, progress, thumb, std::move(onLifted));
}

bool MySlider::init(engine::Sprite* background, engine::Sprite* progress, engine::Sprite* thumb,
                    Handler onLifted) {
    m_onLifted = std::move(onLifted);
    setCascadeOpacity(true);
    return Slider::init(background, progress, thumb);
}

// The place along the width gives a share of the full range, which is then held within the allowed
// one. With a width of 200, a range of 0 to 10 and at most 8 allowed, x = 180 gives 9 and so 8. A
// slider without width counts as its minimum, which avoids dividing by zero.
float MySlider::valueForLocation(engine::Point point) const {
    const float width = getContentSize().width;
    const float fraction = width > 0 ? point.x / width : 0;
    const float value = getMinimumValue() + fraction * (getMaximumValue() - getMinimumValue());
    return std::max(getMinimumAllowedValue(), std::min(value, getMaximumAllowedValue()));
}

bool MySlider::isTouchInside(engine::Touch* touch) {
    const engine::Size bar = getContentSize();
    const engine::Size thumb = getThumb()->getContentSize();
    const float height = std::max(bar.height, thumb.height);
    // Half a thumb is added at either end, and the taller of bar and thumb sets the height,
    // centred on the bar. A bar of 200 by 10 with a thumb of 40 by 30 takes x from -20 to 220 and
    // y from -10 to 20.
    const engine::Rect area(-thumb.width / 2, (bar.height - height) / 2, bar.width + thumb.width, height);
    return area.contains(convertToNodeSpace(touch->getLocation()));
}

void MySlider::sliderBegan(engine::Point point) {
    setSelected(true);
    getThumb()->setColor(kHeldThumb);
    sliderMoved(point);
}

void MySlider::sliderMoved(engine::Point point) {
    setValue(valueForLocation(point));
}

void MySlider::sliderEnded() {
    getThumb()->setColor({});
    setSelected(false);
}

bool MySlider::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    // The slider stays selected while it is held, so a second finger is refused here.
    if (!isEnabled() || !isVisible() || isSelected() || !isTouchInside(touch)) return false;
    sliderBegan(convertToNodeSpace(touch->getLocation()));
    return true;
}

void MySlider::ccTouchMoved(engine::Touch* touch, engine::Event*) {
    sliderMoved(convertToNodeSpace(touch->getLocation()));
}

void MySlider::ccTouchEnded(engine::Touch*, engine::Event*) {
    sliderEnded();
    m_onLifted(this);
}

void MySlider::ccTouchCancelled(engine::Touch*, engine::Event*) {
    sliderEnded();
}
