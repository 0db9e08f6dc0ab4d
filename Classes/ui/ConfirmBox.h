#pragma once

#include "Classes/ui/BoxAnswer.h"
#include "Classes/ui/CloseButtonDialog.h"

class MyScrollView;
class MySliderRich;
class RectButton;

/// What the two message boxes share: a title, a content that scrolls when it is long, perhaps a slider, OK
/// and perhaps cancel. It lies over all dialogs, grows with its content, and ends with its scene.
///
/// Until the player can have read it, no touch reaches anything: its buttons lie where those of the box
/// before it lay, and a double tap would answer both.
class ConfirmBox : public CloseButtonDialog {
public:
    bool init();

    [[nodiscard]] RectButton* getButtonOk() const { return m_ok; }
    [[nodiscard]] MySliderRich* getSlider() const { return m_slider; }
    /// Takes it away without an answer.
    virtual void hide();
    [[nodiscard]] bool canTouch() const override { return true; }
    void onExit() override;

protected:
    struct Question {
        std::string title;
        engine::Node* content = nullptr;
        BoxAnswer answer;
        bool withCancel = false;
        bool withSlider = false;
        int maxCount = 1;
    };

    /// False when there is no scene to show it in.
    bool present(const Question& question);
    /// The same question once more, after it has been answered.
    void presentAgain();
    [[nodiscard]] bool isPresented() const { return getParent() && isVisible(); }
    /// In place of the one that is shown.
    void setContent(engine::Node* content);
    [[nodiscard]] float getTextWidth() { return widget("text")->getWidth(); }
    [[nodiscard]] bool hasSlider() const;

    /// A button has been pressed; returns the value to answer with, in the next frame.
    virtual void* onPressed(int button) = 0;
    virtual void onSliderValueChanged(int /*count*/) {}

    WidgetLayout* createRootWidget() override;
    CCScaleButton* createCloseBtn() override { return nullptr; }

private:
    void appearOn(engine::Scene& scene);
    void resizeContent(float height);
    void press(int button);
    void answer(float);
    void onRead(float) { takeTouches(); }

    RectButton* m_ok = nullptr;
    MySliderRich* m_slider = nullptr;
    MyScrollView* m_scroll = nullptr;
    /// What content and slider have added to the layout's height.
    float m_growth = 0;
    BoxAnswer m_answer;
    std::optional<int> m_button;
    void* m_value = nullptr;
};
