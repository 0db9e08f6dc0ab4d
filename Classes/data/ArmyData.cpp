/*
 * Reads a player's army from the server's sections and carries it forward by server time between
 * replies. Recruitment moves on when `updateCallingUnits` is called, while a finished study is
 * applied by the technology getters themselves. Room in the camp is worked out on request from
 * unit counts and levels. The guard's `LayoutInfo` has its own totem bonuses and technology
 * levels, which must be set again after each change here.
 */
#include "Classes/data/ArmyData.h"

#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/LayoutInfo.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/TotemItem.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/HString.h"
#include "Classes/war/BonusInfo.h"
#include "net/GameNet.h"

#include <algorithm>
#include <utility>

namespace {

/// From {"class id": number, ...}; what the game does not know is left out.
ArmyData::UnitCounts readByClass(const Json::Value& json) {
    ArmyData::UnitCounts numbers;
    if (!json.isObject()) return numbers;
    for (auto member = json.begin(); member != json.end(); ++member) {
        if (ClassType* type = ClassType::Get(HString(member.name()).to<int>()))
            numbers[type] = countOf(*member);
    }
    return numbers;
}

/// The same with numbers above 0, or from a list of rows, one for each unit, that begin with its class id.
ArmyData::UnitCounts readUnits(const Json::Value& json) {
    // Gives nothing for a list, so the rows below start from an empty map.
    ArmyData::UnitCounts units = readByClass(json);
    std::erase_if(units, [](const auto& unit) { return unit.second == 0; });
    if (!json.isArray()) return units;
    for (const Json::Value& row : json) {
        ClassType* type = ClassType::Get(JsonUtil::asInt(JsonUtil::element(row, 0)));
        // Each row counts as one unit: three rows that begin with the same class id give 3. Heroes
        // are not counted.
        if (type && !type->isHero()) ++units[type];
    }
    return units;
}

}  // namespace

// The guard layout is built from `m_layoutInfo`, which therefore has to stay declared before it.
ArmyData::ArmyData(UserAccount& account)
    : m_account(account),
      m_layoutInfo(std::make_shared<LayoutInfo>()),
      m_guardLayout(std::make_shared<BattleLayout>(m_layoutInfo)) {}

ArmyData::~ArmyData() = default;

void ArmyData::fromJson(const Json::Value& json, Json::Value* mirror) {
    const auto find = [&json](std::string_view key) { return JsonUtil::find(json, key); };
    // A key that has not come leaves its part as it was; the single numbers further down get their
    // present value as the default for the same reason.
    if (const Json::Value* levels = find("armtypes")) m_unitLevels = readByClass(*levels);
    if (const Json::Value* units = find("av_camp")) m_availableUnits = readUnits(*units);
    if (const Json::Value* units = find("dn_camp")) m_donatedUnits = readUnits(*units);
    if (const Json::Value* recruitment = find("recr")) readRecruitment(*recruitment);
    if (const Json::Value* totems = find("totem")) readTotems(*totems);
    if (const Json::Value* techs = find("techs")) readTechs(*techs);
    if (const Json::Value* guard = find("guard")) readGuard(*guard);
    if (const Json::Value* upgrade = find("upg")) m_upgrade.fromJson(*upgrade);
    m_expPopuLevel = countOf(json, "pop_lv", m_expPopuLevel);
    m_guardTooWeak = JsonUtil::GetWithDefault(json, "gdweak", m_guardTooWeak);
    copyToMirror(json, mirror, "army");
}

void ArmyData::readRecruitment(const Json::Value& json) {
    m_recrTimeStart = timeOf(json, "tstart");
    m_recruiting.clear();
    for (const Json::Value& units : JsonUtil::member(json, "units"))
        m_recruiting.emplace_back().fromJson(units);
}

void ArmyData::readTotems(const Json::Value& list) {
    m_totems.clear();
    m_totemPeriod.renew();
    for (const int id : JsonUtil::AsVector<int>(list)) {
        // A 0 is an empty slot, kept as null so that the totems after it stay at their index.
        if (id == 0) {
            m_totems.push_back(nullptr);
        } else if (ClassType::isTotem(id)) {
            const auto& totem = m_totems.emplace_back(std::make_shared<TotemItem>());
            totem->initiate(id, 1);
            totem->belongTo(m_totemPeriod);
        }
    }
    setTotemToLayout();
}

