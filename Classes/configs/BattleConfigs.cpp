/*
 * Turns the JSON tables for units, classes, spells, equipment, set bonuses and formations into
 * maps for quick lookup. A loader of row objects clears its maps, creates each row through `keep`,
 * which stores it in `m_rows`, and enters plain pointers to it in one or more maps. Most getters
 * read a map through `valueOf`, so an unknown key gives null, 0 or an empty list. Names and ids
 * are resolved to type objects during loading, and rows that name an unknown type are logged.
 */
#include "Classes/configs/BattleConfigs.h"

#include "Classes/configs/AttackType.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroFaceConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/HeroRedBlueConfig.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/configs/SetBonusConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/SpellKind.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "engine/base/Log.h"

#include <algorithm>

namespace {

std::string textOf(const Json::Value& row, std::string_view key) {
    return JsonUtil::GetWithDefault(row, key, std::string());
}

/// What a table holds for a key, or a neutral value.
template <class Map>
const typename Map::mapped_type& valueOf(const Map& map, const typename Map::key_type& key) {
    // A single static value, so a reference to it may be returned. It is value-initialised: null
    // for a pointer, 0 for a number, empty for a container. That lets calls be nested for a map of
    // maps, since an unknown outer key gives an empty inner map to search.
    static const typename Map::mapped_type none{};
    const auto found = map.find(key);
    return found == map.end() ? none : found->second;
}

void append(BattleConfigs::Looks& looks, const BattleConfigs::Looks& more) {
    looks.insert(looks.end(), more.begin(), more.end());
}

}  // namespace

BattleConfigs* BattleConfigs::sharedConfigs() {
    static BattleConfigs configs;
    return &configs;
}

BattleConfigs::BattleConfigs()
    : tutorialFormation(std::make_unique<TutorialFormationConfig>()),
      unitTaskFormation(std::make_unique<UnitTaskFormationConfig>()) {}
// Destroying a `unique_ptr` needs the complete type, so this stands here, where the headers of
// both formations are included.
BattleConfigs::~BattleConfigs() = default;

template <class Row>
Row& BattleConfigs::keep(std::shared_ptr<Row> row) {
    // The list shares ownership, which keeps the plain pointers in the maps valid after the local
    // one is gone. The loaders clear their maps but not this list, so a pointer handed out before
    // a reload still works and shows the old values.
    m_rows.push_back(row);
    return *row;
}

const UnitConfig* BattleConfigs::getUnitConfig(GlobalType* type) const {
    return valueOf(m_unitConfigs, type);
}

const ClassConfig* BattleConfigs::getClassConfig(ClassType* type) const {
    return valueOf(m_classConfigs, type);
}

const ClassLevelConfig* BattleConfigs::getClassLevelConfig(ClassType* type, int level) const {
    const ClassConfig* config = getClassConfig(type);
    return config ? config->getClassLevelConfig(level) : nullptr;
}

const RecruitLevelConfig* BattleConfigs::getRecruitLevelConfig(ClassType* type, int level) const {
    const ClassConfig* config = getClassConfig(type);
    return config ? config->getRecruitLevelConfig(level) : nullptr;
}

float BattleConfigs::getAttackToDefenceData(AttackType* attack, DefenceType* defence) const {
    // A pair that the table lacks gives 0, not a factor of 1.
    return valueOf(valueOf(m_attackDefence, attack), defence);
}

const ThrownConfig* BattleConfigs::getThrownConfig(ClassType* thrower) const {
    return valueOf(m_thrownConfigs, thrower);
}

const HeroRedBlueConfig* BattleConfigs::getRedBlueConfig(int type) const {
    return valueOf(m_redBlueConfigs, type);
}

const SpellConfig* BattleConfigs::getSpellConfig(int id) const {
    return valueOf(m_spellConfigs, id);
}

const HeroFaceConfig* BattleConfigs::getHeroFaceConfig(GlobalType* hero, int index) const {
    // `face` points at the list's entry, itself a pointer, and is null when there is no such
    // entry; hence the test before it is read.
    const HeroFaceConfig* const* face = rowAt(valueOf(m_heroFaces, hero), index);
    return face ? *face : nullptr;
}

const std::vector<const SetBonusConfig*>& BattleConfigs::getSetBonusConfigs(GlobalType* hero,
                                                                            int group) const {
    return valueOf(valueOf(m_setBonuses, hero), group);
}

const EquipLooksConfig* BattleConfigs::getEquipLookConfig(int id) const {
    return valueOf(m_equipLooks, id);
}

