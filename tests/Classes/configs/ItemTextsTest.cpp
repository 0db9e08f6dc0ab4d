/*
 * Checks the texts shown for abilities, materials and spells. The fixture writes its own string
 * file into the package and loads it, and the tests then fill the shared BattleConfigs, where
 * HeroSpellConfig finds the spell by its id. Most of the expectations concern how numbers are
 * shown: their sign, percentages, rounding, and which value goes to which argument.
 */
#include "Classes/configs/Ability.h"
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemConfig.h"
#include "Classes/configs/HeroSpellConfig.h"
#include "Classes/configs/SpellAbility.h"
#include "Classes/configs/SpellAbilityType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/UnitBattleData.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>
#include <sstream>

namespace {

// The plain value stays 0, so a text that used it in place of the two limits would stand out.
Ability range(AbilityType* type, float low, float high) {
    Ability ability(type, 0);
    ability.v_min = low;
    ability.v_max = high;
    return ability;
}

/// Every text shows its two arguments as "first|second".
struct ItemTextsTest : testing::Test {
    ItemTextsTest() {
        std::ostringstream strings;
        strings
            << R"(<resources><string name="restore">restores</string><string name="reduce">takes</string>)"
            << R"(<string-array name="28000"><item>Helmet</item></string-array>)"
            << R"(<string-array name="28001"><item>Crown</item></string-array>)";
        // Built from the list of types so that each one has a text; an empty result then comes
        // from the code and not from a missing string.
        for (const AbilityType* type : *AbilityType::s_enums) {
            strings << "<string-array name=\"ability_" << type->name
                    << "\"><item>name</item><item>%s|%s</item></string-array>";
        }
        strings << "</resources>";
        // The file has to be in the package before init reads the strings.
        folder.addToPackage("strings/string.xml", strings.str());
        CCLocalizedString::Instance()->init("en");
    }

    const engine::TestFolder folder;
    BattleConfigs& configs = *BattleConfigs::sharedConfigs();
};

}  // namespace

TEST_F(ItemTextsTest, TellTheRangeOfAnAbility) {
    // Equal limits are shown as one number. hp moves the minus into the first argument and drops
    // it from the number, while crt keeps it in both. For cd a positive value reads as a
    // reduction. fire and slow put the number first and leave the second argument empty.
    const struct {
        AbilityType* type;
        float low, high;
        const char* text;
    } cases[] = {
        {&AbilityType::hp, 10, 25, "+|10~25"},
        {&AbilityType::hp, -5, -5, "-|5"},
        {&AbilityType::crt, 0.05F, 0.1F, "+|5%~10%"},
        {&AbilityType::crt, -0.05F, -0.05F, "-|-5%"},
        {&AbilityType::cd, 0.1F, 0.1F, "-|10%"},
        {&AbilityType::ahp, -3, -3, "takes|3"},
        {&AbilityType::amp, 1.5F, 1.5F, "restores|1.50"},
        {&AbilityType::fire, 7, 9, "7~9|"},
        {&AbilityType::slow, 0.2F, 0.2F, "20%|"},
        {&AbilityType::rhm, 1, 1, ""},
        {nullptr, 1, 1, ""},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(HeroItemConfig::getAbilityInfoMinMax(range(c.type, c.low, c.high)), c.text);
    }
}

TEST_F(ItemTextsTest, TellWhatTheNextQualityBrings) {
    // The line shows the present value and the other text the next one. Percentages carry their
    // sign there, "+10%" for crt and "-10%" for cd, while at shows a bare 12. For rhm both strings
    // keep what the caller put in.
    const struct {
        AbilityType* type;
        float now, next;
        const char *line, *nextValue;
    } cases[] = {
        {&AbilityType::at, 5, 12, "+|5", "12"},
        {&AbilityType::at, -5, -3, "-|5", "-3"},
        {&AbilityType::crt, 0.05F, 0.1F, "+|5%", "+10%"},
        {&AbilityType::cd, 0.05F, 0.1F, "-|5%", "-10%"},
        {&AbilityType::amp, 1, 2, "restores|1.00", "2.00"},
        {&AbilityType::rhm, 1, 2, "line", "next"},
    };
    for (const auto& c : cases) {
        std::string line = "line", next = "next";
        const Ability now = range(c.type, c.now, c.now);
        HeroItemConfig::getAbilityInfobyQualityType(&now, range(c.type, c.next, c.next), line, next);
        EXPECT_EQ(line, c.line);
        EXPECT_EQ(next, c.nextValue);
    }

    // Without a present ability the line starts from 0.
    std::string line, next;
    HeroItemConfig::getAbilityInfobyQualityType(nullptr, range(&AbilityType::at, 12, 12), line, next);
    EXPECT_EQ(line, "+|0");
    EXPECT_EQ(next, "12");
}

