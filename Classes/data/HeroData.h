#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/data/BattleItem.h"
#include "Classes/data/JsonSerializable.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

class ClassType;
class HeroEquipItem;
class HeroItemUIType;
class HeroSpellItem;
struct UnitBattleData;

/// How far the player has come in the mystery land.
struct MysteryLandData {
    int current = -1;  ///< the last place that he has passed; -1 for none
    int failed = 0;    ///< today
    int retryN = 0;    ///< how often the failures can still be wiped out
    std::vector<Reward> rewards;
};

/// The player's hero: energy, equipment, skills, and what he has achieved in the arena.
class HeroData : public JsonSerializable {
public:
    using Skills = std::vector<std::shared_ptr<HeroSpellItem>>;
    /// By slot: "helmet", "weapon", "cloth", "pants", "shoe", "decorate1", "decorate2".
    using Equipment = std::map<std::string, std::shared_ptr<HeroEquipItem>>;

    HeroData();
    ~HeroData() override;
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    /// The hero's place among the player's heroes, or -1.
    [[nodiscard]] int getHeroTypeID() const { return m_heroTypeId; }
    /// Null as long as none has been chosen.
    [[nodiscard]] ClassType* getHeroType() const;

    // --- Energy: grows by one each period, up to the player's limit ---

    [[nodiscard]] int getEng() const { return m_eng; }
    /// Counts what has grown since, and returns it.
    int updateGetEng();
    /// Seconds until the next point; 0 at the limit.
    [[nodiscard]] std::int64_t getNextEngWait() const;
    /// How often the player has bought energy.
    [[nodiscard]] int getEngExpandNum() const { return m_engExpandNum; }

    // --- Skills ---

    /// By slot; null where none is.
    [[nodiscard]] const Skills& getActiveSkills() const { return m_activeSkills; }
    /// Those in no slot, learned or not.
    [[nodiscard]] const Skills& getInactiveSkills() const { return m_inactiveSkills; }
    /// Everything that the hero can learn, and then what else he has learned.
    [[nodiscard]] const Skills& getAllSkill() const { return m_allSkills; }
    /// -1 for one that is not learned.
    [[nodiscard]] int getSkillLevel(int id) const;
    /// A slot is empty although a learned skill could fill it.
    [[nodiscard]] bool hasSkillNeedEquip() const;
    /// The hero has learned something that is open to all heroes.
    [[nodiscard]] bool isHavePublicSkills() const;
    /// (id, level)... of the filled slots, for armies.
    [[nodiscard]] std::vector<int> getSpellReplayData() const;

    // --- Equipment ---

    [[nodiscard]] const Equipment& getActiveEquips() const { return m_equipment; }
    /// Null when the slot is empty.
    [[nodiscard]] std::shared_ptr<HeroEquipItem> getActiveEquip(const std::string& slot) const;
    /// Whether that look is worn in a slot of the type.
    [[nodiscard]] bool hasExistActiveEquip(int lookId, const HeroItemUIType* type) const;
    /// How many pieces of a suit are worn.
    [[nodiscard]] int getActiveCountInGroup(int group) const;
    [[nodiscard]] bool isActivedEquipment(int id) const;
    /// The looks of all that is worn.
    [[nodiscard]] std::vector<int> getActiveEquipsID() const;
    /// The number of pieces, then type id and record of each, for armies.
    [[nodiscard]] std::vector<int> getEquipReplayData() const;
    /// The type that belongs to a slot's name, or null.
    [[nodiscard]] static HeroItemUIType* stringToType(const std::string& slot);

    /// What the equipment adds to the hero.
    [[nodiscard]] UnitBattleData getHeroEquipAttribute() const;
    /// The hero as he fights.
    [[nodiscard]] UnitBattleData getHeroBattleData() const;

    // --- Arena and mystery land ---

    [[nodiscard]] int getPvpNum() const { return m_pvpNum; }
    [[nodiscard]] int getPvpWin() const { return m_pvpWin; }
    [[nodiscard]] int getPvpWeekAtWin() const { return m_pvpWeekAtWin; }
    [[nodiscard]] int getPvpFreeNum() const { return m_pvpFreeNum; }
    [[nodiscard]] int getPvpScore() const { return m_pvpScore; }
    [[nodiscard]] const MysteryLandData& getMysteryLand() const { return m_mysteryLand; }

private:
    void readEquipment(const Json::Value& json);
    void readSkillLevels(const Json::Value& json);
    void readMysteryLand(const Json::Value& json);
    void collectSkill();

    int m_heroTypeId = -1;
    int m_eng = 0;
    std::int64_t m_engT;  ///< when the period began that runs now
    int m_engExpandNum = 0;

    std::vector<int> m_curSkills;  ///< by slot; 0 where none is
    std::map<int, int> m_skillLevels;
    Skills m_activeSkills;
    Skills m_inactiveSkills;
    Skills m_allSkills;
    DataRecord::Period m_skillPeriod;
    Equipment m_equipment;
    DataRecord::Period m_equipmentPeriod;

    int m_pvpNum = 0;
    int m_pvpWin = 0;
    int m_pvpWeekAtWin = 0;
    int m_pvpFreeNum = 0;
    int m_pvpScore = 0;
    MysteryLandData m_mysteryLand;
};
