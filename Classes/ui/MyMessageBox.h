#pragma once

#include "engine/controls/Menu.h"

#include <string>

/// The box that asks the player something, over whatever is on the screen. There is never more than one.
class MyMessageBox : public engine::Menu {
public:
    using Answered = engine::Callback<void(int button, void* data)>;

    /// The box that is shown, or one that can be; ask again instead of keeping it.
    [[nodiscard]] static MyMessageBox* getInstance();

    /// Shows title and text with OK and cancel. After the answer, when the box is gone, `callback` hears of
    /// the button, 0 for OK and 1 for cancel, with the data. Does nothing while the box is shown already.
    template <class Target, class Owner>
    void showConfirm(const std::string& title, const std::string& text, Target* target,
                     void (Owner::*callback)(int, void*), void* data) {
        showConfirm(title, text, Answered(target, callback), data);
    }
    void showConfirm(const std::string& title, const std::string& text, const Answered& callback, void* data);
    void hide();
    [[nodiscard]] bool isShown() const { return getParent() != nullptr; }

    /// Takes every touch: what lies beneath has to wait.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    void addButton(const std::string& text, float x, void (MyMessageBox::*chosen)(engine::MenuItem*));
    void onOk(engine::MenuItem*) { answerLater(0); }
    void onCancel(engine::MenuItem*) { answerLater(1); }
    void answerLater(int button);
    void answer(float);

    Answered m_callback;
    void* m_data = nullptr;
    int m_button = 0;
};
