#pragma once

#include "Classes/ui/controls/ListOf.h"
#include "Classes/worldmap/AwardsBoard.h"

class MapDescItem;

/// What may be found on a map, side by side. A tap tells what it is.
class WorldmapAwardList : public ListOf<AwardsBoard, std::optional<int>> {
public:
    [[nodiscard]] static WorldmapAwardList* create(engine::Size size) {
        return engine::make<WorldmapAwardList>(size);
    }
    bool init(engine::Size size);
    /// Null shows one empty cell.
    void setData(const MapDescItem* map);

private:
    void explain(const std::optional<int>& itemId);
};
