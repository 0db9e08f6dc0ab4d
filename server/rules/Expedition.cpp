/*
 * Handles one map for a player, normal or elite: the state of its objects, what lies there, the
 * armies that stand in the way and what a victory changes. enter chooses the map and the mode, and
 * the constructor that takes only the player picks both up again, so a map must have been entered
 * before. getArmy builds a recipe from the map, the enemy and the story, and leaves the drawing to
 * makeArmy. beat records the stars, reports the deeds and marks the map as done.
 */
#include "server/rules/Expedition.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Armies.h"
#include "server/rules/Drops.h"
#include "server/rules/MapPlan.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Purse.h"

#include <algorithm>

namespace {

constexpr int kEliteLevels = 4;
constexpr StoryChief kStoryChiefs[] = {
    // Trolls alone, with nobody who shoots, are a weak army.
    {.map = 11, .type = &ClassType::oric_ice, .name = 1, .percent = 15},
    {.map = 15, .type = &ClassType::oric_none, .name = 3, .percent = 15},
    // The story's scene on this map plays the witch's animations.
    {.map = 22, .type = &ClassType::witch_none, .name = 4, .percent = 0},
    {.map = 23, .type = &ClassType::witch_none, .name = 4, .percent = -10},
};

MapList& listOf(Player& player, bool isElite) {
    return isElite ? player.maps.elite : player.maps.normal;
}

int currentMap(Player& player, bool isElite) {
    const int map = listOf(player, isElite).current.id;
    // A negative id means that no map has been entered in this mode.
    require(map >= 0, Error::NotNow);
    return map;
}

/// In percent of a player's army. The first maps are for one who has only the tutorial's soldiers.
int strengthOf(int map, bool isChief, bool isElite) {
    // The first term rules up to map 3 (45), the second from map 4 (48) on, and from map 15 the
    // limit of 70 holds. A chief on a late elite map thus has 70 + 15 + 25 = 110.
    return std::min({30 + 5 * map, 40 + 2 * map, 70}) + (isChief ? 15 : 0) + (isElite ? 25 : 0);
}

/// Each creep's share of what the map's task wants killed, so that one round is enough.
Rewards quarryOf(int map, int creeps) {
    const TaskConfig* task = TaskConfigs::Instance()->getTaskByMap(map);
    if (!task || task->getTaskType() != TaskKind::Kill) return {};
    // Shares are rounded up to cover the target: 10 wanted from 4 creeps make (10 + 3) / 4 = 3
    // each. No share is below 2. The number of creeps must not be 0, which getArmy ensures by
    // checking first that the enemy is a creep.
    Rewards quarry;
    for (const Reward& target : task->getTargets())
        quarry.emplace_back(target.getType(), std::max((target.getCount() + creeps - 1) / creeps, 2));
    return quarry;
}

}  // namespace

Expedition::Expedition(Player& player)
    : Expedition(player, currentMap(player, player.maps.mode != 0), player.maps.mode != 0) {}

Expedition::Expedition(Player& player, int map, bool isElite)
    : m_player(player),
      m_isElite(isElite),
      m_map(map),
      m_plan(MapPlan::of(map)),
      m_progress((isElite ? player.hidden.eliteMaps : player.hidden.maps)[map]) {}

bool Expedition::enter(Player& player, int map, bool isElite) {
    MapList& maps = listOf(player, isElite);
    // Comes before any change, so a refusal leaves the player on his former map and mode.
    require(maps.open.contains(map), Error::NotNow);
    player.maps.mode = isElite ? 1 : 0;
    maps.current.id = map;
    // True only when the map was still unseen, so a second visit gives false.
    return maps.unseen.erase(map) > 0;
}

int Expedition::getLevel() const {
    const int openLevel = Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(m_map);
    // A map that opens at level 6 has level 6, and 10 on elite, unless the last level is lower.
    return std::min(openLevel + (m_isElite ? kEliteLevels : 0), lastLevel());
}

const MapObject& Expedition::getObject(int number) const {
    require(m_plan.getObjects().contains(number), Error::NotFound);
    return m_plan.getObjects().at(number);
}

int Expedition::getState(int number) const {
    const MapObject& object = getObject(number);
    // What has been recorded goes before the plan; the rest only gives the state of an untouched
    // object.
    if (m_progress.objects.contains(number)) return m_progress.objects.at(number);
    if (object.type != &MapItemType::roadblock) return object.item;
    // Nobody could open one without a lever.
    const auto isItsLever = [number](const auto& lever) { return lever.second == number; };
    // A roadblock with a lever starts at 0, shut; one without starts at 1, open.
    return std::ranges::any_of(m_plan.getLevers(), isItsLever) ? 0 : 1;
}

void Expedition::setState(int number, int state) {
    m_progress.objects[number] = state;
}

