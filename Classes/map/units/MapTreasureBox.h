/*
 * Declares a chest whose unit state tells closed from emptied, and whose enabled flag tells
 * whether it can still be used.
 */
#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

class ImageData;

/// A chest, which stays on the map when it has been emptied.
class MapTreasureBox : public MapItemForHeroAction {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;
    void followState() override;

    [[nodiscard]] float getLandY() const override;
    // Goes out as soon as showEmptyBox disables the chest.
    [[nodiscard]] bool getShowInteractiveFlag() const override { return getIsEnable(); }
    [[nodiscard]] bool isItemGuided() const override {
        // State 0 is the closed chest, so an emptied one no longer attracts guidance.
        return MapItemForHeroAction::isItemGuided() && getUnitState() == 0;
    }

private:
    void openBoxCallback(NetResponse* reply);
    void addImage(const ImageData& image);
    void showEmptyBox();
};