TEST_F(ItemTextsTest, NameWhatAMaterialIsGoodFor) {
    configs.loadEquipSkinConfig(JsonUtil::GetJsonFromString(
        R"([{"id": 28000, "t": 3, "lv": 4, "metas": [11001, 1]}, {"id": 28001, "t": 3, "lv": 5, "metas": [11001, 1]},
            {"id": 28002, "t": 4, "metas": [11001, 1]}, {"id": 28003, "n_forge": true, "metas": [11001, 1]}])"));
    GlobalType* const hero = &GlobalType::hero_soulblade;
    // The hero's level 4 is enough for the helmet but not for the crown with "lv" 5. The note says
    // 6, one more than the stored level. 28003 cannot be forged and is not named.
    EXPECT_EQ(configs.getStringFromMater(11001, true, hero, 4),
              "Helmet{ui_item_28000}Crown(Lv.6){ui_item_28001}");
    EXPECT_EQ(configs.getStringFromMater(11001, false, hero, 5), "Helmet\nCrown\n");
    EXPECT_EQ(configs.getStringFromMater(11002, false, hero, 5), "");
}

TEST_F(ItemTextsTest, DescribeSpellsWithTheirNumbers) {
    configs.loadSpellConfig({}, JsonUtil::GetJsonFromString(R"([[
        {"t": 1000, "v": [{"v": 1.75, "dura": 2}]}, {"t": 1012, "v": [{"v": 0.155}]}, {"t": 1700, "v": [{"v": 8, "dura": 3}]},
        {"t": 1701, "v": [{"v": 0.155}, {"v": 2.1}]}, {"t": 1702, "v": [{"v": 70, "dura": 2.5, "attach": 0.5}]},
        {"t": 1500, "v": [{"v": 1.5, "attach": 10, "dura": 4}]}, {"t": 1502, "v": [{"v": 2}]},
        {"t": 1600, "v": [{"v": 12, "dura": 8}]}, {"t": 1601, "v": [{"v": 1.5, "attach": 140, "dura": 2}]},
        {"t": 1602, "v": [{"v": 0.3, "dura": 5}]}]])"));
    // The two attack values differ so that the source of a result can be told: 1500 shows 100 *
    // 1.5 = 150 from the hero, 1502 shows 20 * 2 = 40 from the equipment.
    const UnitBattleData equipment{.mp = 41, .at = 20};
    const UnitBattleData hero{.at = 100};
    // Arguments that a spell does not use become empty. Rounding depends on the spell: 0.155 reads
    // 16% for 1012 but 15% for 1701. The order does too, as 1700 puts the value before the
    // duration and 1600 the duration first.
    const std::pair<int, const char*> texts[] = {
        {1000, "1///"},          {1012, "16%///"},        {1700, "8/3//"},     {1701, "15%///"},
        {1702, "2/70/20/50%"},   {1500, "150/150%/10/4"}, {1502, "40/200%//"}, {1600, "8/12//"},
        {1601, "2/140/30/150%"}, {1602, "5/30%//"},
    };
    for (const auto& [id, text] : texts) {
        HeroSpellConfig spell;
        spell.initiate(id);
        // A level of -1 is described with the numbers of the first level.
        EXPECT_EQ(spell.fillDescription(-1, "%s/%s/%s/%s", equipment, hero), text) << id;
    }
    HeroSpellConfig cure;
    cure.initiate(1701);
    // Level 1 is the second entry: 2.1 becomes 210%.
    EXPECT_EQ(cure.fillDescription(1, "%s", equipment, hero), "210%");
    const SpellConfig& rock = *configs.getSpellConfig(1000);
    // A level past the end of the list gives 0 and reads nothing beyond it.
    EXPECT_EQ(rock.fillDescription(7, "%d", equipment, hero), "0");
    // The string file has no entry for this name, so the name itself appears in the text.
    EXPECT_EQ(rock.getAbilityInfo({&SpellAbilityType::v, 1.5F}), "str_attack_percentage150%\n");
    EXPECT_EQ(rock.getAbilityInfo({&SpellAbilityType::dura, 1.5F}), "str_vertigo_time1.5\n");
    EXPECT_EQ(rock.getAbilityInfo({nullptr, 1.5F}), "");
}

TEST_F(ItemTextsTest, TellWhatASpellTakes) {
    configs.loadSpellConfig(
        {}, JsonUtil::GetJsonFromString(R"([[{"t": 1000, "lt": 11, "cd": 12.5, "v": [{"mp": 20}]}]])"));
    HeroSpellConfig spell;
    spell.initiate(1000);
    // The cooldown of 12.5 is cut to 12. The flag chooses between a line for each value and a
    // single line with a space between them.
    EXPECT_EQ(spell.getEffectInfo(0, true), "str_mp_depletion20\nstr_cdtime12\n");
    EXPECT_EQ(spell.getEffectInfo(0, false), "str_mp_depletion20 str_cdtime12");
    // Unlike fillDescription, this text does not fall back to the first level for -1.
    for (const int level : {-1, 1})
        EXPECT_EQ(spell.getEffectInfo(level, true), "") << level;
    EXPECT_EQ(spell.getReleaseStyle(), "str_drag_release");
}

TEST_F(ItemTextsTest, AreEmptyForAnUnknownSpell) {
    HeroSpellConfig spell;
    // An id without a table row is accepted here, and each text asked for afterwards has to come
    // out empty.
    spell.initiate(999);
    EXPECT_EQ(spell.getEffectInfo(0, true), "");
    EXPECT_EQ(spell.getReleaseStyle(), "");
    EXPECT_EQ(spell.fillDescription(0, "%d", {}, {}), "");
}
