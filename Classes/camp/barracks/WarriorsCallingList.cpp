/*
 * Lays the recruiting queue out as a horizontal grid whose first cell is larger, so the size and
 * the view of a cell both depend on its index.
 */
#include "Classes/camp/barracks/WarriorsCallingList.h"

#include "Classes/data/CallingUnitExData.h"
#include "Classes/ui/WidgetJsonStorage.h"

namespace {

constexpr float kPitch = 1.05f;

}  // namespace

bool WarriorsCallingList::init(engine::Size viewSize) {
    return GridList::init(viewSize, {.layout = "warrior_waittocall", .pitch = kPitch, .horizontal = true});
}

// Row 0 must be measured by the layout that its own cell loads, or the cell would not fit its
// slot. The grid runs sideways, so the pitch widens only the width.
engine::Size WarriorsCallingList::rowSizeForGridViewIndex(CCGridView* grid, unsigned row) {
    if (row > 0) return rowSizeForGridView(grid);
    const engine::Size first = WidgetJsonStorage::shareLayoutStorage()->getWidgetSize("warrior_calling");
    return {first.width * kPitch, first.height};
}

engine::Node* WarriorsCallingList::createCellView(unsigned index, unsigned /*column*/) {
    return engine::make<WarriorCalling>(index == 0);
}
