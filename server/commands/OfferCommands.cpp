/*
 * Answers requests about the day's notices, the store's packs, gift codes and top-ups. kCommands
 * ties request numbers to handlers, which read the body, refuse through require or found, and
 * change the player with pay and give; the two lists just build a reply. listPacks and buyPack
 * share today.packsBought, keyed by the pack's id, so the store shows how much of a day's limit is
 * used. Codes and receipts are remembered with the player, so that a repeat brings nothing more.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/NewDay.h"
#include "server/rules/Offers.h"
#include "server/rules/Purse.h"
#include "server/rules/Texts.h"

#include <algorithm>
#include <ctime>
#include <utility>

namespace {

struct Notice {
    // Goes out as "t" and as the last digit of the notice's id, so it must be unique and stay
    // below 10. On day 20000 kind 3 gives 200003; a kind 13 would give 200013, the id of kind 3 a
    // day later.
    int kind;
    const char* title;
    const char* content;
};

constexpr Notice kNotices[] = {
    {1, "Rubies with every top-up", "Your first top-up brings rubies, and so does every step after it."},
    {3, "Packs in the store", "Supplies for the march and the forge are on sale until the day ends."},
};

// The date is in UTC. strftime returns how many characters it wrote, and that becomes the string's
// length.
std::string toDate(Seconds moment) {
    const std::time_t time = moment;
    std::tm parts{};
    char text[32];
    return {text, std::strftime(text, sizeof text, "%Y-%m-%d", gmtime_r(&time, &parts))};
}

/// The notices of the day.
Reply listNotices(Request& request) {
    const Seconds now = request.player.now;
    const auto day = static_cast<int>(now / kDay);
    const std::string language = request.body.text("lan");
    std::vector<Json::Value> notices;
    for (const Notice& notice : kNotices) {
        notices.push_back(jsonObject({{"id", day * 10 + notice.kind},
                                      {"t", notice.kind},
                                      {"title", translate(language, notice.title)},
                                      {"content", translate(language, notice.content)},
                                      {"datestart", toDate(now)},
                                      {"dateend", toDate(endOfDay(now))},
                                      {"tend", endOfDay(now)}}));
    }
    // The client keeps what it has of the same version.
    return {{"ver", 3 * day + translationOf(language)}, {"v", notices}};
}

/// The store's packs.
Reply listPacks(Request& request) {
    const auto& bought = request.player.hidden.today.packsBought;
    std::vector<Json::Value> packs;
    for (const StorePack& pack : storePacks()) {
        packs.push_back(jsonObject({{"id", pack.id},
                                    {"name", translate(request.player, pack.name)},
                                    {"price", std::to_string(pack.zeus)},
                                    {"quality", pack.quality},
                                    {"nlimit", pack.dailyLimit},
                                    {"ncur", bought.contains(pack.id) ? bought.at(pack.id) : 0},
                                    {"rew", pack.contents}}));
    }
    return {{"v", packs}};
}

/// One of the store's packs.
Reply buyPack(Request& request) {
    Player& player = request.player;
    const auto pack = std::ranges::find(storePacks(), request.body.text("id"), &StorePack::id);
    require(pack != storePacks().end(), Error::NotFound);
    // The old count is compared and then raised: with a limit of 2, counts 0 and 1 pass and 2 is
    // refused. A first purchase starts from the 0 that [] inserts.
    require(player.hidden.today.packsBought[pack->id]++ < pack->dailyLimit, Error::NoMoreToday);
    pay(player, {.zeus = pack->zeus});
    give(player, pack->contents);
    return {};
}

/// A gift code, good once for each player.
Reply redeemCode(Request& request) {
    const std::string code = request.body.text("code");
    // The code is compared first, so a wrong one never enters the set. insert reports false for a
    // code already there, and both cases give the same error.
    require(code == "WELCOME" && request.player.hidden.redeemedCodes.insert(code).second, Error::BadCode);
    giveGiftPack(request.player, {.id = 19002,
                                  .name = "The landlady's basket",
                                  .contents = {{100, 50}, {101, 1000}, {10002, 5}},
                                  .count = 1});
    return {};
}

/// A top-up has been paid. No money moves on this machine, so there is no receipt to check.
Reply topUp(Request& request) {
    Player& player = request.player;
    const TopUp& pack = found(findTopUp(request.body.text("data")));
    // A client that has not heard the reply sends its receipt again.
    const auto [order, isNew] = player.hidden.orders.try_emplace(request.body.text("sign"), player.newId());
    // try_emplace keeps the number stored for a known receipt, so a repeat is told the same order
    // but is credited nothing below.
    const Reply reply(jsonObject({{"orderId", std::to_string(order->second)}}));
    if (!isNew) return reply;

    const int before = player.base.zeusBought;
    player.base.zeusBought += pack.zeus;

    int rubies = std::exchange(player.base.hasPaid, true) ? 0 : ParamsConfig::frist_pay_ruby;
    // Pairs of the zeus bought in all and the rubies for it
    for (const Reward& step : Reward::getRewardsfromString(ParamsConfig::pay_to_ruby)) {
        // Pays the steps that this top-up crosses, the upper end included. Going from 50 to 300
        // pays steps at 100 and 300; the next top-up starts at 300 and does not pay that one
        // again.
        if (before < step.getType() && step.getType() <= player.base.zeusBought) rubies += step.getCount();
    }
    // The bonus is handed out but not counted in zeusBought, so it brings no step nearer.
    give(player, {{ClassType::zeus.id, pack.zeus + pack.bonus}, {ClassType::ruby.id, rubies}});
    return reply;
}

constexpr Command kCommands[] = {
    {.number = Requests::kListNotices, .handle = listNotices, .news = News::Later, .needsHero = false},
    {.number = Requests::kRedeemCode, .handle = redeemCode},
    {.number = Requests::kListPacks, .handle = listPacks, .needsHero = false},
    {.number = Requests::kBuyPack, .handle = buyPack},
    {.number = Requests::kTopUp, .handle = topUp},
};

}  // namespace

std::span<const Command> offerCommands() {
    return kCommands;
}
