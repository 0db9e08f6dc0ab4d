/*
 * Decides which items a hero can find where. needsOf gathers what his equipment and skills take,
 * and dealToMap and dealToNode cut those lists into the drops of one place. The lists for fights
 * and the tables for the client both go through these two, so what is shown is what can drop.
 * Nothing is stored between calls: the deal rests on the order of needsOf and allMaps, and a
 * change of either moves items to other places.
 */
#include "server/rules/Drops.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/configs/SpellConfig.h"
#include "server/Dice.h"
#include "server/Refusal.h"
#include "server/rules/MapPlan.h"

#include <algorithm>

namespace {

bool isBasic(int item) {
    const ClassType* type = ClassType::Get(item);
    return type && type->isBasicMater();
}

// The first mention decides the place, so a material needed early stays early when later recipes
// take it again.
void addOnce(std::vector<int>& items, int item) {
    if (std::ranges::find(items, item) == items.end()) items.push_back(item);
}

/// What a hero has a use for, each in the order in which he comes to need it.
struct Needs {
    std::vector<int> basics;
    std::vector<int> specials;
    std::vector<int> books;
};

Needs needsOf(int heroType) {
    BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    auto looks = tables.getHeroEquips(found(ClassType::getHeroClassType(heroType)).toUnitType());
    // The id settles ties between looks of one level, so that every call deals the same items to
    // the same place.
    std::ranges::sort(looks, {}, [](const auto* look) { return std::pair(look->level, look->id); });
    Needs needs;
    for (const EquipLooksConfig* look : looks) {
        for (const auto& [material, count] : look->materials)
            addOnce(isBasic(material) ? needs.basics : needs.specials, material);
    }
    // The skills under -1 are added for every hero, after his own. A book type of 0 adds nothing.
    for (const int owner : {heroType, -1}) {
        for (const int skill : tables.heroSpellIds[owner]) {
            if (const int book = found(tables.getSpellConfig(skill)).getBookType(1))
                addOnce(needs.books, book);
        }
    }
    return needs;
}

std::vector<int> allMaps() {
    std::vector<int> maps;
    const MapConfigs& world = Singleton<MapConfigs>::sharedInstance();
    // Sets count up from 0 and the first missing one ends the walk, so a gap would hide all sets
    // after it.
    for (unsigned i = 0; const auto set = world.getMapConfigsBySetId(i); ++i) {
        for (const MapJointConfig& joint : set->getJoints())
            maps.push_back(joint.getId());
    }
    return maps;
}

/// Place after place has the next of the list, which then begins again.
void addInTurn(std::vector<int>& drops, const std::vector<int>& items, std::size_t place) {
    // With 3 items, places 0 to 4 get items 0, 1, 2, 0, 1. An item that the place already has is
    // not added twice.
    if (!items.empty()) addOnce(drops, items[place % items.size()]);
}

/// The special materials are dealt out over the maps; an elite map has those of the next one too.
std::vector<int> dealToMap(const Needs& needs, std::size_t place, std::size_t places, bool isElite) {
    // With 10 specials on 4 maps the shares begin at 0, 2, 5, 7 and 10, so map 1 has items 2 to 4,
    // and on elite 2 to 6. The cap at places keeps the last elite map within the list. With fewer
    // specials than maps, some maps get none.
    const auto shareBegins = [&](std::size_t at) {
        return needs.specials.begin() +
               static_cast<std::ptrdiff_t>(std::min(at, places) * needs.specials.size() / places);
    };
    std::vector<int> drops(shareBegins(place), shareBegins(place + (isElite ? 2 : 1)));
    // Normal maps take basics in pairs: map 0 the first and second, map 1 the third and fourth.
    if (!isElite) {
        addInTurn(drops, needs.basics, 2 * place);
        addInTurn(drops, needs.basics, 2 * place + 1);
    }
    addInTurn(drops, needs.books, place);
    return drops;
}

std::vector<int> dealToNode(const Needs& needs, std::size_t node) {
    // Keeps the list from being empty, which drawLoot refuses.
    std::vector<int> drops{ClassType::eng_stone.id};
    addInTurn(drops, needs.basics, node);
    addInTurn(drops, needs.books, node);
    return drops;
}

}  // namespace

std::vector<int> mapDrops(int heroType, int map, bool isElite) {
    const std::vector<int> maps = allMaps();
    // An unknown map gets the place after the last one, and so no special materials.
    const auto place = static_cast<std::size_t>(std::ranges::find(maps, map) - maps.begin());
    return dealToMap(needsOf(heroType), place, maps.size(), isElite);
}

std::vector<int> mysteryDrops(int heroType, int node) {
    return dealToNode(needsOf(heroType), static_cast<std::size_t>(node));
}

Reward drawLoot(const std::vector<int>& drops, int times, Dice& dice) {
    require(!drops.empty(), Error::ServerFault);
    const int item = dice.pick(drops);
    // The heap is rolled once and then multiplied: a roll of 1 with times 2 gives 2 * (2 + 1) = 6.
    // Other items come just times over, without a second roll.
    return {item, times * (isBasic(item) ? 2 + dice.below(3) : 1)};
}

Rewards fillChests(const std::function<Reward()>& draw) {
    constexpr int kChests = 6;
    Rewards chests;
    // Each chest is a draw of its own, so the same item can come up more than once.
    std::generate_n(std::back_inserter(chests), kChests, draw);
    return chests;
}

Json::Value describeDrops(int heroType) {
    const Needs needs = needsOf(heroType);
    std::map<int, std::vector<std::vector<int>>> sources;
    const auto note = [&sources](const std::vector<int>& drops, const RewardSourceType& source, int place) {
        for (const int item : drops)
            sources[item].push_back({source.id, place});
    };

    Json::Value byMap;
    const std::vector<int> maps = allMaps();
    for (std::size_t i = 0; i < maps.size(); ++i) {
        const bool hasBox = !MapPlan::of(maps[i]).findAll(MapItemType::treasure_box).empty();
        for (const bool isElite : {false, true}) {
            // The deal goes by the position in the list, but the keys and sources below carry the
            // map's id.
            const std::vector<int> drops = dealToMap(needs, i, maps.size(), isElite);
            note(drops, isElite ? RewardSourceType::rs_map2 : RewardSourceType::rs_map, maps[i]);
            byMap[isElite ? "l2" : "l"][std::to_string(maps[i])] =
                jsonObject({{"drop", drops}, {"box", hasBox}});
        }
    }
    for (const MysteryLandNodeConfig& node : MysteryLandConfig::_instance.nodes) {
        if (!node.getIsWar()) continue;
        const int fight = node.getId() / 2;  // as the land's own map counts them
        // The drops go by the whole node id, as in mysteryDrops, and only the source has the
        // halved number: node 6 is dealt as 6 and noted as fight 3.
        note(dealToNode(needs, static_cast<std::size_t>(node.getId())), RewardSourceType::rs_wonder, fight);
    }
    return jsonObject({{"pve_drop", byMap}, {"l", sources}});
}
