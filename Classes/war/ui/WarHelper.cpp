/*
 * Converts between grid cells, the battle's measure and points on the screen, and sorts skeletons
 * into the depth of the rows. `initiate` derives the field's edges from the window, and the
 * conversions build on them, so it has to run first on a screen of another size. The pointers to
 * the current battle and its view are shared state; adding skeletons and filling armies need them
 * set.
 */
#include "Classes/war/ui/WarHelper.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Thrown.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/UnitArmy.h"
#include "engine/stage/Director.h"
#include "skeleton/Skeleton.h"

#include <algorithm>

namespace {

constexpr float kCell = WarHelper::kGridSize;

float cells(int count) {
    return static_cast<float>(count) * kCell;
}

/// Below 0 also for what lies under the grids: the batch is drawn at 1, and must come last.
int getRowDepth(int row) {
    // Each row owns a band of 200: things in front at -50 from its start, units at -99 or -100,
    // things behind at -150.
    return -200 * std::max(row, 0);
}

void addToField(Skeleton* skeleton, int depth) {
    skeleton->setSpineBatch(WarHelper::_renderArmy->getSpineBatch());
    WarHelper::_renderArmy->addChild(skeleton, depth);
}

}  // namespace

// These values are what `initiate` computes for a window of 960 by 640.
int WarHelper::kScreenWidth = 960;
int WarHelper::kScreenHeight = 640;
float WarHelper::kLeftWallOffset = 22;
float WarHelper::kRightWallOffset = 938;
float WarHelper::kCenterLeft = 449;
float WarHelper::kCenterRight = 510;
BattleManager* WarHelper::_battleManager = nullptr;
RenderArmy* WarHelper::_renderArmy = nullptr;

void WarHelper::initiate() {
    const engine::Size visible = engine::Director::shared().getWindowSize();
    kScreenWidth = static_cast<int>(visible.width);
    kScreenHeight = static_cast<int>(visible.height);
    // Centres 15 columns of 61, which are 915 wide. A width of 960 leaves 45, halved as whole
    // numbers to 22, so the inner edges lie at 22 + 427 = 449 and 22 + 488 = 510.
    const int margin = (kScreenWidth - (2 * kGridColums + kCenterGap) * kGridSize) / 2;
    kLeftWallOffset = static_cast<float>(margin);
    kRightWallOffset = static_cast<float>(kScreenWidth - margin);
    kCenterLeft = kLeftWallOffset + cells(kGridLeftCenter);
    kCenterRight = kLeftWallOffset + cells(kGridRightCenter);
}

// --- The grids ---

bool WarHelper::isGridValid(int column, int row, int width, int height) {
    // `column` is the outermost one and the footprint reaches inward, so a width of 2 needs column
    // 1 or more. A height of 2 needs row 4 or less.
    return column < kGridColums && column >= width - 1 && row >= 0 && row <= kGridRows - height;
}

int WarHelper::screenXToLeftX(float x, int width) {
    // Finds the cell of the footprint's left edge, then counts from the centre. For width 1, x =
    // 418.5 gives 366 / 61 = 6, and so column 0.
    return kGridColums - 1 - static_cast<int>((x - cells(width) / 2 - kLeftWallOffset) / kCell + 0.5f);
}

int WarHelper::screenYToBottomY(float y, int height) {
    // The cast rounds towards zero, so without the check y = 114 with height 1 would give row 0.
    return y < kBottomOffset ? -1 : static_cast<int>((y - kBottomOffset - cells(height) / 2) / kCell + 0.5f);
}

float WarHelper::leftGridToScreenCenterX(int column, int width, bool isLeft) {
    // Distance of the middle from the inner edge: 152.5 for column 2 and width 1.
    const float outward = cells(column + 1) - cells(width) / 2;
    return isLeft ? kCenterLeft - outward : kCenterRight + outward;
}

float WarHelper::bottomGridToScreenCenterY(int row, int height) {
    return kBottomOffset + cells(row) + cells(height) / 2;
}

// --- The battle's measure ---

bool WarHelper::isMirrored() {
    return _battleManager && _battleManager->isMirrored();
}

float WarHelper::battleEngineXToScreenX(float x) {
    return isMirrored() ? kRightWallOffset - x * kCell : kLeftWallOffset + x * kCell;
}

float WarHelper::battleEngineYToScreenY(float y) {
    return kBottomOffset + y * kCell;
}

engine::Point WarHelper::battleToScreen(engine::Point point) {
    return {battleEngineXToScreenX(point.x), battleEngineYToScreenY(point.y)};
}

float WarHelper::battleAngleToScreenAngle(float degrees) {
    return isMirrored() ? -degrees : degrees;
}

float WarHelper::screenXToBattleEngineX(float x) {
    // Undoes `battleEngineXToScreenX` only while the battle is not mirrored.
    return (x - kLeftWallOffset) / kCell;
}

float WarHelper::screenYToBattleEngineY(float y) {
    return (y - kBottomOffset) / kCell;
}

// --- Units ---

WarHelper::Restriction WarHelper::getAttackDefenceRestriction(AttackType* attack, DefenceType* defence) {
    const float factor = BattleConfigs::sharedConfigs()->getAttackToDefenceData(attack, defence);
    return factor < 1 ? kWeak : factor > 1 ? kStrong : kEven;
}

float WarHelper::getUnitOffsetX(GlobalType* type, bool isLeftInBattle) {
    if (type != &GlobalType::rams) return 0;
    return isLeftInBattle ? -1.0f : 1.0f;
}

float WarHelper::getUnitOffsetY(GlobalType* type) {
    return Thrown::getUnitOffsetY(type);
}

float WarHelper::getUnitScreenOffsetX(GlobalType* type, bool isLeftInBattle) {
    return getUnitOffsetX(type, isLeftInBattle) * kCell;
}

float WarHelper::getUnitScreenOffsetY(GlobalType* type) {
    return getUnitOffsetY(type) * kCell;
}

void WarHelper::createArmy(const ArmyInfo& army, bool isLeft) {
    _battleManager->getArmy(isLeft)->initWithArmyInfo(army);
}

// --- Depth ---

int WarHelper::getDepth(int row, bool isFront) {
    // Row 1 gives -250 in front and -350 behind, still nearer than row 2's front at -450.
    return getRowDepth(row) - (isFront ? 50 : 150);
}

void WarHelper::addSkeletonHS_Buttom(Skeleton* skeleton, int row, bool isFront) {
    addToField(skeleton, getDepth(row, isFront));
}

void WarHelper::addSkeletonHS_PosY(Skeleton* skeleton, float y, bool isFront) {
    // Below the grids the row is -1, which `getRowDepth` treats as row 0.
    addSkeletonHS_Buttom(skeleton, screenYToBottomY(y, 1), isFront);
}

void WarHelper::addSkeletonHS_Unit(Skeleton* skeleton, int row, int height) {
    addToField(skeleton, getRowDepth(row) - (height == 1 ? 99 : 100));
}
