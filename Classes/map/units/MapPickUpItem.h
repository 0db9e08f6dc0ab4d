#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

class ImageData;

/// Something that lies on a map until the hero stops on it and the server grants it.
class MapPickUpItem : public MapItemForHeroAction {
public:
    /// Its state from then on.
    static constexpr int kCollected = 1;

    bool init(const MapItemType& type, const engine::Rect& rect, int id);
    void onHeroStop() override;
    void followState() override;
    [[nodiscard]] float getLandY() const override { return getPositionY(); }

protected:
    /// The id of the item that it gives; with 0 it cannot be taken.
    [[nodiscard]] virtual int getPickupID() const = 0;
    /// What rises when it is taken; may be null.
    [[nodiscard]] virtual const ImageData* getPickupImage() const;
    /// Why the player has got nothing.
    [[nodiscard]] virtual std::string getToastString() const;

private:
    void onPickupCallBack(NetResponse* reply);
};
