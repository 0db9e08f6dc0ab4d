#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

/// A map's exit, which leads through the camp to the world map. `MapItemFactory` does not place it.
class MapEndPoint : public MapItemForHeroAction {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
    [[nodiscard]] float getLandY() const override { return getBoundRect().maxY(); }

private:
    void addMapEndRequest(int button, void*);
    void showEffect(NetResponse* reply);
};
