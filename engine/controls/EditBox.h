#pragma once

#include "engine/base/Delegate.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/sprites/NineSlice.h"
#include "engine/stage/Layer.h"
#include "engine/text/Label.h"

#include <string>

namespace engine {

class EditBox;

/// Told what the player does with an edit box. Not owned, see `Delegate`.
///
/// In this order: begin, each typed change, end, and after the return key `editBoxReturn`.
class EditBoxDelegate {
public:
    virtual ~EditBoxDelegate() = default;
    virtual void editBoxEditingDidBegin(EditBox* /*box*/) {}
    virtual void editBoxEditingDidEnd(EditBox* /*box*/) {}
    virtual void editBoxTextChanged(EditBox* /*box*/, const std::string& /*text*/) {}
    virtual void editBoxReturn(EditBox* /*box*/) {}
};

/// The device's own input view behind an edit box: its keyboard, and where it lies on the screen.
class EditBoxView {
public:
    explicit EditBoxView(EditBox& box) : m_box(box) {}
    void openKeyboard();
    void setPosition(Point position) { m_position = position; }
    [[nodiscard]] Point getPosition() const { return m_position; }
    /// Always that of the box.
    [[nodiscard]] const std::string& getText() const;

private:
    EditBox& m_box;
    Point m_position;
};

/// One line of text that the player can change. A tap opens the keyboard, unless its touches are off.
///
/// A tap outside the open box ends the editing, and counts as any other: the editing ends after it, so that
/// nothing moves away under the finger. The back key only ends the editing, which also ends when the box or
/// one of its ancestors is hidden. Its anchor is its middle.
class EditBox : public Layer, private TextDelegate {
public:
    enum class InputFlag { Sensitive = 1, Password = 2 };
    enum class InputMode { Any = 0, SingleLine = 6, Email = 7 };
    enum class ReturnType { Done = 1, Send = 2 };

    ~EditBox() override;

    /// `highlighted` shows while the player types, `disabled` while the box is disabled; without them it is
    /// always `normal`, which may be missing too.
    bool init(Size size, NineSlice* normal, NineSlice* highlighted = nullptr, NineSlice* disabled = nullptr);

    void setDelegate(EditBoxDelegate* delegate) { m_delegate = delegate; }

    /// Tells nobody.
    void setText(const std::string& text);
    [[nodiscard]] const std::string& getText() const { return m_text; }
    void setPlaceholder(const std::string& placeholder);
    void setFont(const std::string& font, float size);
    void setPlaceholderFont(const std::string& font, float size);
    void setFontColor(Color3B color);
    void setPlaceholderFontColor(Color3B color);

    /// In characters; 0 is no limit. The player cannot type more.
    void setMaxLength(int characters) { m_maxLength = characters; }
    /// Passwords are shown masked.
    void setInputFlag(InputFlag flag);
    // Which keyboard a device opens; a desktop has only one.
    void setInputMode(InputMode mode) { m_inputMode = mode; }
    [[nodiscard]] InputMode getInputMode() const { return m_inputMode; }
    void setReturnType(ReturnType type) { m_returnType = type; }
    [[nodiscard]] ReturnType getReturnType() const { return m_returnType; }

    void setEnabled(bool enabled);
    [[nodiscard]] bool isEnabled() const { return m_enabled; }

    [[nodiscard]] EditBoxView& getView() { return m_view; }
    [[nodiscard]] bool isEditing() const;

    void setContentSize(Size size) override;
    void onExit() override;
    void visit(Renderer& renderer) override;
    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;

private:
    friend class EditBoxView;

    void beginEditing();
    /// Ends the editing when the box cannot be seen; true when it has.
    bool closeIfHidden();
    void watchSight(float seconds);
    void textTyped(const std::string& text) override;
    void backspaceTyped() override;
    void returnTyped() override;
    void fingerLanded(Point place) override;
    void fingersLifted() override;
    void keyboardClosed() override;
    void changeText(const std::string& text);
    void refresh();

    Delegate<EditBoxDelegate> m_delegate;
    EditBoxView m_view{*this};
    std::string m_text;
    std::string m_placeholder;
    Ref<Label> m_label;
    Ref<Label> m_placeholderLabel;
    Ref<ColorLayer> m_cursor;
    Ref<NineSlice> m_normal;
    Ref<NineSlice> m_highlighted;
    Ref<NineSlice> m_disabled;
    int m_maxLength = 0;
    bool m_masked = false;
    bool m_isLeaving = false;  // the editing ends with the touch
    bool m_enabled = true;
    InputMode m_inputMode = InputMode::Any;
    ReturnType m_returnType = ReturnType::Done;
};

}  // namespace engine
