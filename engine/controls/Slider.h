#pragma once

#include "engine/base/Callback.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Layer.h"

namespace engine {

/// Sets a number by dragging a thumb along a bar. As large as its background; its anchor is its middle.
class Slider : public Layer {
public:
    using Changed = Callback<void(Slider*)>;

    /// False when one of the three is missing.
    bool init(Sprite* background, Sprite* progress, Sprite* thumb);

    /// Keeps the value between minimum and maximum.
    virtual void setValue(float value, bool notify = true);
    [[nodiscard]] float getValue() const { return m_value; }
    /// These two also reset how far a finger may drag the thumb.
    void setMinimumValue(float minimum);
    [[nodiscard]] float getMinimumValue() const { return m_minimum; }
    void setMaximumValue(float maximum);
    [[nodiscard]] float getMaximumValue() const { return m_maximum; }
    void setMinimumAllowedValue(float minimum) { m_minimumAllowed = minimum; }
    [[nodiscard]] float getMinimumAllowedValue() const { return m_minimumAllowed; }
    void setMaximumAllowedValue(float maximum) { m_maximumAllowed = maximum; }
    [[nodiscard]] float getMaximumAllowedValue() const { return m_maximumAllowed; }

    void setEnabled(bool enabled) { m_enabled = enabled; }
    [[nodiscard]] bool isEnabled() const { return m_enabled; }
    /// True while a finger holds the thumb.
    void setSelected(bool selected) { m_selected = selected; }
    [[nodiscard]] bool isSelected() const { return m_selected; }
    void setValueChanged(const Changed& changed) { m_changed = changed; }

    [[nodiscard]] Sprite* getProgress() const { return m_progress; }
    [[nodiscard]] Sprite* getThumb() const { return m_thumb; }

    /// Whether a finger here grabs the slider.
    [[nodiscard]] virtual bool isTouchInside(Touch* touch);
    /// Puts thumb and progress where the value is.
    virtual void needsLayout();

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

private:
    Ref<Sprite> m_background;
    Ref<Sprite> m_progress;
    Ref<Sprite> m_thumb;
    Changed m_changed;
    float m_value = 0;
    float m_minimum = 0;
    float m_maximum = 1;
    float m_minimumAllowed = 0;
    float m_maximumAllowed = 1;
    bool m_enabled = true;
    bool m_selected = false;
};

}  // namespace engine
