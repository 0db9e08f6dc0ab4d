/*
 * Turns a finger's x along the bar into a value, and the value back into the thumb's position and
 * the visible width of the progress sprite. Touches and callers both go through setValue, which
 * limits the value, lays out the parts and then notifies. Minimum and maximum set the scale, while
 * the allowed limits hold back only fingers.
 */
#include "engine/controls/Slider.h"

#include <algorithm>

namespace engine {

bool Slider::init(Sprite* background, Sprite* progress, Sprite* thumb) {
    if (!background || !progress || !thumb) return false;
    m_background = background;
    m_progress = progress;
    m_thumb = thumb;
    const Size size = background->getContentSize();
    setContentSize(size);
    setAnchorCounted(true);
    background->setPosition({size.width / 2, size.height / 2});
    // Anchored at its left edge, so cropping in needsLayout takes away from the right end.
    progress->setAnchorPoint({0, 0.5f});
    progress->setPosition({0, size.height / 2});
    thumb->setPosition({0, size.height / 2});
    for (Sprite* part : {background, progress, thumb})
        addChild(part);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    needsLayout();
    return true;
}

void Slider::setValue(float value, bool notify) {
    // The minimum wins if the limits cross: raising it to 5 while the maximum is still 1 gives 5.
    m_value = std::max(m_minimum, std::min(value, m_maximum));
    needsLayout();
    if (notify) m_changed(this);
}

void Slider::setMinimumValue(float minimum) {
    m_minimum = m_minimumAllowed = minimum;
    // Fits the old value into the new range, and notifies even if it stays the same.
    setValue(m_value);
}

void Slider::setMaximumValue(float maximum) {
    m_maximum = m_maximumAllowed = maximum;
    setValue(m_value);
}

void Slider::needsLayout() {
    const float range = m_maximum - m_minimum;
    // For a range of 10 to 20 and a width of 200, the value 15 gives x = 100. An empty range puts
    // the thumb at the start.
    const float fraction = range > 0 ? (m_value - m_minimum) / range : 0;
    const float x = fraction * getContentSize().width;
    m_thumb->setPositionX(x);
    const Rect shown = m_progress->getTextureRect();
    m_progress->setTextureRect({shown.origin, {x, shown.size.height}});
}

bool Slider::isTouchInside(Touch* touch) {
    return Rect({}, getContentSize()).contains(convertToNodeSpace(touch->getLocation()));
}

bool Slider::ccTouchBegan(Touch* touch, Event* event) {
    if (!m_enabled || !isVisible() || !isTouchInside(touch)) return false;
    // Must precede the call below, which ignores moves while unselected; that call brings the
    // thumb to the finger at once.
    m_selected = true;
    ccTouchMoved(touch, event);
    return true;
}

void Slider::ccTouchMoved(Touch* touch, Event* /*event*/) {
    if (!m_selected) return;
    const float fraction = convertToNodeSpace(touch->getLocation()).x / getContentSize().width;
    const float value = m_minimum + fraction * (m_maximum - m_minimum);
    setValue(std::max(m_minimumAllowed, std::min(value, m_maximumAllowed)));
}

void Slider::ccTouchEnded(Touch* /*touch*/, Event* /*event*/) {
    m_selected = false;
}

void Slider::ccTouchCancelled(Touch* /*touch*/, Event* /*event*/) {
    m_selected = false;
}

}  // namespace engine
