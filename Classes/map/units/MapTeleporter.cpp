/*
 * Handles the two kinds of portal when the hero stops on them. A plain teleporter is lit through a
 * server request if need be and then hands over to the map layer, where a destination is chosen;
 * switchTo makes the jump. A bound gate has one destination, found by id, and jumps without
 * asking.
 */
#include "Classes/map/units/MapTeleporter.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/ground/Teleport.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"
#include "net/GameNet.h"
#include "net/Requests.h"

bool MapPortal::init(const MapItemType& type, const engine::Rect& rect, int id, const ImageData& picture) {
    MapItemForHeroAction::init(type, rect, id);
    UIHelper::addNodeToCenter(this, UIHelper::createSprite(picture));
    return true;
}

bool MapTeleporter::init(const engine::Rect& rect, int id) {
    return MapPortal::init(MapItemType::teleporter, rect, id, image_map_teleporter);
}

void MapTeleporter::onHeroStop() {
    // While the request to light it is still open, a second stop goes straight to the choice and
    // does not ask again.
    if (getUnitState() == 0 && !GameNet::instance().isOpen(Requests::kLightTeleporter)) {
        ask(Requests::kLightTeleporter, idBody(), {this, &MapTeleporter::lightupCallback});
    } else {
        MapLayer::_currentInstance->chooseTeleporter(*this);
    }
}

void MapTeleporter::lightupCallback(NetResponse*) {
    MapLayer::_currentInstance->chooseTeleporter(*this);
}

void MapTeleporter::switchTo(const MapTeleporter& destination) const {
    Teleport::showTeleport(getStepPoint(), destination.getStepPoint());
}

bool MapTeleporterBind::init(const engine::Rect& rect, int id) {
    return MapPortal::init(MapItemType::teleporter_bind, rect, id, image_teleporter_bind);
}

void MapTeleporterBind::onHeroStop() {
    const std::map<int, int>& gates = MapPvEData::instance().getTeleporters();
    const auto gate = gates.find(getID());
    const MapItemForHeroAction* destination =
        gate == gates.end() ? nullptr : ground().findItemByID(gate->second);
    if (destination) Teleport::showTeleport(getStepPoint(), destination->getPosition());
}
