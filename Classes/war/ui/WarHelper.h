#pragma once

#include "engine/base/Geometry.h"

class ArmyInfo;
class AttackType;
class BattleManager;
class DefenceType;
class GlobalType;
class RenderArmy;
class Skeleton;

/// Where the battle lies on the screen.
///
/// Each side has a grid of 7 columns, counted from the centre outward, and 6 rows, counted upward. A
/// footprint at (column, row) reaches from there towards the centre and up. The battle itself measures in
/// cells from the left wall. A replay may be shown mirrored; the grids of placing units never are.
class WarHelper {
public:
    static constexpr int kGridColums = 7;
    static constexpr int kGridRows = 6;
    static constexpr int kGridSize = 61;
    static constexpr int kCenterGap = 1;  ///< columns between the grids
    static constexpr int kBottomOffset = 115;
    static constexpr float kTopOffset = kBottomOffset + kGridRows * kGridSize;
    // The grids' inner edges in the battle's measure
    static constexpr int kGridLeftCenter = kGridColums;
    static constexpr int kGridRightCenter = kGridColums + kCenterGap;

    /// Takes over the screen's size. Once, when the design size is set.
    static void initiate();

    // These follow the screen: the field keeps its size and lies in the middle.
    static int kScreenWidth;
    static int kScreenHeight;
    static float kLeftWallOffset;
    static float kRightWallOffset;
    static float kCenterLeft;  ///< the grids' inner edges
    static float kCenterRight;

    /// The battle on the screen and its view, which sets both. Null when there is none.
    static BattleManager* _battleManager;
    static RenderArmy* _renderArmy;

    // --- The grids ---
    [[nodiscard]] static int getRowIndex(int index) { return index / kGridRows; }
    [[nodiscard]] static int getColumnIndex(int index) { return index % kGridRows; }
    [[nodiscard]] static bool isGridValid(int column, int row, int width, int height);
    /// The left grid's column of a footprint whose middle is at x; below 0 beyond its inner edge.
    [[nodiscard]] static int screenXToLeftX(float x, int width);
    /// The row of a footprint whose middle is at y; -1 below the grids.
    [[nodiscard]] static int screenYToBottomY(float y, int height);
    [[nodiscard]] static float leftGridToScreenCenterX(int column, int width, bool isLeft);
    [[nodiscard]] static float bottomGridToScreenCenterY(int row, int height);

    // --- The battle's measure ---
    [[nodiscard]] static bool isMirrored();
    [[nodiscard]] static float battleEngineXToScreenX(float x);
    [[nodiscard]] static float battleEngineYToScreenY(float y);
    [[nodiscard]] static engine::Point battleToScreen(engine::Point point);
    [[nodiscard]] static float battleAngleToScreenAngle(float degrees);
    /// Never mirrored.
    [[nodiscard]] static float screenXToBattleEngineX(float x);
    [[nodiscard]] static float screenYToBattleEngineY(float y);
    /// Whether that side of the battle is drawn on the left.
    [[nodiscard]] static bool isBattleLeftSide(bool isLeft) { return isLeft != isMirrored(); }

    // --- Units ---
    enum Restriction { kWeak = 0, kEven = 1, kStrong = 2 };
    [[nodiscard]] static Restriction getAttackDefenceRestriction(AttackType* attack, DefenceType* defence);
    /// From the middle of a unit's footprint to its feet: in cells, and on the screen.
    [[nodiscard]] static float getUnitOffsetX(GlobalType* type, bool isLeftInBattle);
    [[nodiscard]] static float getUnitOffsetY(GlobalType* type);
    [[nodiscard]] static float getUnitScreenOffsetX(GlobalType* type, bool isLeftInBattle);
    [[nodiscard]] static float getUnitScreenOffsetY(GlobalType* type);
    /// Fills a side of the current battle.
    static void createArmy(const ArmyInfo& army, bool isLeft);

    // --- Putting a skeleton among the current battle's units; lower rows are nearer ---
    /// Before or behind the units of a row.
    static void addSkeletonHS_Buttom(Skeleton* skeleton, int row, bool isFront);
    static void addSkeletonHS_PosY(Skeleton* skeleton, float y, bool isFront);
    /// As a unit so many rows high; tall ones stand behind the small ones of their row.
    static void addSkeletonHS_Unit(Skeleton* skeleton, int row, int height);
    [[nodiscard]] static int getDepth(int row, bool isFront);
};
