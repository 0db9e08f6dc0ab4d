#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

/// The tent that takes the hero home.
class MapCamp : public MapItemForHeroAction {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
};

/// Only to be looked at.
class MapBarrack : public MapItemForHeroAction {
public:
    bool init(const engine::Rect& rect, int id);
};

/// Opens the store. It counts as a barrack.
class MapPumpkinShop : public MapItemForHeroAction {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
    [[nodiscard]] float getLandY() const override { return getFigureLandY(); }
};
