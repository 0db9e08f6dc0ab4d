/*
 * Holds the hero's state as the server reports it: energy, worn equipment, skills, arena numbers
 * and progress in the mystery land. fromJson merges an update into what is there, then
 * collectSkill derives the three skill lists from the hero's type, the levels and the chosen
 * slots. Energy is not pushed by the server point by point; updateGetEng works out from the clock
 * what has grown since m_engT. The remaining methods query the worn items, write skills and items
 * as numbers for a replay, or add up the stats for battle.
 */
#include "Classes/data/HeroData.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/HString.h"
#include "Classes/war/UnitBattleData.h"
#include "Classes/war/UnitHelper.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

struct Slot {
    const char* name;
    HeroItemUIType* type;
};
// The names are the keys of m_equipment. Both decorate slots share one type, so a type does not
// lead back to a single slot.
constexpr Slot kSlots[] = {
    {"helmet", &HeroItemUIType::el_helmet},      {"weapon", &HeroItemUIType::el_weapon},
    {"cloth", &HeroItemUIType::el_cloth},        {"pants", &HeroItemUIType::el_pants},
    {"shoe", &HeroItemUIType::el_shoe},          {"decorate1", &HeroItemUIType::el_decorate},
    {"decorate2", &HeroItemUIType::el_decorate},
};

/// The skills that a hero can learn; -1 has those for everybody.
std::vector<int> learnableSkills(int hero) {
    const auto& spells = BattleConfigs::sharedConfigs()->heroSpellIds;
    const auto found = spells.find(hero);
    return found == spells.end() ? std::vector<int>() : found->second;
}

/// Seconds in which one point of energy grows; 0 when none does.
std::int64_t energyPeriod() {
    // The setting is in minutes, so 5 gives 300 seconds; a negative one counts as 0.
    return std::int64_t{60} * std::max(ParamsConfig::hero_eng_recover, 0);
}

}  // namespace

// Energy counts from the moment of construction until the server sends "eng_t". The division
// brings the time to seconds, the unit of energyPeriod.
HeroData::HeroData() : m_engT(GameNet::time64() / 1000) {}
HeroData::~HeroData() = default;

void HeroData::fromJson(const Json::Value& json, Json::Value* mirror) {
    // The server sends an empty list for a section without news.
    if (!json.isObject()) return;
    const Json::Value& stat = JsonUtil::member(json, "stat");
    // Here and below, the present value is the fallback for a member that the update leaves out.
    m_pvpNum = countOf(stat, "pvp_num", m_pvpNum);
    m_pvpWin = countOf(stat, "pvp_win", m_pvpWin);
    m_pvpWeekAtWin = countOf(stat, "pvp_at_win_week", m_pvpWeekAtWin);
    m_eng = countOf(json, "eng", m_eng);
    m_engT = timeOf(json, "eng_t", m_engT);
    m_engExpandNum = countOf(json, "eng_exp_n", m_engExpandNum);
    m_heroTypeId = JsonUtil::GetWithDefault(json, "t", m_heroTypeId);
    if (const Json::Value* equipment = JsonUtil::find(json, "equip")) readEquipment(*equipment);
    if (const Json::Value* skills = JsonUtil::find(json, "skills"))
        readSkillLevels(JsonUtil::member(*skills, "v"));
    if (const Json::Value* slots = JsonUtil::find(json, "skill"))
        m_curSkills = JsonUtil::AsVector<int>(*slots);
    if (const Json::Value* pvp = JsonUtil::find(json, "pvp")) m_pvpFreeNum = countOf(*pvp, "n");
    if (const Json::Value* land = JsonUtil::find(json, "wonder")) readMysteryLand(*land);
    m_pvpScore = JsonUtil::GetWithDefault(json, "pvp_score", m_pvpScore);
    copyToMirror(json, mirror, "hero");
    // Goes last, because the hero's type, the levels and the slots above may all have changed.
    collectSkill();
}

void HeroData::readEquipment(const Json::Value& json) {
    m_equipment.clear();
    m_equipmentPeriod.renew();
    // Something other than an object still empties the equipment, as the map is cleared by now.
    if (!json.isObject()) return;
    for (auto slot = json.begin(); slot != json.end(); ++slot) {
        const int lookId = JsonUtil::GetWithDefault(*slot, "id", 0);
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(lookId);
        // Items with an unknown look are left out. Whatever enters the map is a real item, and the
        // methods below use it without a null check.
        if (!look) continue;
        const auto item = std::make_shared<HeroEquipItem>();
        // The group is taken from the look's config, not from the server's JSON.
        item->setGroup(look->group);
        item->fromJson(*slot);
        item->belongTo(m_equipmentPeriod);
        m_equipment[slot.name()] = item;
    }
}

