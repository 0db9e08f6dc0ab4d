#pragma once

#include "Classes/configs/SpellAbility.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class ClassType;
class GlobalType;
struct SpellKind;
struct UnitBattleData;

namespace Json {
class Value;
}

/// A spell of the heroes: how it is cast, what each of its levels does, and what the levels cost.
///
/// What the numbers of a level mean is up to the sort of spell; see SpellKind.
class SpellConfig {
public:
    /// What the spell does at one level. A number that the spell has no use for is 0.
    struct LevelConfig {
        float range = 0;  ///< grid cells
        float mana = 0;
        float value = 0;     ///< what it means is the spell's own business: damage, a share, seconds, ...
        float duration = 0;  ///< seconds
        float attach = 0;    ///< the spell's second value
        int summonLevel = 0;
        std::vector<SpellAbility> abilities;  ///< every number of the level, ordered by its key in the file
    };

    /// What it takes to learn one level.
    struct OpenConf {
        int playerLevel = 0;
        int cost = 0;
        ClassType* book = nullptr;
        int bookCount = 0;
    };

    /// A spell without levels. `summoned` is whom it calls to the battlefield, or null.
    SpellConfig(int id, const SpellKind& kind, ClassType* summoned)
        : m_id{id}, m_kind{kind}, m_summoned{summoned} {}

    /// Reads the spell's record from the list of one hero: the hero's index, or -1 for everybody's list. A
    /// spell that stands in several lists is read again for each.
    void loadConfig(const Json::Value& record, int heroIndex);

    [[nodiscard]] int getId() const { return m_id; }
    [[nodiscard]] float getCoolDown() const { return m_coolDown; }  ///< seconds
    [[nodiscard]] float getDuration() const { return m_duration; }  ///< seconds that the hero is busy casting
    [[nodiscard]] float getTiming() const {
        return m_timing;
    }  ///< seconds from the cast until it takes effect
    [[nodiscard]] bool isForSelf() const { return m_forSelf; }  ///< meant for the hero's own army
    [[nodiscard]] bool isControl() const { return m_control; }  ///< keeps enemies from acting
    /// The hero whose own skill it is, or null.
    [[nodiscard]] GlobalType* getHeroType() const;
    /// Whom the spell calls to the battlefield, or null.
    [[nodiscard]] ClassType* getSummonedClass() const { return m_summoned; }

    /// The whole launch code; its tens are the launch type.
    [[nodiscard]] int getLaunchCode() const { return m_launchCode; }
    [[nodiscard]] int getLaunchType() const {
        return static_cast<int>(static_cast<unsigned>(m_launchCode) / 10);
    }
    [[nodiscard]] bool isTap() const { return getLaunchType() == 0; }
    [[nodiscard]] bool isDrag() const { return getLaunchType() == 1; }
    [[nodiscard]] bool isPassive() const { return getLaunchType() == 2; }  ///< works without being cast
    [[nodiscard]] bool is2Unit() const { return m_launchCode == 10 || isTap(); }

    /// The numbers of a level, counted from 0, or null: levels come from other players.
    [[nodiscard]] const LevelConfig* getLevelConfig(int level) const;
    /// 0 for a level that does not exist.
    [[nodiscard]] float getRange(int level) const;

    /// How many levels can be learnt.
    [[nodiscard]] int getLevelSize() const { return static_cast<int>(m_openConfs.size()); }
    /// The player level that opens the spell; 0 when it has no levels.
    [[nodiscard]] int getOpenLevel() const;
    /// The highest spell level that is open to a player of this level, or -1.
    [[nodiscard]] int getOpenLevel(int playerLevel) const;
    /// Whether reaching this player level opens one of the spell's levels.
    [[nodiscard]] bool isOpenLevel(int playerLevel) const;
    /// The player level that opens a spell level; out of reach for one that does not exist.
    [[nodiscard]] int getNextOpenLevel(int level) const;
    /// What the levels from `from` to `to` cost together, both included.
    [[nodiscard]] int getOpenCost(int to, int from) const;
    /// The item id of the book that a level takes, or 0.
    [[nodiscard]] int getBookType(int level) const;
    [[nodiscard]] int getBookNum(int level) const;
    [[nodiscard]] bool isSell() const { return m_sell; }

    /// Puts the numbers of a level into the spell's description. `equipment` is what the hero's equipment
    /// adds, `hero` are the hero's full stats.
    [[nodiscard]] std::string fillDescription(int level, const std::string& description,
                                              const UnitBattleData& equipment,
                                              const UnitBattleData& hero) const;
    /// One line about a single number of a level; empty when the spell has nothing to say about it.
    [[nodiscard]] std::string getAbilityInfo(const SpellAbility& ability) const;

    /// Every skill book's item id, with the index of the hero who can use it; -1 is for everybody.
    static std::map<int, int> _bookTypes;
    /// The spells that a book improves.
    static std::map<int, std::set<int>> _book2spell;

private:
    void loadOpenConfs(const Json::Value& levels, int heroIndex);
    void loadLevelConfigs(const Json::Value& levels);
    [[nodiscard]] const OpenConf* openConf(int level) const;

    int m_id;
    const SpellKind& m_kind;
    ClassType* m_summoned;
    float m_coolDown = 0;
    float m_duration = 0;
    float m_timing = 0;
    int m_launchCode = 0;
    bool m_sell = false;
    bool m_forSelf = false;
    bool m_control = false;
    std::vector<LevelConfig> m_levelConfigs;
    std::vector<OpenConf> m_openConfs;
};
