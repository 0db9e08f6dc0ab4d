/*
 * Turns the layers of a map file into quads that are computed once and then drawn. TileMap makes a
 * child TileLayer for each layer of the file. A layer walks its cells from the top row down, finds
 * picture and texture coordinates for each tile, and gathers neighbours into runs. Drawing then
 * tests whole runs against the visible area and colours those that are seen.
 */
#include "engine/sprites/TileMap.h"

#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"

#include <algorithm>
#include <filesystem>
#include <utility>

namespace engine {
namespace {

// The highest bits of a gid say how its tile is mirrored.
constexpr std::uint32_t kFlipX = 0x80000000;
constexpr std::uint32_t kFlipY = 0x40000000;
constexpr std::uint32_t kSwapAxes = 0x20000000;

// Tested before a tile is added, so a run can end up wider than this by its last tile.
constexpr float kWidestRun = 512;

/// The cached frame named like the file, else the file itself; null when there is neither.
Ref<SpriteFrame> tilesetPicture(const std::string& file) {
    // Looks for the bare name: tiles/grass.png is sought as the frame grass.
    if (Ref<SpriteFrame> frame = SpriteFrameCache::shared().get(std::filesystem::path(file).stem())) {
        return frame;
    }
    return make<SpriteFrame>(TextureCache::shared().load(file));
}

Quad tileQuad(const SpriteFrame& picture, const MapFile::Tileset& tileset, std::uint32_t gid) {
    const auto [width, height] = tileset.tileSize;
    const float stepX = width + tileset.spacing;
    const float stepY = height + tileset.spacing;
    // The last column has no spacing behind it, so one is added: width 104, margin 2, spacing 2
    // and tiles of 32 give 102 / 34 = 3 columns. At least 1 keeps the division below from failing.
    const auto columns = static_cast<std::uint32_t>(
        std::max(1.0f, (picture.getSize().width - 2 * tileset.margin + tileset.spacing) / stepX));
    // The flip bits must go first, or the index would be huge. Index 4 in 3 columns is column 1,
    // row 1.
    const std::uint32_t index = (gid & ~MapFile::kFlipBits) - tileset.firstGid;
    const float x = tileset.margin + static_cast<float>(index % columns) * stepX;
    const float y = tileset.margin + static_cast<float>(index / columns) * stepY;

    Quad quad;
    const Point corner = picture.getRect().origin;
    // Turning clockwise makes the distance from the bottom the stored x, and x the stored y. In a
    // picture 64 high, a tile of 32 at (32, 0) is stored at (32, 32).
    const Point stored = picture.isTurned() ? Point{picture.getSize().height - y - height, x} : Point{x, y};
    SpriteFrame::setTextureCoordinates(quad, *picture.getTexture(), {corner + stored, tileset.tileSize},
                                       picture.isTurned());
    // Mirrors along the diagonal from top left to bottom right. It must come before the flips:
    // swapped and then flipped in x is a quarter turn clockwise, the other order one
    // counterclockwise.
    if (gid & kSwapAxes) {
        std::swap(quad.topRight.u, quad.bottomLeft.u);
        std::swap(quad.topRight.v, quad.bottomLeft.v);
    }
    if (gid & kFlipX) quad.flipX();
    if (gid & kFlipY) quad.flipY();
    return quad;
}

}  // namespace

bool TileLayer::init(MapFile* map, const MapFile::Layer& layer) {
    m_map = map;
    // Points into the map, which m_map keeps alive.
    m_layer = &layer;
    setVisible(layer.visible);

    const MapFile::Tileset* tileset = nullptr;
    Ref<SpriteFrame> picture;
    for (int row = 0; row < map->getRows(); ++row) {
        for (int column = 0; column < map->getColumns(); ++column) {
            const std::uint32_t gid = gidAt(column, row);
            const MapFile::Tileset* own = map->getTileset(gid);
            if (!own) continue;
            // The picture is looked up again only when the tileset changes from one tile to the
            // next.
            if (own != tileset) {
                tileset = own;
                picture = tilesetPicture(own->image);
            }
            if (!picture) continue;
            const Size step = map->getTileSize();
            // Rows count from the top but y grows upwards: with 10 rows of height 16, row 0 lies
            // at 144 and row 9 at 0.
            const Point corner{static_cast<float>(column) * step.width,
                               static_cast<float>(map->getRows() - 1 - row) * step.height};
            // A run keeps to one texture and one row. Empty cells do not end it; its bounds just
            // reach across them.
            if (m_runs.empty() || m_runs.back().texture.get() != picture->getTexture() ||
                m_runs.back().bounds.minY() != corner.y || m_runs.back().bounds.size.width > kWidestRun) {
                m_runs.push_back({picture->getTexture(), {corner, {}}, {}});
            }
            Rect& bounds = m_runs.back().bounds;
            // Uses the tileset's own tile size, which may be larger than the map's step, so that
            // tall or wide tiles are not left out too early.
            bounds.size = {std::max(bounds.size.width, corner.x + own->tileSize.width - bounds.minX()),
                           std::max(bounds.size.height, own->tileSize.height)};
            m_runs.back().quads.push_back(tileQuad(*picture, *own, gid));
            m_runs.back().quads.back().place({corner, own->tileSize});
        }
    }
    return true;
}

std::uint32_t TileLayer::gidAt(int column, int row) const {
    if (column < 0 || row < 0 || column >= m_map->getColumns() || row >= m_map->getRows()) return 0;
    // Stored row by row: column 3 of row 2 in a map of 10 columns is entry 23.
    return m_layer->gids[static_cast<std::size_t>(row) * m_map->getColumns() + column];
}

void TileLayer::draw(Renderer& renderer) {
    const Color4B color = premultiplied(getDisplayedColor(), getDisplayedOpacity());
    // The clip area is brought into the layer's own space, where the bounds are.
    const Rect seen = renderer.getTransform().inverted().apply(renderer.getClip());
    for (Run& run : m_runs) {
        if (!run.bounds.intersects(seen)) continue;
        // The quads of a run are coloured together, so the first speaks for all, and a run is made
        // only along with its first quad. Unseen runs catch up once they are seen.
        if (run.quads.front().topLeft.color != color) {
            for (Quad& quad : run.quads)
                quad.setColor(color);
        }
        renderer.drawQuads(run.quads, run.texture, {}, getProgram());
    }
}

bool TileMap::init(MapFile* map) {
    if (!map) return false;
    m_map = map;
    const Size tile = map->getTileSize();
    setContentSize({static_cast<float>(map->getColumns()) * tile.width,
                    static_cast<float>(map->getRows()) * tile.height});
    for (const MapFile::Layer& layer : map->getLayers()) {
        m_layers.push_back(make<TileLayer>(map, layer));
        addChild(m_layers.back());
    }
    return true;
}

TileLayer* TileMap::getLayer(std::string_view name) const {
    const auto found = std::find_if(m_layers.begin(), m_layers.end(),
                                    [name](const Ref<TileLayer>& layer) { return layer->getName() == name; });
    return found == m_layers.end() ? nullptr : found->get();
}

}  // namespace engine
