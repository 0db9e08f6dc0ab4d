/*
 * Builds a button from an optional back and an icon that is either a still picture or a frame
 * sequence. The back, where there is one, gives the button its size and the icon is centred on it;
 * otherwise the icon gives the size. Either can be replaced later, and the icon is centred again
 * each time.
 */
#include "Classes/ui/controls/RectButton.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/CCSequenSprite.h"
#include "Classes/utils/render/ResourceDataHelper.h"

RectButton* RectButton::createWithImage(const ImageData& centre, ButtonType type) {
    return engine::make<RectButton>(&centre, type);
}

RectButton* RectButton::createWithImage(const ImageData& centre, const ImageData& back) {
    return engine::make<RectButton>(&centre, kOwnBack, &back);
}

RectButton* RectButton::createWithSequence(const SequenceImageData& centre, ButtonType type) {
    // The sequence passes as a plain image here, and `setCenterImage` finds out its real type.
    return createWithImage(centre, type);
}

bool RectButton::init(const ImageData* centre, ButtonType type, const ImageData* back) {
    m_type = type;
    // The back comes before the icon, because `setCenterImage` takes the size from the icon when
    // no back is known yet.
    if (type == kStandard) setBackImage(&image_ui_closebtn_board);
    if (type == kOwnBack) setBackImage(back);
    setCenterImage(centre);
    return true;
}

void RectButton::setBackImage(const ImageData* back) {
    // Only the pointer is kept, so the image data must outlive its use through `getBackImage`.
    m_back = back;
    setNormalImage(back ? UIHelper::createSprite(*back) : nullptr);
    if (m_centre) UIHelper::setNodeToCenter(this, m_centre);
}

void RectButton::setCenterImage(const ImageData* image) {
    // The member is cleared as the old icon goes, so the early return for null leaves no pointer
    // to a removed node.
    removeChild(std::exchange(m_centre, nullptr));
    if (!image) return;
    if (const auto* sequence = dynamic_cast<const SequenceImageData*>(image)) {
        CCSequenSprite* frames = ResourceDataHelper::createSequenSprite(*sequence);
        frames->displayInitialFrame(false);
        m_centre = frames;
    } else {
        m_centre = UIHelper::createSprite(*image);
    }
    if (!m_back) setContentSize(m_centre->getContentSize());
    UIHelper::addNodeToCenter(this, m_centre);
}
