/*
 * Turns the JSON record of a spell into two lists indexed by spell level: what a level does and
 * what learning it takes. The lists are filled separately and may differ in length, so each lookup
 * goes through the list it needs and has its own answer for a missing level. While loading, the
 * spell also enters its books in two static maps that all spells share. Texts for the player are
 * left to the SpellKind, which gets the numbers of a level from here.
 */
#include "Classes/configs/SpellConfig.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/SpellAbilityType.h"
#include "Classes/configs/SpellKind.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/StringUtil.h"
#include "Classes/war/UnitBattleData.h"

#include <algorithm>
#include <iterator>

namespace {

/// More than any player will ever reach.
constexpr int kNeverOpen = 100000;

}  // namespace

// loadOpenConfs only adds to these two maps, so they grow as one spell after another is loaded.
std::map<int, int> SpellConfig::_bookTypes;
std::map<int, std::set<int>> SpellConfig::_book2spell;

// The kind decides first: ClassType is asked for an owner only when the skill belongs to one hero.
GlobalType* SpellConfig::getHeroType() const {
    return m_kind.heroSkill ? ClassType::getSpellOwnerType(m_id) : nullptr;
}

// Each field passes its present value as the default, so a later record that leaves a member out
// does not reset it.
void SpellConfig::loadConfig(const Json::Value& record, int heroIndex) {
    // A hero's list may name a spell that another list has described.
    m_timing = JsonUtil::GetWithDefault(record, SPara::kAtackTiming, m_timing);
    m_coolDown = JsonUtil::GetWithDefault(record, SPara::kCoolDown, m_coolDown);
    m_duration = JsonUtil::GetWithDefault(record, SPara::kDuration, m_duration);
    m_sell = JsonUtil::GetWithDefault(record, "sell", m_sell);
    m_launchCode = JsonUtil::GetWithDefault(record, "lt", m_launchCode);
    m_forSelf = JsonUtil::GetWithDefault(record, "forself", m_forSelf);
    // Must come after the launch code and m_forSelf, since both can veto the flag. With launch
    // code 20 the launch type is 2, the spell is passive, and m_control becomes false even if ctrl
    // is true.
    m_control = JsonUtil::GetWithDefault(record, "ctrl", m_control) && !m_forSelf && !isPassive();
    if (const Json::Value* levels = JsonUtil::find(record, "open")) loadOpenConfs(*levels, heroIndex);
    if (const Json::Value* levels = JsonUtil::find(record, SPara::kValue)) loadLevelConfigs(*levels);
}

void SpellConfig::loadOpenConfs(const Json::Value& levels, int heroIndex) {
    // A spell can be loaded once for each list that names it. Without clearing, its levels would
    // pile up and getLevelSize() would count them twice.
    m_openConfs.clear();
    for (const Json::Value& level : levels) {
        const int book = JsonUtil::GetWithDefault(level, "bid", 0);
        m_openConfs.push_back({.playerLevel = intOf(level, SPara::kLv),
                               .cost = intOf(level, SPara::kValue),
                               .book = ClassType::Get(book),
                               .bookCount = JsonUtil::GetWithDefault(level, "bnum", 0)});
        // A book named in several lists keeps the hero index of the list read last, while the set
        // below takes the same spell only once.
        _bookTypes[book] = heroIndex;
        _book2spell[book].insert(m_id);
    }
}

void SpellConfig::loadLevelConfigs(const Json::Value& levels) {
    m_levelConfigs.clear();
    for (const Json::Value& level : levels) {
        LevelConfig& config = m_levelConfigs.emplace_back();
        config.range = floatOf(level, SPara::kRangeX);
        config.mana = static_cast<float>(intOf(level, SPara::kMp));
        config.value = floatOf(level, SPara::kValue);
        config.duration = floatOf(level, SPara::kDuration);
        config.attach = floatOf(level, SPara::kAttach);
        config.summonLevel = JsonUtil::GetWithDefault(level, "slv", 0);
        // Walking over named members needs an object. A level that is none still keeps its row, so
        // the levels after it do not move to a lower index.
        if (!level.isObject()) continue;
        // Members already stored in fields above are listed here again. A name that
        // SpellAbilityType does not know gives an entry with a null type.
        for (auto number = level.begin(); number != level.end(); ++number) {
            config.abilities.emplace_back(SpellAbilityType::Get(number.name()),
                                          static_cast<float>(JsonUtil::asDouble(*number)));
        }
    }
}

