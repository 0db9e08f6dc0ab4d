/*
 * Describes props, materials and pieces for the board, prices them, and packs the purchase
 * request. The description is built up line by line in an `ItemInfo`, with a text chosen by the
 * kind of id: VIP card, shield or anything else. One id, from `getPropId`, serves the text, the
 * owned count, the purchase price and the request, while the selling price goes by the item's own
 * id.
 */
#include "Classes/ui/slots/PropItemUIEx.h"

#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/ItemUse.h"
#include "Classes/ui/slots/ItemInfo.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/slots/MyItemUIBoard.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <json/value.h>

namespace {

// `gift` points to the configured text instead of copying it, so the value is read when the card
// is described. Null means that the card brings no gift.
struct VipCard {
    const ClassType* type;
    int days;
    const std::string* gift;
};
constexpr VipCard kVipCards[] = {
    {&ClassType::vip_day_card, 1, nullptr},
    {&ClassType::vip_week_card, 7, &ParamsConfig::vip7_gift},
    {&ClassType::vip_month_card, 30, &ParamsConfig::vip30_gift},
};
// Printed in the fourth benefit line; the numbers of the other three come from `ParamsConfig`.
constexpr int kVipBattleSpeed = 4;

std::string withNumber(const char* key, int number) {
    return UIHelper::getString(LOC_STR(key), std::to_string(number));
}

void describeVipCard(ItemInfo& info, const VipCard& card) {
    info.addLine(withNumber("str_vipcard_tips_title", card.days));
    info.addRichText(HString::format("1. %s\n2. %s\n3. %s\n4. %s",
                                     withNumber("str_vip_recruitment_shortened", ParamsConfig::vip_recr),
                                     withNumber("str_vip_energy_increase", ParamsConfig::vip_extra_eng),
                                     withNumber("str_vip_pvp_free", ParamsConfig::vip_extra_pvp),
                                     withNumber("str_vip_spd_open", kVipBattleSpeed)));
    info.addLine(HString::format("5. %s:", LOC_STR("str_vip_login_rew")));
    info.addRewards(Reward::getRewardsfromString(ParamsConfig::vip_login_rew));
    // The day card ends after point 5; the week and month cards go on with point 6 and their gift.
    if (!card.gift) return;
    info.addLine(HString::format("6. %s:", LOC_STR("str_gift")));
    info.addRewards(Reward::getRewardsfromString(*card.gift));
}

void describe(ItemInfo& info, int id) {
    // The cards are matched by exact id before the shields and the general text. The id of
    // `vip_week_card` meets the second row, gives 7 days, and returns without reaching the rest.
    for (const VipCard& card : kVipCards) {
        if (card.type->id == id) return describeVipCard(info, card);
    }
    if (ClassType::isWarFreeShield(id)) {
        info.addRichText(HString::format(LOC_STR("str_shield_info"), PropItemUIEx::shieldHours(id)));
    } else {
        info.addRichText(describeItemUse(id));
    }
}

}  // namespace

int PropItemUIEx::shieldHours(int itemId) {
    if (itemId == ClassType::shield_lv1_card.id) return ParamsConfig::shied_lv1_hours;
    return itemId == ClassType::shield_lv2_card.id ? ParamsConfig::shied_lv2_hours : 0;
}

int PropItemUIEx::getPropId() const {
    // A totem goes by its own id, all else by its look id. The shop's table, the bag's count and
    // the request must agree on this, so use it instead of either id directly.
    return kindOf(getItem()) == ItemKind::Totem ? getItem().getID() : getItem().getLookID();
}

void PropItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard* board) {
    const int id = getPropId();
    // An id without a text adds nothing to the parent, not even the count.
    if (UIHelper::getItemString(id).empty()) return;
    ItemInfo* info = ItemInfo::create();
    // The number already owned is told only on a store's board.
    if (board && board->getisStore()) {
        info->addLine(HString::format("%s:%d", LOC_STR("str_current_number"),
                                      DataManager::SharedManager().getPropCount(id)));
    }
    if (const MaterConfig::Mater* material = MaterConfig::sharedConfigs()->getMaterConf(id))
        info->addLine(HString::format("%s:%d", LOC_STR("str_exp"), material->exp));
    describe(*info, id);
    // Comes last, once all lines are in, as the parent takes its size from the description.
    info->formAllInfo(parent);
}

std::optional<Price> PropItemUIEx::getBuyItemPrice() const {
    const auto prop = ItemConfigs::sharedConfigs()->getPropConfig(getPropId());
    // No entry in the shop's table means no price, and so the item is not offered for sale to the
    // player.
    if (!prop) return {};
    // Currency type 0 is paid in coin, any other in zeus: type 0 with value 50 makes a price of 50
    // coin.
    return Price({prop->getCurType() != 0 ? ClassType::zeus.id : ClassType::coin.id, prop->getValue()});
}

std::optional<Price> PropItemUIEx::getSellItemPrice() const {
    return Prices::ofSoldItem(getItem().getID());
}

Json::Value PropItemUIEx::packageBuyData(int payKind, int count) const {
    Json::Value body;
    body["count"] = count;
    body["id"] = getPropId();
    body["t"] = UIHelper::getCurTypeStr(payKind);
    return body;
}
