/*
 * Turns the type of a map item into the pickup object that stands for it. The factory first rules
 * out what has been collected, then looks the type up in a table of makers, and takes whatever is
 * not listed there for a task item. The classes differ mainly in the id they give, and some also
 * in picture or message; the taking itself is left to MapPickUpItem, which asks them through its
 * virtual methods.
 */
#include "Classes/map/units/MapPickupFactory.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/units/MapPickUpItem.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/SkeletonFactory.h"

namespace {

// The argument is the address of a static ClassType, whose id is read at each call and not copied
// when the program starts.
template <const ClassType* item>
class MapPickUpOf : public MapPickUpItem {
    int getPickupID() const override { return item->id; }
};

using MapPickUpHp = MapPickUpOf<&ClassType::heroitem_red>;
using MapPickUpMana = MapPickUpOf<&ClassType::heroitem_blue>;
using MapPickUpZeus = MapPickUpOf<&ClassType::zeus>;
using MapPickUpKey = MapPickUpOf<&ClassType::portkeys>;

class MapPickUpCoin : public MapPickUpOf<&ClassType::coin> {
    std::string getToastString() const override { return LOC_STR("str_coin_on_limit"); }
};

class MapPickUpMovePoint : public MapPickUpOf<&ClassType::eng> {
    const ImageData* getPickupImage() const override { return &image_bigmap_movepoint; }
};

/// Until it is taken, its state is the piece of equipment.
class MapPickUpEquipment : public MapPickUpItem {
public:
    bool init(const MapItemType& type, const engine::Rect& rect, int id) {
        constexpr engine::Size kIconSize{52, 52};
        // Comes first, because the icon below depends on the unit state of this item.
        MapPickUpItem::init(type, rect, id);
        showLooping(spine_map_creep, SkeletonFactory::kDefaultAni);
        // Without a picture the looping animation stands alone, and the item is still valid.
        if (!getPickupImage()) return true;
        engine::Sprite* icon = UIHelper::createItemIcon(getPickupID());
        UIHelper::shrinkToFit(icon, kIconSize);
        UIHelper::addNodeToCenter(this, icon);
        return true;
    }

private:
    // Once the state has become kCollected this gives 1, so the equipment can be learned from it
    // only before that.
    int getPickupID() const override { return getUnitState(); }
};

/// What the player collects for a task: "pickup_collection_apple" gives "collection_apple".
class MapPickUpProp : public MapPickUpItem {
    // Null when the name lacks the prefix, so callers have to check.
    [[nodiscard]] const ClassType* getItemClassType() const {
        constexpr std::string_view kPrefix = "pickup_";
        const std::string& name = getItemType()->name;
        return name.starts_with(kPrefix) ? ClassType::Get(name.substr(kPrefix.size())) : nullptr;
    }
    int getPickupID() const override { return getItemClassType() ? getItemClassType()->id : 0; }
};

// Gives every class a maker of the same signature, so that the table can hold plain function
// pointers.
template <class Item>
MapPickUpItem* create(const MapItemType& type, const engine::Rect& rect, int id) {
    return engine::make<Item>(type, rect, id);
}

struct Maker {
    const MapItemType* type;
    MapPickUpItem* (*create)(const MapItemType&, const engine::Rect&, int);
};

constexpr Maker kMakers[] = {
    {&MapItemType::pickup_gold, create<MapPickUpCoin>},
    {&MapItemType::pickup_hp, create<MapPickUpHp>},
    {&MapItemType::pickup_mana, create<MapPickUpMana>},
    {&MapItemType::pickup_zeus, create<MapPickUpZeus>},
    {&MapItemType::pickup_movepoint, create<MapPickUpMovePoint>},
    {&MapItemType::pickup_key, create<MapPickUpKey>},
    {&MapItemType::pickup_equipment, create<MapPickUpEquipment>},
};

}  // namespace

MapPickUpItem* MapPickupFactory::creatMapPickupItem(const MapItemType& type, const engine::Rect& rect,
                                                    int id) {
    if (MapPvEData::instance().getUnitState(id) == MapPickUpItem::kCollected) return nullptr;
    for (const Maker& maker : kMakers) {
        // Types are compared by address: the caller must pass the static MapItemType object
        // itself, as a copy would match no entry.
        if (maker.type == &type) return maker.create(type, rect, id);
    }
    // A type without the prefix still gets an object here, but its id is 0 and it cannot be taken.
    return create<MapPickUpProp>(type, rect, id);
}
