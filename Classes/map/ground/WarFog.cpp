/*
 * Keeps one textured quad for each block of fog and draws those that the window touches. The grid
 * is sized from the map's geometry and filled from the shared fog data, and only then does the
 * node subscribe to that data. Later changes are asked of the data, and each one it reports comes
 * back through onDataChange, which rebuilds a single block. The clear corners of a block choose
 * its picture, so the quads are only a view, and isInFog asks the data.
 */
#include "Classes/map/ground/WarFog.h"

#include "assets/catalogue.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapBoard.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/WarFogData.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/SpriteFrameCache.h"

#include <algorithm>
#include <cstdlib>

namespace {

// All four corner bits set: 1 + 2 + 4 + 8. kLooks has no entry for it, so it must be caught before
// the lookup.
constexpr int kAllClear = 15;

/// Which picture "fog_KIND_VARIANT" a block shows.
struct Look {
    int kind;  // how many corners are clear
    int firstVariant = 0;
    int variants = 1;
    bool flipX = false;
    bool flipY = false;
};

/// By the clear corners: 1 lower left, 2 lower right, 4 upper right, 8 upper left.
constexpr Look kLooks[kAllClear] = {
    {.kind = 0},
    {.kind = 1},
    {.kind = 1, .flipX = true},
    {.kind = 2, .variants = 3},
    {.kind = 1, .flipX = true, .flipY = true},
    {.kind = 2, .firstVariant = 6},
    {.kind = 2, .firstVariant = 3, .variants = 3, .flipX = true},
    {.kind = 3, .flipX = true},
    {.kind = 1, .flipY = true},
    {.kind = 2, .firstVariant = 3, .variants = 3},
    {.kind = 2, .firstVariant = 6, .flipX = true},
    {.kind = 3},
    {.kind = 2, .variants = 3, .flipY = true},
    {.kind = 3, .flipY = true},
    {.kind = 3, .flipX = true, .flipY = true},
};

// A covered block draws 0 to 19, takes off 16 and raises what is below zero to 0: 16 gives variant
// 0, 19 gives variant 3. Other kinds stay in their own range: firstVariant 3 with 3 variants gives
// 3, 4 or 5.
long drawVariant(const Look& look) {
    // Of twenty covered blocks, three have a wisp.
    constexpr long kDraws = 20;
    constexpr long kWisps = 3;
    if (look.kind == 0) return std::max(lrand48() % kDraws - (kDraws - kWisps - 1), 0L);
    return look.firstVariant + lrand48() % look.variants;
}

}  // namespace

WarFog::~WarFog() {
    // The data is shared and may outlive this node, so it must not keep a pointer to it. It is
    // null when init failed before fetching it.
    if (m_data) m_data->removeObserver(this);
}

bool WarFog::init(const MapBoard& board) {
    // All blocks are drawn with this one texture, so each fog picture has to lie on the same sheet
    // as this one.
    if (!SpriteBatch::init(ResourceDataHelper::getTexture2D(image_fog_0_0).get())) return false;
    getTexture()->setSmooth(false);  // or the blocks would show seams
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    m_board = &board;
    m_data = MapPvEData::instance().getWarFogData();
    m_blockSize = geo.getTileSize() * 2;
    // Rounded up, so that an odd last column still gets a block: 7 columns make 4.
    m_columns = (geo.getColumns() + 1) / 2;
    m_rows = (geo.getRows() + 1) / 2;
    setContentSize(geo.getContentSize());
    initTile();
    m_data->addObserver(this);
    return true;
}

bool WarFog::isInFog(engine::Point point) const {
    return m_data->isInFog(point);
}

void WarFog::spread(engine::Point point, float radius, bool shown) {
    m_data->spread(point, radius, shown);
}

void WarFog::initTile() {
    m_blocks.resize(static_cast<std::size_t>(m_columns) * m_rows);
    for (int column = 0; column < m_columns; ++column) {
        for (int row = 0; row < m_rows; ++row)
            updateTile(column, row, m_data->getClearCorners({2 * column, 2 * row}));
    }
}

void WarFog::onDataChange(DataSubject*) {
    // The data counts in tiles: tile (6, 4) belongs to block (3, 2).
    const IntPoint block = m_data->getChangedBlock();
    updateTile(block.x / 2, block.y / 2, m_data->getChangedCorners());
}

void WarFog::updateTile(int column, int row, int corners) {
    std::optional<engine::Quad>& quad = m_blocks[row * m_columns + column];
    // Emptied first, so that a block that is clear or has no picture draws nothing.
    quad.reset();
    if (corners == kAllClear) return;
    const Look& look = kLooks[corners];
    const engine::Ref<engine::SpriteFrame> frame =
        engine::SpriteFrameCache::shared().get(HString::format("fog_%d_%d", look.kind, drawVariant(look)));
    if (!frame) return;
    const engine::Point corner{m_blockSize.width * static_cast<float>(column),
                               m_blockSize.height * static_cast<float>(row)};
    quad = engine::Quad::covering({corner, m_blockSize});
    engine::SpriteFrame::setTextureCoordinates(*quad, *frame->getTexture(), frame->getRect(),
                                               frame->isTurned());
    if (look.flipX) quad->flipX();
    if (look.flipY) quad->flipY();
}

void WarFog::draw(engine::Renderer& renderer) {
    const engine::Rect window = m_board->getWinRect();
    // Clamped, because the window may reach past the grid. With blocks 100 wide and 12 columns,
    // 250 falls in column 2, -30 in column 0 and 1300 in column 11.
    const auto toBlock = [](float place, float size, int count) {
        return std::clamp(static_cast<int>(place / size), 0, count - 1);
    };
    const int firstColumn = toBlock(window.minX(), m_blockSize.width, m_columns);
    const int lastColumn = toBlock(window.maxX(), m_blockSize.width, m_columns);
    const int lastRow = toBlock(window.maxY(), m_blockSize.height, m_rows);
    for (int row = toBlock(window.minY(), m_blockSize.height, m_rows); row <= lastRow; ++row) {
        for (int column = firstColumn; column <= lastColumn; ++column) {
            if (const auto& quad = m_blocks[row * m_columns + column])
                renderer.drawQuads({&*quad, 1}, getTexture());
        }
    }
}
