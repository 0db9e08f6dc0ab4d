/*
 * Keeps two pictures and swaps the button's normal image between them as a press begins and ends.
 * Both overrides go through `showPicture`, which chooses between a plain and a nine-slice image,
 * and neither calls the base, so its own reaction to a press is left out.
 */
#pragma once

#include "Classes/ui/controls/CCScaleButton.h"

/// A button that shows another picture while it is pressed, instead of growing.
class CommonButton : public CCScaleButton {
public:
    /// With `nineSlice` both pictures are stretched to the size.
    [[nodiscard]] static CommonButton* create(const ImageData& normal, const ImageData& selected,
                                              bool nineSlice = false, engine::Size size = {},
                                              const engine::Rect& capInsets = {});
    bool init(const ImageData& normal, const ImageData& selected, Handler handler = {});
    bool init(const ImageData& normal, const ImageData& selected, bool nineSlice, engine::Size size,
              const engine::Rect& capInsets);

    // Follows a pointer that is null until `init` has run, as does `unselected`.
    void selected() override { showPicture(*m_selected); }
    void unselected() override { showPicture(*m_normal); }

    [[nodiscard]] const ImageData* getNormalData() const { return m_normal; }
    [[nodiscard]] const ImageData* getSelectedData() const { return m_selected; }
    [[nodiscard]] bool getIs9Sprite() const { return m_isNineSlice; }
    // The size given at creation. Only nine-slice pictures are stretched to it, so for a plain
    // button it does not tell the size on screen.
    [[nodiscard]] engine::Size getNormalSize() const { return m_size; }
    [[nodiscard]] const engine::Rect& getNormalCapSets() const { return m_capInsets; }

private:
    void showPicture(const ImageData& image);

    const ImageData* m_normal = nullptr;
    const ImageData* m_selected = nullptr;
    bool m_isNineSlice = false;
    engine::Size m_size;
    engine::Rect m_capInsets;
};
