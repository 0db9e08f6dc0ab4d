/*
 * Merges the recruitment queue of the army on show with the changes that the player has not sent
 * yet. The merged view is m_units: rebuldData makes it anew from the army, and updateCallingUnit
 * edits it. The questions about time and the current unit go past it to the army's own queue. Each
 * update rebuilds the view and tells the screens once the army reports a recruited class.
 */
#include "Classes/data/CallingUnitManager.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"

#include <cmath>
#include <map>

namespace {

ArmyData& army() {
    return DataManager::SharedManager().getArmyData();
}

}  // namespace

CallingUnitManager& CallingUnitManager::getInstance() {
    static CallingUnitManager manager;
    return manager;
}

void CallingUnitManager::rebuldData() {
    DataChanges::note();
    // The changes are kept only in the entries, so they are saved by class id before the entries
    // are cleared.
    std::map<int, int> changes;
    for (const auto& units : m_units) {
        if (units->getUnCommittedCount() != 0) changes[units->getID()] = units->getUnCommittedCount();
    }
    m_units.clear();
    m_period.renew();
    const auto add = [this](const CallingUnitData& committed, int change) {
        const auto& units = m_units.emplace_back(std::make_shared<CallingUnitExData>(committed));
        // The size is read after the insertion, so 1 means the first entry. This has to come
        // before the change is set, because the lower limit depends on it: of 5 units the first
        // entry can give back 4, a later one all 5.
        units->setTop(m_units.size() == 1);
        units->setUnCommittedCount(change);
        units->belongTo(m_period);
    };
    for (const CallingUnitData& committed : army().getCallingUnits()) {
        // Takes the change out of the map, so what remains for the loop below belongs to classes
        // that the army's queue lacks.
        const auto change = changes.extract(committed.getID());
        add(committed, change ? change.mapped() : 0);
    }
    for (const auto& [id, change] : changes) {
        // A negative change is dropped here: its class has left the queue, and nothing remains to
        // take back.
        if (change > 0) add(CallingUnitData(id), change);
    }
}

void CallingUnitManager::removeAllUnCommitted() {
    // Without entries rebuldData finds no changes to carry over.
    m_units.clear();
    rebuldData();
}

void CallingUnitManager::updateCallingUnit(const ClassType* type, int delta) {
    DataChanges::note();
    const auto found = std::find_if(m_units.begin(), m_units.end(),
                                    [type](const auto& units) { return units->getID() == type->id; });
    if (found == m_units.end()) {
        if (delta < 0) return;
        const auto& units =
            m_units.emplace_back(std::make_shared<CallingUnitExData>(CallingUnitData(type->id)));
        units->setUnCommittedCount(delta);
        units->belongTo(m_period);
        return;
    }
    CallingUnitExData& units = **found;
    units.setUnCommittedCount(units.getUnCommittedCount() + delta);
    // An entry stays as long as the server has units of it, even if the player gives all back: 3
    // units with a change of -3 are still a change to send.
    if (units.getCount() > 0 || units.getUnCommittedCount() > 0) return;
    units.retire();
    m_units.erase(found);
    // The first entry may be the one that has gone, so its successor moves up.
    if (!m_units.empty()) m_units.front()->setTop(true);
}

bool CallingUnitManager::hasUnCommited() const {
    return std::any_of(m_units.begin(), m_units.end(),
                       [](const auto& units) { return units->getUnCommittedCount() != 0; });
}

Price CallingUnitManager::getUnCommittedCost() const {
    Price cost;
    for (const auto& units : m_units) {
        const RecruitLevelConfig* config =
            DataManager::SharedManager().getRecruitLevelConfig(ClassType::Get(units->getID()));
        if (config) cost = cost.add(config->getCost().multiply(units->getUnCommittedCount()));
    }
    return cost;
}

const CallingUnitData* CallingUnitManager::getCurrentCallingUnit() const {
    const auto& units = army().getCallingUnits();
    return units.empty() ? nullptr : &units.front();
}

bool CallingUnitManager::calling() const {
    const CallingUnitData* current = getCurrentCallingUnit();
    return current && current->getCount() > 0;
}

std::int64_t CallingUnitManager::getTimeLeft1() const {
    const CallingUnitData* current = getCurrentCallingUnit();
    if (!current || current->getTimeUse1() == 0) return 0;
    const std::int64_t elapsed = GameNet::instance().serverTime() - army().getRecrTimeStart();
    // With 60 seconds for a unit and 130 elapsed, 130 % 60 = 10 are spent on the current one and
    // 50 are left. On an exact multiple the full 60 are returned. The check for 0 above keeps the
    // division valid.
    return current->getTimeUse1() - elapsed % current->getTimeUse1();
}

std::int64_t CallingUnitManager::getCallingTotalTime() const {
    return std::max<std::int64_t>(army().getRecrTimeEnd() - GameNet::instance().serverTime(), 0);
}

int CallingUnitManager::getSpeedUpCost() const {
    const std::int64_t seconds = getCallingTotalTime();
    if (seconds == 0 || ParamsConfig::diamond2time_rate <= 0) return 0;
    // Rounds up, so a started step costs a whole one: 61 seconds at a rate of 60 cost 2.
    return toInt(
        static_cast<std::int64_t>(std::ceil(static_cast<double>(seconds) / ParamsConfig::diamond2time_rate)));
}

void CallingUnitManager::update() {
    ClassType* recruited = army().updateCallingUnits();
    if (!recruited) return;
    // The view is rebuilt before the events go out, so that listeners find the new counts.
    rebuldData();
    EventUtil::postEvent(MyProtocal::Msg_UpdateCallingUI);
    // Stored before the event is posted, since the event itself does not carry the class.
    SharedMapManager::sharedManager().putValue(MyProtocal::kRecruit_UnitType, recruited);
    EventUtil::postEvent(MyProtocal::Msg_Recruit_Finished);
    // The toast waits for the end of the whole queue; single units only post the events.
    if (getCallingTotalTime() == 0) DataManager::SharedManager().showToast(LOC_STR("str_recr_msg_body"));
}
