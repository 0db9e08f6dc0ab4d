/*
 * Plays the packaged maps in the abstract to prove that they can be finished. Survey reads a map
 * into walkable tiles and numbered objects; walk floods the tiles from the camp, reach repeats
 * that while levers open roadblocks, and opensUp tries the orders in which keys can be spent on
 * doors. The parameterised tests apply this to one map at a time, together with its task. The last
 * two look at the tutorial maps and at the object kinds of all maps taken together.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "engine/data/MapFile.h"
#include "tests/package/PackagedTables.h"

#include <algorithm>
#include <set>

namespace {

constexpr int kMaps = 24;
constexpr int kTutorialMaps = 3;

using Tile = std::pair<int, int>;  ///< column, and row from below
using Numbers = std::set<int>;

/// A map as the hero meets it. Enemies and closed obstacles stop him a tile before their own.
class Survey {
public:
    struct Object {
        std::string type;
        Tile tile;
    };

    // Collects walkable tiles from the path layer and objects from the first object group, both in
    // tiles counted from below.
    explicit Survey(int id) {
        const engine::AutoreleaseScope scope;
        file = engine::make<engine::MapFile>("maps/" +
                                             Singleton<MapConfigs>::sharedInstance().getTmxFileName(id));
        const std::vector<std::uint32_t>& gids = file->getLayer("path")->gids;
        // Layer cells run row by row from the top, while tiles count rows from below. With 10
        // columns and 8 rows, index 23 is column 3 of the third row from the top, so its row is 8
        // - 1 - 2 = 5.
        for (int i = 0; i < std::ssize(gids); ++i) {
            if (file->getTileProperties(gids[i]).getInteger("pathinfo") != 0)
                way.emplace(i % file->getColumns(), file->getRows() - 1 - i / file->getColumns());
        }
        for (const engine::PropertyList& object : file->getObjectGroups().at(0).objects) {
            const std::string& type = object.getText("unittype");
            const int number = static_cast<int>(object.getInteger("type"));
            // Fences only accompany a creep, and an object numbered 0 cannot be told from others,
            // so neither takes part in the search.
            if (number == 0 || type == "creep_fence") continue;
            // An object belongs to the tile under its centre, except that a door keeps its own y.
            // The conversion to int cuts off the fraction: with tiles 32 wide, x 64 and width 32
            // give 80 / 32 = 2.5, which is column 2.
            const float x = object.getNumber("x") + object.getNumber("width") / 2;
            const float y = object.getNumber("y") + (type == "door" ? 0 : object.getNumber("height") / 2);
            const Tile tile(x / file->getTileSize().width, y / file->getTileSize().height);
            // On a repeated number the first object stays and the second is reported.
            EXPECT_TRUE(objects.try_emplace(number, Object{type, tile}).second) << "twice: " << number;
        }
    }

    /// By rising number.
    [[nodiscard]] std::vector<int> all(std::string_view type) const {
        std::vector<int> numbers;
        for (const auto& [number, object] : objects) {
            if (object.type == type) numbers.push_back(number);
        }
        return numbers;
    }

    /// What the hero can walk up to when he never gets past these. He pulls every lever that he finds.
    [[nodiscard]] Numbers reach(const Numbers& barred) const {
        // Levers and roadblocks are paired by position in rising order of their numbers: the first
        // lever opens the first roadblock.
        const std::vector<int> levers = all("organ"), blocks = all("roadblock");
        // Starts with every roadblock closed and walks again with those open whose levers were
        // found, until a round finds nothing new. Opening only ever adds objects, so this ends. A
        // barred roadblock stays closed even when its lever has been pulled, because closed starts
        // from barred.
        for (Numbers found;;) {
            Numbers closed = barred;
            for (std::size_t i = 0; i < blocks.size(); ++i) {
                if (!found.contains(levers.at(i))) closed.insert(blocks[i]);
            }
            Numbers more = walk(closed);
            if (more == found) return found;
            found = std::move(more);
        }
    }

    /// Whether all is found in the end, whichever door the hero spends his next key on.
    [[nodiscard]] bool opensUp(const Numbers& locked) const {
        const Numbers found = reach(locked);
        if (locked.empty()) return found.size() == objects.size();
        const auto isFound = [&](int number) { return found.contains(number); };
        const auto keys = std::ranges::count_if(all("pickup_key"), isFound);
        // Doors already opened have used up a key each. With three doors and two still locked, one
        // key is spent, so at least two must have been found, and one of the locked doors must be
        // within reach.
        if (keys <= std::ssize(all("door")) - std::ssize(locked) || std::ranges::none_of(locked, isFound))
            return false;
        // The player is free to choose, so every door in reach must lead to success; one out of
        // reach is no choice yet and passes. Each call has one locked door less, which bounds the
        // depth.
        return std::ranges::all_of(locked, [&](int door) {
            Numbers rest = locked;
            rest.erase(door);
            return !isFound(door) || opensUp(rest);
        });
    }

    engine::Ref<engine::MapFile> file;
    std::set<Tile> way;
    // The key is the object's "type" number, whereas Object::type holds its "unittype" text.
    std::map<int, Object> objects;

private:
    // Floods the way from the first camp. A closed object is itself found, but the tiles from
    // which it is touched lead no further.
    [[nodiscard]] Numbers walk(const Numbers& closed) const {
        const std::vector<int> gates = all("teleporter_bind");
        Numbers found;
        std::set<Tile> seen;
        for (std::vector<Tile> open{objects.at(all("camp").at(0)).tile}; !open.empty();) {
            const auto [x, y] = open.back();
            open.pop_back();
            if (!way.contains({x, y}) || !seen.emplace(x, y).second) continue;
            bool isStopped = false;
            for (const auto& [number, object] : objects) {
                // An object is met from its own tile and the eight around it.
                if (std::abs(object.tile.first - x) > 1 || std::abs(object.tile.second - y) > 1) continue;
                found.insert(number);
                isStopped |= closed.contains(number);
                // Gates are joined in pairs by rising number, and ^ 1 finds the partner: index 2
                // leads to 3 and 3 back to 2. An odd gate at the end would have no partner, and at
                // would throw.
                if (const auto gate = std::ranges::find(gates, number); gate != gates.end())
                    open.push_back(objects.at(gates.at((gate - gates.begin()) ^ 1)).tile);
            }
            if (!isStopped) open.insert(open.end(), {{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}});
        }
        return found;
    }
};

/// The objects that a map's task sends the hero to.
std::vector<int> goalsOf(const TaskConfig& task, const Survey& map) {
    // The chief is the creep with the highest number.
    if (task.getTaskType() == TaskKind::BeatChief) return {map.all("creep").back()};
    if (task.getTaskType() != TaskKind::HoldItems) return map.all("creep");
    // The first target names the pickup: a class called key would ask for pickup_key objects.
    return map.all(std::string("pickup_") + ClassType::Get(task.getTargets().at(0).getType())->name);
}

class PackagedMaps : public PackagedTables, public testing::WithParamInterface<int> {
protected:
    const Survey m_map{GetParam()};
    // The task is dereferenced at once, so each map id in the range needs one.
    const TaskConfig& m_task = *TaskConfigs::Instance()->getTaskByMap(GetParam());
};

TEST_P(PackagedMaps, CanBeExploredToTheEndWithTheirOwnKeys) {
    EXPECT_FALSE(m_map.file->getProperties().getText("skin").empty());
    for (const auto& [number, object] : m_map.objects) {
        EXPECT_TRUE(MapItemType::Get(object.type)) << object.type;
        EXPECT_TRUE(m_map.way.contains(object.tile)) << object.type << " would be moved to the way";
    }
    const std::vector<int> doors = m_map.all("door");
    EXPECT_EQ(m_map.all("pickup_key").size(), doors.size());
    EXPECT_NE(m_map.all("teleporter").size(), 1U) << "it leads nowhere";
    // Starts with all doors locked and no key spent.
    EXPECT_TRUE(m_map.opensUp({doors.begin(), doors.end()}));
}

TEST_P(PackagedMaps, HaveNoLeverOrObstacleThatCanBeIgnored) {
    const std::vector<int> levers = m_map.all("organ"), blocks = m_map.all("roadblock");
    ASSERT_EQ(levers.size(), blocks.size());
    for (const auto& [number, object] : m_map.objects) {
        if (object.type != "door" && object.type != "roadblock") continue;
        // Barring this one object for good must cost the hero something. If everything were still
        // found, there would be a way round it.
        EXPECT_LT(m_map.reach({number}).size(), m_map.objects.size()) << object.type << ' ' << number;
        // A door stops only steps up and down.
        const auto [x, y] = object.tile;
        // One column aside the hero still touches the door; two columns aside he would be clear of
        // it and could pass.
        EXPECT_FALSE(m_map.way.contains({x - 2, y}) || m_map.way.contains({x + 2, y})) << number;
    }
}

TEST_P(PackagedMaps, HoldWhatTheirTaskAsksFor) {
    // A signed size, so that it compares cleanly with the signed counts of the task.
    const auto goals = std::ssize(goalsOf(m_task, m_map));
    EXPECT_GT(goals, 0);
    if (m_task.getTaskType() == TaskKind::HoldItems) {
        EXPECT_EQ(goals, m_task.getTargets().at(0).getCount());
    } else if (m_task.getTaskType() == TaskKind::Kill) {
        // Three creeps are enough for a task of up to six kills.
        EXPECT_GE(2 * goals, m_task.getTargets().at(0).getCount()) << "each creep fields two";
    }
}

// The end of the range is excluded, so the ids run from 0 to 23.
INSTANTIATE_TEST_SUITE_P(All, PackagedMaps, testing::Range(0, kMaps));

using PackagedWorld = PackagedTables;

// The tutorial expects the next map to be open after each claim, and that takes every creep of this one.
TEST_F(PackagedWorld, LetsNoTaskOfTheTutorialEndBeforeItsMapIsCleared) {
    for (int id = 0; id < kTutorialMaps; ++id) {
        const Survey map(id);
        const TaskConfig& task = *TaskConfigs::Instance()->getTaskByMap(id);
        EXPECT_LE(map.all("creep").size(), 3U) << "too long for a lesson: " << id;
        // Such a task needs all creeps anyway and cannot end early.
        if (task.getTaskType() == TaskKind::ClearMap) continue;
        for (const int creep : map.all("creep")) {
            const Numbers found = map.reach({creep});
            // A goal that is the barred creep itself is reached but not beaten, so it does not
            // count as done. If all goals could be met without this creep, the task might be
            // claimed while it still stands.
            const auto isDone = [&](int goal) { return goal != creep && found.contains(goal); };
            EXPECT_FALSE(std::ranges::all_of(goalsOf(task, map), isDone)) << id << ": creep " << creep;
        }
    }
}

TEST_F(PackagedWorld, ShowsEveryKindOfObject) {
    std::set<std::string> types;
    std::set<std::string> facings;
    for (int id = 0; id < kMaps; ++id) {
        const Survey map(id);
        // Reads the raw objects, because Survey leaves out the fences that are checked here.
        for (const engine::PropertyList& object : map.file->getObjectGroups().at(0).objects) {
            // insert returns the stored text whether or not it is new, so the reference stays
            // valid.
            const std::string& type = *types.insert(object.getText("unittype")).first;
            if (type == "creep") {
                const auto gid = static_cast<std::uint32_t>(object.getInteger("gid"));
                facings.insert(map.file->getTileProperties(gid).getText("towards"));
            } else if (type == "creep_fence") {
                // A fence names its creep by the number under which Survey keeps it; an unknown
                // number makes at throw.
                EXPECT_EQ(map.objects.at(static_cast<int>(object.getInteger("creep_objid"))).type, "creep");
            } else if (type == "pickup_equipment") {
                const int look = static_cast<int>(object.getInteger("item"));
                EXPECT_TRUE(BattleConfigs::sharedConfigs()->getEquipLookConfig(look)) << look;
            }
        }
    }
    for (const char* type :
         {"camp", "pumpkin_store", "teleporter", "teleporter_bind", "organ", "roadblock", "door",
          "treasure_box", "npc_hero", "creep", "creep_fence", "pickup_gold", "pickup_zeus", "pickup_hp",
          "pickup_mana", "pickup_movepoint", "pickup_key", "pickup_equipment", "pickup_collection_apple"})
        EXPECT_TRUE(types.contains(type)) << type;
    EXPECT_EQ(facings.size(), 2U);
}

}  // namespace
