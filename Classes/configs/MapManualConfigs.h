#pragma once

#include <string_view>

class ImageData;
class MapItemType;
class ResourceData;

/// How something that can act or be acted on is shown on a map. Null images are not shown.
struct HeroActionRenderConfig {
    bool halo;
    const ImageData* miniMapIcon;
    const ImageData* closedIcon;  ///< takes the other's place while the thing is closed
};

/// How something that can be picked up is shown on a map.
struct PickupRenderConfig {
    const ResourceData* resource;  ///< a skeleton or an image, or null
    int attachIndex;               ///< the attachment of the skeleton's bone "item"; 0 leaves it as it is
};

/// How an animated decoration is shown on a map.
struct StaticItemRenderConfig {
    const ResourceData* resource;  ///< a skeleton, or an image sequence
    bool loop;                     ///< moves all the time, else now and then
};

/// How the objects of a map are drawn. Each look-up gives null for what has no row.
class MapManualConfigs {
public:
    MapManualConfigs() = delete;

    [[nodiscard]] static const HeroActionRenderConfig* getHeroActionRenderConfig(const MapItemType* type);
    [[nodiscard]] static const PickupRenderConfig* getPickUpRenderConfig(const MapItemType* type);
    /// By the name that the object has in the map's file.
    [[nodiscard]] static const StaticItemRenderConfig* getStaticItemConfig(std::string_view name);
};
