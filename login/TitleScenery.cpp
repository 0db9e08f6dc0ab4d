/*
 * Draws the title background and drives three skeleton animations over it: swallows, logo and
 * bird. The `AnimItem`s are not nodes themselves; only their skeletons are children, so each frame
 * `update` has to advance the items by hand. The swallows' path across the screen is a separate
 * action that runs on their skeleton. The play button's picture is a part of the logo, which is
 * why showing and pressing it are methods here.
 */
#include "login/TitleScenery.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/AnimItem.h"
#include "skeleton/Skeleton.h"

using engine::make;

namespace {

// Both the logo and the bird have a state of this name.
constexpr char kStand[] = "stand";
constexpr float kFlightSeconds = 20;

}  // namespace

TitleScenery::TitleScenery() = default;
TitleScenery::~TitleScenery() = default;

bool TitleScenery::init() {
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    setContentSize(screen);
    addChild(UIHelper::createBackground(image_login_bg));
    m_swallows = addAnimation(spine_login_swallows, AnimItem::kDefaultAni, {});
    // Needs the content size set above, from which the flight path is computed.
    letSwallowsFly();
    UIHelper::addNodeToLeftBottom(this, UIHelper::createSprite(image_login_heros));
    // The logo starts in "init" and has "stand" as the state to follow.
    m_logo = addAnimation(spine_login_logo, "init", {screen.width / 2, screen.height / 2 - 10});
    m_logo->setToNextState(kStand);
    // Placed in proportion to the width: on a screen 1280 wide, x is 1280 * 808 / 1024 = 1010. The
    // height above the bottom is fixed.
    m_bird = addAnimation(spine_login_bird, AnimItem::kDefaultAni, {screen.width * 808 / 1024, 230});
    scheduleUpdate();
    return true;
}

engine::Ref<AnimItem> TitleScenery::addAnimation(const ResourceData& skeleton, const char* state,
                                                 engine::Point position) {
    const auto item = engine::Ref<AnimItem>::adopt(new AnimItem(skeleton));
    item->setUpdateZOrderEnabled(false);
    item->setPosition(position);
    item->changePlayer(state, false, true);
    // The skeleton can be null. The item is returned all the same, so the members are set in any
    // case, and code that touches a skeleton has to test for it.
    if (item->getSkeleton()) addChild(item->getSkeleton());
    return item;
}

void TitleScenery::letSwallowsFly() {
    if (!m_swallows->getSkeleton()) return;
    const engine::Size screen = getContentSize();
    const engine::Point start(-100, screen.height - 200);
    m_swallows->setPosition(start);
    // Each round first puts the swallows back at the start in full size, without which they would
    // remain at the end of the last flight. On a screen of 1280 by 720 they fly from (-100, 520)
    // to (640, 720) in 20 seconds while shrinking to half.
    m_swallows->getSkeleton()->runAction(make<engine::Forever>(make<engine::Sequence>(
        make<engine::Place>(start), make<engine::ScaleTo>(0.0f, 1.0f),
        make<engine::Together>(
            make<engine::MoveTo>(kFlightSeconds, engine::Point(screen.width / 2, screen.height)),
            make<engine::ScaleTo>(kFlightSeconds, 0.5f)))));
}

void TitleScenery::showPlayButton(bool shown) {
    if (!m_logo->getSkeleton()) return;
    // Two bones of the logo make up the button. Switching them off hides it while the rest of the
    // logo goes on; a bone that is not found is passed over.
    for (const char* name : {"landing4", "landing5"}) {
        if (Bone* bone = m_logo->getSkeleton()->findBone(name)) bone->setEnable(shown);
    }
}

void TitleScenery::pressPlayButton(bool pressed) {
    m_logo->changePlayer(pressed ? "big" : kStand, false, true);
}

void TitleScenery::updateAnimations(float seconds) {
    // Whenever no state is waiting, the next one is drawn by lot, half and half, so the bird never
    // runs out of states.
    if (m_bird->getToNextState().empty())
        m_bird->setToNextState(randomFloat(0, 1) < 0.5f ? kStand : AnimItem::kDefaultAni);
    for (AnimItem* item : {m_logo.get(), m_bird.get(), m_swallows.get()})
        item->update(seconds);
}
