/*
 * Frames a box and centres in it a text field with a placeholder and a limited length.
 */
#include "Classes/camp/ui/union/UnionNameField.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/UIHelper.h"

namespace {

constexpr int kMaxCharacters = 12;
// Left and right together, and likewise top and bottom: a frame of 300 by 60 gives a field of 280
// by 40 with 10 free on each side.
constexpr float kMargins = 20;

}  // namespace

MyTextField* addUnionNameField(engine::Node* box, const std::string& placeholder) {
    const engine::Size frame = UIHelper::setBackground(box, image_search_inputbox)->getContentSize();
    MyTextField* field =
        MyTextField::textFieldWithPlaceHolder(placeholder, {frame.width - kMargins, frame.height - kMargins},
                                              UIHelper::createNineSlice(image_inputBoard));
    field->setPlaceholderFontColor(Colors::kPlaceholder);
    field->setInputFlag(MyTextField::InputFlag::Sensitive);
    field->setMaxLength(kMaxCharacters);
    UIHelper::addNodeToCenter(box, field);
    return field;
}
