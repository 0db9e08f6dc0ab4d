/*
 * Keeps the state of the map being explored, and in a file per player the hero's tile and the
 * marks of what has been explained. `fromJson` takes map id and type first, because they select
 * the hero's place in that file; `initGeo` turns the tile into a point, and `placeHero` corrects
 * it once the grid knows where one can walk. `refresh` shares only `readStates` with entering, so
 * the hero, grid and fog stay as they are. Moves change the cache in memory and reach the file
 * with the next `save`.
 */
#include "Classes/data/MapPvEData.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/WarFogData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"

#include <algorithm>

namespace {

constexpr char kGuideData[] = "guide_data";
constexpr unsigned kAllGuided = 0xffff;

/// The kinds of objects that are explained, in the order in which they are.
const MapItemType* const kGuides[] = {
    &MapItemType::camp,         &MapItemType::pickup_collection_apple,
    &MapItemType::creep,        &MapItemType::guide_minimap,
    &MapItemType::end_point,    &MapItemType::roadblock,
    &MapItemType::organ,        &MapItemType::door,
    &MapItemType::teleporter,   &MapItemType::teleporter_bind,
    &MapItemType::treasure_box,
};

std::string position2Str(IntPoint tile) {
    return HString::format("%d,%d", tile.x, tile.y);
}

IntPoint parsePosition(const std::string& text) {
    // "12,7" gives {12, 7}; without a comma y is 0. The first conversion gets the whole text and
    // relies on stopping at the comma.
    const std::size_t comma = text.find(',');
    return {HString(text).to<int>(),
            comma == std::string::npos ? 0 : HString(text.substr(comma + 1)).to<int>()};
}

/// What belongs to the map lies in "data" or beside it. Null when it is in neither.
const Json::Value* findMember(const Json::Value& answer, const char* key) {
    // "data" is asked first, so its value wins when the key is in both places.
    const Json::Value* value = JsonUtil::find(JsonUtil::member(answer, "data"), key);
    return value ? value : JsonUtil::find(answer, key);
}

bool isTrue(const Json::Value& answer, const char* key) {
    // Prefers "data" in the same way as `findMember`, and is false when the key is in neither.
    const Json::Value& data = JsonUtil::member(answer, "data");
    return JsonUtil::GetWithDefault(JsonUtil::find(data, key) ? data : answer, key, false);
}

std::map<int, int> readNumbers(const Json::Value& json) {
    std::map<int, int> numbers;
    // JSON keys are text, so {"7": 3} becomes 7 → 3. Anything but an object gives an empty map.
    if (!json.isObject()) return numbers;
    for (auto member = json.begin(); member != json.end(); ++member)
        numbers[HString(member.name()).to<int>()] = JsonUtil::asInt(*member);
    return numbers;
}

}  // namespace

MapPvEData& MapPvEData::instance() {
    static MapPvEData shared;
    return shared;
}

void MapPvEData::loadFromFile(unsigned uid) {
    // Has to come first: it replaces the whole object, and a uid or cache set before it would be
    // lost.
    reset();
    m_uid = uid;
    m_cache = m_file.load(uid);
    // Needs the loaded cache, from which it carries over the marks made so far.
    initGuideData();
}

void MapPvEData::getReqEnterCurMap(Json::Value& body) {
    const MapsIdInfo& maps = DataManager::SharedManager().getMapIdInfo();
    // `getCurMapId` chooses its list by this same type, so both members speak of one map.
    JsonUtil::makeObject(body)["t"] = maps.getCurType();
    body["id"] = maps.getCurMapId();
}

void MapPvEData::fromJson(const Json::Value& answer) {
    const Json::Value& data = JsonUtil::member(answer, "data");
    m_isFirst = isTrue(answer, "first");
    m_mapType = JsonUtil::GetWithDefault(answer, "t", 0);
    m_mapId = JsonUtil::GetWithDefault(data, "id", 0);

    const std::string lastPlace = JsonUtil::GetWithDefault<std::string>(data, "lastp", "");
    // Relies on the map id and type set above. A map without a saved place gets a new null entry
    // here, which the next line takes for a new place.
    Json::Value& place = openHeroPlace();
    const bool isNewPlace = !place.isString() || isTrue(answer, "reload");
    // The saved tile wins unless there is none or the server asks for a reload. With "5,8" saved
    // and "3,4" from the server, the hero starts at 5,8 and 3,4 remains as the fallback for
    // `placeHero`; with "reload" both are 3,4.
    if (isNewPlace) place = lastPlace;
    m_heroTile = parsePosition(place.asString());
    m_lastTile = lastPlace.empty() ? m_heroTile : parsePosition(lastPlace);
    if (const Json::Value* begin = findMember(answer, "initp"))
        m_initTile = parsePosition(JsonUtil::valueString(*begin));

    readStates(answer);
    if (isNewPlace) save();
}

