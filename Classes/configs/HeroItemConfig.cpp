/*
 * Reads what all items of a hero share and writes the workshop's texts about abilities. The texts
 * are driven by a table: `wordingOf` finds the row of an ability, `rangeText` writes its numbers,
 * and `lineText` puts them with a sign or word into a localized format. The value at the next
 * quality takes the same numbers but its own rule for the sign, since it stands without the
 * ability's name.
 */
#include "Classes/configs/HeroItemConfig.h"

#include "Classes/configs/Ability.h"
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/StringUtil.h"
#include "Classes/war/UnitBattleData.h"

#include <algorithm>
#include <cmath>

namespace {

/// How a range is written.
enum class Number { kWhole, kFraction, kPercent };
/// What stands before the number in the text of an ability.
enum class Lead { kNone, kSign, kInverseSign, kWord };
/// What stands before the number alone, when it is shown as the next quality's.
enum class NextSign { kNone, kMinus, kBoth, kInverse };

// Binds an ability to its way of writing; the two signs are kept apart because the same ability
// may show a plus in its line and none in the next value.
struct Wording {
    const AbilityType* type;
    Lead lead;
    Number number;
    NextSign nextSign;
};

// An ability without a row here has no text at all, so a new one needs a row as well as its
// localized strings.
constexpr Wording kWordings[] = {
    {&AbilityType::hp, Lead::kSign, Number::kWhole, NextSign::kMinus},
    {&AbilityType::mp, Lead::kSign, Number::kWhole, NextSign::kMinus},
    {&AbilityType::ar, Lead::kSign, Number::kWhole, NextSign::kMinus},
    {&AbilityType::at, Lead::kSign, Number::kWhole, NextSign::kMinus},
    {&AbilityType::crt, Lead::kSign, Number::kPercent, NextSign::kBoth},
    {&AbilityType::aspd, Lead::kSign, Number::kPercent, NextSign::kMinus},
    {&AbilityType::mspd, Lead::kSign, Number::kPercent, NextSign::kMinus},
    {&AbilityType::ahp, Lead::kWord, Number::kWhole, NextSign::kNone},
    {&AbilityType::amp, Lead::kWord, Number::kFraction, NextSign::kNone},
    {&AbilityType::athp, Lead::kNone, Number::kWhole, NextSign::kNone},
    {&AbilityType::atmp, Lead::kNone, Number::kWhole, NextSign::kNone},
    {&AbilityType::fire, Lead::kNone, Number::kWhole, NextSign::kNone},
    {&AbilityType::poi, Lead::kNone, Number::kWhole, NextSign::kNone},
    {&AbilityType::slow, Lead::kNone, Number::kPercent, NextSign::kNone},
    {&AbilityType::stun, Lead::kNone, Number::kPercent, NextSign::kNone},
    {&AbilityType::fr, Lead::kNone, Number::kPercent, NextSign::kNone},
    {&AbilityType::miss, Lead::kNone, Number::kPercent, NextSign::kNone},
    {&AbilityType::ret, Lead::kNone, Number::kPercent, NextSign::kNone},
    {&AbilityType::cd, Lead::kInverseSign, Number::kPercent, NextSign::kInverse},
};

// Compares addresses, which works because each type is one shared object; null for an ability
// without a row.
const Wording* wordingOf(const AbilityType* type) {
    for (const Wording& wording : kWordings) {
        if (wording.type == type) return &wording;
    }
    return nullptr;
}

std::string numberText(float value, Number number) {
    switch (number) {
        case Number::kWhole:
            return HString::format("%d", std::abs(value));
        case Number::kFraction:
            return HString::format("%.2f", std::abs(value));
        case Number::kPercent:
            return StringUtil::toPercent(value);  // keeps its minus sign
    }
    return {};
}

// Compares the values, not their texts, so two bounds that differ only slightly can appear as the
// same number twice.
std::string rangeText(float low, float high, Number number) {
    const std::string text = numberText(low, number);
    return low == high ? text : text + "~" + numberText(high, number);
}

// The sign or word follows the lower bound alone. Life from 5 to 8 passes "+" and "5~8" to the
// format.
std::string lineText(const Wording& wording, float low, float high) {
    const std::string number = rangeText(low, high, wording.number);
    const std::vector<std::string> texts = LOC_STR_ARRAY("array_ability_" + wording.type->name);
    // The second string is the format; without it there is nothing to fill, and the line is empty.
    if (texts.size() < 2) return {};
    const auto format = [&](const auto&... values) -> std::string {
        return HString::format(texts[1], values...);
    };
    switch (wording.lead) {
        case Lead::kNone:
            return format(number);
        case Lead::kSign:
            return format(low < 0 ? "-" : "+", number);
        // For abilities where a higher value means less of something: a positive `cd` shows a
        // minus.
        case Lead::kInverseSign:
            return format(low < 0 ? "+" : "-", number);
        case Lead::kWord:
            return format(LOC_STR(low < 0 ? "str_reduce" : "str_restore"), number);
    }
    return {};
}

// For a value of 5, `kMinus` writes nothing, `kBoth` a plus and `kInverse` a minus.
const char* nextSignText(NextSign sign, float low) {
    switch (sign) {
        case NextSign::kNone:
            return "";
        case NextSign::kMinus:
            return low < 0 ? "-" : "";
        case NextSign::kBoth:
            return low < 0 ? "-" : "+";
        case NextSign::kInverse:
            return low < 0 ? "" : "-";
    }
    return "";
}

}  // namespace

void HeroItemConfig::fromJson(const Json::Value& json) {
    m_slot = HeroItemUIType::Get(JsonUtil::GetWithDefault(json, SPara::kHeroItemUIType, 0));
    // `getLookId` is virtual, so a derived class must know its look before it calls this. Look 205
    // gives the key "str_205".
    m_stringId = "str_" + std::to_string(getLookId());
}

void HeroItemConfig::getAbilityValue(const Ability& ability, UnitBattleData& stats) {
    constexpr const AbilityType* kPlain[] = {&AbilityType::hp,  &AbilityType::mp,  &AbilityType::ar,
                                             &AbilityType::at,  &AbilityType::crt, &AbilityType::aspd,
                                             &AbilityType::mspd};
    // Other abilities, such as `fire` or `stun`, leave the stats untouched.
    if (std::ranges::find(kPlain, ability.type) != std::end(kPlain)) stats.updateData(ability);
}

std::string HeroItemConfig::getAbilityInfoMinMax(const Ability& ability) {
    const Wording* wording = wordingOf(ability.type);
    return wording ? lineText(*wording, ability.v_min, ability.v_max) : "";
}

void HeroItemConfig::getAbilityInfobyQualityType(const Ability* current, const Ability& next,
                                                 std::string& line, std::string& nextValue) {
    const Wording* wording = wordingOf(next.type);
    if (!wording) return;
    // Without a current ability the line is written for the range 0 to 0, which takes the sign or
    // word of a positive value.
    line = lineText(*wording, current ? current->v_min : 0, current ? current->v_max : 0);
    // Set even when the localized format is absent and `line` has become empty.
    nextValue =
        nextSignText(wording->nextSign, next.v_min) + rangeText(next.v_min, next.v_max, wording->number);
}
