#pragma once

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/LayoutInfo.h"
#include "Classes/data/WarResultData.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/UnitHelper.h"
#include "server/rules/Armies.h"
#include "server/rules/Camp.h"
#include "tests/server/ServerTest.h"

/// Fights as the battle screens do: against the army that the server has shown, from the start request to the
/// end request, whose reply is read into `result`.
class FightTest : public ServerTest {
protected:
    static constexpr const char* kHeroes[] = {":soulblade", ":orcthunder", ":magister"};

    /// Asks for an enemy.
    template <class Info = PveFightInfoData>
    Info meet(int command, Members body = {}) {
        EXPECT_TRUE(accepts(command, body));
        Info info;
        info.fromJson(reply);
        EXPECT_EQ(info.check(), "");
        enemy =
            info.getCurrentEnemyLayout() ? info.getCurrentEnemyLayout()->getArmyInfo()->getData() : Rows();
        return info;
    }

    /// The hero and the reserve, those who shoot behind.
    Rows ownArmy() {
        Rewards units;
        for (const auto& [unit, count] : player().army.reserve)
            units.emplace_back(unit, count);
        std::ranges::stable_sort(units, {}, [](const Reward& unit) {
            return BattleConfigs::sharedConfigs()
                ->getClassLevelConfig(ClassType::Get(unit.getType()), 0)
                ->rangeX;
        });
        units.emplace(units.begin(), heroClass(player().hero.type), 1);
        Rows rows = lineUp(units);
        rows.push_back({ClassType::wall_none.id, data.getWallHp()});
        LayoutInfo army;
        army.initiate(rows, 2);
        return army.getData();
    }
    Json::Value armies() { return jsonObject({{"la", ownArmy()}, {"ra", enemy}}); }

    /// Runs the battle, and returns the body of its end request. A player who casts nothing is the worst
    /// there is.
    Json::Value simulate(int seed, bool castsSpells = false) {
        ArmyInfo left;
        ArmyInfo right;
        left.initiate(ownArmy(), 2);
        right.initiate(enemy, 2);
        BattleManager battle(nullptr);
        battle.prepareFight(right, &left);
        battle.getRandom().SetRandomSeed(seed);
        battle.startFight();
        battle.getLogicLeftHero()->setSpellHosing(castsSpells);
        battle.update(300);
        EXPECT_EQ(battle.getState(), BattleManager::kEnded);
        return jsonObject(
            {{"win", battle.isLeftWin()},
             {"replay", battle.getReplayInputJson()},
             {"loss", jsonObject({{"self", UnitHelper::getDeadDatasInUnitArmy2(battle.getLeftArmy())},
                                  {"pear", UnitHelper::getDeadDatasInUnitArmy2(battle.getRightArmy())}})}});
    }
    /// The same without a battle.
    static Json::Value ending(bool isWon, const Rows& fallen = {}, const Rows& killed = {},
                              const Rows& inputs = {}) {
        return jsonObject({{"win", isWon},
                           {"replay", jsonObject({{"sd", 1}, {"v", 2}, {"input", inputs}})},
                           {"loss", jsonObject({{"self", fallen}, {"pear", killed}})}});
    }

    /// Sends the start request, and `end` with the command after it. Both get the members of `body`.
    void fight(int startCommand, Members body, Json::Value end) {
        Json::Value begin = jsonObject(body);
        begin["replay"] = armies();
        ASSERT_EQ(send(startCommand, begin), 0);
        for (const JsonMember& member : body)
            end[member.name] = member.value;
        ASSERT_EQ(send(startCommand + 1, end), 0);
        result = {};
        result.fromJson(reply, nullptr);
        result.win = end["win"].asBool();
    }

    static int countOf(const Rewards& rewards, int id) {
        const auto reward = std::ranges::find(rewards, id, &Reward::getType);
        return reward == rewards.end() ? 0 : reward->getCount();
    }

    Rows enemy;
    WarResultData result;
};
