#pragma once

#include "Classes/ui/controls/CCScaleButton.h"

class SequenceImageData;

/// A button with an icon in the middle of a back.
class RectButton : public CCScaleButton {
public:
    enum ButtonType { kStandard = 0, kNoBack = 1, kOwnBack = 4 };

    [[nodiscard]] static RectButton* createWithImage(const ImageData& centre, ButtonType type = kStandard);
    [[nodiscard]] static RectButton* createWithImage(const ImageData& centre, const ImageData& back);
    [[nodiscard]] static RectButton* createWithSequence(const SequenceImageData& centre,
                                                        ButtonType type = kStandard);
    /// Without a back it is as large as its icon.
    bool init(const ImageData* centre, ButtonType type = kStandard, const ImageData* back = nullptr);

    /// Null for none.
    void setCenterImage(const ImageData* image);
    [[nodiscard]] ButtonType getButtonType() const { return m_type; }
    /// Null for none.
    [[nodiscard]] const ImageData* getBackImage() const { return m_back; }
    void setBackImage(const ImageData* back);

private:
    ButtonType m_type = kStandard;
    const ImageData* m_back = nullptr;
    engine::Node* m_centre = nullptr;
};
