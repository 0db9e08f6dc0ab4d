/*
 * Fetches the equipment on sale, keeps it in BestEquipData and shows it with the wearable pieces
 * in front. The stock outlives this page, so a store opened again finds it there and sends no
 * request. A reply is stored first, then drawn by refresh, and only then is the tutorial resumed,
 * as it needs a filled slot to point at. A failed request ends in an error message whose answer
 * leads back to the login.
 */
#include "Classes/camp/ui/store/StoreEquipLayer.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/BestEquipData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/BoxAnswer.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <json/value.h>

namespace {

/// What the player can wear comes first.
std::shared_ptr<BattleItems> sortEquip(const BattleItems& stock, int playerLevel) {
    // Works on a copy, so the shared stock keeps its own order.
    auto sorted = std::make_shared<BattleItems>(stock);
    // Both groups keep their order: for a player of level 10, pieces of levels 5, 30, 8 and 20
    // come out as 5, 8, 30, 20. A piece of exactly the player's level counts as wearable.
    std::ranges::stable_partition(*sorted,
                                  [=](const auto& piece) { return piece->getLevel() <= playerLevel; });
    return sorted;
}

bool isWeapon(const BattleItem& piece) {
    const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(piece.getLookID());
    // Slots are compared by address, so el_weapon must be the one shared object. A piece without a
    // look is no weapon.
    return look && look->slot == &HeroItemUIType::el_weapon;
}

}  // namespace

void StoreEquipLayer::getEquipData() {
    // Skips the request when the stock is here or one is already on its way, so quick changes of
    // tab don't send several.
    if (!BestEquipData::_instance.getAllEquips()->empty() || m_listing.isOpen()) return;

    Json::Value body;
    body["herot"] = DataManager::SharedManager().getUserAccount().getHerotype();
    m_listing = request(Requests::kListEquipment, body, &StoreEquipLayer::getEquipDataNetCallback);
    m_listing.onFailure({this, &StoreEquipLayer::onNotListed});
    // The lesson needs both the open dialog and the reply, and either may come first.
    if (Tutorial::isAt({&TutorialCheckPoint::buy_weapon})) Tutorial::skipNextResume();
}

void StoreEquipLayer::getEquipDataNetCallback(NetResponse* reply) {
    BestEquipData::_instance.fromJson(reply->json);
    refresh();  // the lesson points at one of them
    Tutorial::resumeAt({&TutorialCheckPoint::buy_weapon});
}

void StoreEquipLayer::onNotListed(NetResponse* reply) {
    UIHelper::showErrorMessage(reply, {this, &StoreEquipLayer::logOut});
}

void StoreEquipLayer::refresh() {
    const BattleItems& stock = *BestEquipData::_instance.getAllEquips();
    // The board is hidden along with an empty stock and comes back with the first refresh that
    // finds wares.
    getUIBoard()->setVisible(!stock.empty());  // there is nothing to tap yet
    if (!stock.empty()) getGrid()->setData(sortEquip(stock, DataManager::SharedManager().getLevel()), true);
}

MyItemUI* StoreEquipLayer::findWeaponSlot() const {
    // Looks at indexes 0 to 2, the first row. A weapon further down is not found, even if it is
    // the only one.
    for (int index = 0; index < kColumns; ++index) {
        MyItemUI* slot = getGrid()->slotAt(index);
        if (slot && !slot->isEmpty() && isWeapon(*slot->getDataContext())) return slot;
    }
    return nullptr;
}
