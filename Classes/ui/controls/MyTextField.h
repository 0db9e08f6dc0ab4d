#pragma once

#include "engine/controls/EditBox.h"

/// A line of white text that the player can change. Its anchor is its middle.
class MyTextField : public engine::EditBox {
public:
    /// The backgrounds are stretched to the size; each may be null.
    [[nodiscard]] static MyTextField* textFieldWithPlaceHolder(const std::string& placeholder,
                                                               engine::Size size, engine::NineSlice* normal,
                                                               engine::NineSlice* highlighted = nullptr,
                                                               engine::NineSlice* disabled = nullptr,
                                                               float fontSize = 20);
    bool initWithPlaceHolder(const std::string& placeholder, engine::Size size, engine::NineSlice* normal,
                             engine::NineSlice* highlighted, engine::NineSlice* disabled, float fontSize);

    void clearUp() { setText(""); }
    [[nodiscard]] bool isEmpty() const { return getText().empty(); }
    /// Only while it is on stage and can be seen.
    void openKeyBoard() { getView().openKeyboard(); }
    /// Moves the device's own input view.
    void setImplPosition(engine::Point position) { getView().setPosition(position); }
};
