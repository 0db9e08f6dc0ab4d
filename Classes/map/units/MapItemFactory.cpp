/*
 * Turns an object read from a map's file into a unit of the matching class. Pickups are recognised
 * by their kind and handed to a factory of their own; other types are looked up in a table that
 * pairs each with a function that makes its class. What is in neither place comes out as null, so
 * the caller has to check.
 */
#include "Classes/map/units/MapItemFactory.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/map/units/MapBuildings.h"
#include "Classes/map/units/MapCreep.h"
#include "Classes/map/units/MapCreepFence.h"
#include "Classes/map/units/MapDoor.h"
#include "Classes/map/units/MapNPC.h"
#include "Classes/map/units/MapOrgan.h"
#include "Classes/map/units/MapPickupFactory.h"
#include "Classes/map/units/MapPickUpItem.h"
#include "Classes/map/units/MapRoadBlock.h"
#include "Classes/map/units/MapTeleporter.h"
#include "Classes/map/units/MapTreasureBox.h"
#include "Classes/utils/loadres/TmxObjInfo.h"

namespace {

// For classes whose init takes just the rectangle and the number. Here object.type is that number,
// later returned by getID, while object.unitType is what selects the class.
template <class Item>
MapItemForHeroAction* create(const TmxObjInfo& object) {
    return engine::make<Item>(object.rect, object.type);
}

MapItemForHeroAction* createCreep(const TmxObjInfo& object) {
    return engine::make<MapCreep>(object.rect, object.type, object.isFacingLeft);
}

MapItemForHeroAction* createFence(const TmxObjInfo& object) {
    return engine::make<MapCreepFence>(object.rect, object.type, object.creepObjId);
}

struct Maker {
    const MapItemType* type;
    MapItemForHeroAction* (*create)(const TmxObjInfo&);
};

// Types are matched by address, so an entry has to point at the very object that MapItemType::Get
// returns.
constexpr Maker kMakers[] = {
    {&MapItemType::camp, create<MapCamp>},
    {&MapItemType::barrack, create<MapBarrack>},
    {&MapItemType::pumpkin_store, create<MapPumpkinShop>},
    {&MapItemType::creep, createCreep},
    {&MapItemType::creep_fence, createFence},
    {&MapItemType::npc_hero, create<MapNPC>},
    {&MapItemType::door, create<MapDoor>},
    {&MapItemType::roadblock, create<MapRoadBlock>},
    {&MapItemType::organ, create<MapOrgan>},
    {&MapItemType::teleporter, create<MapTeleporter>},
    {&MapItemType::teleporter_bind, create<MapTeleporterBind>},
    {&MapItemType::treasure_box, create<MapTreasureBox>},
};

}  // namespace

MapItemForHeroAction* MapItemFactory::createMapItem(const TmxObjInfo& object) {
    const MapItemType* type = MapItemType::Get(object.unitType);
    if (type && type->kind == MapItemType::pickup) {
        return MapPickupFactory::creatMapPickupItem(*type, object.rect, object.type);
    }
    // An unknown unitType leaves type null, which equals no entry, so the loop runs through.
    for (const Maker& maker : kMakers) {
        if (maker.type == type) return maker.create(object);
    }
    return nullptr;
}
