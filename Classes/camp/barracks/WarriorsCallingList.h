/*
 * Declares the grid of queue entries, which overrides cell size and cell creation to make room for
 * a larger first entry.
 */
#pragma once

#include "Classes/camp/barracks/WarriorCalling.h"
#include "Classes/ui/controls/ListOf.h"

/// The queue of the barracks, from the left.
class WarriorsCallingList : public ListOf<WarriorCalling, std::shared_ptr<CallingUnitExData>> {
public:
    bool init(engine::Size viewSize);

    engine::Size rowSizeForGridViewIndex(CCGridView* grid, unsigned row) override;
    engine::Node* createCellView(unsigned index, unsigned column) override;
};
