/*
 * Answers questions about the views of a battle: their tints, scales and points, and which view
 * belongs to a unit, a cell or a touched point. Searches by cell go through the views of
 * WarHelper::_renderArmy and compare the footprints of their units, not the drawn figures.
 * findTouchUnit() turns a screen point into a cell and a side, then leaves the search to
 * findUnit().
 */
#include "Classes/war/ui/RenderUnitHelper.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/ui/MangoOddData.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitListener.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"

namespace {

// A type without a row here, such as kNormal, gets the default colour from getUnitColorByType().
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

// --- Points ---

engine::Point RenderUnitHelper::getUnitCenterPoint(const RenderUnit* view) {
    return view->getSkeleton()->getCenterPoint();
}

engine::Point RenderUnitHelper::getUnitTopPoint(const RenderUnit* view) {
    return view->getSkeleton()->getTopPoint();
}

engine::Point RenderUnitHelper::getUnitEffectPoint(const RenderUnit* view) {
    const Skeleton& skeleton = *view->getSkeleton();
    // A figure without effect bones has no such point to offer, so its position serves instead.
    return skeleton.getData().effectBones.empty() ? skeleton.getPosition() : skeleton.getEffectPoint();
}

// --- Views ---

RenderUnit* RenderUnitHelper::getRenderUnitFromUnit(const Unit* unit) {
    // Walls have a listener too, but of another class, so the cast yields null for them.
    const auto* listener = unit ? dynamic_cast<RenderUnitListener*>(unit->getListener()) : nullptr;
    return listener ? listener->getRenderUnit() : nullptr;
}

RenderUnit* RenderUnitHelper::findUnit(int column, int row, bool isLeft) {
    if (!WarHelper::_renderArmy) return nullptr;
    for (const auto& view : WarHelper::_renderArmy->getRenderUnits()) {
        if (UnitHelper::isUnitInGridRange(column, row, 1, 1, view->getLogicUnit(), isLeft)) return view.get();
    }
    return nullptr;
}

RenderUnit* RenderUnitHelper::findTouchUnit(engine::Point point) {
    const int leftColumn = WarHelper::screenXToLeftX(point.x, 1);
    const int row = WarHelper::screenYToBottomY(point.y, 1);
    const bool isOnLeft = leftColumn >= 0;
    // Columns left of the grid's zero are negative and run on through the gap to the right grid,
    // where they count from 0 again. A left column of -1 - kCenterGap becomes 0, the next one 1. A
    // point inside the gap gives a negative column, which the check below turns away.
    const int column = isOnLeft ? leftColumn : -leftColumn - 1 - WarHelper::kCenterGap;
    if (!WarHelper::isGridValid(column, row, 1, 1)) return nullptr;
    // The touch tells the side as drawn, while findUnit() wants the side that the unit fights for.
    return findUnit(column, row, WarHelper::isBattleLeftSide(isOnLeft));
}

bool RenderUnitHelper::getUnitsInGridRange(int column, int row, int width, int height,
                                           std::set<RenderUnit*>* found) {
    if (!WarHelper::isGridValid(column, row, width, height)) return false;
    // The result speaks only of the footprint's fit, so it is true even when there is nothing to
    // collect.
    if (!found || !WarHelper::_renderArmy) return true;
    for (const auto& view : WarHelper::_renderArmy->getRenderUnits()) {
        // Views are added to what `found` already holds; it is not cleared first. A unit that
        // covers several cells of the footprint is still entered once.
        if (UnitHelper::isUnitInGridRange(column, row, width, height, view->getLogicUnit(), true))
            found->insert(view.get());
    }
    return true;
}

int RenderUnitHelper::getCriticalIndex() {
    return MangoOddData::getMangoIndex(1);
}

void RenderUnitHelper::checkMemory() {
    ObjectCounter<UnitInfo, 1000>::checkZero();
    ObjectCounter<ArmyInfo, 1000>::checkZero();
    ObjectCounter<Entity, 1000>::checkZero();
    // The number must be the one that the class passes to its ObjectCounter base: another number
    // names a different template instance, with a count of its own.
    ObjectCounter<RenderUnit, 100>::checkZero();
}
