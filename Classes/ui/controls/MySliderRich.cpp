/*
 * Keeps a whole number in step with a slider that counts in floats. The buttons and `setValue`
 * only move the slider; its change callback then rounds the result, stores it, updates the shown
 * number and tells the listener. The stored number is thus never set directly, and whatever the
 * slider makes of a value holds for the buttons too.
 */
#include "Classes/ui/controls/MySliderRich.h"

#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/controls/MySlider.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float kNumberSize = 20;
/// The slider counts in floats, which have every whole number only up to here.
constexpr int kHighest = 1 << 24;

}  // namespace

void MySliderRich::initContent(const ImageData& plus, const ImageData& minus, const ImageData& button,
                               const ImageData& side, const ImageData& bar, const ImageData& thumb,
                               const ImageData& countBack) {
    // Both ends are put at one height before anything is laid into them.
    widget("leftside")->setPositionY(widget("rightside")->getPositionY());
    addSide("leftside", side, button, minus, Align::Left, {this, &MySliderRich::minusCallBack});
    addSide("rightside", side, button, plus, Align::Right, {this, &MySliderRich::plusCallBack});

    m_slider = put("middle", MySlider::create(UIHelper::createSprite(bar), UIHelper::createSprite(bar),
                                              UIHelper::createSprite(thumb)));
    m_slider->setValueChanged({this, &MySliderRich::valueChanged});

    addPicture("count", countBack);
    m_number = put("count", MyNumber::create(m_value, kNumberSize));
}

void MySliderRich::addSide(const std::string& name, const ImageData& side, const ImageData& button,
                           const ImageData& icon, Align align, Handler handler) {
    // One picture serves both ends, mirrored for the right one.
    put(name, UIHelper::createSprite(side))->setFlipX(align == Align::Right);
    CCScaleButton* step = addButton(name, button, std::move(handler));
    step->setNodeName(align == Align::Right ? "plus" : "minus");
    UIHelper::setNodeTo(widget(name), step, align);
    UIHelper::addNodeToCenter(step, UIHelper::createSprite(icon));
}

void MySliderRich::setMinValue(int minimum) {
    // Limits above 16777216 are cut to it, so a step of 1 still reaches the next float. A minimum
    // of 20000000 becomes 16777216.
    m_slider->setMinimumValue(static_cast<float>(std::min(minimum, kHighest)));
}

void MySliderRich::setMaxValue(int maximum) {
    m_slider->setMaximumValue(static_cast<float>(std::min(maximum, kHighest)));
}

void MySliderRich::setValue(int value) {
    m_slider->setValue(static_cast<float>(value));
}

void MySliderRich::onEditValue() {
    const int value = static_cast<int>(std::lround(m_slider->getValue()));
    // The slider is put on the whole number itself, so 4.6 moves on to 5 and does not rest between
    // two numbers.
    m_slider->setValue(static_cast<float>(value), false);
    // The new number is stored before anyone is told, so `getValue` is already right inside the
    // callback. A drag from 4.6 to 5.2 rounds to 5 both times and ends here the second time.
    if (std::exchange(m_value, value) == value) return;
    m_number->setNumber(value);
    m_changed(value);
}
