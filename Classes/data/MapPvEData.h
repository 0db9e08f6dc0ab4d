#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/data/PlayerFile.h"
#include "Classes/map/IntPoint.h"
#include "engine/base/Geometry.h"

#include <json/value.h>
#include <map>
#include <memory>
#include <string>
#include <vector>

class ClassType;
class EnemyItemData;
class MapGeo;
class UserAccount;
class WarFogData;

/// The map that the player explores: what the server tells when he enters it, where his hero stands, and
/// which of the map's objects have been explained to him.
///
/// To enter a map, hand over the server's answer (`fromJson`), then the sizes of its file (`initGeo`), then
/// where one can walk (`getMapGeo()->setPathFlag`), and last call `placeHero`. Main thread only.
class MapPvEData {
public:
    /// Posted whenever the hero moves.
    static constexpr char Msg_HeroPos[] = "Msg_HeroPos";
    /// Posted when the server may know of changes that the map on the screen does not show.
    static constexpr char Msg_Outdated[] = "Msg_MapOutdated";
    /// Posted when it has told of them.
    static constexpr char Msg_Refreshed[] = "Msg_MapRefreshed";

    [[nodiscard]] static MapPvEData& instance();

    /// Takes up the player's file.
    void loadFromFile(unsigned uid);
    /// Forgets the player: the login board opens.
    void reset() { *this = {}; }
    /// Writes where the hero stands, and what has been explained.
    bool save() const { return m_file.save(m_cache); }

    // --- Entering ---

    /// Completes the request for the map on which the player is.
    static void getReqEnterCurMap(Json::Value& body);
    /// Takes the server's answer.
    void fromJson(const Json::Value& answer);
    /// Takes the answer to the same request for the map on the screen, on which the hero stays where he is.
    void refresh(const Json::Value& answer);
    /// Begins with a new grid, on which nobody can walk yet, and its fog. Screens that still show the last
    /// map keep theirs.
    void initGeo(engine::Size mapSize, engine::Size tileSize, engine::Size contentSize);
    /// Puts the hero where the server knows him, should the saved place be inside a wall.
    void placeHero();
    /// Null before the first map.
    [[nodiscard]] std::shared_ptr<MapGeo> getMapGeo() const { return m_geo; }
    [[nodiscard]] std::shared_ptr<WarFogData> getWarFogData() const { return m_fog; }

    // --- The map ---

    /// All is done that has to be done on it.
    [[nodiscard]] bool getIsDone() const { return m_isDone; }
    /// The player has never been here.
    [[nodiscard]] bool getIsFirst() const { return m_isFirst; }
    /// What it looks like: "forest", "snowfield", ... Told by its file, once that is loaded.
    [[nodiscard]] const std::string& getSkin() const { return m_skin; }
    void setSkin(const std::string& skin) { m_skin = skin; }
    /// Where the way begins.
    [[nodiscard]] IntPoint getInitVPos() const { return m_initTile; }

    /// What has happened to an object, by its id on the map: the stars won from a creep, 1 for an opened box;
    /// 0 for nothing.
    [[nodiscard]] int getUnitState(int id) const;
    void setUnitState(int id, int state) { m_unitStates[id] = state; }
    /// Where each teleporter leads.
    [[nodiscard]] const std::map<int, int>& getTeleporters() const { return m_teleporters; }

    // Null or empty when there is nobody with this id

    [[nodiscard]] std::shared_ptr<EnemyItemData> getCreepInfo(int id) const;
    [[nodiscard]] ClassType* getNpcHeroType(int id) const;
    [[nodiscard]] std::string getNpcHeroName(int id) const;
    /// Look ids.
    [[nodiscard]] std::vector<int> getNpcHeroEquips(int id) const;

    // The creeps and stars of the map when the player entered, and the rewards for having them all

    [[nodiscard]] int getCurCreepDefeated() const { return m_creepsDefeated; }
    [[nodiscard]] int getTotalCreepNum() const { return m_creeps; }
    [[nodiscard]] int getCurStarNum() const { return m_starsWon; }
    [[nodiscard]] int getTotalStarNum() const { return m_stars; }
    [[nodiscard]] const std::vector<Reward>& getEndRewList() const { return m_endRewards; }
    [[nodiscard]] bool getEndRewDone() const { return m_endRewardTaken; }
    void setEndRewDone(bool taken) { m_endRewardTaken = taken; }
    [[nodiscard]] const std::vector<Reward>& getStarRewList() const { return m_starRewards; }
    [[nodiscard]] bool getStarRewDone() const { return m_starRewardTaken; }
    void setStarRewDone(bool taken) { m_starRewardTaken = taken; }

    // --- The hero ---

    [[nodiscard]] engine::Point getHeroPos() const { return m_heroPos; }
    [[nodiscard]] IntPoint getHeroVPos() const { return m_heroTile; }
    /// Does not save: whoever ends a walk does.
    void setHeroPos(engine::Point point);
    /// The same with the centre of a tile.
    void setHeroVPos(IntPoint tile);

    // --- Explanations: for each kind of object (an id of `MapItemType`) 32 of them, numbered from 0 ---

    [[nodiscard]] bool needGuide(int kind) const;
    [[nodiscard]] bool isItemGuided(int kind, int number) const;
    void setItemGuided(int kind, int number);
    /// Nothing of this kind is explained any more.
    void markAll(int kind);
    /// Which of these kinds comes first; -1 when none is ever explained.
    [[nodiscard]] static int getFirstGuide(const std::vector<int>& kinds);

private:
    /// A hero of the story who stands on the map.
    struct MapNpcData {
        std::shared_ptr<UserAccount> user;
        std::vector<int> equips;
    };

    /// Where the file keeps the hero's tile on this map: each mode has its own.
    [[nodiscard]] Json::Value& openHeroPlace();
    void readStates(const Json::Value& answer);
    void readCreeps(const Json::Value& creeps);
    void readNpcs(const Json::Value& npcs);
    void countCreeps();
    /// Makes a record for every kind that is explained at all, and for no other.
    void initGuideData();
    [[nodiscard]] unsigned getGuided(int kind) const;
    void setGuided(int kind, unsigned guided);

    PlayerFile m_file{"map_pve_cache.json"};
    Json::Value m_cache{Json::objectValue};
    unsigned m_uid = 0;

    int m_mapId = 0;
    /// 0 for a normal map.
    int m_mapType = 0;
    bool m_isDone = false;
    bool m_isFirst = false;
    std::string m_skin = "common";
    IntPoint m_initTile;
    /// Where the server knows the hero.
    IntPoint m_lastTile;
    std::map<int, int> m_unitStates;
    std::map<int, int> m_teleporters;
    std::map<int, std::shared_ptr<EnemyItemData>> m_creepInfos;
    std::map<int, MapNpcData> m_npcs;

    int m_creepsDefeated = 0;
    int m_creeps = 0;
    int m_starsWon = 0;
    int m_stars = 0;
    std::vector<Reward> m_endRewards;
    bool m_endRewardTaken = false;
    std::vector<Reward> m_starRewards;
    bool m_starRewardTaken = false;

    std::shared_ptr<MapGeo> m_geo;
    std::shared_ptr<WarFogData> m_fog;
    IntPoint m_heroTile;
    engine::Point m_heroPos;
};
