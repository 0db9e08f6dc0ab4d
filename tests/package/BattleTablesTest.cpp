/*
 * Checks the packaged battle tables against each other and against the rules of play. Most tests
 * walk from a hero to his units, techs, spells or equipment and look up the rows that the game
 * would need on the way. The treasury tests combine several tables: they find the lowest player
 * level at which something can be bought and compare its price with what the store holds at that
 * level. One test goes further and runs real battles with the loaded numbers. The tables are
 * shared instances, which the tests read through the fixture or fetch themselves.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/AttackType.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemConfig.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/HeroInfo.h"
#include "tests/package/PackagedTables.h"

#include <gtest/gtest.h>
#include <set>

namespace {

// The base class is constructed before these members, so its setup comes before the shared tables
// are fetched. The tests turn a hero into a table index with getHeroTypeId and do not use his
// position in the array.
struct BattleTables : PackagedTables {
    // Levels count from 0, so the last one is 29.
    static constexpr int kLevels = 30;
    /// Whom a player can be.
    GlobalType* const heroes[3] = {&GlobalType::hero_soulblade, &GlobalType::hero_orcthunder,
                                   &GlobalType::hero_magister};
    BattleConfigs& configs = *BattleConfigs::sharedConfigs();
    const ItemConfigs& items = *ItemConfigs::sharedConfigs();
    const MaterConfig& maters = *MaterConfig::sharedConfigs();
};

TEST_F(BattleTables, KnowEveryFighterAtEveryLevel) {
    for (ClassType* type : *ClassType::s_enums) {
        // Other class types are not fighters and need no rows here.
        if (!type->isUnit() && !type->isWall()) continue;
        SCOPED_TRACE(type->name);
        const UnitConfig* unit = configs.getUnitConfig(type->toUnitType());
        const ClassConfig* config = configs.getClassConfig(type);
        // Stops the test at a missing row, because both pointers are dereferenced below.
        ASSERT_TRUE(unit && config);
        EXPECT_GT(unit->width * unit->height, 0);
        EXPECT_FALSE(unit->attackTimings.empty());
        // Only the last timing is compared, which covers the earlier ones as long as they are
        // listed in rising order. A strike timed at or after the end of the attack would not fit
        // into it.
        EXPECT_LT(unit->attackTimings.back(), unit->attackTime);
        EXPECT_TRUE(config->attackType && config->defenceType);
        for (int level = 0; level < kLevels; ++level) {
            const ClassLevelConfig* row = config->getClassLevelConfig(level);
            ASSERT_TRUE(row) << level;
            EXPECT_GT(row->hp, 0);
            EXPECT_GE(row->rangeX, 0.3F)
                << "two that walk towards each other would miss the moment to strike";
        }
    }
    for (AttackType* attack : *AttackType::s_enums) {
        for (DefenceType* defence : *DefenceType::s_enums) {
            EXPECT_GT(configs.getAttackToDefenceData(attack, defence), 0)
                << attack->name << ' ' << defence->name;
        }
    }
}

TEST_F(BattleTables, LetWhomeverPlayersRecruitFightToAnEnd) {
    // Heroes can share units, and the set lets each of them fight only once.
    std::set<ClassType*> units;
    for (GlobalType* hero : heroes) {
        for (ClassType* unit : BarrackConfig::sharedConfigs()->getUnitList(GlobalType::getHeroTypeId(hero)))
            units.insert(unit);
    }
    // A single hero recruits 12 units, so more than 12 different ones show that the heroes' lists
    // are not all the same.
    ASSERT_GT(units.size(), 12U);
    for (ClassType* unit : units) {
        // The column follows from the width: a unit one tile wide stands in column 0, one of two
        // tiles in column 1.
        const int column = configs.getUnitConfig(unit->toUnitType())->width - 1;
        ArmyInfo army;
        // Three copies of the unit share a column and differ in the last number, 0, 2 or 4.
        army.initiate(
            {{600, 1000}, {unit->id, 0, column, 0}, {unit->id, 0, column, 2}, {unit->id, 0, column, 4}}, 2);
        BattleManager battle(nullptr);
        // The same army stands on both sides, so the unit has to beat its own twin. The army is
        // declared before the battle and therefore outlives it.
        battle.prepareFight(army, &army);
        battle.startFight();
        // The whole fight is played in one long step. Units that cannot reach or hurt their twins
        // would leave the battle unfinished after it.
        battle.update(300);
        EXPECT_EQ(battle.getState(), BattleManager::kEnded) << unit->name;
    }
}

TEST_F(BattleTables, LetPlayersRaiseWhatTheyRecruitToTheLastLevel) {
    for (GlobalType* hero : heroes) {
        const int index = GlobalType::getHeroTypeId(hero);
        const auto units = BarrackConfig::sharedConfigs()->getUnitList(index);
        EXPECT_EQ(units.size(), 12U) << hero->name;
        for (ClassType* unit : units) {
            // The last unit level has to open exactly at the last player level. A higher result
            // would put it out of reach, since players stop at 29 too.
            EXPECT_EQ(UnitLabConfig::sharedConfigs()->getOpenLv(index, unit, kLevels - 1), kLevels - 1)
                << unit->name;
        }
    }
}

TEST_F(BattleTables, AskForNoTrainingWhatTheTreasuryOfItsPlayerCannotHold) {
    for (GlobalType* hero : heroes) {
        const int index = GlobalType::getHeroTypeId(hero);
        for (ClassType* unit : BarrackConfig::sharedConfigs()->getUnitList(index)) {
            // The barracks level that brings the unit is turned into the player level that may
            // study it, because a unit cannot be trained before it can be recruited.
            const int barracks = BarrackConfig::sharedConfigs()->getBarrackLvByClassType(index, unit);
            const int recruits = TechsConfig::getStudyNeedLv(&TechType::arms, barracks, index);
            for (int level = 1; level < kLevels; ++level) {
                // Both conditions must hold, so the later one counts: a unit level that opens at
                // player level 5 for a unit recruited from level 8 is first bought at 8.
                const int player =
                    std::max(UnitLabConfig::sharedConfigs()->getOpenLv(index, unit, level), recruits);
                // Takes the best store that this player may have studied. Its v is the most coin
                // he can hold, so a higher price could never be paid at this level.
                const int store = TechsConfig::getMaxTechLevel(&TechType::store, player, index);
                EXPECT_LE(configs.getRecruitLevelConfig(unit, level)->openCoin,
                          TechsConfig::getLevelData(&TechType::store, store, index)->v)
                    << unit->name << ' ' << level;
            }
        }
    }
}

TEST_F(BattleTables, AskForNoStudyWhatTheTreasuryOfItsPlayerCannotHold) {
    for (GlobalType* hero : heroes) {
        const int index = GlobalType::getHeroTypeId(hero);
        for (const TechType* tech : *TechType::s_enums) {
            // Techs differ in depth, so the loop runs until a level has no row. Level 0 is where a
            // tech starts and is not priced here.
            for (int level = 1; TechsConfig::getLevelData(tech, level, index); ++level) {
                const int player = TechsConfig::getStudyNeedLv(tech, level, index);
                int store = TechsConfig::getMaxTechLevel(&TechType::store, player, index);
                // The store must be paid for out of the store before it. If a player may study
                // store level 4, the coin for it has to fit into level 3, so min(4, 3) is used;
                // for level 1 that is the row of level 0.
                if (tech == &TechType::store) store = std::min(store, level - 1);
                EXPECT_LE(TechsConfig::getTechStudyCost(tech, level, index),
                          TechsConfig::getLevelData(&TechType::store, store, index)->v)
                    << tech->name << ' ' << level;
            }
        }
    }
}

TEST_F(BattleTables, SellNothingBeforeItsBuyerCanUseIt) {
    for (const auto& prop : items.getPropConfigs()) {
        if (!prop->getCanSell()) continue;
        // The two bounds point in opposite directions: a totem must not open too early, any other
        // ware must not open too late.
        if (ClassType::isTotem(prop->getID())) {
            EXPECT_GE(prop->getOpenLevel(), ParamsConfig::pvp_start_lv)
                << prop->getID() << ": the gate is shut";
        } else {
            EXPECT_LE(prop->getOpenLevel(), ParamsConfig::shop_open_lv)
                << prop->getID() << ": the store does not tell which level it takes";
        }
    }
}

TEST_F(BattleTables, LetPlayersRecruitEveryClassThatCanBe) {
    for (ClassType* type : ClassType::getUnitClassTypeArray()) {
        // The array holds heroes as well, and they are not recruited for coin and population.
        if (type->isHero()) continue;
        // Level 0 counts here, unlike in the training test, because fresh recruits have a price
        // too. This is the cost of the recruits themselves, not the openCoin paid once for a
        // level.
        for (int level = 0; level < kLevels; ++level) {
            const RecruitLevelConfig* row = configs.getRecruitLevelConfig(type, level);
            ASSERT_TRUE(row) << type->name << ' ' << level;
            EXPECT_GT(row->getCost().getCoin(), 0) << type->name;
            EXPECT_GT(row->getCost().getPopu(), 0) << type->name;
        }
    }
}

TEST_F(BattleTables, GiveEveryThrowerSomethingToThrow) {
    // The throwers are listed by hand, so a new one has to be added here to be checked.
    for (ClassType* type :
         {&ClassType::hackbuteer_none, &ClassType::hackbuteer_arrow, &ClassType::hackbuteer_sting,
          &ClassType::goblin_none, &ClassType::ents_none, &ClassType::ents_none1, &ClassType::ents_none2,
          &ClassType::copter_none, &ClassType::copter_none1, &ClassType::copter_none2, &ClassType::mage_none,
          &ClassType::medusa_none, &ClassType::skullshoot_none, &ClassType::rams_none,
          &ClassType::hero_magister_none, &ClassType::hero_soulblade_none}) {
        // Both the speed and the start offsets are needed: a missile without speed would never
        // arrive.
        const ThrownConfig* thrown = configs.getThrownConfig(type);
        ASSERT_TRUE(thrown) << type->name;
        EXPECT_GT(thrown->speed, 0) << type->name;
        EXPECT_FALSE(thrown->offsets.empty()) << type->name;
    }
    for (const int potion : {0, 1, 10, 11})
        EXPECT_TRUE(configs.getRedBlueConfig(potion)) << potion;
}

TEST_F(BattleTables, TeachEachHeroSpells) {
    for (GlobalType* hero : heroes) {
        EXPECT_EQ(configs.heroSpellIds[GlobalType::getHeroTypeId(hero)].size(), 3U) << hero->name;
        EXPECT_TRUE(configs.getHeroFaceConfig(hero, 0)) << hero->name;
    }
    // Goes through all entries of the table, not just those of the three heroes above.
    for (const auto& [hero, ids] : configs.heroSpellIds) {
        for (const int id : ids) {
            const SpellConfig& spell = *configs.getSpellConfig(id);
            SCOPED_TRACE(id);
            EXPECT_GT(spell.getLevelSize(), 0);
            // Together with the check after it this pins the size to the table: with a size of 10,
            // row 9 must exist and row 10 must not.
            EXPECT_TRUE(spell.getLevelConfig(spell.getLevelSize() - 1))
                << "a level to learn without its numbers";
            EXPECT_FALSE(spell.getLevelConfig(spell.getLevelSize()));
            for (int level = 1; level < spell.getLevelSize(); ++level) {
                EXPECT_LT(spell.getNextOpenLevel(level), kLevels) << "no player comes so far";
                // A level that takes no books needs no book type, so only the others are looked up
                // among the props.
                if (spell.getBookNum(level) > 0) {
                    EXPECT_TRUE(items.getPropConfig(spell.getBookType(level))) << "a book without a price";
                }
            }
        }
    }
}

TEST_F(BattleTables, LetEachHeroForgeAndWearFullSuits) {
    for (GlobalType* hero : heroes) {
        SCOPED_TRACE(hero->name);
        EXPECT_FALSE(configs.getHeroSuitEquips(hero, 0).empty()) << "what shows without equipment";
        EXPECT_EQ(configs.getHeroSuitEquips(hero, 2).size(), 5U) << "what heroes of armies wear";
        EXPECT_FALSE(configs.getSetBonusConfigs(hero, 2).empty());
        for (const EquipLooksConfig* look : configs.getHeroEquips(hero)) {
            SCOPED_TRACE(look->id);
            EXPECT_TRUE(look->slot);
            // The abilities are keyed by quality, one set for each of four.
            EXPECT_EQ(look->abilities.size(), 4U);
            EXPECT_LT(look->level, kLevels);
            EXPECT_EQ(look->stoneCounts.size(), 3U);
            EXPECT_EQ(look->strengthenExps.size(), 3U);
            // A material is looked up in two tables, once as a material and once as a ware, and
            // must be known to both.
            for (const auto& [material, count] : look->materials) {
                EXPECT_TRUE(maters.getMaterConf(material)) << material;
                EXPECT_TRUE(items.getPropConfig(material)) << material;
            }
        }
    }
}

TEST_F(BattleTables, HaveArmiesReadyForTheTutorialAndTheTasks) {
    // A failed ASSERT leaves only this lambda, so the test goes on to the other layouts after a
    // missing one.
    const auto expectFit = [](const std::shared_ptr<BattleLayout>& layout) {
        ASSERT_TRUE(layout);
        EXPECT_EQ(ArmyInfo::check(layout->getArmyInfo()->getData()), "");
    };
    // The witch is not among the playable heroes but has a formation of her own in the tutorial.
    expectFit(configs.getTutorialFormation(&GlobalType::witch));
    for (GlobalType* hero : heroes) {
        SCOPED_TRACE(hero->name);
        expectFit(configs.getTutorialFormation(hero));
        const auto info = configs.tutorialFormation->getHeroInfo(hero);
        // Has to stop the test here, since info also supplies the class type that finds the hero's
        // task formations below.
        ASSERT_TRUE(info);
        EXPECT_FALSE(info->getSpells().empty());
        EXPECT_FALSE(info->getEquipIds().empty());

        const UnitTaskFormationConfig& own = *configs.heroUnitTaskFormations[info->getClassType()];
        for (ClassType* task : {&ClassType::orge_none, &ClassType::copter_none}) {
            EXPECT_GT(configs.unitTaskFormation->getTaskUnitsCount(task), 0);
            ASSERT_EQ(own.getUnitTaskBattleLayout(task).size(), 2U) << "the player's and the enemy's";
            for (const auto& layout : own.getUnitTaskBattleLayout(task))
                expectFit(layout);
        }
    }
}

TEST_F(BattleTables, HaveNamesForAllThatTheyMention) {
    for (const char* language : {"en", "cn"}) {
        // Switches the shared strings to this language, so all lookups of one pass must be done
        // before the next init.
        CCLocalizedString::Instance()->init(language);
        // Texts are found by id alone: id 7 would need an entry array_7 with at least two strings.
        const auto expectName = [&](int id) {
            EXPECT_GE(LOC_STR_ARRAY("array_" + std::to_string(id)).size(), 2U) << language << ' ' << id;
        };
        for (const auto& prop : items.getPropConfigs())
            expectName(ClassType::getItemIDByPiece(prop->getID()));
        for (const int id : maters.getIds())
            expectName(id);
        for (const auto& [hero, ids] : configs.heroSpellIds) {
            for (const int id : ids)
                expectName(id);
        }
        for (GlobalType* hero : heroes) {
            for (const EquipLooksConfig* look : configs.getHeroEquips(hero)) {
                expectName(look->id);
                // Only the general quality is described here; at throws, and so fails the test, if
                // a piece of equipment lacks it.
                for (const auto& [type, ability] : look->abilities.at(&QualityType::qt_general)) {
                    EXPECT_NE(HeroItemConfig::getAbilityInfoMinMax(ability), "") << type->name;
                }
            }
        }
    }
}

TEST_F(BattleTables, CountTheWholeLifeOfAPlayer) {
    for (int level = 1; level < kLevels; ++level) {
        ASSERT_TRUE(items.getLevelConfig(level));
        // Experience must rise strictly from level 0 to 29. Two equal rows would let a player pass
        // a level without earning anything.
        EXPECT_GT(items.getLevelConfig(level)->getXp(), items.getLevelConfig(level - 1)->getXp());
    }
    // The table and the item list must agree: each id with a value has to be a totem, be worth
    // something and exist as a prop.
    for (const auto& [totem, value] : configs.totemValues) {
        EXPECT_TRUE(ClassType::isTotem(totem) && value > 0 && items.getPropConfig(totem)) << totem;
    }
}

}  // namespace
