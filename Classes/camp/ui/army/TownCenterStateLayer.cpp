/*
 * Lists the states of the player that are running now, or shows a hint when there are none.
 * refresh() takes them from checkData() and hands them to the list only when they differ from
 * those shown. The time-out message runs it too, so that a state that has ended disappears.
 */
#include "Classes/camp/ui/army/TownCenterStateLayer.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"

namespace {

constexpr char kLayout[] = "vipLayer";

std::vector<PlayerState> checkData() {
    const UserAccount& account = DataManager::SharedManager().getUserAccount();
    std::vector<PlayerState> states;
    if (account.isVip()) states.push_back(PlayerState::Vip);
    // The shield is kept as its end on the server's clock: an end of 1000 still counts at 999, but
    // no longer at 1000.
    if (account.getPvpShield() > GameNet::instance().serverTime()) states.push_back(PlayerState::Shield);
    return states;
}

}  // namespace

bool TownCenterStateLayer::init() {
    setRootLayout(kLayout);
    m_list = StateList::addTo(getRootWidget(), {.layout = palyerStateBoard::kLayout, .pitch = 1.06f});
    m_hint = addLabel(kLayout, LOC_STR("str_no_current_item_info"), 24);
    listen(MyProtocal::KStateTimeOut, {this, &TownCenterStateLayer::refresh});
    return true;
}

void TownCenterStateLayer::refresh() {
    const std::vector<PlayerState> states = checkData();
    if (states != m_list->getItems()) m_list->setData(states);
    m_hint->setVisible(states.empty());
}
