#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MapType;

/// The flag of a map on the world map. A sign bobs over one that is new or, when none is, over the one on
/// which the player is.
class FlagWithStars : public MyWidgetLayer {
public:
    enum FlagState { kDone = 0, kOpen = 1, kClosed = 2 };

    [[nodiscard]] static FlagWithStars* create(FlagState state, const MapType* mode, int mapId) {
        return engine::make<FlagWithStars>(state, mode, mapId);
    }
    bool init(FlagState state, const MapType* mode, int mapId);

    [[nodiscard]] static const ImageData& getTextureByType(FlagState state, const MapType* mode);

private:
    void addSign(const ImageData& image);
};
