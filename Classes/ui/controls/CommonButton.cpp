/*
 * Builds a button from two pictures, plain or stretched as nine slices. The longer `init` stores
 * how to stretch and hands over to the shorter one, which keeps both pictures and shows the first.
 */
#include "Classes/ui/controls/CommonButton.h"

#include "Classes/ui/UIHelper.h"
#include "engine/sprites/NineSlice.h"

CommonButton* CommonButton::create(const ImageData& normal, const ImageData& selected, bool nineSlice,
                                   engine::Size size, const engine::Rect& capInsets) {
    return engine::make<CommonButton>(normal, selected, nineSlice, size, capInsets);
}

bool CommonButton::init(const ImageData& normal, const ImageData& selected, Handler handler) {
    // Only the addresses are kept, so both pictures must outlive the button.
    m_normal = &normal;
    m_selected = &selected;
    setTarget(std::move(handler));
    showPicture(normal);
    return true;
}

bool CommonButton::init(const ImageData& normal, const ImageData& selected, bool nineSlice, engine::Size size,
                        const engine::Rect& capInsets) {
    // The shorter `init` shows a picture at once, and that reads these three, so they are set
    // first.
    m_isNineSlice = nineSlice;
    m_size = size;
    m_capInsets = capInsets;
    return init(normal, selected);
}

void CommonButton::showPicture(const ImageData& image) {
    if (m_isNineSlice) {
        setNormalImage(UIHelper::createNineSlice(image, m_capInsets, m_size));
    } else {
        setNormalImage(image);
    }
}
