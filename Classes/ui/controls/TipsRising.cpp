#include "Classes/ui/controls/TipsRising.h"

#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/utils/HString.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"

namespace {

constexpr float kFontSize = 28;
constexpr engine::Size kIconRoom{40, 40};
constexpr engine::Point kWay{0, 100};
constexpr float kClearTime = 1;  // seconds
constexpr float kFadeTime = 2;

engine::Action* riseAndFade() {
    using namespace engine;
    return make<Together>(make<MoveBy>(kClearTime + kFadeTime, kWay),
                          make<Sequence>(make<Delay>(kClearTime), make<FadeOut>(kFadeTime)));
}

}  // namespace

TipsRising* TipsRising::create(int type, const ImageData* image, float, int count, bool removeWhenDone) {
    return engine::make<TipsRising>(type, image, count, removeWhenDone);
}

bool TipsRising::init(int type, const ImageData* image, int count, bool removeWhenDone) {
    m_removeWhenDone = removeWhenDone;
    ItemIcon* icon = ItemIcon::create(kIconRoom, type, image);
    MyLabel* label = MyLabel::create(HString::format("X %d", count), kFontSize, true);
    const engine::Size iconSize = icon->getBoundingBox().size;
    const float labelWidth = label->getRealSize().width;
    setContentSize({iconSize.width + labelWidth, iconSize.height});
    icon->setPosition({iconSize.width / 2, iconSize.height / 2});
    label->setPosition({iconSize.width + labelWidth / 2, iconSize.height / 2});
    addChild(icon);
    addChild(label);

    icon->runAction(riseAndFade());
    label->runAction(riseAndFade());
    scheduleOnce(&TipsRising::endCallback, kClearTime + kFadeTime);
    return true;
}

void TipsRising::endCallback(float /*seconds*/) {
    if (m_removeWhenDone) removeFromParent();
}
