/*
 * Draws a tile for each cell that is both a way and seen by the hero. `init` goes through the
 * whole map once, and from then on the fog reports changed blocks. Other layers use the path as
 * their measure: they take over its rectangle and turn points of the map into their own.
 */
#include "Classes/map/minimap/MiniPath.h"

#include "assets/catalogue.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/WarFogData.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>
#include <cmath>

namespace {

float cellSide(float tileSide) {
    // A quarter, rounded down to whole units but at least 1: 50 gives 12, and 3 gives 1.
    return std::max(std::floor(tileSide / 4), 1.0f);
}

}  // namespace

MiniPath::~MiniPath() {
    // The fog may outlive this node, and must not call it any more. Without a finished `init`
    // there may be no fog yet.
    if (m_fog) m_fog->removeObserver(this);
}

bool MiniPath::init() {
    m_geo = MapPvEData::instance().getMapGeo();
    m_fog = MapPvEData::instance().getWarFogData();
    m_cell = {cellSide(m_geo->getTileSize().width), cellSide(m_geo->getTileSize().height)};
    setContentSize({m_cell.width * static_cast<float>(m_geo->getColumns()),
                    m_cell.height * static_cast<float>(m_geo->getRows())});
    setAnchorPoint({0.5f, 0.5f});

    m_isShown.resize(m_geo->getTileCount());
    for (int row = 0; row < m_geo->getRows(); ++row) {
        for (int column = 0; column < m_geo->getColumns(); ++column)
            checkPathFlag(column, row);
    }
    m_fog->addObserver(this);
    return true;
}

void MiniPath::onDataChange(DataSubject*) {
    const IntPoint block = m_fog->getChangedBlock();
    // A block covers two by two tiles, counted from its own position: (4, 6) means columns 4 and 5
    // in rows 6 and 7.
    for (const int column : {block.x, block.x + 1}) {
        for (const int row : {block.y, block.y + 1})
            checkPathFlag(column, row);
    }
}

void MiniPath::checkPathFlag(int column, int row) {
    if (!m_geo->getPathFlag(column, row) || !m_fog->getFlag(column, row, true)) return;
    const unsigned index = m_geo->getIndex({column, row});
    // A tile may be checked many times, but gets one sprite.
    if (m_isShown[index]) return;
    m_isShown[index] = true;
    engine::Sprite* tile = UIHelper::createSprite(image_minimap_path);
    tile->setAnchorPoint({});
    tile->setPosition({m_cell.width * static_cast<float>(column), m_cell.height * static_cast<float>(row)});
    addChild(tile);
}

engine::Point MiniPath::posBig2Mini(engine::Point point) const {
    // The bounding box includes the scale. With a map 4000 wide and 500 on the scroll, x = 800
    // becomes 100.
    const engine::Size mini = getBoundingBox().size;
    const engine::Size big = m_geo->getContentSize();
    return {point.x * mini.width / big.width, point.y * mini.height / big.height};
}

engine::Point MiniPath::posMini2Big(engine::Point point) const {
    // The mapping has no offset, so the image of (1, 1) is the ratio per axis: 0.125 in that
    // example, and 100 / 0.125 is 800 again.
    const engine::Point unit = posBig2Mini({1, 1});
    return {point.x / unit.x, point.y / unit.y};
}

void MiniPath::copyRectTo(engine::Node* node) const {
    node->setAnchorPoint(getAnchorPoint());
    node->setPosition(getPosition());
    // Takes the scaled size as plain content size, so that icons in the node are not shrunk along
    // with the ways. Later changes to the path are not followed.
    node->setContentSize(getBoundingBox().size);
}
