/*
 * Shows gains as a single tip that its owner places, or as a row of tips that raiseRow builds and
 * puts into the scene. The fading runs on each visible part, not on the parent, and all parts last
 * equally long. A single tip may remove itself at the end, while a row goes together with its
 * tips. Both ways to show a row pass through Herald, which decides when it is raised.
 */
#include "Classes/ui/controls/TipsRising.h"

#include "assets/catalogue.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/utils/SoundManager.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/NineSlice.h"
#include "engine/stage/Scene.h"
#include "guidance/Tutorial.h"

namespace {

constexpr float kFontSize = 28;
constexpr engine::Size kIconRoom{40, 40};
constexpr engine::Point kWay{0, 100};
constexpr float kClearTime = 1;  // seconds
constexpr float kFadeTime = 2;

constexpr float kRowScale = 1.5f;
constexpr float kRowGap = 10;
constexpr float kRowY = 170;
constexpr float kRowYInLesson = 270;  // the next words may come at once

// Moves up by 100 in three seconds: the first stays clear and the fade fills the other two. Each
// node needs an action of its own, so every call makes a new one.
engine::Action* riseAndFade() {
    using namespace engine;
    return make<Together>(make<MoveBy>(kClearTime + kFadeTime, kWay),
                          make<Sequence>(make<Delay>(kClearTime), make<FadeOut>(kFadeTime)));
}

/// A row rises over whatever is on the screen, and could not be read there without a ground of its own.
void addPlate(engine::Node& row, float width) {
    // An empty list arrives here as -10: its width is 0 and one gap has been taken off.
    if (width <= 0) return;
    engine::Node* plate = UIHelper::createNineSlice(image_ui_num_board, {36, 17, 1, 1},
                                                    {width + 2 * kRowGap, kIconRoom.height + kRowGap});
    plate->setPosition({width / 2, kIconRoom.height / 2});
    row.addChild(plate, -1);
    plate->runAction(riseAndFade());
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

// The callback holds a copy of the rewards, so it does not depend on how long the caller's list
// lives.
void TipsRising::showSilentRow(const std::vector<Reward>& rewards) {
    // It would hide what a new level has opened.
    Herald::instance().afterLevel([rewards] { raiseRow(rewards); });
}

void TipsRising::raiseRow(const std::vector<Reward>& rewards) {
    using namespace engine;
    Scene* scene = UIHelper::getScene();
    if (!scene) return;
    auto* row = make<Node>();
    float width = 0;
    for (const Reward& reward : rewards) {
        const int item = reward.getType();
        // The tips must not remove themselves, since the row takes them along when it goes.
        TipsRising* tip =
            create(item, ResourceDataHelper::getItemUIImageData(item), 1, reward.getCount(), false);
        tip->setPositionX(width);
        row->addChild(tip);
        width += tip->getContentSize().width + kRowGap;
    }
    // Each tip leaves a gap behind it, and the last gap is taken off again: tips of 90 and 110
    // make 220, so 210 is passed and the plate becomes 230 wide with its margins.
    addPlate(*row, width - kRowGap);
    const float screen = ScreenLayout::getVisibleRect().size.width;
    // On a screen 640 wide, a row of 500 would grow to 750, so it is scaled by 1.28 to fill the
    // width; a row of 220 keeps 1.5 and starts at 155.
    const float scale = width * kRowScale > screen ? screen / width : kRowScale;
    row->setScale(scale);
    row->setPosition({(screen - width * scale) / 2, Tutorial::isShown() ? kRowYInLesson : kRowY});
    scene->addChild(row, SceneOrder::kOverDialogs);
    row->runAction(make<Sequence>(make<Delay>(kClearTime + kFadeTime), make<RemoveSelf>()));
}

// The sound does not wait for the row, which may be raised later.
void TipsRising::showRow(const std::vector<Reward>& rewards) {
    showSilentRow(rewards);
    SoundManager::sharedManager()->playSoundEffect(sound_done);
}

void TipsRising::endCallback(float /*seconds*/) {
    if (m_removeWhenDone) removeFromParent();
}
