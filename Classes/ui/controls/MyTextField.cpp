/*
 * Sets up an edit box whose text and placeholder share one font, size and colour, so that they
 * look alike.
 */
#include "Classes/ui/controls/MyTextField.h"

MyTextField* MyTextField::textFieldWithPlaceHolder(const std::string& placeholder, engine::Size size,
                                                   engine::NineSlice* normal, engine::NineSlice* highlighted,
                                                   engine::NineSlice* disabled, float fontSize) {
    auto* field = new MyTextField;
    // The autorelease pool takes over the reference from `new`, so whoever wants to keep the field
    // must add it to a parent or retain it.
    field->autorelease();
    field->initWithPlaceHolder(placeholder, size, normal, highlighted, disabled, fontSize);
    return field;
}

bool MyTextField::initWithPlaceHolder(const std::string& placeholder, engine::Size size,
                                      engine::NineSlice* normal, engine::NineSlice* highlighted,
                                      engine::NineSlice* disabled, float fontSize) {
    EditBox::init(size, normal, highlighted, disabled);
    setPlaceholder(placeholder);
    setFont("Arial", fontSize);
    setPlaceholderFont("Arial", fontSize);
    // The default colour is white, here and for the placeholder.
    setFontColor({});
    setPlaceholderFontColor({});
    setCascadeOpacity(true);
    return true;
}
