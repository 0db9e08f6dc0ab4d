/*
 * Floats the picture and count of a won item over the current scene, centred across its width and
 * one layer above the dialogs. When there is no scene to hold it, the reward goes unannounced.
 */
#include "Classes/camp/ui/store/RisingReward.h"

#include "Classes/configs/TypeCountData.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/stage/Scene.h"

namespace {

constexpr float kStartHeight = 170;

}  // namespace

void showRisingReward(const TypeCountData& reward) {
    engine::Scene* scene = UIHelper::getScene();
    if (!scene) return;
    TipsRising* tip = TipsRising::create(
        reward.getType(), ResourceDataHelper::getItemUIImageData(reward.getType()), 0, reward.getCount());
    tip->setPosition({(scene->getContentSize().width - tip->getContentSize().width) / 2, kStartHeight});
    scene->addChild(tip, CloseButtonDialog::kZOrder + 1);
}
