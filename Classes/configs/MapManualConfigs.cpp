/*
 * Holds three constant tables that say how map objects are drawn, and looks rows up in them with
 * one shared template. Actors and pickups are found by the address of their MapItemType member,
 * decorations by the text of their name. The pointers returned lead into the tables, so they stay
 * valid for the whole run and must not be deleted. A sort with no row gives null, which differs
 * from a row whose images are null.
 */
#include "Classes/configs/MapManualConfigs.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"

namespace {

// Pairs a key with what is drawn for it, so that find can serve tables with different types of key
// and config.
template <class Key, class Config>
struct Row {
    Key key;
    Config config;
};

// The values are the halo, the icon on the small map and the icon while closed. A row with two
// nulls still counts as found: creep gives a config without icons, whereas barrack and
// pumpkin_store have no row and give null. Addresses of static members are constants, so the table
// is ready before any constructor of a static object runs.
constexpr Row<const MapItemType*, HeroActionRenderConfig> kHeroActions[] = {
    {&MapItemType::hero, {true, nullptr, nullptr}},
    {&MapItemType::camp, {false, &image_minimap_camp, nullptr}},
    {&MapItemType::creep, {false, nullptr, nullptr}},
    {&MapItemType::teleporter, {false, &image_minimap_teleporter, nullptr}},
    {&MapItemType::npc_hero, {true, nullptr, nullptr}},
    {&MapItemType::enemycamp, {false, &image_minimap_enemycamp, nullptr}},
    {&MapItemType::hero_follower, {true, nullptr, nullptr}},
    {&MapItemType::organ, {false, &image_minimap_organ_open, &image_minimap_organ_closed}},
    {&MapItemType::roadblock, {false, &image_minimap_roadblock_open, &image_minimap_roadblock_closed}},
    {&MapItemType::teleporter_bind, {false, &image_minimap_teleporter_bind, nullptr}},
    {&MapItemType::door, {false, &image_minimap_door_open, &image_minimap_door_closed}},
    {&MapItemType::end_point, {false, &image_minimap_endpoint, nullptr}},
    {&MapItemType::creep_fence, {false, nullptr, nullptr}},
    {&MapItemType::treasure_box, {false, nullptr, nullptr}},
    {&MapItemType::guide_walk, {false, nullptr, nullptr}},
};

// The second value picks the attachment in the shared skeleton, so it must follow the skeleton's
// numbering and not the order of the rows. For the collection pickups it is the id less 14495: the
// apple, 14500, has 5 and the wind crystal, 14515, has 20. Equipment has a row but no resource, so
// callers must check the resource as well as the config.
constexpr Row<const MapItemType*, PickupRenderConfig> kPickups[] = {
    {&MapItemType::pickup_gold, {&spine_map_pickup, 0}},
    {&MapItemType::pickup_zeus, {&spine_map_pickup, 1}},
    {&MapItemType::pickup_movepoint, {&spine_map_pickup, 2}},
    {&MapItemType::pickup_hp, {&spine_map_pickup, 3}},
    {&MapItemType::pickup_mana, {&spine_map_pickup, 4}},
    {&MapItemType::pickup_collection_apple, {&spine_map_pickup, 5}},
    {&MapItemType::pickup_collection_barley_wine, {&spine_map_pickup, 6}},
    {&MapItemType::pickup_collection_blood_foot_glod_medal, {&spine_map_pickup, 7}},
    {&MapItemType::pickup_collection_blood_foot_silver_medal, {&spine_map_pickup, 8}},
    {&MapItemType::pickup_collection_brass_brooch, {&spine_map_pickup, 9}},
    {&MapItemType::pickup_collection_bread, {&spine_map_pickup, 10}},
    {&MapItemType::pickup_collection_centaur_right_ear, {&spine_map_pickup, 11}},
    {&MapItemType::pickup_collection_crystal_nucleus, {&spine_map_pickup, 12}},
    {&MapItemType::pickup_collection_gold_maple_leaf, {&spine_map_pickup, 13}},
    {&MapItemType::pickup_collection_palace_key, {&spine_map_pickup, 14}},
    {&MapItemType::pickup_collection_secret_letter, {&spine_map_pickup, 15}},
    {&MapItemType::pickup_collection_sherbet_magic_crystal, {&spine_map_pickup, 16}},
    {&MapItemType::pickup_collection_snow_fish, {&spine_map_pickup, 17}},
    {&MapItemType::pickup_collection_star_grass, {&spine_map_pickup, 18}},
    {&MapItemType::pickup_collection_variation_crystal_nucleus, {&spine_map_pickup, 19}},
    {&MapItemType::pickup_collection_wind_crystal, {&spine_map_pickup, 20}},
    {&MapItemType::pickup_key, {&spine_map_pickup, 21}},
    {&MapItemType::pickup_equipment, {nullptr, 0}},
};

// The keys must match the names in the map's file exactly, including case. A key need not resemble
// its resource: static_map1_house2 shows spine_map1_house4. Here the houses and candlesticks move
// all the time; the boat, pines, grass and trees do so now and then.
constexpr Row<std::string_view, StaticItemRenderConfig> kStaticItems[] = {
    {"static_map1_boat1", {&spine_map1_boat, false}},
    {"static_map1_house1", {&spine_map1_house1, true}},
    {"static_map1_house2", {&spine_map1_house4, true}},
    {"static_map1_pine1", {&spine_map1_pine1, false}},
    {"static_map1_pine2", {&spine_map1_pine2, false}},
    {"static_map1_pine3", {&spine_map1_pine3, false}},
    {"static_map1_pine4", {&spine_map1_pine4, false}},
    {"static_map1_pine5", {&spine_map1_pine5, false}},
    {"static_map1_pine6", {&spine_map1_pine6, false}},
    {"static_map1_pine7", {&spine_map1_pine7, false}},
    {"static_map1_pine8", {&spine_map1_pine8, false}},
    {"static_map1_pine9", {&spine_map1_pine9, false}},
    {"static_map1_pine10", {&spine_map1_pine10, false}},
    {"static_map2_candlestick1", {&spine_map2_candlestick1, true}},
    {"static_map2_candlestick2", {&spine_map2_candlestick2, true}},
    {"static_map2_candlestick3", {&spine_map2_candlestick3, true}},
    {"static_map2_candlestick4", {&spine_map2_candlestick4, true}},
    {"static_map2_candlestick5", {&spine_map2_candlestick5, true}},
    {"static_map3_grass1", {&spine_map3_grass1, false}},
    {"static_map3_grass2", {&spine_map3_grass2, false}},
    {"static_map3_grass3", {&spine_map3_grass3, false}},
    {"static_map3_grass4", {&spine_map3_grass4, false}},
    {"static_map3_tree1", {&spine_map3_tree1, false}},
    {"static_map3_tree2", {&spine_map3_tree2, false}},
    {"static_map3_tree3", {&spine_map3_tree3, false}},
    {"static_map3_tree4", {&spine_map3_tree4, false}},
    {"static_map3_tree7", {&spine_map3_tree7, false}},
};

// Goes through the rows in order and returns the first match, so a second row with the same key
// would never be reached. The == compares addresses for MapItemType keys and characters for
// string_view keys. The return type is taken from the rows, which makes it a pointer to the const
// config of whichever table is passed.
template <class Rows, class Key>
auto find(const Rows& rows, const Key& key) -> decltype(&rows[0].config) {
    for (const auto& row : rows) {
        if (row.key == key) return &row.config;
    }
    return nullptr;
}

}  // namespace

const HeroActionRenderConfig* MapManualConfigs::getHeroActionRenderConfig(const MapItemType* type) {
    return find(kHeroActions, type);
}

const PickupRenderConfig* MapManualConfigs::getPickUpRenderConfig(const MapItemType* type) {
    return find(kPickups, type);
}

const StaticItemRenderConfig* MapManualConfigs::getStaticItemConfig(std::string_view name) {
    return find(kStaticItems, name);
}
