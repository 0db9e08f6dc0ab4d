#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyNumber;
class MySlider;

namespace engine {
class Slider;
}

/// Chooses a whole number with a slider between a minus and a plus button, and shows it. Its parts take their
/// own touches, so it works in a message box too.
class MySliderRich : public MyWidgetLayer {
public:
    using Changed = engine::Callback<void(int value)>;

    /// The layout has the widgets "leftside", "middle", "rightside" and "count".
    [[nodiscard]] static MySliderRich* create(const std::string& layout) {
        return engine::make<MySliderRich>(layout);
    }
    /// Call it before all that follows.
    void initContent(const ImageData& plus, const ImageData& minus, const ImageData& button,
                     const ImageData& side, const ImageData& bar, const ImageData& thumb,
                     const ImageData& countBack);
    /// Is told whenever the number becomes another.
    void setValueChanged(const Changed& changed) { m_changed = changed; }

    void setMinValue(int minimum);
    void setMaxValue(int maximum);
    void setValue(int value);
    [[nodiscard]] int getValue() const { return m_value; }

private:
    void addSide(const std::string& name, const ImageData& side, const ImageData& button,
                 const ImageData& icon, Align align, Handler handler);
    void minusCallBack() { setValue(m_value - 1); }
    void plusCallBack() { setValue(m_value + 1); }
    void valueChanged(engine::Slider*) { onEditValue(); }
    void onEditValue();

    MySlider* m_slider = nullptr;
    MyNumber* m_number = nullptr;
    Changed m_changed;
    int m_value = 0;
};
