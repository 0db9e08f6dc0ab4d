/*
 * Polls the laboratory: lets a due improvement complete in the army, then shows a toast and posts
 * an event for it.
 */
#include "Classes/data/UpgradingUnitManager.h"

#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"

void UpgradingUnitManager::update() {
    DataManager& data = DataManager::SharedManager();
    ArmyData& army = data.getArmyData();
    army.getUpgradeData().check(army);
    // Taken before the test for a visit, so a completion during one is used up and not told later.
    const int unit = army.getUpgradeData().takeCompleted();
    if (unit == 0 || data.getVisitFriendData()) return;
    // The level is shown one higher than stored: 2 reads as 3.
    data.showToast(HString::format(LOC_STR("str_upgrade_msg_body"),
                                   LOC_STR(HString::format("array_%d[0]", unit)),
                                   army.getUnitLevel(ClassType::Get(unit)) + 1));
    EventUtil::postEvent(MyProtocal::Msg_Unitlab_Upgrade_Complete);
}
