/*
 * Teaches the hero skills, sells public ones back, and puts skills into slots. All three handlers
 * work on hero.skills.levels, where an entry means that the skill is known, and on
 * hero.skillSlots, where 0 is an empty slot. A slot should hold a known skill, so selling one also
 * clears it from the slots.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/SpellConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Purse.h"

#include <algorithm>

namespace {

/// The list of the public skills.
constexpr int kEverybody = -1;

bool isInList(int hero, int skill) {
    const auto& lists = BattleConfigs::sharedConfigs()->heroSpellIds;
    return lists.contains(hero) && std::ranges::count(lists.at(hero), skill) > 0;
}

/// Learns a skill, or its next level.
Reply learnSkill(Request& request) {
    Player& player = request.player;
    const int id = request.body.id();
    const bool isPublic = isInList(kEverybody, id);
    require(isPublic || isInList(player.hero.type, id), Error::NotFound);
    const SpellConfig& skill = found(BattleConfigs::sharedConfigs()->getSpellConfig(id));
    // Levels count from 0. An unknown skill is entered at -1 and raised to 0; one at 2 goes to 3.
    // With 5 levels, 4 is the last that passes the check below.
    const int level = ++player.hero.skills.levels.try_emplace(id, -1).first->second;
    require(level < skill.getLevelSize(), Error::AtHighest);
    require(player.base.level >= skill.getNextOpenLevel(level), Error::LevelTooLow);

    // Books are needed at each level. On top of them the first level of a public skill costs zeus,
    // and anything else costs coins.
    Cost cost{.items = {{skill.getBookType(level), skill.getBookNum(level)}}};
    (isPublic && level == 0 ? cost.zeus : cost.coin) = skill.getOpenCost(level, level);
    pay(player, cost, readPayIn(request.body));
    return {};
}

/// Forgets a public skill, for coins.
Reply sellSkill(Request& request) {
    HeroSection& hero = request.player.hero;
    const int id = request.body.id();
    require(isInList(kEverybody, id) && hero.skills.levels.contains(id), Error::NotFound);
    const SpellConfig& skill = found(BattleConfigs::sharedConfigs()->getSpellConfig(id));
    const int price = Prices::ofSoldSkill(skill, hero.skills.levels[id]);
    // The price must fit whole, or the sale is refused and the skill stays.
    require(give(request.player, {{ClassType::coin.id, price}}) == 0, Error::StoreFull);
    hero.skills.levels.erase(id);
    std::ranges::replace(hero.skillSlots, id, 0);
    return {};
}

/// Puts a skill into a slot; 0 empties the slot.
Reply placeSkill(Request& request) {
    HeroSection& hero = request.player.hero;
    const int id = request.body.id();
    require(id == 0 || hero.skills.levels.contains(id), Error::NotFound);
    // Clearing the old slot first keeps a skill in one slot. Moving 5 to the third place of 5, 7,
    // 0 gives 0, 7, 5; in the other order the new slot would be cleared too.
    std::ranges::replace(hero.skillSlots, id, 0);
    request.body.element("idx", hero.skillSlots) = id;
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kLearnSkill, learnSkill},
    {Requests::kPlaceSkill, placeSkill},
    {Requests::kSellSkill, sellSkill},
};

}  // namespace

std::span<const Command> skillCommands() {
    return kCommands;
}
