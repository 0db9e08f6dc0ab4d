/*
 * Sets up a label whose node is scaled by its font size over 50.
 */
#include "Classes/ui/controls/MyLabelTTF.h"

namespace {

constexpr float kBaseSize = 50;

}  // namespace

MyLabelTTF* MyLabelTTF::create(const std::string& text, float fontSize, float width,
                               engine::TextAlign align) {
    return engine::make<MyLabelTTF>(text, fontSize, width, align);
}

bool MyLabelTTF::init(const std::string& text, float fontSize, float width, engine::TextAlign align) {
    const float scale = fontSize / kBaseSize;
    m_isBitmap = hasBitmapFont();
    // Divided because the node's scale shrinks the lines again: 100 at size 25 wraps at 200.
    setUp(text, fontSize, m_isBitmap ? width / scale : width, align);
    setScale(scale);
    return true;
}
