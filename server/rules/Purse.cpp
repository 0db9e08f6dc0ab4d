/*
 * Takes costs from the player and hands out rewards. Balances change through two helpers: add
 * holds them between zero and the client's ceiling, and take refuses what is not there. give sorts
 * rewards by type and returns the coins that found no room; giveWhatFits uses that number to
 * correct its report, and giveInFull to add those coins after all. pay can refuse halfway, so it
 * depends on the refused request being undone.
 */
#include "server/rules/Purse.h"

#include "Classes/configs/AllianceConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "engine/base/Log.h"
#include "server/Body.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Pieces.h"

#include <algorithm>

namespace {

/// The client takes larger counts for nonsense.
constexpr std::int64_t kMost = 10'000'000;

// Adds in 64 bits, so the sum cannot overflow before it is clamped: 9,999,000 + 5,000 stays at
// 10,000,000. A negative amount takes away, but never below 0.
void add(int& amount, int more) {
    amount = static_cast<int>(std::clamp<std::int64_t>(std::int64_t{amount} + more, 0, kMost));
}

void take(int& amount, int less, Error::Code lack) {
    // A negative price would otherwise add to the balance.
    require(less >= 0);
    require(amount >= less, lack);
    amount -= less;
}

// Experience is a running total that is not reset by a new level, so one large reward can lift the
// player several levels. At the last level it stops at the end of that level.
void giveExp(BaseSection& base, int exp) {
    add(base.exp, exp);
    while (base.level < lastLevel() && base.exp >= expOfLevel(base.level + 1))
        ++base.level;
    base.exp = std::min(base.exp, expOfLevel(lastLevel() + 1));
}

void giveReputation(BaseSection& base, int reputation) {
    add(base.reputation, reputation);
    // The rank is worked out from the total each time, so it also falls if reputation does.
    base.unionLevel = unionLevelOf(base.reputation);
}

void giveThing(Player& player, int id, int count) {
    // Looks are tried before props. Each piece is made singly with quality 0, and a full bag
    // refuses the whole request, even after some pieces have gone in.
    if (const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(id)) {
        for (int i = 0; i < count; ++i)
            givePiece(player, *look, 0);
    } else if (ClassType::isProp(id)) {
        add(player.bag.items[id], count);
        if (player.bag.items[id] == 0) player.bag.items.erase(id);
    } else {
        engine::Log::line("server: %d is nothing that can be given", id);
    }
}

}  // namespace

PayIn readPayIn(const Body& body) {
    const std::string means = body.text("t");
    require(means == "coin" || means == "zeus");
    return means == "zeus" ? PayIn::Zeus : PayIn::Coins;
}

void pay(Player& player, const Cost& cost, PayIn means) {
    FinanceSection& finance = player.finance;
    // Only the coin part of the cost changes with the means; ruby, zeus, energy and items are
    // taken as they stand. The zeus for the coins and the cost's own zeus come out of the same
    // balance, one after the other.
    if (means == PayIn::Zeus && cost.coin > 0) {
        take(finance.zeus, ItemConfigs::convertToZeus(cost.coin), Error::NoZeus);
    } else {
        take(finance.coin, cost.coin, Error::NoCoins);
    }
    take(finance.ruby, cost.ruby, Error::NoRubies);
    take(finance.zeus, cost.zeus, Error::NoZeus);
    take(player.hero.energy, cost.energy, Error::NoEnergy);
    for (const Reward& item : cost.items) {
        // An item that the player lacks gets an entry of 0 here, which take then refuses, or which
        // is erased below if none were asked for. No empty entries stay in the bag.
        int& count = player.bag.items[item.getType()];
        take(count, item.getCount(), Error::NoItems);
        if (count == 0) player.bag.items.erase(item.getType());
    }
}

int give(Player& player, const Rewards& rewards) {
    int lostCoins = 0;
    for (const Reward& reward : rewards) {
        const ClassType* type = ClassType::Get(reward.getType());
        const int count = reward.getCount();
        if (type == &ClassType::coin) {
            // With room for 300 coins, a reward of 500 stores 300 and reports 200 as lost.
            const int stored = std::min(count, coinRoom(player));
            add(player.finance.coin, stored);
            add(lostCoins, count - stored);
        } else if (type == &ClassType::zeus) {
            add(player.finance.zeus, count);
        } else if (type == &ClassType::ruby) {
            add(player.finance.ruby, count);
        } else if (type == &ClassType::eng) {
            add(player.hero.energy, count);
        } else if (type == &ClassType::medal) {
            add(player.base.medals, count);
            // Remembers the peak, which stays when medals are lost later.
            player.base.mostMedals = std::max(player.base.mostMedals, player.base.medals);
        } else if (type == &ClassType::exp) {
            giveExp(player.base, count);
        } else if (type == &ClassType::rep) {
            giveReputation(player.base, count);
        } else {
            giveThing(player, reward.getType(), count);
        }
    }
    return lostCoins;
}

Rewards giveWhatFits(Player& player, Rewards rewards) {
    int lostCoins = give(player, rewards);
    // The loss is taken off the coin rewards from the front, though it was the later ones that
    // found no room; the sum is the same. With room for 120, rewards of 100 and 50 lose 30 and are
    // shown as 70 and 50.
    for (Reward& reward : rewards) {
        if (reward.getType() != ClassType::coin.id) continue;
        const int lost = std::min(lostCoins, reward.getCount());
        reward.setData(reward.getType(), reward.getCount() - lost);
        lostCoins -= lost;
    }
    std::erase_if(rewards, [](const Reward& reward) { return reward.getCount() == 0; });
    return rewards;
}

void giveInFull(Player& player, const Rewards& rewards) {
    // give has already stored what fits, so adding the lost part brings the whole sum; only the
    // client's ceiling still holds.
    add(player.finance.coin, give(player, rewards));
}

void giveGiftPack(Player& player, const GiftPack& pack) {
    const auto pile = std::ranges::find(player.bag.gifts, pack.id, &GiftPack::id);
    if (pile == player.bag.gifts.end()) return player.bag.gifts.push_back(pack);
    add(pile->count, pack.count);
}

int itemCount(const Player& player, int id) {
    const auto item = player.bag.items.find(id);
    return item == player.bag.items.end() ? 0 : item->second;
}

int coinRoom(const Player& player) {
    // Coins may lie above the limit after giveInFull; the room is then 0, not negative.
    return std::max(coinLimit(player) - player.finance.coin, 0);
}

// Counts up from level 1 until a row is missing, so a gap in the table would end the levels there.
int lastLevel() {
    int level = 0;
    while (ItemConfigs::sharedConfigs()->getLevelConfig(level + 1))
        ++level;
    return level;
}

int expOfLevel(int level) {
    // A row holds the experience at which its level ends, so a level begins with the number in the
    // row before it. With no such row, it begins at 0.
    const LevelConfig* before = ItemConfigs::sharedConfigs()->getLevelConfig(level - 1);
    return before ? before->getXp() : 0;
}

// Counts the steps reached, but never goes past the last index: with steps 100, 300 and 900, a
// reputation of 350 gives 2, and 1000 passes three but also gives 2. An empty table gives 0.
int unionLevelOf(int reputation) {
    const std::vector<int>& steps = AllianceConfig::sharedConfigs()->getLevels();
    const auto passed = std::ranges::count_if(steps, [reputation](int step) { return reputation >= step; });
    return static_cast<int>(std::min(passed, std::max<std::ptrdiff_t>(std::ssize(steps) - 1, 0)));
}
