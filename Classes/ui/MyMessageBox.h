#pragma once

#include "Classes/ui/ConfirmBox.h"

/// The box that tells or asks the player something, over whatever is on the screen. While one is shown,
/// another is dropped.
///
/// The answer comes a frame after the press, when the box is gone.
class MyMessageBox : public ConfirmBox {
public:
    /// The box that is shown, or an idle one; ask again instead of keeping it.
    [[nodiscard]] static MyMessageBox* getInstance();
    [[nodiscard]] static bool isShown();

    /// With OK only. The answer gets the value back.
    static void showMessage(const std::string& title, const std::string& text, const BoxAnswer& answer = {},
                            void* value = nullptr);
    /// With OK and cancel. With a slider from 1 to `maxCount`, OK answers with the count for the value.
    static void showConfirm(const std::string& title, const std::string& text, const BoxAnswer& answer = {},
                            void* value = nullptr, bool withSlider = false, int maxCount = 1);

    void hide() override;

private:
    static void show(Question question, const std::string& text, void* value);
    void* onPressed(int button) override;

    void* m_value = nullptr;
};
