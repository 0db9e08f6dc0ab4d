/*
 * Plays a short scene on a layer of its own: chest and icon fall from the top edge to the middle,
 * rest there, then the icon flies along a curve to its destination while the chest shrinks away.
 * Everything is set up in init() as two action sequences of equal length, and the per-frame update
 * serves the chest's skeleton alone. The icon's sequence ends the scene by calling
 * effectCallback().
 */
#include "Classes/camp/IconOpenEffect.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/Skeleton.h"

using namespace engine;

namespace {

constexpr float kChestScale = 2;
constexpr float kIconRise = 70;  // on the screen, above the chest's middle
constexpr float kDropSeconds = 0.5f;
constexpr float kStaySeconds = 0.8f;
constexpr float kFlightSeconds = 0.5f;

}  // namespace

bool IconOpenEffect::init(const ImageData& icon, Point destination, Handler onEnd) {
    m_onEnd = std::move(onEnd);
    const Size screen = getContentSize();
    UIHelper::setBackground(this, image_ui_translucent);

    m_chest = Ref<AnimItem>::adopt(new AnimItem(spine_ui_chest_reward));
    m_chest->changePlayer("opened1", false, true);
    // Without a skeleton an empty node takes the chest's place, so the icon still has something to
    // be placed by and the scene runs to its end.
    Node* chest = m_chest->getSkeleton() ? m_chest->getSkeleton() : make<Node>();
    chest->setScale(kChestScale);
    chest->setPosition({screen.width / 2, screen.height});
    addChild(chest);

    Sprite* picture = UIHelper::createSprite(icon);
    picture->setPosition(chest->getPosition() + Point{0, kIconRise});
    addChild(picture);

    // They drop together, and the icon flies on alone.
    const auto drop = [&] {
        // Each node needs its own action, hence a function that makes a new one. On a screen 640
        // high the chest falls from 640 to 320 and the icon from 710 to 390.
        return make<Ease>(make<MoveBy>(kDropSeconds, Point{0, -screen.height / 2}), Ease::Curve::BounceOut);
    };
    // Both sequences last 0.5 + 0.8 + 0.5 = 1.8 seconds, so the chest has shrunk to nothing just
    // as the icon arrives.
    chest->runAction(make<Sequence>(drop(), make<Delay>(kStaySeconds), make<ScaleTo>(kFlightSeconds, 0.0f)));
    picture->runAction(
        make<Sequence>(drop(), make<Delay>(kStaySeconds),
                       make<BezierTo>(kFlightSeconds, Point{screen.width * 0.7f, screen.height * 0.46f},
                                      destination + Point{-50, 50}, destination),
                       make<Call>(this, &IconOpenEffect::effectCallback)));
    // Without this update() would not be called, and the chest's own animation would stand still.
    scheduleUpdate();
    return true;
}

void IconOpenEffect::effectCallback() {
    removeFromParent();
    m_onEnd(this);
}
