#include "Classes/ui/RewardShower.h"

#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/TopdownParticle.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"

using engine::make;

namespace {

constexpr int kZOrder = 10000;
constexpr int kTag = 7126;
constexpr float kSeconds = 5;
constexpr float kRowHeight = 170;  // above the screen's lower edge
constexpr float kTipScale = 1.5f;
constexpr float kTipGap = 16;

engine::Node* createRow(const std::vector<Reward>& rewards) {
    auto* row = make<engine::Node>();
    float x = 0;
    for (const Reward& reward : rewards) {
        const ImageData* icon = ResourceDataHelper::getItemUIImageData(reward.getType());
        TipsRising* tip = TipsRising::create(reward.getType(), icon, 1, reward.getCount());
        tip->setScale(kTipScale);
        tip->setPosition({x, 0});
        row->addChild(tip);
        x += tip->getBoundingBox().size.width + kTipGap;
    }
    row->setPosition({(static_cast<float>(UIHelper::getVisibleWidth()) - x + kTipGap) / 2, kRowHeight});
    return row;
}

}  // namespace

void RewardShower::show(engine::Node& dialog, const std::vector<Reward>& rewards) {
    if (rewards.empty()) return;
    stop(dialog);
    auto* shower = make<RewardShower>(rewards);
    shower->setPosition(dialog.convertToNodeSpace({}));
    dialog.addChild(shower, kZOrder, kTag);
}

void RewardShower::stop(engine::Node& dialog) {
    if (engine::Node* shower = dialog.getChildByTag(kTag)) shower->removeFromParent();
}

bool RewardShower::init(const std::vector<Reward>& rewards) {
    addChild(createRow(rewards));
    TopdownParticle* petals = TopdownParticle::create();
    addChild(petals);
    petals->runAction(make<engine::FadeOut>(kSeconds));
    runAction(make<engine::Sequence>(make<engine::Delay>(kSeconds), make<engine::RemoveSelf>()));
    return true;
}
