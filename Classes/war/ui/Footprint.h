#pragma once

#include "engine/base/Geometry.h"

#include <vector>

class ClassType;

/// A place on the player's grid; see `WarHelper`. At first it is none.
struct GridCell {
    int column = -1;
    int row = -1;
};

/// The cells that a unit of one class covers, and where on the player's grid it has room.
struct Footprint {
    Footprint(int columns, int rows) : width(columns), height(rows) {}
    /// One cell for a class that the tables lack.
    explicit Footprint(const ClassType* type);

    /// Where it lies with its middle at this point of the screen; that may be outside the grid.
    [[nodiscard]] GridCell getCellAt(engine::Point point) const;
    [[nodiscard]] engine::Point getCenter(GridCell cell) const;
    [[nodiscard]] std::vector<engine::Point> getCenters(const std::vector<GridCell>& cells) const;

    [[nodiscard]] bool fitsAt(GridCell cell) const;
    /// Whether it fits, and nobody stands in its way.
    [[nodiscard]] bool isFreeAt(GridCell cell) const;
    /// The places of as many as fit: from the top of a column, from the front of a row.
    [[nodiscard]] std::vector<GridCell> fillColumn(int column) const;
    [[nodiscard]] std::vector<GridCell> fillRow(int row) const;

    int width = 1;
    int height = 1;
};
