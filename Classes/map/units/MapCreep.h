#pragma once

#include "Classes/map/units/MapEnemy.h"
#include "Classes/map/units/MapItemArrow.h"

#include <optional>

/// An enemy army on a map, shown by one of its soldiers and the stars won from it.
class MapCreep : public MapEnemy {
public:
    /// One that the server has not told of has no soldier, and cannot be fought.
    bool init(const engine::Rect& rect, int id, bool facesLeft);
    void update(float seconds) override;
    /// The hero has struck.
    void onHeroStop() override;

private:
    void loadChild(ClassType& type, bool facesLeft, bool withArrow);

    MapFigure m_base;
    std::optional<MapItemArrow> m_arrow;
};
