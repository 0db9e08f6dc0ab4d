#include "Classes/war/ui/RenderUnitHelper.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/UnitConfig.h"

namespace {

constexpr struct {
    int type;
    Color4F color;
} kColors[] = {
    {RenderUnitHelper::kChosen, {0, 0.7f, 1, 0.5f}},
    {RenderUnitHelper::kReplaced, {230 / 255.0f, 23 / 255.0f, 87 / 255.0f, 0.7f}},
    {RenderUnitHelper::kDimmed, {0.7f, 0.7f, 0.7f, 1}},
    {RenderUnitHelper::kTargeted, {180 / 255.0f, 70 / 255.0f, 70 / 255.0f, 0.8f}},
    {RenderUnitHelper::kBurning, {140 / 255.0f, 140 / 255.0f, 140 / 255.0f, 1}},
    {RenderUnitHelper::kFrozen, {0.4f, 173 / 255.0f, 1, 0.9f}},
};

}  // namespace

Color4F RenderUnitHelper::getUnitColorByType(int type) {
    for (const auto& row : kColors) {
        if (row.type == type) return row.color;
    }
    return {};
}

float RenderUnitHelper::getSkeletonScale(GlobalType* type) {
    const UnitConfig* config = BattleConfigs::sharedConfigs()->getUnitConfig(type);
    return config ? config->skeletonScale : 1;
}
