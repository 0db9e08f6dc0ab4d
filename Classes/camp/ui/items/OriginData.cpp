/*
 * Answers where an item can be had, and whether the player can go there yet. `listFor` turns the
 * table of reward sources into a list of places, in which a null type stands for the store; the
 * other methods judge one such place by its type and value.
 */
#include "Classes/camp/ui/items/OriginData.h"

#include "Classes/camp/ui/items/WorkshopText.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <algorithm>

using Source = RewardSourceType;

std::vector<OriginData> OriginData::listFor(int itemId) {
    const auto& table = BattleConfigs::sharedConfigs()->rewardSources;
    const auto entry = table.find(itemId);
    if (entry == table.end()) return {OriginData()};

    std::vector<OriginData> origins;
    // The values are copied here, so sorting them leaves the shared table as it was.
    for (auto [type, values] : entry->second) {
        if (type != &Source::rs_map && type != &Source::rs_map2 && type != &Source::rs_wonder) continue;
        std::ranges::sort(values);
        for (const int value : values)
            origins.push_back({type, value});
    }
    // An item that has an entry but no place of these three kinds keeps an empty list; the store
    // is not put in for it.
    if (!origins.empty() && !ClassType::isCollectionProp(itemId))
        origins.insert(origins.begin(), OriginData());
    return origins;
}

bool OriginData::isMap() const {
    return type == &Source::rs_map || type == &Source::rs_map2;
}

bool OriginData::isOpen() const {
    const MapsIdInfo& maps = DataManager::SharedManager().getMapIdInfo();
    // Ordinary and elite maps have separate progress, so the same id can be open in one and closed
    // in the other.
    return !isMap() || (type == &Source::rs_map ? maps.getPve() : maps.getPveX()).isOpen(value);
}

std::string OriginData::getName(int itemId) const {
    if (type == &Source::rs_map) return MapConfigs::getMapName(value);
    if (type == &Source::rs_map2)
        return HString::format("%s (%s)", MapConfigs::getMapName(value), LOC_STR("str_elite"));
    // Stages count from 0, so value 0 is shown as 1.
    if (type == &Source::rs_wonder)
        return HString::format("%s - %d", LOC_STR("str_mystery_title"), value + 1);
    if (!ClassType::isProp(itemId)) return "";
    return LOC_STR("str_store") + "-" + LOC_STR(isMaterial(itemId) ? "str_material" : "str_prop");
}

std::string OriginData::getTip() const {
    if (isOpen()) return "";
    const int level = Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(value);
    // Only an ordinary map names the level that is lacking; a closed elite map gets the general
    // text.
    const bool isTooLow = type == &Source::rs_map && DataManager::SharedManager().getLevel() < level;
    return isTooLow ? WorkshopText::neededLevel(level) : LOC_STR("str_uncivilized");
}
