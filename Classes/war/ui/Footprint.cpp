/*
 * Converts between points of the screen and the cells that a unit covers, and lists the places
 * where units of that size fit side by side. A cell stands for the whole footprint by its left
 * column and its bottom row; `WarHelper` does the conversion from the width and height.
 */
#include "Classes/war/ui/Footprint.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarHelper.h"

#include <algorithm>

Footprint::Footprint(const ClassType* type) {
    // A class without a config keeps the 1 by 1 of the members. A 0 in the table also counts as 1,
    // as the fill loops step by these sizes and would never end.
    if (const UnitConfig* config = BattleConfigs::sharedConfigs()->getUnitConfig(type->toUnitType())) {
        width = std::max(config->width, 1);
        height = std::max(config->height, 1);
    }
}

GridCell Footprint::getCellAt(engine::Point point) const {
    return {WarHelper::screenXToLeftX(point.x, width), WarHelper::screenYToBottomY(point.y, height)};
}

engine::Point Footprint::getCenter(GridCell cell) const {
    return {WarHelper::leftGridToScreenCenterX(cell.column, width, true),
            WarHelper::bottomGridToScreenCenterY(cell.row, height)};
}

std::vector<engine::Point> Footprint::getCenters(const std::vector<GridCell>& cells) const {
    std::vector<engine::Point> centers;
    for (const GridCell cell : cells)
        centers.push_back(getCenter(cell));
    return centers;
}

bool Footprint::fitsAt(GridCell cell) const {
    return WarHelper::isGridValid(cell.column, cell.row, width, height);
}

bool Footprint::isFreeAt(GridCell cell) const {
    std::set<RenderUnit*> inTheWay;
    // An empty set is not enough: the call itself must also succeed.
    return RenderUnitHelper::getUnitsInGridRange(cell.column, cell.row, width, height, &inTheWay) &&
           inTheWay.empty();
}

std::vector<GridCell> Footprint::fillColumn(int column) const {
    std::vector<GridCell> cells;
    // With 8 rows and a height of 2 the bottom rows would be 6, 4, 2 and 0.
    for (GridCell cell{column, WarHelper::kGridRows - height}; fitsAt(cell); cell.row -= height)
        cells.push_back(cell);
    return cells;
}

std::vector<GridCell> Footprint::fillRow(int row) const {
    std::vector<GridCell> cells;
    // Columns count from the front, so a unit of width 2 has its left edge at column 1 first, then
    // at 3 and 5.
    for (GridCell cell{width - 1, row}; fitsAt(cell); cell.column += width)
        cells.push_back(cell);
    return cells;
}
