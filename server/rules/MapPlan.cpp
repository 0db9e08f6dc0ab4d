/*
 * Reads a map's file into a plan of numbered objects and a starting tile, and keeps the plan for
 * later calls. MapPlan::of finds or builds the plan; the constructor fills it, and nothing changes
 * it afterwards. The objects lie in an ordered map, so findAll yields rising numbers, and the
 * chief, the levers and the gates are all worked out from that order.
 */
#include "server/rules/MapPlan.h"

#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "engine/data/Files.h"
#include "engine/data/MapFile.h"
#include "server/Refusal.h"

#include <cmath>
#include <limits>

namespace {

// The type named by the tile goes before one that the object itself names.
const MapItemType* typeOf(const engine::MapFile& file, const engine::PropertyList& object) {
    const auto& tile = file.getTileProperties(static_cast<std::uint32_t>(object.getInteger("gid")));
    return MapItemType::Get((tile.has("unittype") ? tile : object).getText("unittype"));
}

// Measures to the middle of each walkable tile; of equally near ones the first in the layer wins.
// Stays empty when no tile is walkable.
std::string nearestWalkable(const engine::MapFile& file, engine::Point point) {
    const std::vector<std::uint32_t>& gids = found(file.getLayer("path"), Error::ServerFault).gids;
    const engine::Size tile = file.getTileSize();
    std::string nearest;
    float least = std::numeric_limits<float>::max();
    for (int i = 0; i < std::ssize(gids); ++i) {
        const std::uint32_t gid = gids[static_cast<std::size_t>(i)];
        if (gid == 0 || file.getTileProperties(gid).getInteger("pathinfo") == 0) continue;
        const int column = i % file.getColumns();
        // The layer starts with the top row, while positions count from below. With 10 columns and
        // 8 rows, index 23 is column 3 and row 8 - 1 - 2 = 5.
        const int row = file.getRows() - 1 - i / file.getColumns();
        const float distance = std::hypot((static_cast<float>(column) + 0.5F) * tile.width - point.x,
                                          (static_cast<float>(row) + 0.5F) * tile.height - point.y);
        if (distance >= least) continue;
        least = distance;
        nearest = std::to_string(column) + "," + std::to_string(row);
    }
    return nearest;
}

}  // namespace

const MapPlan& MapPlan::of(int map) {
    const std::string name = Singleton<MapConfigs>::sharedInstance().getTmxFileName(map);
    require(!name.empty(), Error::NotFound);
    const std::string path = engine::Files::fullPath("maps/" + name);
    // Callers keep references to these plans, which a std::map leaves valid when others are added.
    // Maps that share a file share its plan.
    static std::map<std::string, MapPlan> s_plans;
    if (!s_plans.contains(path)) s_plans.emplace(path, MapPlan(path));
    return s_plans.at(path);
}

MapPlan::MapPlan(const std::string& path) {
    engine::MapFile file;
    require(file.init(path), Error::ServerFault);
    engine::Point beforeCamp;
    for (const engine::MapFile::ObjectGroup& group : file.getObjectGroups()) {
        for (const engine::PropertyList& object : group.objects) {
            const MapItemType* type = typeOf(file, object);
            // A fence has the number of its creep.
            if (!type || type->kind < MapItemType::actor || type == &MapItemType::creep_fence) continue;
            // An object with a number already taken replaces the earlier one, so a fence let
            // through could wipe out its creep.
            m_objects[static_cast<int>(object.getInteger("type"))] = {
                type, static_cast<int>(object.getInteger("item"))};
            if (type != &MapItemType::camp) continue;
            // The middle of the camp's width, half a tile below its y. An x of 100 and a width of
            // 80 give 140.
            beforeCamp = {object.getNumber("x") + object.getNumber("width") / 2,
                          object.getNumber("y") - file.getTileSize().height / 2};
        }
    }
    m_start = nearestWalkable(file, beforeCamp);
}

std::vector<int> MapPlan::findAll(const MapItemType& type) const {
    std::vector<int> numbers;
    for (const auto& [number, object] : m_objects) {
        if (object.type == &type) numbers.push_back(number);
    }
    return numbers;
}

int MapPlan::getChief() const {
    const std::vector<int> creeps = findAll(MapItemType::creep);
    return creeps.empty() ? 0 : creeps.back();
}

std::map<int, int> MapPlan::getLevers() const {
    const std::vector<int> levers = findAll(MapItemType::organ);
    const std::vector<int> blocks = findAll(MapItemType::roadblock);
    std::map<int, int> bound;
    // Levers 3, 7 and 9 with blocks 4 and 8 give 3 to 4 and 7 to 8; lever 9 is left out.
    for (std::size_t i = 0; i < std::min(levers.size(), blocks.size()); ++i)
        bound[levers[i]] = blocks[i];
    return bound;
}

std::map<int, int> MapPlan::getGates() const {
    const std::vector<int> gates = findAll(MapItemType::teleporter_bind);
    std::map<int, int> bound;
    // Gates 2, 5 and 9 bind 2 and 5 both ways; an odd last gate gets no entry.
    for (std::size_t i = 0; i + 1 < gates.size(); i += 2) {
        bound[gates[i]] = gates[i + 1];
        bound[gates[i + 1]] = gates[i];
    }
    return bound;
}
