#include "server/rules/NewDay.h"

#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Raids.h"
#include "server/rules/Tutorial.h"
#include "server/rules/Unions.h"

void beginDay(Player& player) {
    const bool wasHereYesterday = player.now < player.hidden.nextDay + kDay;
    player.base.loginDays = wasHereYesterday ? player.base.loginDays + 1 : 1;
    player.hidden.nextDay = endOfDay(player.now);

    player.hidden.today = {.wasVip = isVip(player)};
    player.tasks.daily = {.boxes = std::vector<int>(DailyTaskConfig::sharedConfigs()->getRewards().size())};
    player.finance.coinPurchases = 0;
    // The friends dialog has no button for receipts, but counts them as news.
    std::erase_if(player.mail.social, [](const FriendMail& mail) { return mail.kind != "req"; });
    player.camp.visited.clear();
    player.camp.firesPutOut.clear();
    player.hero.energyPurchases = 0;
    player.hero.mystery.failures = 0;
    player.hero.mystery.restarts = 1;
    player.hero.arenaRefreshes.free =
        ParamsConfig::pvp_free_times + (isVip(player) ? ParamsConfig::vip_extra_pvp : 0);
    renewUnion(player);

    // The reward's dialog would open over a lesson, and a fire would close a building that one needs.
    if (isInTutorial(player)) {
        player.base.loginDays = 0;
        return;
    }
    player.base.hasLoginReward = true;
    raidCamp(player);
}
