#pragma once

#include "Classes/ui/controls/CCScaleButton.h"

#include <string>

class MyLabel;

/// A button with a text. It looks switched off after `setEnabled(false)` and after `setTouchEnabled(false)`.
class RectTextButton : public CCScaleButton {
public:
    enum ButtonType {
        kSmall = 0,  ///< on these two a long text shrinks
        kLarge = 1,
        kOwnImages = 2,  ///< the back grows with the text
        kTextOnly = 3,
    };

    /// By the key of the text. Null only for `kOwnImages` without `normal`.
    [[nodiscard]] static RectTextButton* create(const std::string& key, ButtonType type = kSmall,
                                                const ImageData* normal = nullptr,
                                                const ImageData* disabled = nullptr);
    bool init(const std::string& key, ButtonType type = kSmall, const ImageData* normal = nullptr,
              const ImageData* disabled = nullptr);

    /// A text that is no key shows as it is.
    void setTextByKey(const std::string& key);
    void setTextColor(engine::Color3B color);
    /// The mark that it costs nothing; only the two standard backs have one.
    void showFreeTip(bool shown);

    void setTouchEnabled(bool enabled) override;
    void setEnabled(bool enabled) override;

private:
    void addBacks(const ImageData* normal, const ImageData* disabled);
    void layOut();
    void showBack();

    ButtonType m_type = kSmall;
    MyLabel* m_label = nullptr;
    engine::Node* m_back = nullptr;
    engine::Node* m_disabledBack = nullptr;
    engine::Node* m_freeTip = nullptr;
    /// Not the same as touches being off: those of a button in a group never were on.
    bool m_isSwitchedOff = false;
};
