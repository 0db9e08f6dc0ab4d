#pragma once

#include "skeleton/Color4F.h"

class GlobalType;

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
};
