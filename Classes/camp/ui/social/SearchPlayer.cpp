/*
 * Wraps a single-line text field in a box of the given size. The field exists only after init, so
 * the name must not be asked for earlier. It is returned as typed, and may be empty.
 */
#include "Classes/camp/ui/social/SearchPlayer.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyTextField.h"

namespace {

constexpr float kMargin = 10;
constexpr int kLongestName = 12;

}  // namespace

bool SearchPlayer::init(engine::Size size) {
    setContentSize(size);
    UIHelper::setBackground(this, image_search_inputbox);
    // The margin is taken off on both sides: a box 200 wide holds a field of 180.
    m_field = MyTextField::textFieldWithPlaceHolder("", {size.width - 2 * kMargin, size.height - 2 * kMargin},
                                                    UIHelper::createNineSlice(image_inputBoard));
    m_field->setInputFlag(MyTextField::InputFlag::Sensitive);
    m_field->setInputMode(MyTextField::InputMode::SingleLine);
    m_field->setReturnType(MyTextField::ReturnType::Done);
    m_field->setMaxLength(kLongestName);
    UIHelper::addNodeToCenter(this, m_field);
    return true;
}

const std::string& SearchPlayer::getPlayerName() const {
    return m_field->getText();
}