Reward Expedition::getPickup(int number) const {
    const MapObject& object = getObject(number);
    const MapItemType* type = object.type;
    require(type->kind == MapItemType::pickup, Error::NotFound);
    // The level includes the elite bonus: level 6 gives 300 coins, level 10 gives 500.
    if (type == &MapItemType::pickup_gold) return {ClassType::coin.id, 50 * getLevel()};
    if (type == &MapItemType::pickup_zeus) return {ClassType::zeus.id, 5};
    if (type == &MapItemType::pickup_movepoint) return {ClassType::eng.id, 12};
    if (type == &MapItemType::pickup_hp) return {ClassType::heroitem_red.id, 1};
    if (type == &MapItemType::pickup_mana) return {ClassType::heroitem_blue.id, 1};
    if (type == &MapItemType::pickup_key) return {ClassType::portkeys.id, 1};
    // What is collected has the id of its pickup's type.
    return {type == &MapItemType::pickup_equipment ? object.item : type->id, 1};
}

Reward Expedition::drawDrop(Dice& dice) const {
    return drawLoot(mapDrops(m_player.hero.type, m_map, m_isElite), m_isElite ? 2 : 1, dice);
}

Rows Expedition::getArmy(int enemy) const {
    // Also refuses an unknown number, since getLeader looks the object up first.
    const std::optional<UserRecord> leader = getLeader(enemy);
    const bool isChief = enemy == m_plan.getChief();
    // The seed is fixed for each enemy, so asking again before or after the fight draws the same
    // soldiers. Map 11 with enemy 3 gives 1103; enemy numbers below 100 keep the seeds of
    // different maps apart.
    ArmyRecipe recipe{
        .level = getLevel(), .seed = 100 * m_map + enemy, .percent = strengthOf(m_map, isChief, m_isElite)};
    if (leader) {
        recipe.heroType = leader->heroType;
        return makeArmy(recipe);
    }
    // Whoever is neither a hero nor a creep is no enemy. Only creeps carry the task's quarry, as
    // led armies have returned above.
    require(getObject(enemy).type == &MapItemType::creep, Error::NotFound);
    recipe.core = quarryOf(m_map, static_cast<int>(m_plan.findAll(MapItemType::creep).size()));
    if (const StoryChief* chief = isChief ? getStoryChief() : nullptr) {
        // Comes on top of the chief's usual bonus: on map 11 it makes 62 + 15 + 15 = 92, on map 23
        // it makes 70 + 15 - 10 = 75.
        recipe.percent += chief->percent;
        // A map shows the hero of an army, or else any of its soldiers: so a troll brings his like only.
        if (chief->type->isHero())
            recipe.core.emplace_back(chief->type->id, 1);
        else
            recipe.classes = {chief->type->id};
    }
    return makeArmy(recipe);
}

const StoryChief* Expedition::getStoryChief() const {
    const auto* chief = std::ranges::find(kStoryChiefs, m_map, &StoryChief::map);
    return chief == std::end(kStoryChiefs) ? nullptr : chief;
}

std::optional<UserRecord> Expedition::getLeader(int enemy) const {
    // The empty result is how getArmy tells creeps from an army with a hero.
    if (getObject(enemy).type != &MapItemType::npc_hero) return std::nullopt;
    return describeWanderer(m_player, m_map + enemy, getLevel());
}

int& Expedition::fightsToday(int enemy) const {
    TodaysMarks& today = m_player.hidden.today;
    // The caller gets the counter itself and can raise it in place; normal and elite fights count
    // apart.
    return (m_isElite ? today.eliteMapFights : today.mapFights)[m_map][enemy];
}

void Expedition::beat(int enemy, int stars) {
    // Stars only rise: 3 after 1 report a gain of 2, and a poorer repeat changes nothing. The old
    // state must be read before setState replaces it.
    if (const int gained = stars - getState(enemy); gained > 0) {
        setState(enemy, stars);
        report(Deed::GainStars, gained);
    }
    // Reported at each call for the chief, with or without new stars.
    if (enemy == m_plan.getChief()) report(Deed::BeatChief);
    // Must follow setState, as it reads the new stars. The map is done once each creep has at
    // least one; heroes on it do not count.
    if (getLeastStars() > 0) listOf(m_player, m_isElite).done.insert(m_map);
}

void Expedition::report(Deed deed, int count, int subject) const {
    ::report(m_player, deed, count, subject, m_isElite ? -1 : m_map);
}

int Expedition::getLeastStars() const {
    // The start value stands when a map has no creeps, which then passes as fully starred.
    int least = kMostStars;
    for (const int creep : m_plan.findAll(MapItemType::creep))
        least = std::min(least, getState(creep));
    return least;
}
