/*
 * Keeps an icon for each lit teleporter, by its ID, and a marker on the current one. A press is
 * turned into an ID by `checkClick`, and `switchTo` then sends the hero from the current
 * teleporter to that one.
 */
#include "Classes/map/minimap/MiniTelepLayer.h"

#include "assets/catalogue.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/minimap/MiniPath.h"
#include "Classes/map/units/MapTeleporter.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"

#include <cmath>

namespace {

/// From an icon's middle to the sides of the square in which it is hit.
constexpr float kReach = 20;

const MapTeleporter* findTeleporter(int id) {
    // Null when the item with this ID is not a teleporter.
    return dynamic_cast<MapTeleporter*>(MapLayer::currentGround()->findItemByID(id));
}

}  // namespace

bool MiniTelepLayer::init(const MiniPath* path) {
    m_path = path;
    path->copyRectTo(this);
    m_marker = UIHelper::createSprite(image_minimap_teleportericon_big_taken);
    // Drawn above the icons, though they are added later.
    addChild(m_marker, 1);
    return true;
}

void MiniTelepLayer::lightUp(const MapTeleporter& teleporter) {
    m_current = teleporter.getID();
    // A reference into the map: a new ID starts as null and is filled in below, while a known one
    // keeps its icon and merely becomes current.
    engine::Node*& icon = m_icons[m_current];
    if (icon) return;
    icon = UIHelper::createSprite(image_minimap_teleportericon_big);
    icon->setPosition(m_path->posBig2Mini(teleporter.getPosition()));
    addChild(icon);
}

void MiniTelepLayer::reset() {
    // If the current teleporter has no icon, the marker stays where it was.
    if (const auto found = m_icons.find(m_current); found != m_icons.end())
        m_marker->setPosition(found->second->getPosition());
}

int MiniTelepLayer::checkClick(engine::Point point) const {
    const engine::Point local = convertToNodeSpace(point);
    for (const auto& [id, icon] : m_icons) {
        const engine::Point away = local - icon->getPosition();
        // An offset of (15, -18) hits, one of (21, 0) does not. The current teleporter counts as a
        // miss, since he is already there.
        if (std::abs(away.x) <= kReach && std::abs(away.y) <= kReach) return id == m_current ? kNone : id;
    }
    return kNone;
}

void MiniTelepLayer::switchTo(int id) {
    // Makes the new one current and looks up the old one in the same step. The hero is sent when
    // both are found.
    const MapTeleporter* from = findTeleporter(std::exchange(m_current, id));
    const MapTeleporter* to = findTeleporter(id);
    if (from && to) from->switchTo(*to);
}