void HeroData::readSkillLevels(const Json::Value& json) {
    m_skillLevels.clear();
    if (!json.isObject()) return;
    for (auto skill = json.begin(); skill != json.end(); ++skill)
        m_skillLevels[HString(skill.name()).to<int>()] = countOf(*skill);
}

void HeroData::readMysteryLand(const Json::Value& json) {
    const Json::Value& passed = JsonUtil::member(json, "l");
    const int before = m_mysteryLand.current;
    // The last entry of "l" is where the player stands: 3, 4, 5 gives 5. The fallback is -1, which
    // is below any index and so counts as a fresh start after earlier progress.
    m_mysteryLand = {countOf(JsonUtil::element(passed, static_cast<int>(passed.size()) - 1), -1),
                     countOf(json, "failed"), countOf(json, "retry_n"), Reward::TryGetRegularRewards(json)};
    // Going from 5 to 6 keeps the cached enemies, going from 5 to 0 drops them.
    if (m_mysteryLand.current < before)
        MysteryCacheData::_instance.reset();  // begun anew, with other enemies
}

// Rebuilds the active, complete and inactive lists from scratch. Say the hero can learn 1, 2 and
// 3, has levels for 2 and 9, and has 2 and 5 in his slots. Active is then 2 and null, the complete
// list is 1, 2, 3, 9, and inactive is 1, 3, 9.
void HeroData::collectSkill() {
    m_skillPeriod.renew();
    const auto makeSkill = [this](int id, int level) {
        auto skill = std::make_shared<HeroSpellItem>(id, level);
        skill->belongTo(m_skillPeriod);
        return skill;
    };

    m_activeSkills.clear();
    for (const int id : m_curSkills) {
        const bool usable = getSkillLevel(id) >= 0 && BattleConfigs::sharedConfigs()->getSpellConfig(id);
        // An unusable skill leaves a null instead of a gap, so that positions here match those in
        // m_curSkills. Users of this list must check for it.
        m_activeSkills.push_back(usable ? makeSkill(id, getSkillLevel(id)) : nullptr);
    }

    m_allSkills.clear();
    const std::vector<int> learnable = learnableSkills(m_heroTypeId);
    // Skills not learned yet are listed too, with level -1.
    for (const int id : learnable)
        m_allSkills.push_back(makeSkill(id, getSkillLevel(id)));
    for (const auto& [id, level] : m_skillLevels) {
        // Learned skills from outside the hero's own list follow at the end, without repeating any
        // from above.
        if (std::find(learnable.begin(), learnable.end(), id) == learnable.end())
            m_allSkills.push_back(makeSkill(id, level));
    }

    m_inactiveSkills.clear();
    std::copy_if(m_allSkills.begin(), m_allSkills.end(), std::back_inserter(m_inactiveSkills),
                 [this](const auto& skill) {
                     return std::none_of(m_activeSkills.begin(), m_activeSkills.end(),
                                         [&skill](const auto& active) {
                                             // Compared by id, because each list has objects of
                                             // its own for the same skill.
                                             return active && active->getID() == skill->getID();
                                         });
                 });
}

ClassType* HeroData::getHeroType() const {
    return ClassType::getHeroClassType(m_heroTypeId);
}

// Adds the points that have grown since m_engT and returns the new energy. With a period of 300
// seconds and 700 gone by, 2 points are added and m_engT moves on by 600, so the other 100 seconds
// count towards the next point.
int HeroData::updateGetEng() {
    const int limit = DataManager::SharedManager().getEngLimit();
    const std::int64_t now = GameNet::instance().serverTime();
    if (m_eng >= limit) {
        // Time spent at the limit earns nothing: the clock for the next point starts when energy
        // was last seen full.
        m_engT = now;
        return m_eng;
    }
    const std::int64_t period = energyPeriod();
    if (period == 0 || now < m_engT + period) return m_eng;
    // The minimum is taken in 64 bits before the cast, so even a very long absence fits an int and
    // never leads past the limit.
    const auto gained = static_cast<int>(std::min<std::int64_t>((now - m_engT) / period, limit - m_eng));
    m_eng += gained;
    m_engT += period * gained;
    return m_eng;
}

// Seconds until the next point, without adding any. 700 seconds after m_engT with a period of 300,
// the remainder is 100 and the wait 200. It is 0 when energy is full or does not grow, and also
// when an exact number of periods has passed.
std::int64_t HeroData::getNextEngWait() const {
    const std::int64_t period = energyPeriod();
    if (period == 0 || m_eng >= DataManager::SharedManager().getEngLimit()) return 0;
    const std::int64_t wait = period - (GameNet::instance().serverTime() - m_engT) % period;
    return wait == period ? 0 : wait;
}

