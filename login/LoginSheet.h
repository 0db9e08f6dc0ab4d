#pragma once

#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/MyWidgetLayer.h"

/// The base of the white panels over the title screen. It dims what lies behind it, and takes every touch.
class LoginSheet : public MyWidgetLayer, public engine::EditBoxDelegate {
public:
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void editBoxEditingDidBegin(engine::EditBox* box) override;

protected:
    /// `header` is the widget of the grey strip at the top.
    bool init(const std::string& layout, const std::string& header);
    void addTitle(const std::string& key, float fontSize);
    /// One line in a frame that lights up for typing. A tap on the frame opens it too.
    MyTextField* addField(const std::string& name, const std::string& placeholder, int maxLength);
    /// Fills its widget.
    void addMainButton(const std::string& name, const std::string& key, Handler handler);

    void close() { removeFromParent(); }
    /// Closes it, and shows the other in its place.
    void giveWayTo(LoginSheet* next);
    /// Closes it, and has the title screen open the account board.
    void returnToLoginBoard();
    /// A finger was lifted beside the sheet, and not to end the typing.
    virtual void onTouchOutside() {}

private:
    struct Field {
        MyTextField* box;
        engine::Node* litFrame;
    };
    std::vector<Field> m_fields;
};