// Taken from the groups, so looks without an item id and those that cannot be forged are included;
// `getHeroEquips` leaves both out.
BattleConfigs::Looks BattleConfigs::getHeroAllEquips(GlobalType* hero) const {
    Looks looks;
    for (const auto& [group, suit] : valueOf(m_heroGroupEquips, hero))
        append(looks, suit);
    return looks;
}

const BattleConfigs::Looks& BattleConfigs::getHeroSuitEquips(GlobalType* hero, int group) const {
    return valueOf(valueOf(m_heroGroupEquips, hero), group);
}

BattleConfigs::Looks BattleConfigs::getHeroEquips(GlobalType* hero) const {
    Looks looks;
    for (const auto& [slot, own] : valueOf(m_heroSlotEquips, hero))
        append(looks, own);
    // Shared looks only add to a hero's own: a hero without any gets an empty list.
    if (looks.empty()) return looks;
    for (const auto& [slot, shared] : valueOf(m_heroSlotEquips, &GlobalType::hero_none))
        append(looks, shared);
    return looks;
}

BattleConfigs::Looks BattleConfigs::getHeroEquipsByItemType(GlobalType* hero, HeroItemUIType* slot) const {
    const auto& own = valueOf(m_heroSlotEquips, hero);
    if (own.empty()) return {};
    // A copy, because the shared looks are appended to it and the table must stay as it is.
    Looks looks = valueOf(own, slot);
    const auto& shared = valueOf(m_heroSlotEquips, &GlobalType::hero_none);
    if (shared.empty()) return looks;
    append(looks, valueOf(shared, slot));
    // Stable, so at equal levels the hero's own looks stay before the shared ones. Own levels 0
    // and 2 with shared levels 0 and 1 become own 0, shared 0, shared 1, own 2.
    std::stable_sort(looks.begin(), looks.end(),
                     [](const EquipLooksConfig* left, const EquipLooksConfig* right) {
                         return left->level < right->level;
                     });
    return looks;
}

const BattleConfigs::Looks& BattleConfigs::getMater2Equips(int material) const {
    return valueOf(m_materialEquips, material);
}

// Covers the shared looks too, as `addHeroEquip` enters their materials for each hero of
// `s_heroTypeArray`.
bool BattleConfigs::isHeroMaters(GlobalType* hero, int material) const {
    return valueOf(m_heroMaterials, hero).count(material) > 0;
}

std::string BattleConfigs::getStringFromMater(int material, bool withIcon, GlobalType* hero,
                                              int level) const {
    std::string text;
    for (const EquipLooksConfig* look : getMater2Equips(material)) {
        // The list of a material also holds looks without an item id and looks that are not
        // forged, so they are sorted out here. A look without a `heroType` suits whichever hero is
        // asked for.
        if (look->id == -1 || look->noForge || (look->heroType && look->heroType != hero)) continue;
        const std::vector<std::string> texts = LOC_STR_ARRAY("array_" + std::to_string(look->id));
        const std::string name = texts.empty() ? "" : texts.front();
        // Levels count from 0 but are shown from 1: a look of level 4 gets "(Lv.5)" while `level`
        // is below 4, and only its name from 4 on.
        text += level < look->level ? HString::format("%s(Lv.%d)", name, look->level + 1) : name;
        // The icon's tag takes the place of the line break, so names with icons follow each other
        // on one line.
        text += withIcon ? HString::format("{ui_item_%d}", look->id) : "\n";
    }
    return text;
}

void BattleConfigs::loadWarConfig(const Json::Value& rows) {
    // Both tables are cleared together, because the classes are nested in the rows of the units.
    m_unitConfigs.clear();
    m_classConfigs.clear();
    for (const Json::Value& row : rows) {
        if (JsonUtil::find(row, SPara::kType)) loadUnitConfig(row);
    }
}

void BattleConfigs::loadUnitConfig(const Json::Value& row) {
    UnitConfig& config = keep<UnitConfig>();
    // May be null. The classes below are read all the same, so they can be found even when their
    // unit cannot.
    config.unitType = GlobalType::Get(intOf(row, SPara::kType));
    config.width = limitedCount(intOf(row, SPara::kWidth));
    config.height = limitedCount(intOf(row, SPara::kHeight));
    config.attackTime = floatOf(row, "ak_t");
    config.attackTimings = JsonUtil::AsVector<double>(JsonUtil::member(row, "ak_timings"));
    config.redOdds = floatOf(row, "r_odd");
    config.blueOdds = floatOf(row, "b_odd");
    config.skeletonScale = JsonUtil::GetWithDefault(row, "s_scale", 1.0F);
    for (const Json::Value& classRow : JsonUtil::member(row, "classes")) {
        // The address stays good because `keep` owns the class. A class with an unknown id is also
        // listed here, with a null `classType`, although `getClassConfig` cannot find it.
        if (JsonUtil::find(classRow, SPara::kType)) config.classes.push_back(&loadClassConfig(classRow));
    }

    // The first row of a kind counts, and so does the first row of a class.
    if (config.unitType) {
        m_unitConfigs.emplace(config.unitType, &config);
    } else {
        engine::Log::line("warconfig.conf: there is no unit kind %d (key \"t\")", intOf(row, SPara::kType));
    }
}

