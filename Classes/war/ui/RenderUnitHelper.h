#pragma once

#include "engine/base/Geometry.h"
#include "skeleton/Color4F.h"

#include <set>

class GlobalType;
class RenderUnit;
class Unit;

/// Look-ups for the views of a battle's units.
class RenderUnitHelper {
public:
    /// Tints of a unit. Those up to 4 mark it while something is dragged; the others show what it suffers.
    enum ColorType {
        kNormal = 0,
        kChosen = 1,
        kReplaced = 2,
        kDimmed = 3,
        kTargeted = 4,
        kBurning = 41,
        kFrozen = 43,
    };

    /// White for a type that has no colour.
    [[nodiscard]] static Color4F getUnitColorByType(int type);
    /// How large a unit of this kind is drawn in a battle.
    [[nodiscard]] static float getSkeletonScale(GlobalType* type);

    // --- Points of a view, on the screen ---
    [[nodiscard]] static engine::Point getUnitCenterPoint(const RenderUnit* view);
    [[nodiscard]] static engine::Point getUnitTopPoint(const RenderUnit* view);
    /// Where hits are seen; another place each time.
    [[nodiscard]] static engine::Point getUnitEffectPoint(const RenderUnit* view);

    // --- Views of the current battle; null when there is none ---
    /// Null also for null, and for a wall.
    [[nodiscard]] static RenderUnit* getRenderUnitFromUnit(const Unit* unit);
    /// Who was placed on this cell.
    [[nodiscard]] static RenderUnit* findUnit(int column, int row, bool isLeft);
    /// Who was placed on the cell under this point, on the side that is drawn there.
    [[nodiscard]] static RenderUnit* findTouchUnit(engine::Point point);
    /// False when the footprint does not fit the left grid; else adds who stands in its way to `found`, which
    /// may be null.
    static bool getUnitsInGridRange(int column, int row, int width, int height, std::set<RenderUnit*>* found);

    /// The burst of a critical hit.
    [[nodiscard]] static int getCriticalIndex();
    /// Tells the log of what an earlier battle has left behind.
    static void checkMemory();
};
