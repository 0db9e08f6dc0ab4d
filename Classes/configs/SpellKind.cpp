/*
 * Defines how each sort of spell tells its numbers to the player, and lists the spells with the
 * kind each one uses. SpellConfig reaches a kind in two ways: fillDescription() calls its describe
 * function with the numbers of a level and the hero's stats, and getAbilityInfo() searches its
 * lines for a single attribute. Several spells can share a kind, because a row only refers to it.
 * The order of arguments in a describe function is a contract with the localized text, whose
 * placeholders take them in that order.
 */
#include "Classes/configs/SpellKind.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/SpellAbilityType.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/StringUtil.h"

#include <algorithm>

namespace {

using Ability = SpellAbilityType;
using Numbers = SpellKind::Numbers;

// Converting a float outside the range of int is undefined, hence the clamp. The bound is 2e9
// because the largest int has no exact float and would round up to a value that no longer fits.
// The conversion cuts towards zero: 15.9 becomes 15.
int whole(float value) {
    return static_cast<int>(std::clamp(value, -2e9F, 2e9F));
}

/// 0.159 is "16%".
std::string percent(float value) {
    return StringUtil::toPercent(value);
}

/// 0.159 is "15%", and 2.1 is "210%", though single precision has a little less.
std::string cutPercent(float value) {
    // The added hundredth makes up for values stored slightly too low. For 0.159 the sum is about
    // 15.91, which is cut to 15; from about 0.1599 on, it reaches 16.
    return HString::format("%d%%", whole(value * 100 + 0.01F));
}

std::string describeValue(const std::string& text, const Numbers& n) {
    return HString::format(text, whole(n.value));
}

// Passes a finished text that already has its percent sign, so the placeholder must take a string,
// not a number.
std::string describePercent(const std::string& text, const Numbers& n) {
    return HString::format(text, percent(n.value));
}

std::string describeValueAndDuration(const std::string& text, const Numbers& n) {
    return HString::format(text, whole(n.value), whole(n.duration));
}

// The lines hold only the addresses of the attributes. They can therefore be built at start-up
// even if the attribute objects, defined elsewhere, are not yet constructed.
const SpellKind SkyRock_Config{describeValue,
                               {{&Ability::v, "str_attack_percentage", true},
                                {&Ability::dura, "str_vertigo_time"},
                                {&Ability::rg_x, "str_attack_range"}}};

const SpellKind ThunderWrath_Config{describeValueAndDuration, {}};

const SpellKind AirStrikes_Config{describeValue, {}};

// The value of these spells is a time, so its line uses the words for a duration. Whom they summon
// is not part of the kind but of each row in kSpells, which lets seven rows share it.
const SpellKind SummonGhost_Config{describeValue, {{&Ability::v, "str_duration"}}};

const SpellKind RapidChanting_Config{describePercent, {}};

const SpellKind SpaceTwinkle_Config{describePercent, {}};

const SpellKind MasterWeapon_Config{describePercent, {{&Ability::v, "str_addcritical", true}}};

const SpellKind FireBall_Config{
    describeValue, {{&Ability::v, "str_hp_recovery", true}, {&Ability::rg_x, "str_attack_range"}}};

const SpellKind Rams_Dash_Config{describeValue, {{&Ability::v, "str_hp_recovery", true}}};

// The closing true is heroSkill, and it makes SpellConfig::getHeroType() look for an owner. Kinds
// that leave it out, such as FireBall_Config, report no hero.
const SpellKind Rams_ClawAttack_Config{
    describeValue,
    {{&Ability::v, "str_attack_percentage", true}, {&Ability::rg_x, "str_attack_range"}},
    true};

// The damage is worked out from the hero's full attack: a value of 1.5 and an attack of 200 give
// 300, followed by "150%". The lambda must not capture anything, since describe is a plain
// function pointer.
const SpellKind Soulblade_FireSmash_Config{[](const std::string& text, const Numbers& n) -> std::string {
                                               return HString::format(text, whole(n.value * n.heroAttack),
                                                                      cutPercent(n.value), whole(n.attach),
                                                                      whole(n.duration));
                                           },
                                           {{&Ability::v, "str_attack_percentage", true},
                                            {&Ability::attach, "str_additional_damage"},
                                            {&Ability::dura, "str_additional_time"},
                                            {&Ability::rg_x, "str_attack_range"}},
                                           true};

const SpellKind Soulblade_SwordRise_Config{
    describeValue,
    {{&Ability::v, "str_attack_percentage", true}, {&Ability::rg_x, "str_attack_range"}},
    true};

// Multiplies with the attack of the equipment alone, not with the hero's full attack as
// Soulblade_FireSmash_Config does. A value of 0.5 and an equipment attack of 80 give 40 and "50%".
const SpellKind Soulblade_SwordWind_Config{
    [](const std::string& text, const Numbers& n) -> std::string {
        return HString::format(text, whole(n.value * n.equipmentAttack), cutPercent(n.value));
    },
    {{&Ability::v, "str_attack_damage"}, {&Ability::rg_x, "str_attack_range"}},
    true};

// The duration comes before the value, the reverse of describeValueAndDuration, so that function
// cannot replace this lambda.
const SpellKind Orcthunder_Shout_Config{
    [](const std::string& text, const Numbers& n) -> std::string {
        return HString::format(text, whole(n.duration), whole(n.value));
    },
    {{&Ability::v, "str_attack"}, {&Ability::rg_x, "str_attack_range"}, {&Ability::dura, "str_duration"}},
    true};

// Four placeholders in this order: duration, second value, damage from the equipment's attack, and
// the same share as a percentage.
const SpellKind Orcthunder_GreatHammer_Config{
    [](const std::string& text, const Numbers& n) -> std::string {
        return HString::format(text, whole(n.duration), whole(n.attach), whole(n.value * n.equipmentAttack),
                               cutPercent(n.value));
    },
    {{&Ability::ap, "str_attack_percentage", true},
     {&Ability::rg_x, "str_attack_range"},
     {&Ability::dura, "str_vertigo_time"}},
    true};

const SpellKind Orcthunder_GivenBody_Config{[](const std::string& text, const Numbers& n) -> std::string {
                                                return HString::format(text, whole(n.duration),
                                                                       cutPercent(n.value));
                                            },
                                            {{&Ability::v, "str_hp_recovery", true}},
                                            true};

const SpellKind SweetSheep_Config{
    describeValueAndDuration, {{&Ability::dura, "str_duration"}, {&Ability::rg_x, "str_attack_range"}}, true};

const SpellKind NaturalCure_Config{
    [](const std::string& text, const Numbers& n) -> std::string {
        return HString::format(text, cutPercent(n.value));
    },
    {{&Ability::v, "str_hp_recovery", true}, {&Ability::rg_x, "str_attack_range"}},
    true};

// Here the share is the second value, not the main one: an attach of 0.5 with 60 mana from the
// equipment gives 30 and "50%". The main value is shown as a plain whole number.
const SpellKind IceFrozen_Config{[](const std::string& text, const Numbers& n) -> std::string {
                                     return HString::format(text, whole(n.duration), whole(n.value),
                                                            whole(n.attach * n.equipmentMana),
                                                            cutPercent(n.attach));
                                 },
                                 {{&Ability::dura, "str_duration"}, {&Ability::rg_x, "str_attack_range"}},
                                 true};

// The rows bind references to the kinds above, and SpellConfig can go on holding such a reference
// because the kinds live as long as the program. A row without a third entry summons nobody and
// gets a null pointer.
const SpellRow kSpells[] = {
    {1000, SkyRock_Config},
    {1001, ThunderWrath_Config},
    {1002, AirStrikes_Config},
    {1003, SummonGhost_Config, &ClassType::robber_none},
    {1004, SummonGhost_Config, &ClassType::pikeman_none},
    {1005, SummonGhost_Config, &ClassType::orge_none},
    {1006, SummonGhost_Config, &ClassType::hackbuteer_none},
    {1007, SummonGhost_Config, &ClassType::mage_none},
    {1008, SummonGhost_Config, &ClassType::knight_none},
    {1009, SummonGhost_Config, &ClassType::skullshoot_none},
    {1010, RapidChanting_Config},
    {1011, SpaceTwinkle_Config},
    {1012, MasterWeapon_Config},
    {1021, SkyRock_Config},
    {1022, SkyRock_Config},
    {1023, SkyRock_Config},
    {1024, SkyRock_Config},
    {1025, SkyRock_Config},
    {1100, FireBall_Config},
    {1101, Rams_Dash_Config},
    {1102, Rams_ClawAttack_Config},
    {1500, Soulblade_FireSmash_Config},
    {1501, Soulblade_SwordRise_Config},
    {1502, Soulblade_SwordWind_Config},
    {1600, Orcthunder_Shout_Config},
    {1601, Orcthunder_GreatHammer_Config},
    {1602, Orcthunder_GivenBody_Config},
    {1700, SweetSheep_Config},
    {1701, NaturalCure_Config},
    {1702, IceFrozen_Config},
};

}  // namespace

// The span only views the static table, so it stays valid and copies nothing. The kinds contain
// vectors that are built at start-up, so other static initializers should not rely on their lines.
std::span<const SpellRow> allSpells() {
    return kSpells;
}
