/*
 * Answers questions about the player's union from the shared managers. Nothing is cached here, so
 * each call sees the current data.
 */
#include "Classes/camp/ui/union/OwnUnion.h"

#include "Classes/data/AlliaManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

AlliaData& ownUnion() {
    return AlliaManager::SharedManager().getAlliaData();
}

int ownUnionId() {
    return DataManager::SharedManager().getUserAccount().getAlliaID();
}

bool leadsOwnUnion() {
    return ownUnion().getBasicData().getAdmin() == DataManager::SharedManager().getUid();
}

const AlliaHelpsData::Items& openHelps() {
    AlliaHelpsData& helps = ownUnion().getHelpsData();
    // Removes the expired calls from the shared data itself; the returned reference leads into
    // that same data.
    helps.clearExpire();
    return helps.getItems();
}

bool canDonate(const AlliaDonatData::DonatItem& entry) {
    // Having exactly the asked count is enough.
    return !entry.flag && DataManager::SharedManager().getFinanceData().getPropCount(entry.id) >= entry.count;
}

std::string rankTitle(int alliaLevel) {
    // Level 3 reads "array_alli_repu_3" and takes its first entry.
    const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_alli_repu_%d", alliaLevel));
    return texts.empty() ? "" : texts.front();
}
