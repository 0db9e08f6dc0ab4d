#pragma once

#include "Classes/map/DataSubject.h"
#include "engine/stage/Node.h"

#include <memory>
#include <vector>

class MapGeo;
class WarFogData;

/// The ways of the current map that the hero has seen, at a quarter of their size. Its anchor is its middle.
class MiniPath : public engine::Node, public DataObserver {
public:
    ~MiniPath() override;
    bool init();

    /// From a point of the map to one in a node that `copyRectTo` has laid over it, and back.
    [[nodiscard]] engine::Point posBig2Mini(engine::Point point) const;
    [[nodiscard]] engine::Point posMini2Big(engine::Point point) const;
    /// Lays an unscaled sibling exactly over it.
    void copyRectTo(engine::Node* node) const;

private:
    void onDataChange(DataSubject* subject) override;
    void checkPathFlag(int column, int row);

    std::shared_ptr<MapGeo> m_geo;
    std::shared_ptr<WarFogData> m_fog;
    engine::Size m_cell;
    std::vector<bool> m_isShown;  // by tile
};
