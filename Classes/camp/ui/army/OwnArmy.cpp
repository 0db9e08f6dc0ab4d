/*
 * Answers questions about the player's soldiers from his data and the configuration, and starts
 * the speeding up of a wait. It keeps no state: each call reads the shared data anew, so callers
 * see changes at their next call.
 */
#include "Classes/camp/ui/army/OwnArmy.h"

#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/PurchaseDialogHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

DataManager& player() {
    return DataManager::SharedManager();
}

int countIn(const ArmyData::UnitCounts& units, ClassType* type) {
    const auto found = units.find(type);
    // A class that has no entry counts as 0, and the lookup adds none to the map.
    return found == units.end() ? 0 : found->second;
}

}  // namespace

std::vector<ClassType*> OwnArmy::classes() {
    std::vector<ClassType*> types =
        BarrackConfig::sharedConfigs()->getUnitList(player().getUserAccount().getHerotype());
    // Works on a vector of its own, so the order of the remaining classes stays as the
    // configuration gives it.
    std::erase(types, nullptr);
    return types;
}

bool OwnArmy::isOpen(const ClassType* type) {
    return player().isUnitOpen(player().getUserAccount().getHerotype(), type);
}

int OwnArmy::levelOf(ClassType* type) {
    return player().getArmyData().getUnitLevel(type);
}

int OwnArmy::countInCamp(ClassType* type) {
    return countIn(player().getArmyData().getAvailableUnits(), type);
}

int OwnArmy::countOnGuard(ClassType* type) {
    return countIn(player().getArmyData().getGuardUnits(), type);
}

std::string OwnArmy::guardText() {
    return HString::format(LOC_STR("str_layout_popu"), player().getArmyData().getGuardUnitsCount());
}

bool OwnArmy::speedsUpForFree() {
    // The last free level is itself still free.
    return player().getLevel() <= Prices::kLastLevelOfFreeSpeedUps;
}

// Being free is tested before the time: with secondsLeft at -3 a free request is still sent, while
// one that costs is dropped without a question.
void OwnArmy::offerSpeedUp(std::int64_t secondsLeft, bool isFree, const CallObj& send) {
    // Also when it has just ended: the tutorial waits for the reply.
    if (isFree) return PurchaseDialogHelper::executeCallObj(send);
    if (secondsLeft <= 0) return;
    DialogUtils::confirmToSpeedUp(static_cast<float>(secondsLeft), send);
}
