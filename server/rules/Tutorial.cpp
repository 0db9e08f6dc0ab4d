/*
 * Keeps a player able to afford the coming lessons of the tutorial. A table says from which
 * checkpoint and level on each lesson's price must be at hand, and `supplyTutorial` walks it,
 * works out the prices from the player's present state and tops up what is missing. Topping up
 * only raises to an amount, so repeated calls give nothing extra. Once the last checkpoint is
 * reached, the player is marked as graduated for good and the first raid follows.
 */
#include "server/rules/Tutorial.h"

#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "server/Body.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "server/rules/Raids.h"

#include <algorithm>
#include <utility>

namespace {

using Point = TutorialCheckPoint;

/// One of it fills the first weapon.
constexpr int kFeedingMaterial = 11012;

Cost recruits(const Player& player, std::size_t place, int count) {
    const int unit = unitClasses(player.hero.type).at(place);
    return {.coin = found(recruitRow(unit, unitLevel(player, unit))).recruitCoin * count};
}

Cost firstRecipe(const Player& player) {
    return forgingCost(firstLook(player.hero.type, HeroItemUIType::el_cloth));
}

Cost secondClass(const Player& player) {
    return {.coin = found(techRow(player, TechType::arms, 1)).cost};
}

// At the highest level there is no next row, and the lesson costs nothing.
Cost unitUpgrade(const Player& player) {
    const int unit = unitClasses(player.hero.type).at(0);
    const RecruitLevelConfig* next = recruitRow(unit, unitLevel(player, unit) + 1);
    return next ? Cost{.coin = next->openCoin, .ruby = next->openRuby} : Cost();
}

/// The weapons that the lessons can be about: a single material fills them, or they are full.
std::vector<PieceRecord> lessonWeapons(const Player& player) {
    // Works on a copy, so that worn pieces can join it and unfit ones be dropped without touching
    // the bag.
    std::vector<PieceRecord> weapons = player.bag.pieces;
    for (const auto& [slot, piece] : player.hero.worn)
        weapons.push_back(piece);
    std::erase_if(weapons, [](const PieceRecord& piece) {
        // Drops other slots, qualities without a row, and weapons that lack more than one material
        // gives. If a material gave 30 and 100 were full, a weapon at 70 would stay and one at 60
        // would go.
        const EquipLooksConfig& look = findLook(piece.look);
        const int* full = rowAt(look.strengthenExps, piece.quality);
        return look.slot != &HeroItemUIType::el_weapon || !full ||
               *full - piece.exp > Prices::expOfMaterial(kFeedingMaterial);
    });
    return weapons;
}

/// Only to who has spoilt his first one.
void giveWeapon(Player& player) {
    if (lessonWeapons(player).empty())
        givePiece(player, firstLook(player.hero.type, HeroItemUIType::el_weapon), 0);
}

// Takes the highest coins and the highest stones separately, so whichever weapon he picks is
// covered: 100 coins with 5 stones and 80 coins with 8 give 100 coins and 8 stones.
Cost betterWeapon(const Player& player) {
    int coins = 0;
    int stones = 0;
    for (const PieceRecord& weapon : lessonWeapons(player)) {
        const Cost cost = strengtheningCost(weapon);
        coins = std::max(coins, cost.coin);
        // Relies on the stones being the first item of a strengthening cost.
        stones = std::max(stones, cost.items.front().getCount());
    }
    return {.coin = coins, .items = {{ClassType::eng_stone.id, stones}}};
}

/// What a lesson takes. It is kept ready from one checkpoint and level on, until the lesson's own is reached.
struct Need {
    // The two checkpoints are held by reference and must outlive the table.
    const Point& from;
    const Point& lesson;
    int level;
    Cost (*cost)(const Player& player);
    void (*prepare)(Player& player) = nullptr;
};

// Handled from top to bottom. The infusing row stands before the strengthening one because it may
// give a new weapon, which the latter then has to price.
const Need kNeeds[] = {
    {Point::null_check, Point::recruit_soldiers, 0,
     [](const Player& player) { return recruits(player, 0, 2); }},
    {Point::null_check, Point::forge_equip, 0, firstRecipe},
    {Point::wear_equip, Point::armament_research, 0, secondClass},
    {Point::armament_research, Point::recruit_new_soldiers, 0,
     [](const Player& player) { return recruits(player, 1, 6); }},
    {Point::claim_map_task, Point::upgrade_soldier, 6, unitUpgrade},
    {Point::claim_map_task, Point::infuse, 7,
     [](const Player&) {
         return Cost{.items = {{kFeedingMaterial, 1}}};
     },
     giveWeapon},
    {Point::claim_map_task, Point::strengthen, 7, betterWeapon},
    {Point::strengthen, Point::set_totem, 7,
     [](const Player&) {
         return Cost{.items = {{ClassType::at_totem1.id, 1}}};
     }},
};

// Raises each stock to the cost and never lowers it: 50 coins become 80 for a cost of 80, while 90
// stay 90. Needs that are open together are not added up; the highest counts.
void fillUp(Player& player, const Cost& cost) {
    player.finance.coin = std::max(player.finance.coin, cost.coin);
    player.finance.ruby = std::max(player.finance.ruby, cost.ruby);
    for (const Reward& item : cost.items)
        give(player, {{item.getType(), std::max(item.getCount() - itemCount(player, item.getType()), 0)}});
}

}  // namespace

// Checkpoints are compared by id, so the ids must rise in the order of the tutorial.
bool isInTutorial(const Player& player) {
    return player.base.checkpoint < Point::end.id;
}

bool awaitsLesson(const Player& player, int checkpoint) {
    return player.base.checkpoint < checkpoint && !player.hidden.hasGraduated;
}

int readCheckpoint(const Body& body, const char* key) {
    return found(Point::Get(body.get<int>(key)), Error::BadRequest).id;
}

int spareExp(const Player& player) {
    const bool mayRise = player.base.checkpoint >= Point::claim_map_task.id;
    // Before the claim, a fight stops one point short of the next level: if that begins at 1000, a
    // player with 950 can get 49. Afterwards the limit is the end of the last level.
    const int most = mayRise ? expOfLevel(lastLevel() + 1) : expOfLevel(player.base.level + 1) - 1;
    return std::max(most - player.base.exp, 0);
}

void supplyTutorial(Player& player) {
    if (!player.hasHero()) return;
    const int checkpoint = player.base.checkpoint;
    for (const Need& need : kNeeds) {
        // A need is open from its first checkpoint up to, but not including, the lesson's own.
        if (checkpoint < need.from.id || !awaitsLesson(player, need.lesson.id) ||
            player.base.level < need.level)
            continue;
        // Comes before the cost, which may depend on what was just given.
        if (need.prepare) need.prepare(player);
        fillUp(player, need.cost(player));
    }
    // The exchange sets the mark and returns the old one, so the raid comes once, even if the
    // checkpoint later goes back and forth.
    if (!isInTutorial(player) && !std::exchange(player.hidden.hasGraduated, true)) raidCamp(player);
}
