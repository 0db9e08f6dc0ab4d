/*
 * Shows the wait for the next free draw and opens the lottery. `update` calls `showWait` each
 * frame, which sets the mark on the wheel and the clock on the badge. A tap first asks the server
 * for the prizes, and the dialog opens only when the reply has been stored.
 */
#include "Classes/camp/buildings/CampLottery.h"

#include "assets/catalogue.h"
#include "Classes/camp/buildings/CampUpgradeLayer.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/data/CampData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LotteryData.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/StringUtil.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"

bool CampLottery::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kLottery);
    setAnimItem(spine_camp_lottery, AnimItem::kDefaultAni);
    setSwells();
    getHighlight()->setPositionY(0);
    if (Skeleton* wheel = getAnimItem()->getSkeleton()) m_freeMark = wheel->findBone("ui_lottery_free");
    if (CampUpgradeLayer* badge = getUpgradeLayer()) badge->setTimeIcon(image_ui_time);
    showWait();
    return true;
}

void CampLottery::update(float seconds) {
    CampBuilding::update(seconds);
    showWait();
}

void CampLottery::showWait() {
    // A friend's camp counts as no wait, so its badge shows the name alone; the mark stays off
    // there too.
    const int seconds = getFriend() ? 0 : DataManager::SharedManager().getCampData().getLotteryNext();
    if (m_freeMark) m_freeMark->setEnable(!getFriend() && seconds < 1);
    CampUpgradeLayer* badge = getUpgradeLayer();
    // The badge is touched only when the number changes: at 90 it is redrawn once, then left alone
    // until 89 comes.
    if (!badge || std::exchange(m_shownSeconds, seconds) == seconds) return;
    badge->setModel(seconds < 1 ? CampUpgradeLayer::kName : CampUpgradeLayer::kNameAndTime);
    badge->updateTime(StringUtil::toClock(seconds));
}

void CampLottery::startLottery() {
    getCampForeground()->request(Requests::kListPrizes, Json::Value(),
                                 {this, &CampLottery::startLotteryNetCallback});
}

void CampLottery::startLotteryNetCallback(NetResponse* reply) {
    DataManager::SharedManager().getLotteryDatas().fromJson(reply->json);
    openLotteryDialog();
}
