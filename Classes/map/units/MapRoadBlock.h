#pragma once

#include "Classes/map/units/MapObstacleItem.h"

/// Stakes across the way, which a lever lowers and raises.
class MapRoadBlock : public MapObstacleItem {
public:
    bool init(const engine::Rect& rect, int id);
    [[nodiscard]] bool isItemGuided() const override {
        return MapObstacleItem::isItemGuided() && !getIsOpened();
    }

private:
    void playEffect() override;
};
