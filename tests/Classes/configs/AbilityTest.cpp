/*
 * Checks how an ability is read from JSON, what survives a copy, and how it is put into words. The
 * texts depend on string tables, so the last test writes its own and initialises the localisation
 * from them before it asks for any description.
 */
#include "Classes/configs/Ability.h"
#include "Classes/configs/AbilityType.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>
#include <sstream>

namespace {

// The flag picks the layout of the row: true reads the list "v" into values, false reads the range
// v_min to v_max.
Ability read(const char* row, bool listForm) {
    Ability ability;
    ability.initFromJson(JsonUtil::GetJsonFromString(row), listForm);
    return ability;
}

}  // namespace

TEST(Ability, ReadsListsAndRanges) {
    const Ability bonus = read(R"({"t": "ide", "v": [0.2, 0.5, 3]})", true);
    EXPECT_EQ(bonus.type, &AbilityType::ide);
    EXPECT_FLOAT_EQ(bonus.getValue(), 0.2f);
    EXPECT_EQ(bonus.values.size(), 3u);

    const Ability look = read(R"({"t": "at", "v_min": 5, "v_max": 8})", false);
    EXPECT_EQ(look.v_min, 5);
    EXPECT_EQ(look.v_max, 8);
    // Type names are matched with their case, and a row that is no object leaves the type null.
    EXPECT_EQ(read(R"({"t": "AT"})", false).type, nullptr);
    EXPECT_EQ(read("[]", true).type, nullptr);
}

TEST(Ability, CopiesOnlyTheSingleValue) {
    Ability ability(&AbilityType::hp, 5);
    // A filled list goes before the single value, so the original answers 0.2. The copy drops the
    // list and falls back to 5.
    ability.values = {0.2, 3};
    const Ability copy = ability;
    EXPECT_FLOAT_EQ(ability.getValue(), 0.2f);
    EXPECT_EQ(copy.getValue(), 5);
    EXPECT_EQ(copy.type, &AbilityType::hp);

    // Growing the vector relocates its elements. If that copied them, the lists would be lost and
    // the 7 with them.
    std::vector<Ability> list;
    for (int i = 0; i < 5; ++i)
        list.push_back(read(R"({"v": [7]})", true));
    EXPECT_EQ(list.front().getValue(), 7) << "moving is no copying";
}

TEST(Ability, DescribesItselfInThePlayersLanguage) {
    const engine::TestFolder folder;
    std::ostringstream strings;
    strings << R"(<resources><string name="restore">restores</string><string name="reduce">takes</string>)";
    for (const char* type : {"hp", "cd", "crt", "ahp", "amp", "slow"}) {
        strings << "<string-array name=\"ability_" << type
                << "\"><item>name</item><item>%s|%s</item></string-array>";
    }
    strings << R"(<string-array name="ability_aspu"><item>name</item><item>%s|%.1f</item></string-array>)"
            << R"(<string-array name="ability_ide"><item>name</item><item>%s|%s|%d</item></string-array>)"
            << R"(<string-array name="ability_ext"><item>name</item><item>%d</item></string-array>)"
            << R"(<string-array name="ability_mp"><item>name only</item></string-array></resources>)";
    folder.addToPackage("strings/string.xml", strings.str());
    CCLocalizedString::Instance()->init("en");

    // Zero counts as a minus, and fractions are cut off, not rounded: -12.7 gives 12. For cd the
    // sign is turned round, while the number keeps its own, hence "+|-10%". Values absent from the
    // list print as 0, and an array without a second item gives an empty text.
    const struct {
        AbilityType* type;
        float value;
        std::vector<double> values;
        const char* text;
    } cases[] = {
        {&AbilityType::hp, 120, {}, "+|120"},
        {&AbilityType::hp, 0, {}, "-|0"},
        {&AbilityType::hp, -12.7f, {}, "-|12"},
        {&AbilityType::crt, 0.15f, {}, "+|15%"},
        {&AbilityType::cd, 0.1f, {}, "-|10%"},
        {&AbilityType::cd, -0.1f, {}, "+|-10%"},
        {&AbilityType::ahp, -30, {}, "takes|30"},
        {&AbilityType::amp, 0.5f, {}, "restores|0.50"},
        {&AbilityType::slow, 0.2f, {}, "20%|"},
        {&AbilityType::aspu, 0, {0.2, 3.5}, "20%|3.5"},
        {&AbilityType::ide, 0, {0.2, 0.5, 3.9}, "20%|50%|3"},
        {&AbilityType::ide, 0.2f, {}, "20%|0%|0"},
        {&AbilityType::ext, -3.9f, {}, "-3"},
        {&AbilityType::mp, 5, {}, ""},
        {nullptr, 5, {}, ""},
    };
    for (const auto& c : cases) {
        Ability ability(c.type, c.value);
        ability.values = c.values;
        EXPECT_EQ(ability.getAbilityInfo(), c.text) << (c.type ? c.type->name : "no type") << ' ' << c.value;
    }
}
