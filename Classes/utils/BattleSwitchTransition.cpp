/*
 * Plays one sign animation over the change from one battle round to the next, with no loading
 * stage between. Hiding the old scene creates the sign and its player. Each update then advances
 * that player until it ends or 95% has passed; after that the old scene is left, the new one
 * entered and the transition finished in a single call.
 */
#include "Classes/utils/BattleSwitchTransition.h"

#include "assets/catalogue.h"
#include "Classes/war/ui/WarHelper.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr std::size_t kNumberBone = 3;
/// How much of the animation has passed when the rounds change.
constexpr float kChange = 0.95f;

}  // namespace

BattleSwitchTransition::BattleSwitchTransition(MyScene* newScene, int roundIndex)
    : MyTransitionScene(newScene), m_roundIndex(roundIndex) {}

void BattleSwitchTransition::showSwitchScene(MyScene* newScene, int roundIndex) {
    show(new BattleSwitchTransition(newScene, roundIndex));
}

void BattleSwitchTransition::toHideOldState() {
    MyTransitionScene::toHideOldState();
    Skeleton* sign = nullptr;
    SkeletonFactory::sharedManager()->createSkeletonAndAnimation(spine_transition_battle_round, sign,
                                                                 m_player, true);
    if (!sign) return;
    sign->setPosition(engine::Point(WarHelper::kScreenWidth / 2, WarHelper::kScreenHeight / 2));
    // With three bones or fewer there is no bone 3 to index, and the sign is then shown without
    // the round's attachment.
    if (sign->getBones().size() > kNumberBone) sign->getBones()[kNumberBone].setAttachIndex(m_roundIndex);
    addChild(sign, 1);
    start(m_player);
}

void BattleSwitchTransition::toShowNewState() {
    // Both rounds need the same resources: nothing is released, and the new scene finds them loaded.
    leaveOldScene();
    enterNewScene();
    toFinishState();
}

void BattleSwitchTransition::update(float seconds) {
    if (getState() != State::Hiding) return;
    // The player is advanced first, and its percentage is read only if it is still running.
    if (!advance(m_player, seconds) || m_player->getPercent() >= kChange) toShowNewState();
}
