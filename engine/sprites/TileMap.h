#pragma once

#include "engine/data/MapFile.h"
#include "engine/draw/Renderer.h"
#include "engine/stage/Node.h"

#include <string_view>
#include <vector>

namespace engine {

/// One layer of a tile map, drawn tile by tile.
class TileLayer : public Node {
public:
    /// `layer` is one of the map's.
    bool init(MapFile* map, const MapFile::Layer& layer);

    [[nodiscard]] const std::string& getName() const { return m_layer->name; }
    /// The tile at a column and a row counted from the TOP, with its flip bits; 0 for none and outside.
    [[nodiscard]] std::uint32_t gidAt(int column, int row) const;

    void draw(Renderer& renderer) override;

private:
    /// Some neighbours in a row, which are left out together when they cannot be seen.
    struct Run {
        Ref<Texture> texture;
        Rect bounds;
        std::vector<Quad> quads;
    };

    Ref<MapFile> m_map;
    const MapFile::Layer* m_layer = nullptr;
    std::vector<Run> m_runs;
};

/// The tiles of a map file, as large as the map in pixels. Its layers are children in order of the file;
/// those hidden in the file are there but not visible.
class TileMap : public Node {
public:
    /// False without a map.
    bool init(MapFile* map);

    [[nodiscard]] MapFile* getMap() const { return m_map; }
    /// Also finds hidden ones; null when there is none of this name.
    [[nodiscard]] TileLayer* getLayer(std::string_view name) const;

private:
    Ref<MapFile> m_map;
    std::vector<Ref<TileLayer>> m_layers;
};

}  // namespace engine
