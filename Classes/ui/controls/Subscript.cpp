/*
 * Makes a badge that is either a number on a stretched back or a plain dot, which is the back
 * alone. A new number is measured after it is set, and the back is then fitted to it.
 */
#include "Classes/ui/controls/Subscript.h"

#include "assets/catalogue.h"
#include "Classes/configs/FontNumType.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/NineSlice.h"

#include <algorithm>

namespace {

constexpr float kFontSize = 20;
/// Beside the number, both sides together; the picture's own clear edge takes half of it.
constexpr float kPadding = 22;

}  // namespace

Subscript* Subscript::create(bool withNumber) {
    return engine::make<Subscript>(withNumber);
}

bool Subscript::init(bool withNumber) {
    setCascadeOpacity(true);
    m_background = withNumber ? UIHelper::createNineSlice(image_subscript_bg)
                              : UIHelper::createNineSlice(image_subscript_bg2);
    addChild(m_background);
    if (withNumber) {
        m_number = MyNumber::create(0, kFontSize, &FontNumType::blue0);
        addChild(m_number, 1);
    }
    return true;
}

void Subscript::setString(int number) {
    // The shown number starts at 0, just as the label is created with 0, so a first call with 0
    // changes nothing.
    if (!m_number || number == m_shown) return;
    m_shown = number;
    m_number->setNumber(number);
    const float width = m_number->getBoundingBox().size.width + kPadding;
    // The back grows with the number but is never narrower than its picture. A number 30 wide asks
    // for 52, which counts only if the picture is narrower than that.
    m_background->setContentSize({std::max(static_cast<float>(image_subscript_bg.w), width),
                                  static_cast<float>(image_subscript_bg.h)});
}