const ClassConfig& BattleConfigs::loadClassConfig(const Json::Value& row) {
    ClassConfig& config = keep<ClassConfig>();
    config.classType = ClassType::Get(intOf(row, SPara::kType));
    config.attackType = AttackType::Get(textOf(row, SPara::kAttackType));
    config.defenceType = DefenceType::Get(textOf(row, SPara::kDefenceType));
    for (const Json::Value& level : JsonUtil::member(row, "r_l")) {
        config.recruitLevels.push_back({.openCoin = intOf(level, SPara::kOpenCoin),
                                        .openTime = intOf(level, SPara::kOpenTime),
                                        .openRuby = intOf(level, SPara::kOpenRuby),
                                        .population = limitedCount(intOf(level, SPara::kPopu)),
                                        .recruitCoin = intOf(level, SPara::kRecruitCoin),
                                        .recruitTime = intOf(level, SPara::kRecruitTime),
                                        .classType = config.classType});
    }
    for (const Json::Value& level : JsonUtil::member(row, "c_l")) {
        config.levels.push_back({.hp = intOf(level, SPara::kHp),
                                 .mp = intOf(level, SPara::kMp),
                                 .ap = intOf(level, SPara::kAttackPoint),
                                 .dp = intOf(level, SPara::kDefencePoint),
                                 .rangeX = floatOf(level, SPara::kRangeX),
                                 .rangeY = floatOf(level, SPara::kRangeY),
                                 .crt = floatOf(level, SPara::kCritical),
                                 .mspd = floatOf(level, SPara::kMoveSpeed),
                                 .aspd = floatOf(level, SPara::kAttackSpeed)});
    }

    if (config.classType) {
        // A second row for the same class does not replace the first here, but the unit that it
        // came with still points at the second.
        m_classConfigs.emplace(config.classType, &config);
    } else {
        engine::Log::line("warconfig.conf: there is no class %d (key \"t\")", intOf(row, SPara::kType));
    }
    return config;
}

void BattleConfigs::loadAttackDefenceConfig(const Json::Value& rows) {
    m_attackDefence.clear();
    // Row and column are the types in the order in which they were registered.
    int row = 0;
    for (AttackType* attack : *AttackType::s_enums) {
        // Factors are found by position alone: the third registered attack type reads the third
        // list, and the second number in it belongs to the second registered defence type. A type
        // added in the middle shifts all that follow, so the file has to change with it.
        const Json::Value& factors = JsonUtil::element(rows, row++);
        int column = 0;
        for (DefenceType* defence : *DefenceType::s_enums) {
            m_attackDefence[attack][defence] =
                static_cast<float>(JsonUtil::asDouble(JsonUtil::element(factors, column++)));
        }
    }
}

void BattleConfigs::loadWeaponConfigs(const Json::Value& rows) {
    m_thrownConfigs.clear();
    for (const Json::Value& row : rows) {
        const std::string name = textOf(row, SPara::kType);
        ClassType* const thrower = ClassType::Get(name);
        // Tested before `keep`, so a row for an unknown class adds nothing to `m_rows`.
        if (!thrower) {
            engine::Log::line("weapon.conf: there is no class \"%s\" (key \"t\")", name.c_str());
            continue;
        }
        ThrownConfig& config = keep<ThrownConfig>();
        config.classType = thrower;
        config.speed = floatOf(row, SPara::kSpeed);
        for (const Json::Value& offset : JsonUtil::member(row, SPara::kOffsetList)) {
            config.offsets.push_back({floatOf(offset, SPara::kX), floatOf(offset, SPara::kY)});
        }
        // Assignment lets the last row of a class win, whereas for units and classes the first one
        // counts.
        m_thrownConfigs[thrower] = &config;
    }
}

void BattleConfigs::loadRedblueConfig(const Json::Value& rows) {
    m_redBlueConfigs.clear();
    for (const Json::Value& row : rows) {
        HeroRedBlueConfig& config = keep<HeroRedBlueConfig>();
        // A row without a type is filed under 0. When a type comes twice, the last row counts.
        config.type = JsonUtil::GetWithDefault(row, SPara::kType, 0);
        config.value = floatOf(row, SPara::kValue);
        config.coolDown = floatOf(row, SPara::kCoolDown);
        config.speed = floatOf(row, SPara::kSpeed);
        m_redBlueConfigs[config.type] = &config;
    }
}

