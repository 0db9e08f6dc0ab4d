/*
 * Keeps the open flag in line with the unit state, where 1 means open.
 */
#include "Classes/map/units/MapTrigger.h"

#include "Classes/map/layer/MapLayer.h"

bool MapTrigger::init(const MapItemType& type, const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(type, rect, id);
    // Set directly, so no effect is played before the subclass has its figure.
    m_isOpened = getUnitState() == 1;
    return true;
}

void MapTrigger::followState() {
    const bool opened = getUnitState() == 1;
    if (opened != m_isOpened) setIsOpened(opened);
}

void MapTrigger::setIsOpened(bool opened) {
    // Must precede playEffect, which may read it.
    m_isOpened = opened;
    playEffect();
    MapLayer::_currentInstance->updateMiniMapIcon(*this);
}
