#pragma once

#include "Classes/ui/controls/MyTextField.h"
#include "Classes/ui/MyWidgetLayer.h"

/// A text field with a confirm button at the top of the screen, clear of the keyboard. Add it at the screen's
/// origin; a subclass says in `toReturn` what confirming does.
class InputBox : public MyWidgetLayer, public engine::EditBoxDelegate {
public:
    /// The background is stretched at the middle of `backgroundSize`, which is that of its picture.
    bool init(const ImageData& background, engine::Size backgroundSize, const ImageData& fieldBackground,
              engine::Size panelSize);

    /// The confirm button was tapped.
    virtual void toReturn() {}

    [[nodiscard]] MyTextField* getTalkTextField() const { return m_field; }
    /// The height that it goes to when typing begins and ends.
    [[nodiscard]] float getOriginPositionY() const { return m_originY; }
    void setOriginPositionY(float y) { m_originY = y; }
    /// Whether a point of the world lies on the field.
    [[nodiscard]] bool hitTest(engine::Point point) const { return UIHelper::hitTest(point, m_field); }

    /// Nothing that lies behind the panel hears of a finger on it.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    void editBoxEditingDidBegin(engine::EditBox*) override { moveToOrigin(); }
    void editBoxEditingDidEnd(engine::EditBox*) override { moveToOrigin(); }

private:
    void getReturn() { toReturn(); }
    void moveToOrigin();

    engine::Node* m_panel = nullptr;
    MyTextField* m_field = nullptr;
    float m_originY = 0;
};