void BattleConfigs::loadSpellConfig(const Json::Value& parameters, const Json::Value& groups) {
    // Nothing resets these two numbers, so one that the list does not name keeps its present
    // value.
    for (const Json::Value& parameter : parameters) {
        const std::string name = textOf(parameter, SPara::kName);
        if (name == "summon_ghost_hp") summonGhostHp = floatOf(parameter, SPara::kValue);
        if (name == "summon_ghost_ap") summonGhostAp = floatOf(parameter, SPara::kValue);
    }

    m_spellConfigs.clear();
    heroSpellIds.clear();
    // The same rows as in `m_spellConfigs`, but through pointers that are not const, since
    // `loadConfig` has yet to fill them.
    std::map<int, SpellConfig*> spells;
    // The spells come from the code, not from the file: each gets its config here even if no
    // record fills it, and a record cannot add one.
    for (const SpellRow& row : allSpells()) {
        SpellConfig& config = keep(std::make_shared<SpellConfig>(row.id, row.kind, row.summoned));
        m_spellConfigs[row.id] = spells[row.id] = &config;
    }

    int heroIndex = -1;  // the first group is everybody's
    for (const Json::Value& group : groups) {
        // `[]` makes the list even for an empty group. The keys run from -1, so the second group
        // belongs to hero 0 and the third to hero 1.
        std::vector<int>& ids = heroSpellIds[heroIndex];
        for (const Json::Value& record : group) {
            if (!JsonUtil::find(record, SPara::kType)) continue;
            const int id = intOf(record, SPara::kType);
            const auto spell = spells.find(id);
            if (spell == spells.end()) {
                engine::Log::line("spell.conf: there is no spell %d (key \"t\")", id);
                continue;
            }
            // A spell may stand in several groups. They share one config, which is told the hero
            // each time, and the id is listed under each of them.
            spell->second->loadConfig(record, heroIndex);
            ids.push_back(id);
        }
        ++heroIndex;
    }
}

void BattleConfigs::loadEquipSkinConfig(const Json::Value& rows) {
    // One look is entered in several of these five tables, so they have to be emptied together.
    m_equipLooks.clear();
    m_heroGroupEquips.clear();
    m_heroSlotEquips.clear();
    m_materialEquips.clear();
    m_heroMaterials.clear();
    for (const Json::Value& row : rows) {
        EquipLooksConfig& look = keep<EquipLooksConfig>();
        look.initFromJson(row);
        // A disabled look is kept but enters no table, so the getters do not find it.
        if (!look.disable) addHeroEquip(look);
    }
}

// Enters one look in the tables, with stricter conditions at each step: by group for every look,
// by material for those that need any, by id only for items, and by slot and as a hero's materials
// only for items that can be forged.
void BattleConfigs::addHeroEquip(const EquipLooksConfig& look) {
    const bool isItem = look.id != -1;
    // An item's owner follows from its id; a look without one, marked by -1, names its hero in the
    // row.
    GlobalType* owner = isItem ? ClassType::getHeroItemOwner(look.id) : look.heroType;
    // Shared looks need a key of their own, and `hero_none` is the one under which the getters
    // search for them.
    if (!owner) owner = &GlobalType::hero_none;

    m_heroGroupEquips[owner][look.group].push_back(&look);
    for (const auto& [material, count] : look.materials) {
        // A look that needs materials 7 and 9 is listed under both. This comes before the tests
        // below, so the users of `getMater2Equips` have to expect looks that are no items or
        // cannot be forged.
        if (material != -1) m_materialEquips[material].push_back(&look);
    }
    if (!isItem) return;
    // When an id comes twice the last look is found by it, while the lists by group and slot hold
    // both.
    m_equipLooks[look.id] = &look;
    if (look.noForge) return;
    m_heroSlotEquips[owner][look.slot].push_back(&look);
    for (const auto& [material, count] : look.materials) {
        if (owner == &GlobalType::hero_none) {
            // Writing a shared look's materials out for each hero lets `isHeroMaters` do with a
            // single lookup.
            for (GlobalType* hero : GlobalType::s_heroTypeArray)
                m_heroMaterials[hero].insert(material);
        } else {
            m_heroMaterials[owner].insert(material);
        }
    }
}

