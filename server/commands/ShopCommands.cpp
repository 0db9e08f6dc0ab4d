/*
 * Sells room, energy, coins and items to the player, buys his things back, and uses the packs and
 * cards in his bag. Handlers check limits, levels and space, take the price with pay, and hand
 * over the goods with give. Purchase counters do double duty: they pick the row of a price table
 * and end the sale when the table does. useItem passes cards on to extendVip and raiseShield,
 * which move the end times in player.base.
 */
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/PropConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/NewDay.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "server/rules/TaskChain.h"

#include <algorithm>
#include <utility>

namespace {

// Also bounds the product in buyItems: at this count the price fits into an int while one item
// costs no more than 214769.
constexpr int kMostAtOnce = 9999;
constexpr Seconds kHour = 60 * 60;

/// Room for more soldiers.
Reply buyRoom(Request& request) {
    Player& player = request.player;
    const auto& steps = BuyExtendedConfig::sharedConfigs()->getPopuSteps();
    // The count before this purchase picks the row: the first takes row 0, the second row 1. Past
    // the last row there is nothing to find, and the purchase is refused.
    const auto& step = found(rowAt(steps, player.army.roomPurchases++), Error::AtHighest);
    require(player.base.level >= step.lv, Error::LevelTooLow);
    pay(player, {.zeus = step.price});
    return {};
}

/// Energy, which gets dearer during a day.
Reply buyEnergy(Request& request) {
    Player& player = request.player;
    const auto& steps = BuyExtendedConfig::sharedConfigs()->getEngSteps();
    const auto& step = found(rowAt(steps, player.hero.energyPurchases++), Error::NoMoreToday);
    // Here 0 stands for zeus, while in buyItems a currency type of 0 stands for coins.
    pay(player, step.t == 0 ? Cost{.zeus = step.cost} : Cost{.coin = step.cost}, readPayIn(request.body));
    give(player, {{ClassType::eng.id, step.v}});
    return {};
}

/// Coins for zeus.
Reply buyCoins(Request& request) {
    Player& player = request.player;
    require(player.finance.coinPurchases++ < ParamsConfig::coin_ex_times, Error::NoMoreToday);
    // Asks for some room and not for the whole amount: with space for a single coin the purchase
    // still goes ahead.
    require(coinRoom(player) > 0, Error::StoreFull);
    pay(player, {.zeus = ParamsConfig::coin_ex_diamonds});
    give(player, {{ClassType::coin.id, ParamsConfig::coin_ex_coins}});
    return {};
}

/// Props and materials.
Reply buyItems(Request& request) {
    Player& player = request.player;
    const int id = request.body.id();
    const int count = request.body.number("count", 1, kMostAtOnce);
    // Must stay alive as long as prop, which is a reference to what it holds.
    const auto row = ItemConfigs::sharedConfigs()->getPropConfig(id);
    const PropConfig& prop = found(row.get());
    // Materials can be bought even when their own row is not marked for sale.
    require(prop.getCanSell() || MaterConfig::sharedConfigs()->getMaterConf(id), Error::NotFound);
    require(player.base.level >= prop.getOpenLevel(), Error::LevelTooLow);
    // The limit itself is allowed: with 95 held and a limit of 99, 4 more fit and 5 do not.
    require(itemCount(player, id) + count <= prop.getBagMax(), Error::BagFull);

    const int price = prop.getValue() * count;
    pay(player, prop.getCurType() == 0 ? Cost{.coin = price} : Cost{.zeus = price}, readPayIn(request.body));
    give(player, {{id, count}});
    return {};
}

/// Sells props, or one piece of equipment.
Reply sellItems(Request& request) {
    Player& player = request.player;
    const int id = request.body.id();
    // The id of equipment names a single piece, so its count can be nothing but 1.
    const int count = request.body.number("count", 1, ClassType::isProp(id) ? kMostAtOnce : 1);
    if (!ClassType::isProp(id)) {
        give(player, {{ClassType::coin.id, Prices::ofSoldEquipment(takePiece(player, id).coin)}});
        return {};
    }
    // A map holds no more than its task asks for.
    require(!isBeingCollected(player, id), Error::NotNow);
    pay(player, {.items = {{id, count}}});
    give(player, {{ClassType::coin.id, Prices::ofSoldItem(id).multiply(count).getCoin()}});
    return {};
}

void extendVip(Player& player, int days, const std::string& gift) {
    // A small treasury never holds all the coins of a long card.
    giveInFull(player, Reward::getRewardsfromString(gift));
    // True from the first card of the day on, so a second card adds time but not the day's extras
    // again.
    if (!std::exchange(player.hidden.today.wasVip, true)) {
        player.hero.arenaRefreshes.free += ParamsConfig::vip_extra_pvp;
        // A login reward that still waits brings them too.
        if (!player.base.hasLoginReward)
            giveInFull(player, Reward::getRewardsfromString(ParamsConfig::vip_login_rew));
    }
    // Time is added to what is left, or to now if VIP has run out. A week's card with 3 days left
    // gives 10 days, and 7 after a lapse.
    player.base.vipEnd = std::max(player.base.vipEnd, player.now) + days * kDay;
}

/// A short card never cuts a longer shield.
void raiseShield(Player& player, int hours) {
    // Shields do not add up: with 10 hours left, a card of 8 changes nothing and one of 12 gives
    // 12, not 22.
    player.base.shieldEnd = std::max(player.base.shieldEnd, player.now + hours * kHour);
}

/// Opens a gift pack, or uses a card.
Reply useItem(Request& request) {
    Player& player = request.player;
    const int id = request.body.id();
    auto& gifts = player.bag.gifts;
    if (const auto pack = std::ranges::find(gifts, id, &GiftPack::id); pack != gifts.end()) {
        // Contents come first, since erasing the last pack makes the iterator invalid.
        give(player, pack->contents);
        if (--pack->count <= 0) gifts.erase(pack);
        return {};
    }
    pay(player, {.items = {{id, 1}}});
    if (id == ClassType::vip_day_card.id) {
        extendVip(player, 1, "");
    } else if (id == ClassType::vip_week_card.id) {
        extendVip(player, 7, ParamsConfig::vip7_gift);
    } else if (id == ClassType::vip_month_card.id) {
        extendVip(player, 30, ParamsConfig::vip30_gift);
    } else {
        require(ClassType::isWarFreeShield(id));
        // A shield card other than the first level gets the hours of the second.
        raiseShield(player, id == ClassType::shield_lv1_card.id ? ParamsConfig::shied_lv1_hours
                                                                : ParamsConfig::shied_lv2_hours);
    }
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kBuyRoom, buyRoom},   {Requests::kBuyEnergy, buyEnergy}, {Requests::kBuyCoins, buyCoins},
    {Requests::kBuyItems, buyItems}, {Requests::kSellItems, sellItems}, {Requests::kUseItem, useItem},
};

}  // namespace

std::span<const Command> shopCommands() {
    return kCommands;
}