const SpellConfig::LevelConfig* SpellConfig::getLevelConfig(int level) const {
    return rowAt(m_levelConfigs, level);
}

float SpellConfig::getRange(int level) const {
    const LevelConfig* config = getLevelConfig(level);
    return config ? config->range : 0;
}

const SpellConfig::OpenConf* SpellConfig::openConf(int level) const {
    return rowAt(m_openConfs, level);
}

int SpellConfig::getOpenLevel() const {
    return m_openConfs.empty() ? 0 : m_openConfs.front().playerLevel;
}

int SpellConfig::getOpenLevel(int playerLevel) const {
    // Searches from the back, so the last row that the player satisfies wins. With rows for player
    // levels 1, 5 and 10 and a player of level 7, it stops at 5; the distance to rend() is 2, and
    // the result is index 1. If no row fits, the distance is 0 and the result -1.
    const auto open = std::find_if(m_openConfs.rbegin(), m_openConfs.rend(),
                                   [=](const OpenConf& conf) { return conf.playerLevel <= playerLevel; });
    return static_cast<int>(std::distance(open, m_openConfs.rend())) - 1;
}

// Tests for the exact level: with rows at 5 and 10, a player level of 7 gives false although the
// first row is already open.
bool SpellConfig::isOpenLevel(int playerLevel) const {
    return std::any_of(m_openConfs.begin(), m_openConfs.end(),
                       [=](const OpenConf& conf) { return conf.playerLevel == playerLevel; });
}

int SpellConfig::getNextOpenLevel(int level) const {
    const OpenConf* conf = openConf(level);
    return conf ? conf->playerLevel : kNeverOpen;
}

int SpellConfig::getOpenCost(int to, int from) const {
    long long cost = 0;
    // Both ends are cut to the rows that exist. With costs 100, 200 and 300, going from 1 to 2
    // gives 500, as does going from 1 to 9; a `from` above `to` gives 0.
    for (int level = std::max(from, 0); level <= to && level < getLevelSize(); ++level) {
        cost += m_openConfs[level].cost;
    }
    return static_cast<int>(cost);
}

int SpellConfig::getBookType(int level) const {
    const OpenConf* conf = openConf(level);
    return conf && conf->book ? conf->book->id : 0;
}

int SpellConfig::getBookNum(int level) const {
    const OpenConf* conf = openConf(level);
    return conf ? conf->bookCount : 0;
}

std::string SpellConfig::fillDescription(int level, const std::string& description,
                                         const UnitBattleData& equipment, const UnitBattleData& hero) const {
    const LevelConfig* found = getLevelConfig(level);
    // A missing level is described with zeros instead of failing.
    const LevelConfig config = found ? *found : LevelConfig{};
    return m_kind.describe(description, {.value = config.value,
                                         .duration = config.duration,
                                         .attach = config.attach,
                                         .equipmentAttack = equipment.at,
                                         .equipmentMana = equipment.mp,
                                         .heroAttack = hero.at});
}

std::string SpellConfig::getAbilityInfo(const SpellAbility& ability) const {
    for (const SpellKind::Line& line : m_kind.lines) {
        // Types are compared by address, so an ability with a null type matches no line and ends
        // in the empty text.
        if (line.type != ability.type) continue;
        const std::string number =
            line.percent ? StringUtil::toPercent(ability.value) : HString::format("%.1f", ability.value);
        return LOC_STR(line.key) + number + "\n";
    }
    return {};
}