// -1 means not learned; 0 is already a level, so callers have to test for >= 0.
int HeroData::getSkillLevel(int id) const {
    const auto found = m_skillLevels.find(id);
    return found == m_skillLevels.end() ? -1 : found->second;
}

bool HeroData::hasSkillNeedEquip() const {
    const auto filled = m_activeSkills.size() - static_cast<std::size_t>(std::count(
                                                    m_activeSkills.begin(), m_activeSkills.end(), nullptr));
    // True when a slot is free and a learned skill is left for it: 4 slots with 2 filled and 3
    // skills learned. Slots with null count as free.
    return filled < m_activeSkills.size() && m_skillLevels.size() > filled;
}

bool HeroData::isHavePublicSkills() const {
    const std::vector<int> shared = learnableSkills(-1);
    return std::any_of(shared.begin(), shared.end(), [this](int id) { return m_skillLevels.contains(id); });
}

std::vector<int> HeroData::getSpellReplayData() const {
    std::vector<int> data;
    for (const auto& skill : m_activeSkills) {
        // Each skill adds its look id and level. Empty slots add nothing, so the data does not
        // tell which slot a skill was in.
        if (skill) data.insert(data.end(), {skill->getLookID(), skill->getLevel()});
    }
    return data;
}

std::shared_ptr<HeroEquipItem> HeroData::getActiveEquip(const std::string& slot) const {
    const auto found = m_equipment.find(slot);
    return found == m_equipment.end() ? nullptr : found->second;
}

bool HeroData::hasExistActiveEquip(int lookId, const HeroItemUIType* type) const {
    return std::any_of(m_equipment.begin(), m_equipment.end(), [=](const auto& worn) {
        // Comparing types rather than slot names covers both decorate slots at once.
        return stringToType(worn.first) == type && worn.second->getLookID() == lookId;
    });
}

int HeroData::getActiveCountInGroup(int group) const {
    return static_cast<int>(std::count_if(m_equipment.begin(), m_equipment.end(), [group](const auto& worn) {
        return worn.second->getGroup() == group;
    }));
}

bool HeroData::isActivedEquipment(int id) const {
    return std::any_of(m_equipment.begin(), m_equipment.end(),
                       [id](const auto& worn) { return worn.second->getID() == id; });
}

std::vector<int> HeroData::getActiveEquipsID() const {
    std::vector<int> ids;
    for (const auto& [slot, item] : m_equipment)
        ids.push_back(item->getLookID());
    return ids;
}

std::vector<int> HeroData::getEquipReplayData() const {
    // The first number is how many items follow. It grows with each item written and not with each
    // slot, since the loop may skip some.
    std::vector<int> data{0};
    for (const auto& [slot, item] : m_equipment) {
        const HeroItemUIType* type = stringToType(slot);
        if (!type || item->getLookID() == 0) continue;
        data.push_back(type->id);
        item->getDataConfig().getEquipConfig().writeToReplay(data);
        ++data[0];
    }
    return data;
}

// Null for a name that is not in kSlots.
HeroItemUIType* HeroData::stringToType(const std::string& slot) {
    const auto* found = std::find_if(std::begin(kSlots), std::end(kSlots),
                                     [&slot](const Slot& one) { return one.name == slot; });
    return found == std::end(kSlots) ? nullptr : found->type;
}

UnitBattleData HeroData::getHeroEquipAttribute() const {
    UnitBattleData stats;
    // Each item adds its own stats first. The set bonus comes once afterwards, as it depends on
    // all worn looks together.
    for (const auto& [slot, item] : m_equipment)
        item->getHeroAbility(stats);
    if (const ClassType* hero = getHeroType()) {
        for (const Ability* ability :
             UnitHelper::getSetBonusAbilities(hero->toUnitType(), getActiveEquipsID()))
            stats.updateData(*ability);
    }
    return stats;
}

UnitBattleData HeroData::getHeroBattleData() const {
    UnitBattleData stats = getHeroEquipAttribute();
    const ClassLevelConfig* own = DataManager::SharedManager().getClassLevelConfig(getHeroType());
    // Without a config for the hero's class and level, the result is the equipment's share alone.
    if (!own) return stats;
    stats.hp += static_cast<float>(own->hp);
    stats.mp += static_cast<float>(own->mp);
    stats.at += static_cast<float>(own->ap);
    stats.ar += static_cast<float>(own->dp);
    stats.crt += own->crt;
    stats.aspd += own->aspd;
    stats.mspd += own->mspd;
    // Assigned, unlike the sums above: the range is that of the class, whatever the equipment
    // brought.
    stats.range = own->rangeX;
    return stats;
}
