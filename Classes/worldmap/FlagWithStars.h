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
    void refresh() override { show(stateOf(m_mode, m_mapId)); }

    /// How far the player has come with a map.
    [[nodiscard]] static FlagState stateOf(const MapType* mode, int mapId);
    [[nodiscard]] static const ImageData& getTextureByType(FlagState state, const MapType* mode);

private:
    void show(FlagState state);
    /// Null for none.
    [[nodiscard]] const ImageData* findSign() const;
    void addSign(const ImageData& image);

    const MapType* m_mode = nullptr;
    int m_mapId = 0;
    std::pair<const ImageData*, const ImageData*> m_shown;  // flag and sign
};