void MapPvEData::refresh(const Json::Value& answer) {
    readStates(answer);
    DataChanges::note();
    EventUtil::postEvent(Msg_Refreshed);
}

void MapPvEData::readStates(const Json::Value& answer) {
    m_isDone = isTrue(answer, "done");
    const Json::Value* states = findMember(answer, "states");
    // An answer without states clears them, whereas teleporters, creeps, heroes of the story and
    // rewards keep their last value when their key is missing.
    m_unitStates = states ? readNumbers(*states) : std::map<int, int>();
    if (const Json::Value* teleporters = findMember(answer, "tele_map"))
        m_teleporters = readNumbers(*teleporters);
    if (const Json::Value* creeps = findMember(answer, "creep")) readCreeps(*creeps);
    if (const Json::Value* npcs = findMember(answer, "npc_infos")) readNpcs(*npcs);
    // Comes after the states, creeps and npcs, since it reads all three.
    countCreeps();

    m_endRewardTaken = isTrue(answer, "rew_end");
    if (const Json::Value* rewards = findMember(answer, "end_rew"))
        m_endRewards = Reward::getVectorFromJson<Reward>(*rewards);
    m_starRewardTaken = isTrue(answer, "rew_star");
    if (const Json::Value* rewards = findMember(answer, "star_rew"))
        m_starRewards = Reward::getVectorFromJson<Reward>(*rewards);
}

Json::Value& MapPvEData::openHeroPlace() {
    // Map 12 of type 0 has its place under "12" and "herop"; any other type uses "herop2". The
    // reference leads into `m_cache` and must not be kept beyond a change of it.
    return JsonUtil::openObject(m_cache, std::to_string(m_mapId))[m_mapType == 0 ? "herop" : "herop2"];
}

void MapPvEData::readCreeps(const Json::Value& creeps) {
    m_creepInfos.clear();
    // Checked after the clearing, so something that is no object leaves no creeps rather than the
    // old ones.
    if (!creeps.isObject()) return;
    for (auto creep = creeps.begin(); creep != creeps.end(); ++creep) {
        const int id = HString(creep.name()).to<int>();
        const auto info = std::make_shared<EnemyItemData>(id);
        info->fromJson(*creep);
        // A new record each time: whoever still holds the previous one keeps it unchanged.
        m_creepInfos[id] = info;
    }
}

void MapPvEData::readNpcs(const Json::Value& npcs) {
    m_npcs.clear();
    if (!npcs.isObject()) return;
    for (auto npc = npcs.begin(); npc != npcs.end(); ++npc) {
        m_npcs[HString(npc.name()).to<int>()] = {UserAccount::create(*npc),
                                                 JsonUtil::AsVector<int>(JsonUtil::member(*npc, "eq_l"))};
    }
}

void MapPvEData::countCreeps() {
    constexpr int kMostStars = 3;
    // Counted afresh on each reading; `setUnitState` does not touch these totals. A creep with 2
    // stars, one with state 0 and a hero of the story give 2 creeps, 1 defeated, and 2 of 6 stars.
    m_creepsDefeated = m_creeps = m_starsWon = m_stars = 0;
    for (const auto& [id, creep] : m_creepInfos) {
        creep->setIsNPC(m_npcs.contains(id));
        // Heroes of the story appear among the creeps too, but have no stars to win.
        if (creep->getIsNPC()) continue;
        // The state comes from the server or `setUnitState` and may be outside the range: 5 counts
        // as 3, a negative one as 0. Without the clamp the stars won could exceed the total.
        const int stars = std::clamp(getUnitState(id), 0, kMostStars);
        ++m_creeps;
        m_stars += kMostStars;
        m_starsWon += stars;
        if (stars > 0) ++m_creepsDefeated;
    }
}

void MapPvEData::initGeo(engine::Size mapSize, engine::Size tileSize, engine::Size contentSize) {
    m_geo = std::make_shared<MapGeo>(mapSize, tileSize, contentSize);
    // Set directly instead of through `setHeroPos`, so that no event is posted and the saved place
    // stays untouched.
    m_heroPos = m_geo->getTileCentre(m_heroTile);
    // Takes the map id and type from `fromJson` and the uid from `loadFromFile`, which therefore
    // both have to come before.
    m_fog = std::make_shared<WarFogData>(m_mapId, m_mapType != 0, m_uid, m_geo);
}

