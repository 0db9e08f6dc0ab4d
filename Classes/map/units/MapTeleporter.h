#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

class ImageData;

/// A plate in the ground, on which everything else is drawn.
class MapPortal : public MapItemForHeroAction {
public:
    [[nodiscard]] float getLandY() const override { return getBoundRect().maxY(); }

protected:
    bool init(const MapItemType& type, const engine::Rect& rect, int id, const ImageData& picture);
};

/// Once the hero has lit it, it leads to every other lit one of the map.
class MapTeleporter : public MapPortal {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
    /// The player has chosen where to go from here.
    void switchTo(const MapTeleporter& destination) const;

private:
    void lightupCallback(NetResponse* reply);
};

/// A gate that leads at once to the object that the server has bound to it.
class MapTeleporterBind : public MapPortal {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
};
