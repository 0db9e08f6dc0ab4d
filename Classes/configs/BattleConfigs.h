#pragma once

#include "Classes/configs/BetterEnum.h"

#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

class AttackType;
class BattleLayout;
class ClassType;
class DefenceType;
class GlobalType;
class HeroItemUIType;
class RewardSourceType;
class SpellConfig;
class TutorialFormationConfig;
class UnitTaskFormationConfig;
struct ClassConfig;
struct ClassLevelConfig;
struct EquipLooksConfig;
struct HeroFaceConfig;
struct HeroRedBlueConfig;
struct RecruitLevelConfig;
struct SetBonusConfig;
struct ThrownConfig;
struct UnitConfig;

namespace Json {
class Value;
}

/// The tables of the battle and of the hero's screens.
///
/// The configuration loader hands each file's list of rows to its `load...` here: at start-up, and again when
/// a file is replaced at login, which refills the table. A row stays valid until the process ends, even when
/// its table has been replaced, so whoever holds a pointer to one may keep it.
///
/// Look-ups answer null, 0 or an empty list for what the files do not name. Main thread only.
class BattleConfigs {
public:
    static BattleConfigs* sharedConfigs();

    BattleConfigs();
    ~BattleConfigs();

    // Units

    [[nodiscard]] const UnitConfig* getUnitConfig(GlobalType* type) const;
    [[nodiscard]] const ClassConfig* getClassConfig(ClassType* type) const;
    /// Levels count from 0.
    [[nodiscard]] const ClassLevelConfig* getClassLevelConfig(ClassType* type, int level) const;
    [[nodiscard]] const RecruitLevelConfig* getRecruitLevelConfig(ClassType* type, int level) const;
    /// The factor by which an attack type hurts a defence type.
    [[nodiscard]] float getAttackToDefenceData(AttackType* attack, DefenceType* defence) const;
    [[nodiscard]] const ThrownConfig* getThrownConfig(ClassType* thrower) const;

    // Heroes

    /// Types 0 and 10 are the hero's own bottles of life and mana, 1 and 11 what dying enemies drop.
    [[nodiscard]] const HeroRedBlueConfig* getRedBlueConfig(int type) const;
    [[nodiscard]] const SpellConfig* getSpellConfig(int id) const;
    [[nodiscard]] const HeroFaceConfig* getHeroFaceConfig(GlobalType* hero, int index) const;
    /// What a hero gains by wearing a suit, in the order of the file.
    [[nodiscard]] const std::vector<const SetBonusConfig*>& getSetBonusConfigs(GlobalType* hero,
                                                                               int group) const;

    // Equipment. A look that no single hero owns is everybody's, and filed under `GlobalType::hero_none`.

    using Looks = std::vector<const EquipLooksConfig*>;
    [[nodiscard]] const EquipLooksConfig* getEquipLookConfig(int id) const;
    /// Every look of the hero's own, suit after suit.
    [[nodiscard]] Looks getHeroAllEquips(GlobalType* hero) const;
    /// The looks of one of the hero's suits, in the order of the file.
    [[nodiscard]] const Looks& getHeroSuitEquips(GlobalType* hero, int group) const;
    /// What the hero can forge: the looks of the hero's own and everybody's. None for a hero without own
    /// ones.
    [[nodiscard]] Looks getHeroEquips(GlobalType* hero) const;
    /// The same for one slot, in the order of their levels.
    [[nodiscard]] Looks getHeroEquipsByItemType(GlobalType* hero, HeroItemUIType* slot) const;
    /// The looks that a material serves.
    [[nodiscard]] const Looks& getMater2Equips(int material) const;
    /// Whether the hero can forge anything with the material.
    [[nodiscard]] bool isHeroMaters(GlobalType* hero, int material) const;
    /// The names of what a player with this hero and level can forge from the material, each with the mark
    /// that labels show as the item's icon, or else on a line of its own.
    [[nodiscard]] std::string getStringFromMater(int material, bool withIcon, GlobalType* hero,
                                                 int level) const;

    /// What each totem adds, by the id of its class.
    std::map<int, int> totemValues;
    /// The spells that a hero can learn, by the hero's index; -1 has those for everybody.
    std::map<int, std::vector<int>> heroSpellIds;
    /// The shares of life and attack with which summoned units fight.
    float summonGhostHp = 1;
    float summonGhostAp = 1;

    /// Where materials can be won: by item id and source, such as the ids of the maps that drop it.
    std::map<int, EnumMap<RewardSourceType, std::vector<int>>> rewardSources;
    /// Replaces `rewardSources` by what the server tells: {"item id": [[source id, value], ...], ...}.
    void initRewardSourceFromJson(const Json::Value& value);

    // Ready-made armies

    const std::unique_ptr<TutorialFormationConfig> tutorialFormation;
    /// The armies of the tasks that try out a class of units: everybody's, and those for each class of hero.
    const std::unique_ptr<UnitTaskFormationConfig> unitTaskFormation;
    EnumMap<ClassType, std::shared_ptr<UnitTaskFormationConfig>> heroUnitTaskFormations;
    /// Null for a hero without a tutorial.
    [[nodiscard]] std::shared_ptr<BattleLayout> getTutorialFormation(GlobalType* hero) const;

    // Loading; each takes the file's list of rows.

    void loadWarConfig(const Json::Value& rows);
    void loadAttackDefenceConfig(const Json::Value& rows);
    void loadWeaponConfigs(const Json::Value& rows);
    void loadRedblueConfig(const Json::Value& rows);
    void loadSpellConfig(const Json::Value& parameters, const Json::Value& groups);
    void loadEquipSkinConfig(const Json::Value& rows);
    void loadHeroFaceConfig(const Json::Value& rows);
    void loadTotemConfig(const Json::Value& rows);
    void loadSetBonusConfig(const Json::Value& rows);
    void loadTutorialFormationConfig(const Json::Value& groups);
    void loadUnitTaskFormationConfig(const Json::Value& groups);

private:
    /// Makes a row that stays.
    template <class Row>
    Row& keep(std::shared_ptr<Row> row = std::make_shared<Row>());
    void loadUnitConfig(const Json::Value& row);
    const ClassConfig& loadClassConfig(const Json::Value& row);
    void addHeroEquip(const EquipLooksConfig& look);

    std::vector<std::shared_ptr<const void>> m_rows;  ///< every row ever read
    EnumMap<GlobalType, const UnitConfig*> m_unitConfigs;
    EnumMap<ClassType, const ClassConfig*> m_classConfigs;
    EnumMap<AttackType, EnumMap<DefenceType, float>> m_attackDefence;
    EnumMap<ClassType, const ThrownConfig*> m_thrownConfigs;
    std::map<int, const HeroRedBlueConfig*> m_redBlueConfigs;
    std::map<int, const SpellConfig*> m_spellConfigs;
    std::map<int, const EquipLooksConfig*> m_equipLooks;
    EnumMap<GlobalType, std::map<int, Looks>> m_heroGroupEquips;           ///< by owner and suit
    EnumMap<GlobalType, EnumMap<HeroItemUIType, Looks>> m_heroSlotEquips;  ///< what can be forged
    std::map<int, Looks> m_materialEquips;
    EnumMap<GlobalType, std::set<int>> m_heroMaterials;
    EnumMap<GlobalType, std::vector<const HeroFaceConfig*>> m_heroFaces;
    EnumMap<GlobalType, std::map<int, std::vector<const SetBonusConfig*>>> m_setBonuses;
};