void MapPvEData::placeHero() {
    // Has to wait for the path flags: on a new grid no tile can be walked on, and the hero would
    // lose even a good place. The move goes through `setHeroVPos`, so it posts the event and
    // changes the cache.
    if (m_geo && !m_geo->getPathFlag(m_heroTile.x, m_heroTile.y)) setHeroVPos(m_lastTile);
}

int MapPvEData::getUnitState(int id) const {
    const auto state = m_unitStates.find(id);
    return state == m_unitStates.end() ? 0 : state->second;
}

std::shared_ptr<EnemyItemData> MapPvEData::getCreepInfo(int id) const {
    const auto creep = m_creepInfos.find(id);
    return creep == m_creepInfos.end() ? nullptr : creep->second;
}

ClassType* MapPvEData::getNpcHeroType(int id) const {
    const auto npc = m_npcs.find(id);
    return npc == m_npcs.end() ? nullptr : npc->second.user->getHeroClassType();
}

std::string MapPvEData::getNpcHeroName(int id) const {
    const auto npc = m_npcs.find(id);
    return npc == m_npcs.end() ? std::string() : npc->second.user->getName();
}

std::vector<int> MapPvEData::getNpcHeroEquips(int id) const {
    const auto npc = m_npcs.find(id);
    return npc == m_npcs.end() ? std::vector<int>() : npc->second.equips;
}

// --- The hero ---

void MapPvEData::setHeroPos(engine::Point point) {
    // Without a grid a point cannot be turned into a tile, so the call does nothing and posts
    // nothing.
    if (!m_geo) return;
    m_heroPos = point;
    m_heroTile = m_geo->points2map(point);
    // Kept as "x,y", the form that `parsePosition` reads when the map is entered again.
    openHeroPlace() = position2Str(m_heroTile);
    EventUtil::postEvent(Msg_HeroPos);
}

void MapPvEData::setHeroVPos(IntPoint tile) {
    if (m_geo) setHeroPos(m_geo->getTileCentre(tile));
}

// --- Explanations ---

void MapPvEData::initGuideData() {
    // Built aside because `getGuided` still reads the old marks from the cache. Putting it in
    // place afterwards drops kinds that are no longer in the table and turns an old `true` into a
    // number.
    Json::Value guides(Json::objectValue);
    for (const MapItemType* kind : kGuides)
        guides[std::to_string(kind->id)] = static_cast<int>(getGuided(kind->id));
    JsonUtil::makeObject(m_cache)[kGuideData] = guides;
    save();
}

unsigned MapPvEData::getGuided(int kind) const {
    const Json::Value& guided = JsonUtil::member(JsonUtil::member(m_cache, kGuideData), std::to_string(kind));
    // The first versions knew only all or nothing.
    return guided.isBool() && guided.asBool() ? kAllGuided : static_cast<unsigned>(JsonUtil::asInt(guided));
}

void MapPvEData::setGuided(int kind, unsigned guided) {
    // Stored with a sign: mark 31 makes the number negative, and the cast in `getGuided` brings
    // the same bits back.
    JsonUtil::openObject(m_cache, kGuideData)[std::to_string(kind)] = static_cast<int>(guided);
    save();
}

bool MapPvEData::needGuide(int kind) const {
    // A kind in the table comes back as itself, one outside it as -1. Marks already set play no
    // part in the answer.
    return getFirstGuide({kind}) == kind;
}

bool MapPvEData::isItemGuided(int kind, int number) const {
    // The range is checked before the shift, which is undefined from 32 on. With marks 101 in
    // binary, number 2 gives true and number 1 false.
    return number >= 0 && number < 32 && (getGuided(kind) >> number & 1) != 0;
}

void MapPvEData::setItemGuided(int kind, int number) {
    // Adds to the marks there are: 001 in binary and number 2 give 101. A number outside the range
    // is ignored; otherwise the file is written at once.
    if (number >= 0 && number < 32) setGuided(kind, getGuided(kind) | 1U << number);
}

void MapPvEData::markAll(int kind) {
    setGuided(kind, kAllGuided);
}

int MapPvEData::getFirstGuide(const std::vector<int>& kinds) {
    // Walks the table and not the argument, so the table's order decides: asked for door and
    // creep, it gives the creep.
    for (const MapItemType* kind : kGuides)
        if (std::ranges::find(kinds, kind->id) != kinds.end()) return kind->id;
    return -1;
}
