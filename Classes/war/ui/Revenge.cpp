/*
 * Leads from the press to the fight: confirmAttack asks about the shield, revengeReq sends the
 * report's id, and revengeNetCallback opens the robbery from the reply. The node is a child of the
 * screen, which ties the pending question and request to it.
 */
#include "Classes/war/ui/Revenge.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/ui/Fights.h"
#include "net/GameNet.h"
#include "net/Requests.h"

void Revenge::start(engine::Node* screen, const std::string& replayId, Handler leaving) {
    if (replayId.empty()) return;
    auto* revenge = engine::make<Revenge>(replayId, std::move(leaving));
    screen->addChild(revenge);
    confirmAttack("str_revenge", {revenge, &Revenge::revengeReq});
}

bool Revenge::init(const std::string& replayId, Handler leaving) {
    m_replayId = replayId;
    m_leaving = std::move(leaving);
    return true;
}

void Revenge::revengeReq(int button, void* /*value*/) {
    if (button != BoxAnswer::kOk) return;
    request(Requests::kShowRobber, JsonBuilder().set(SPara::kSrcId, m_replayId).build(),
            &Revenge::revengeNetCallback);
}

void Revenge::revengeNetCallback(NetResponse* reply) {
    m_leaving(this);
    Fights::startRobbery(reply->json, m_replayId);
}

// A shield that ends at 1000 makes the box appear at 999 but not at 1000. Without a box, `attack`
// runs before this returns, so the caller must have everything ready; Revenge::start adds its node
// first for that reason.
void confirmAttack(const std::string& titleKey, const BoxAnswer& attack) {
    if (GameNet::instance().serverTime() >= DataManager::SharedManager().getUserAccount().getPvpShield())
        return attack(BoxAnswer::kOk, nullptr);
    MyMessageBox::showConfirm(LOC_STR(titleKey), LOC_STR("str_pvp_tips"), attack);
}