void BattleConfigs::loadHeroFaceConfig(const Json::Value& rows) {
    m_heroFaces.clear();
    for (const Json::Value& row : rows) {
        const std::string name = textOf(row, "hero_t");
        GlobalType* const hero = GlobalType::Get(name);
        if (!hero) {
            engine::Log::line("hero_face.conf: there is no hero \"%s\" (key \"hero_t\")", name.c_str());
            continue;
        }
        HeroFaceConfig& face = keep<HeroFaceConfig>();
        face.id = JsonUtil::GetWithDefault(row, SPara::kID, 0);
        face.hero = hero;
        face.showSkin = SkinData::createFromJson(JsonUtil::member(row, SPara::kValue), false);
        face.hideSkin = SkinData::createFromJson(JsonUtil::member(row, "h_v"), false);
        // The index for `getHeroFaceConfig` is the place among the hero's own rows, not the face's
        // id. Rows for heroes A, B, A give A the indexes 0 and 1, and B the index 0.
        m_heroFaces[hero].push_back(&face);
    }
}

void BattleConfigs::loadTotemConfig(const Json::Value& rows) {
    totemValues.clear();
    // When an id comes twice, the last value counts.
    for (const Json::Value& row : rows)
        totemValues[intOf(row, SPara::kID)] = intOf(row, SPara::kValue);
}

void BattleConfigs::loadSetBonusConfig(const Json::Value& rows) {
    m_setBonuses.clear();
    for (const Json::Value& row : rows) {
        // The default is -1 because 0 is the place of the first hero, who would otherwise get the
        // bonuses of rows that name nobody.
        const int index = JsonUtil::GetWithDefault(row, "hero_t", -1);
        GlobalType* const* hero = rowAt(GlobalType::s_heroTypeArray, index);
        if (!hero) {
            engine::Log::line("setbonus.conf: there is no hero %d (key \"hero_t\")", index);
            continue;
        }
        SetBonusConfig& bonus = keep<SetBonusConfig>();
        bonus.hero = *hero;
        bonus.group = JsonUtil::GetWithDefault(row, "group", 0);
        // Without a type the ability keeps its defaults, a null type and the value 0, but the
        // bonus is still entered. Bonuses of the same hero and group are listed in the order of
        // the file.
        if (JsonUtil::find(row, SPara::kType)) bonus.ability.initFromJson(row, true);
        m_setBonuses[bonus.hero][bonus.group].push_back(&bonus);
    }
}

void BattleConfigs::initRewardSourceFromJson(const Json::Value& value) {
    rewardSources.clear();
    // The table is already empty at this point, so anything but an object means that there are no
    // sources.
    if (!value.isObject()) return;
    for (auto item = value.begin(); item != value.end(); ++item) {
        // Member names in JSON are text, hence the conversion. An id of 0 counts as none.
        const int id = HString(item.name()).to<int>();
        if (id == 0 || item->empty()) continue;
        // Made before the pairs are read, so an id whose sources are all unknown still has an
        // entry, an empty one.
        auto& sources = rewardSources[id];
        for (const Json::Value& pair : *item) {
            RewardSourceType* const source =
                RewardSourceType::Get(JsonUtil::asInt(JsonUtil::element(pair, 0)));
            // Counts of the same source are collected, not replaced: under "12", the pairs [3, 5]
            // and [3, 8] give source 3 two counts, from 5 and from 8, provided that 3 names a
            // source.
            if (source) sources[source].push_back(countOf(JsonUtil::element(pair, 1)));
        }
    }
}

std::shared_ptr<BattleLayout> BattleConfigs::getTutorialFormation(GlobalType* hero) const {
    return tutorialFormation->getBattleLayout(hero);
}

void BattleConfigs::loadTutorialFormationConfig(const Json::Value& groups) {
    // Only the first group is used; further ones are ignored.
    tutorialFormation->fromJson(JsonUtil::element(groups, 0));
}

void BattleConfigs::loadUnitTaskFormationConfig(const Json::Value& groups) {
    // Unlike in the other loaders, nothing is cleared first: a hero whom a later file does not
    // name keeps his formation. A name that is neither "ut" nor that of a class is passed over
    // without a line in the log.
    for (const Json::Value& group : groups) {
        const std::string name = textOf(group, SPara::kName);
        if (name == "ut") {
            unitTaskFormation->fromJson(group);
        } else if (ClassType* hero = ClassType::Get(name)) {
            auto& formation = heroUnitTaskFormations[hero];
            // Made once for each hero. A further group for him is read into the same object, so
            // whoever shares the pointer sees the change.
            if (!formation) formation = std::make_shared<UnitTaskFormationConfig>();
            formation->fromJson(group);
        }
    }
}
