/*
 * Holds an object's type and number, and derives its tile, bounds and lower edge from the node's
 * current position, so they follow when it is moved. What has happened to the object is not stored
 * here but asked of MapPvEData by its number.
 */
#include "Classes/map/units/MapItemWithType.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapGeo.h"
#include "Classes/utils/ViewUtil.h"

bool MapItemWithType::init(const MapItemType& type, const engine::Rect& rect, int id, bool updatable) {
    m_type = &type;
    m_id = id;
    m_isUpdatable = updatable;
    setAnchorPoint({0.5f, 0.5f});
    setContentSize(rect.size);
    setPosition(pointInRect(rect, 0.5f, 0.5f));
    return true;
}

MapGround& MapItemWithType::ground() {
    return *MapLayer::currentGround();
}

void MapItemWithType::finish() {
    MapEntity::finish();
    ground().asyncRemoveChild(this);
}

int MapItemWithType::getUnitState() const {
    return MapPvEData::instance().getUnitState(m_id);
}

IntPoint MapItemWithType::getVPos() const {
    return MapPvEData::instance().getMapGeo()->points2map(getPosition());
}

engine::Rect MapItemWithType::getBoundRect() const {
    const engine::Size size = getContentSize() * getScale();
    // The anchor is the middle, so half the scaled size is taken off the position: 40 by 20 at
    // (100, 50) begins at (80, 40).
    return {getPosition() - pointInSize(size, 0.5f, 0.5f), size};
}

engine::Point MapItemWithType::getInnerMidPoint() const {
    return pointInSize(getContentSize(), 0.5f, 0.5f);
}

float MapItemWithType::getLandY() const {
    // With the anchor at 0.5, a height of 40 and scale 1, an object at y 100 touches the ground at
    // 80.
    return getPositionY() - getContentSize().height * getAnchorPoint().y * getScaleY();
}

bool MapItemWithType::getNeedGuide() const {
    return MapPvEData::instance().needGuide(m_type->id);
}

bool MapItemWithType::isItemGuided() const {
    return !MapPvEData::instance().isItemGuided(m_type->id, getRecordPos());
}
