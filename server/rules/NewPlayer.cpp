#include "server/rules/NewPlayer.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Camp.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Progress.h"
#include "server/rules/Tutorial.h"

namespace {

constexpr int kFirstCoins = 1500;
constexpr int kFirstZeus = 100;
/// For the days of a week.
const Rewards kLoginRewards{{101, 500}, {10000, 2}, {100, 5}, {10002, 2}, {101, 1500}, {107, 2}, {100, 20}};
/// Its letter names it.
const Rewards kWelcomeGift{{100, 20}, {10000, 2}, {10001, 2}};

}  // namespace

void beginGame(Player& player, int heroType, const std::string& name) {
    const std::vector<int> units = unitClasses(heroType);
    require(!units.empty());
    player.base.name = name;
    player.base.heroType = heroType;
    player.base.loginRewards = kLoginRewards;
    player.finance = {.coin = kFirstCoins, .zeus = kFirstZeus};

    const int skill = BattleConfigs::sharedConfigs()->heroSpellIds.at(heroType).at(0);
    player.hero = {
        .type = heroType, .energyTime = player.now, .skills = {{{skill, 0}}}, .skillSlots = {skill, 0, 0}};
    player.hero.energy = energyLimit(player);

    // The client raises only the levels of classes that it has been told of.
    for (const int unit : units)
        player.army.unitLevels[unit] = 0;
    player.army.totems = {0, 0, 0};
    placeGuard(player, {});
    // The warning would come between the lessons; the one about the guard brings it up to date.
    player.army.isGuardWeak = false;
    player.layouts.slots.resize(static_cast<std::size_t>(ParamsConfig::forma_save_num));

    player.social.friends = {kServiceUid};
    sendFriendMail(player, "req", kLonerUid);
    sendLetter(player, "Welcome", "The camp is yours. Keep the barracks busy and the gate guarded.");
    sendLetter(player, "Supplies",
               "A little something for your first march: 20 diamonds, 2 red potions and 2 blue ones.",
               kWelcomeGift);

    beginAchievements(player);
    beginDay(player);
    supplyTutorial(player);
}