void ArmyData::readTechs(const Json::Value& json) {
    m_techLevels.clear();
    const Json::Value& pairs = JsonUtil::member(json, "l");
    // Ids and levels alternate in one flat list: [7, 2, 9, 0] gives technology 7 level 2 and
    // leaves out 9. A last id without a level is ignored.
    for (int i = 0; i + 1 < static_cast<int>(pairs.size()); i += 2) {
        const int level = countOf(JsonUtil::element(pairs, i + 1));
        if (level > 0) m_techLevels[JsonUtil::asInt(JsonUtil::element(pairs, i))] = level;
    }
    m_techUpgEnd = timeOf(json, "tend");
    m_techUpg = ArmTechType::Get(JsonUtil::GetWithDefault(json, "upg", 0));
    setTechsToLayout();
}

void ArmyData::readGuard(const Json::Value& rows) {
    m_layoutInfo->initiate(JsonUtil::getIntegerArrayArray(rows), 1);
    // Totems and technologies may have come in an earlier reply without a guard, so they are set
    // here too, before the guard layout gets the army.
    setTotemToLayout();
    setTechsToLayout();
    m_guardLayout->setArmyInfo(m_layoutInfo);
    m_guardUnits = readUnits(rows);
}

// The hero and the wall are answered from the account and never looked up in `m_unitLevels`; a
// class without an entry there has level 0.
int ArmyData::getUnitLevel(ClassType* type) {
    if (!type) return 0;
    if (type == m_account.getHeroClassType()) return m_account.getLevel();
    if (type->isWall()) return m_account.getTeckLevel(TechType::wall.name);
    // Comes before the lookup, since an improvement that has ended can change the level read next.
    m_upgrade.check(*this);
    const auto found = m_unitLevels.find(type);
    return found == m_unitLevels.end() ? 0 : found->second;
}

void ArmyData::updateUnitLevel(ClassType* type) {
    const auto found = m_unitLevels.find(type);
    // Raises only a level that is already listed; a class without an entry gets none.
    if (found != m_unitLevels.end() && type->isNormalUnit()) ++found->second;
}

// Room depends on the unit's level. Walls and classes without a configuration for that level take
// none. The product is formed in 64 bits, as two ints can exceed an int.
std::int64_t ArmyData::getRoom(ClassType* type, int count) {
    const RecruitLevelConfig* config =
        BattleConfigs::sharedConfigs()->getRecruitLevelConfig(type, getUnitLevel(type));
    return config && !type->isWall() ? std::int64_t{config->population} * count : 0;
}

int ArmyData::getUnitsStockPopulation(const UnitCounts& units) {
    std::int64_t population = 0;
    for (const auto& [type, count] : units)
        population += getRoom(type, count);
    return toInt(population);
}

int ArmyData::getRecruitingPopulation() {
    std::int64_t population = 0;
    // Units still to come take room as well, at the level their class has now.
    for (const CallingUnitData& entry : m_recruiting)
        population += getRoom(ClassType::Get(entry.getID()), entry.getCount());
    return toInt(population);
}

int ArmyData::getPopulation() {
    return toInt(std::int64_t{getAvailableCampUnitsCount()} + getDonatedCampUnitsCount() +
                 getGuardUnitsCount() + getRecruitingPopulation());
}

int ArmyData::getPopulationMax() const {
    const int depotLevel = m_account.getTeckLevel(TechType::popu.name);
    const TechLevelData* depot = DepotConfig::sharedConfigs()->getInfoByDepotLv(depotLevel);
    int population = depot ? depot->v : 0;
    const auto& steps = BuyExtendedConfig::sharedConfigs()->getPopuSteps();
    // Purchases beyond the configured steps add nothing. With steps of 10, 20 and 30, two
    // purchases add 30 to the depot's room, and five add 60.
    const auto bought = std::min<std::size_t>(static_cast<std::size_t>(m_expPopuLevel), steps.size());
    for (std::size_t i = 0; i < bought; ++i)
        population += steps[i].popu;
    return population;
}

