/*
 * Reads one change of a stat from a configuration row and words it for the player. `initFromJson`
 * looks up the type and fills either the list of values or the range. `getAbilityInfo` fetches the
 * text of that type and fills it through a chain of tests, where the first match returns. The main
 * number comes from `getValue`, so a range alone does not show in the text.
 */
#include "Classes/configs/Ability.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/StringUtil.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

namespace {

bool isOneOf(const AbilityType* type, std::initializer_list<const AbilityType*> types) {
    return std::find(types.begin(), types.end(), type) != types.end();
}

/// Cut to a whole number, whatever the file says.
int whole(double value) {
    // Casting a double that does not fit an int is undefined, so large values and NaN give 0.
    // Otherwise the fraction is dropped: 12.9 gives 12 and -12.9 gives -12.
    return std::abs(value) < 1e9 ? static_cast<int>(value) : 0;
}

}  // namespace

void Ability::initFromJson(const Json::Value& row, bool listForm) {
    if (const Json::Value* name = JsonUtil::find(row, SPara::kType))
        type = AbilityType::Get(JsonUtil::asString(*name));
    if (listForm) {
        if (const Json::Value* list = JsonUtil::find(row, SPara::kValue))
            values = JsonUtil::AsVector<double>(*list);
    } else {
        v_min = JsonUtil::GetWithDefault(row, "v_min", v_min);
        v_max = JsonUtil::GetWithDefault(row, "v_max", v_max);
    }
}

std::string Ability::getAbilityInfo() const {
    if (!type) return "";
    const std::vector<std::string> texts = LOC_STR_ARRAY("array_ability_" + type->name);
    // The format is the second entry, so a shorter list has none.
    if (texts.size() < 2) return "";
    const std::string& format = texts[1];

    // A part that the list lacks counts as 0, so a short list is never read past its end.
    const auto part = [this](std::size_t i) { return i < values.size() ? values[i] : 0.0; };
    const auto percent = [](double x) { return StringUtil::toPercent(static_cast<float>(x)); };
    const float x = getValue();
    // Only values above 0 are a gain: 0 gets the minus sign and the word for reducing.
    const char* sign = x > 0 ? "+" : "-";
    // The sign is an argument of its own, so -120 becomes "-" and "120".
    const std::string magnitude = std::to_string(std::abs(whole(x)));
    const std::string word = LOC_STR(x > 0 ? "str_restore" : "str_reduce");

    using T = AbilityType;
    if (isOneOf(type, {&T::hp, &T::mp, &T::ar, &T::at})) return HString::format(format, sign, magnitude);
    if (isOneOf(type, {&T::crt, &T::aspd, &T::mspd})) return HString::format(format, sign, percent(x));
    // A shorter pause between two spells is the better one.
    if (type == &T::cd) return HString::format(format, x > 0 ? "-" : "+", percent(x));
    if (type == &T::ahp) return HString::format(format, word, magnitude);
    if (type == &T::amp) return HString::format(format, word, HString::format("%.2f", std::abs(x)));
    if (isOneOf(type, {&T::athp, &T::atmp, &T::fire, &T::poi})) return HString::format(format, magnitude);
    if (type == &T::aspu) return HString::format(format, percent(x), part(1));
    if (isOneOf(type, {&T::arh, &T::irh})) return HString::format(format, percent(x), percent(part(1)));
    if (isOneOf(type, {&T::ide, &T::aar})) {
        return HString::format(format, percent(x), percent(part(1)), whole(part(2)));
    }
    if (isOneOf(type, {&T::ext, &T::erg})) return HString::format(format, whole(x));
    // Types that no test above names show a single percentage.
    return HString::format(format, percent(x));
}
