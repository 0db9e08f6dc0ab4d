/*
 * Works out prices, refunds and yields from the config tables and the rates in ParamsConfig, and
 * keeps no state of its own. A sale first finds the worth of the whole item, in coin or in zeus,
 * then takes the share of one piece and applies the selling rate. The rates are read at each call,
 * so results follow a change at once; before the parameters are loaded, the divisors among them
 * are guarded.
 */
#include "Classes/configs/Prices.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"

#include <algorithm>
#include <cmath>

namespace {

/// Cuts the fraction off; beyond all reason is a mistake in a table.
int toWhole(float amount) {
    // Converting a float outside the range of int is undefined, so the limit lies below 2^31.
    // Negative amounts become 0.
    return static_cast<int>(std::clamp(amount, 0.0F, 2e9F));
}

// At most one of the two is set; ofSoldItem takes zeus above 0 as the sign of a zeus price.
struct Worth {
    int coin = 0;
    int zeus = 0;
};

/// Of a piece: that of the whole which it makes.
Worth worthOf(int itemId) {
    // ruby_p is looked up under its own id, so its worth is already that of one piece; ofSoldItem
    // therefore does not divide it again.
    const int whole = itemId == ClassType::ruby_p.id ? itemId : ClassType::getItemIDByPiece(itemId);
    if (itemId >= 398000 && itemId <= 399000) {
        const SpellConfig* skill = BattleConfigs::sharedConfigs()->getSpellConfig(whole);
        return {.zeus = skill ? skill->getOpenCost(0, 0) : 0};
    }
    // The range is tested with the id as given, but the table is asked for the whole.
    if (itemId >= 400000 && itemId <= 679980) {
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(whole);
        return {.coin = look ? look->identifyCoin : 0};
    }
    const auto prop = ItemConfigs::sharedConfigs()->getPropConfig(whole);
    if (!prop) return {};
    return prop->getCurType() != 0 ? Worth{.zeus = prop->getValue()} : Worth{.coin = prop->getValue()};
}

}  // namespace

int Prices::ofSpeedUp(long long secondsLeft) {
    if (ParamsConfig::diamond2time_rate <= 0) return 0;  // the parameters are not loaded yet
    // A started unit counts in full: at 60 seconds for one, 61 seconds cost 2. A wait that is
    // already over costs 0.
    return toWhole(std::ceil(static_cast<float>(secondsLeft) / ParamsConfig::diamond2time_rate));
}

Price Prices::ofSoldItem(int itemId) {
    const Worth worth = worthOf(itemId);
    const bool isPiece = ClassType::getItemIDByPiece(itemId) != itemId;
    // piece_combine_num is 0 until the parameters are read; the lower limit of 1 avoids a division
    // by zero.
    const int parts = isPiece ? std::max(ParamsConfig::piece_combine_num, 1) : 1;
    Price price;
    if (worth.zeus > 0) {
        const int share = itemId == ClassType::ruby_p.id ? 1 : parts;
        const float zeus =
            static_cast<float>(worth.zeus) / static_cast<float>(share) * ParamsConfig::sell_rate;
        // The coins come from the uncut zeus amount. With a worth of 100, 10 pieces and a rate of
        // 0.25, 2.5 is converted, while the zeus part shows 2.
        price.set(&ClassType::coin, ItemConfigs::convertToCoin(zeus, false));
        price.set(&ClassType::zeus, toWhole(zeus));
    } else {
        // Here the share is cut before the rate applies: 105 coins in 10 pieces give 10, and at a
        // rate of 0.5 that sells for 5.
        price.set(&ClassType::coin, ofSoldEquipment(worth.coin / parts));
    }
    return price;
}

int Prices::ofSoldEquipment(int worth) {
    return toWhole(static_cast<float>(worth) * ParamsConfig::sell_rate);
}

int Prices::ofSoldSkill(const SpellConfig& skill, int level) {
    if (ParamsConfig::coin_to_zeus_rate <= 0) return 0;
    // The first level was paid in zeus.
    const long long first =
        toWhole(static_cast<float>(skill.getOpenCost(0, 0)) / ParamsConfig::coin_to_zeus_rate);
    // Added in long long, because the first cost alone can reach 2e9.
    return toWhole(static_cast<float>(first + skill.getOpenCost(level, 1)) * ParamsConfig::skill_sell_rate);
}

Price Prices::ofStudy(const TechType& tech, int level, int heroType) {
    // Compared by address, so the caller must pass the registered object; a copy of eng_max would
    // be priced in coins.
    const bool takesRubies = &tech == &TechType::eng_max || &tech == &TechType::recr;
    Price price;
    price.set(takesRubies ? &ClassType::ruby : &ClassType::coin,
              TechsConfig::getTechStudyCost(&tech, level, heroType));
    return price;
}

int Prices::ofStoreEquipment(int worth) {
    // Rounded up, unlike the selling prices: 101 coins at a rate of 0.5 cost 51 zeus.
    return toWhole(std::ceil(static_cast<float>(worth) * ParamsConfig::coin_to_zeus_rate));
}

int Prices::expOfMaterial(int itemId) {
    const int whole = ClassType::getItemIDByPiece(itemId);
    // Whole division: 25 points in 10 pieces give 2 for each piece.
    return MaterConfig::sharedConfigs()->getExp(whole) /
           (whole == itemId ? 1 : std::max(ParamsConfig::piece_combine_num, 1));
}

std::vector<Reward> Prices::yieldOfBreaking(const EquipLooksConfig& look, int quality) {
    std::vector<Reward> yield;
    for (const auto& [material, count] : look.breakMaterials)
        yield.emplace_back(material, count);
    if (const int stones = look.getBreakEngStoneNum(quality); stones > 0)
        yield.emplace_back(ClassType::eng_stone.id, stones);
    return yield;
}

int Prices::starsForLoss(int percent) {
    // Both limits are inclusive and the better one is tested first. With limits of 10 and 30, a
    // loss of 10 gives 3 stars, 11 to 30 give 2, and 31 gives 1.
    return percent <= ParamsConfig::star_rate3_val ? 3 : percent <= ParamsConfig::star_rate2_val ? 2 : 1;
}