std::int64_t ArmyData::getRecrTimeEnd() const {
    if (m_recruiting.empty()) return 0;
    std::int64_t end = m_recrTimeStart;
    // Entries are worked on one after another: from second 1000, 3 units of 20 seconds and 2 of 30
    // end at 1120.
    for (const CallingUnitData& entry : m_recruiting)
        end += std::int64_t{entry.getCount()} * entry.getTimeUse1();
    return end;
}

ClassType* ArmyData::updateCallingUnits() {
    if (m_recrTimeStart == 0) return nullptr;
    ClassType* recruited = nullptr;
    while (!m_recruiting.empty()) {
        // Worked out anew for each entry, because the start moves on with the units that are done.
        const std::int64_t elapsed = GameNet::instance().serverTime() - m_recrTimeStart;
        if (elapsed < 1) break;
        CallingUnitData& front = m_recruiting.front();
        if (front.getCount() > 0) {
            // A unit without a time never gets ready here; the server knows better.
            const int seconds = front.getTimeUse1();
            // Stopping at 0 seconds also keeps the division below from dividing by zero.
            if (seconds == 0 || elapsed < seconds) break;
            // With 70 seconds gone, 20 per unit and 5 wanted, 3 are done and the start moves by
            // 60, leaving 10 seconds towards the fourth. With only 2 wanted, the start moves by 40
            // and the other 30 seconds count for the next entry.
            const auto done = static_cast<int>(std::min<std::int64_t>(elapsed / seconds, front.getCount()));
            m_recrTimeStart += std::int64_t{seconds} * done;
            front.setCount(front.getCount() - done);
            // Units of an unknown class leave the queue without entering the camp.
            if (ClassType* type = ClassType::Get(front.getID())) {
                int& units = m_availableUnits[type];
                units = toInt(std::int64_t{units} + done);
                recruited = type;
            }
            // An entry with units left stays in front, and those behind it have to wait.
            if (front.getCount() > 0) break;
        }
        m_recruiting.pop_front();
    }
    return recruited;
}

int ArmyData::getTechLevel(const ArmTechType* tech) {
    // Applies a study that is over first, so that the level returned includes it. A null
    // technology has level 0.
    updateTech();
    const auto found = tech ? m_techLevels.find(tech->id) : m_techLevels.end();
    return found == m_techLevels.end() ? 0 : found->second;
}

std::int64_t ArmyData::getTechUpgEnd() {
    updateTech();
    return m_techUpgEnd;
}

ArmTechType* ArmyData::curTechUpg() {
    updateTech();
    return m_techUpg;
}

void ArmyData::updateTech() {
    // Nothing happens without a study, without an end time or before that time, so the getters can
    // call this as often as they like.
    if (!m_techUpg || m_techUpgEnd == 0 || GameNet::instance().serverTime() < m_techUpgEnd) return;
    m_techUpgEnd = 0;
    DataChanges::note();
    // Clears the study while taking its id, so it counts only once. A technology not yet listed
    // starts from 0 and gets level 1.
    ++m_techLevels[std::exchange(m_techUpg, nullptr)->id];
    setTechsToLayout();
}

int ArmyData::getTotemsCount() const {
    return static_cast<int>(
        std::count_if(m_totems.begin(), m_totems.end(), [](const auto& totem) { return totem != nullptr; }));
}

void ArmyData::setTotemToLayout() {
    // Cleared first, or each call would add the same bonuses again.
    m_layoutInfo->clearBonuses();
    // Empty slots are passed on as null, in the order of the slots.
    for (const auto& totem : m_totems)
        m_layoutInfo->addBonusInfo(totem ? BonusInfo::create(ClassType::Get(totem->getID())) : nullptr);
}

void ArmyData::setTechsToLayout() {
    // This is a copy: later changes to `m_techLevels` reach the guard only when this runs again.
    m_layoutInfo->getArmTechs().getLevels() = m_techLevels;
}
