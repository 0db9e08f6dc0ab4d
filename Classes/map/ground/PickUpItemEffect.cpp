/*
 * Builds the number and, if there is a picture, the icon, and then leaves the rest to two actions
 * that run side by side. One lifts the node, the other waits, fades it and removes it, so nobody
 * has to update it or take it away.
 */
#include "Classes/map/ground/PickUpItemEffect.h"

#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/Sprite.h"

using engine::make;

namespace {

constexpr float kFontSize = 28;
constexpr engine::Size kIconSize{48, 48};
constexpr float kClearSeconds = 1;
constexpr float kFadeSeconds = 2;
constexpr engine::Point kRise{0, 100};

}  // namespace

bool PickUpItemEffect::init(engine::Point place, int itemId, const ImageData* image, int count) {
    setPosition(place);
    setCascadeOpacity(true);
    // The dark copy keeps the number readable on snow.
    for (const bool isShadow : {true, false}) {
        MyLabel* label = MyLabel::create(HString::format("X %d", count), kFontSize);
        label->setAnchorPoint({0, 0});
        label->setCascadeOpacity(true);
        if (isShadow) {
            // The shadow is added first and so lies beneath the other copy, 2 to the right and 2
            // down.
            label->setColor({0, 0, 0});
            label->setPosition({2, -2});
        }
        addChild(label);
    }
    if (image) {
        engine::Sprite* icon = UIHelper::createSprite(*image);
        ResourceDataHelper::setPieceUISprite(icon, itemId);
        UIHelper::shrinkToFit(icon, kIconSize);
        // The icon ends where the number begins, since they hang by opposite corners at the same
        // point, whatever their widths.
        icon->setAnchorPoint({1, 0});
        addChild(icon);
    }
    // The rise takes 1 + 2 = 3 seconds, just as long as the delay and the fade together.
    runAction(make<engine::MoveBy>(kClearSeconds + kFadeSeconds, kRise));
    runAction(make<engine::Sequence>(make<engine::Delay>(kClearSeconds), make<engine::FadeOut>(kFadeSeconds),
                                     make<engine::RemoveSelf>()));
    return true;
}
