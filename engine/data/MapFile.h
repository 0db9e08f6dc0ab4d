#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "engine/data/PropertyList.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {

/// What a tile map file holds: layers of tiles, and objects. Can be read on any thread.
///
/// A gid names a tile of one of the tilesets; 0 is no tile. In layers and objects its highest three bits say
/// how the tile is flipped; look-ups ignore them.
class MapFile : public Object {
public:
    static constexpr std::uint32_t kFlipBits = 0xE0000000;

    struct Tileset {
        std::uint32_t firstGid = 0;
        std::string name;
        std::string image;  ///< path of the picture, in the package
        Size tileSize;
        float spacing = 0;  ///< between two tiles
        float margin = 0;   ///< around all of them
    };
    struct Layer {
        std::string name;
        bool visible = true;
        std::vector<std::uint32_t> gids;  ///< row by row from the top, as many as the map has tiles
    };
    /// Objects in order of the file. Each has "name", "type", "x", "y", "width", "height", "gid" and its own
    /// properties; (x, y) is the lower-left corner in map pixels with y up.
    struct ObjectGroup {
        std::string name;
        std::vector<PropertyList> objects;
    };

    /// False, with a line in the log, when the file is missing or broken.
    bool init(const std::string& file);

    [[nodiscard]] int getColumns() const { return m_columns; }
    [[nodiscard]] int getRows() const { return m_rows; }
    [[nodiscard]] Size getTileSize() const { return m_tileSize; }
    [[nodiscard]] const PropertyList& getProperties() const { return m_properties; }
    /// The property "id"; empty without one.
    [[nodiscard]] const std::string& getMapId() const { return m_properties.getText("id"); }
    /// Hexadecimal digits as in the file, without the "#"; empty without one.
    [[nodiscard]] const std::string& getBackgroundColor() const { return m_backgroundColor; }

    [[nodiscard]] const std::vector<Layer>& getLayers() const { return m_layers; }
    /// Null when there is none of this name.
    [[nodiscard]] const Layer* getLayer(std::string_view name) const;
    [[nodiscard]] const std::vector<Tileset>& getTilesets() const { return m_tilesets; }
    /// The tileset that a gid belongs to; null for 0 and for one below all tilesets.
    [[nodiscard]] const Tileset* getTileset(std::uint32_t gid) const;
    /// The properties of a tile; empty when it has none.
    [[nodiscard]] const PropertyList& getTileProperties(std::uint32_t gid) const;
    /// In order of the file; the caller may extend the lists.
    [[nodiscard]] std::vector<ObjectGroup>& getObjectGroups() { return m_objectGroups; }

private:
    class Reader;

    int m_columns = 0;
    int m_rows = 0;
    Size m_tileSize;
    std::string m_backgroundColor;
    PropertyList m_properties;
    std::vector<Tileset> m_tilesets;
    std::map<std::uint32_t, PropertyList> m_tileProperties;
    std::vector<Layer> m_layers;
    std::vector<ObjectGroup> m_objectGroups;
};

}  // namespace engine
