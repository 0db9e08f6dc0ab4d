/*
 * Starts a silent row of rising rewards, then hangs one node of falling petals on the dialog,
 * where stop() finds it again by its tag. The petals remove themselves once faded, so no pointer
 * to them is kept.
 */
#include "Classes/ui/RewardShower.h"

#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/TopdownParticle.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"

using engine::make;

namespace {

constexpr int kZOrder = 10000;
constexpr int kTag = 7126;
constexpr float kSeconds = 5;

}  // namespace

void RewardShower::show(engine::Node& dialog, const std::vector<Reward>& rewards) {
    if (rewards.empty()) return;
    // A second claim within the five seconds replaces the petals instead of laying more over them.
    stop(dialog);
    TipsRising::showSilentRow(rewards);
    TopdownParticle* petals = TopdownParticle::create();
    petals->setPosition(dialog.convertToNodeSpace({}));
    petals->setCascadeOpacity(true);
    dialog.addChild(petals, kZOrder, kTag);
    petals->runAction(make<engine::Sequence>(make<engine::FadeOut>(kSeconds), make<engine::RemoveSelf>()));
}

void RewardShower::stop(engine::Node& dialog) {
    if (engine::Node* petals = dialog.getChildByTag(kTag)) petals->removeFromParent();
}
