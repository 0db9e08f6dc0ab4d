/*
 * Checks that the packaged tables agree with each other and with the texts, images and map files
 * that they name. Each test starts from the PackagedTables fixture, which loads the tables and
 * turns unexpected log lines into failures; the class here adds the English texts and shared
 * checks. The configs are reached through shared instances, so the last test gives each file its
 * original content again after feeding in damaged ones.
 */
#include "assets/ResourceData.h"
#include "Classes/configs/AchieveConfig.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/base/Log.h"
#include "tests/Classes/configs/pack.h"
#include "tests/package/mangle.h"
#include "tests/package/PackagedTables.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace {

class Tables : public PackagedTables {
protected:
    // The base constructor has run by now, so the package path is set before the language is
    // loaded.
    Tables() { CCLocalizedString::Instance()->init("en"); }

    static bool hasImage(const std::string& name) {
        return ResourceData::GetResourceDataByNameAndType(name.c_str(), "image") != nullptr;
    }

    /// A class, or a piece of equipment.
    static void expectItems(const std::vector<Reward>& items) {
        for (const Reward& item : items) {
            EXPECT_TRUE(ClassType::Get(item.getType()) ||
                        BattleConfigs::sharedConfigs()->getEquipLookConfig(item.getType()))
                << item.getType();
            EXPECT_GT(item.getCount(), 0);
        }
    }
};

TEST_F(Tables, LeadFromMapToMap) {
    const MapConfigs& maps = Singleton<MapConfigs>::sharedInstance();
    for (unsigned i = 0; i < 5; ++i) {
        const auto set = maps.getMapConfigsBySetId(i);
        ASSERT_NE(set, nullptr);
        EXPECT_NE(MapConfigs::getMapConfigsNameBySetId(static_cast<int>(i)), "");
        EXPECT_TRUE(hasImage("w_map" + std::to_string(i)));
        int previous = -1;  // each set is drawn from a root of its own
        for (const MapJointConfig& joint : set->getJoints()) {
            SCOPED_TRACE(joint.getId());
            // The joints of a set form one chain in table order: IDs 10, 11 and 12 need the
            // parents -1, 10 and 11.
            EXPECT_EQ(joint.getParentId(), previous);
            EXPECT_NE(ResourceData::GetResourceDataByRelativePath("maps/" + joint.getMapFile()), nullptr);
            EXPECT_NE(MapConfigs::getMapDesc(joint.getId()), "");
            previous = joint.getId();
        }
    }
    for (const MysteryLandNodeConfig& node : MysteryLandConfig::_instance.nodes) {
        // The pointer difference is the node's index, so IDs must count up from 0 without gaps:
        // the third node has ID 2.
        EXPECT_EQ(&node - MysteryLandConfig::_instance.nodes.data(), node.getId());
        EXPECT_TRUE(hasImage("war_back_" + node.getWarSkin())) << node.getWarSkin();
    }
}

TEST_F(Tables, HaveWordsForEveryMapAndTrial) {
    std::vector<std::string> occasions = {"maptasks23_step2", "maptasks23_step3", "guardweak", "visit_tips"};
    // Runs until the first map without a task. Maps count from 0 but texts from 1, so map 0 asks
    // for "map1" and "maptasks1".
    for (int map = 0; TaskConfigs::Instance()->getTaskByMap(map); ++map) {
        occasions.push_back("map" + std::to_string(map + 1));
        occasions.push_back("maptasks" + std::to_string(map + 1));
    }
    for (const char* unit :
         {"orge", "pikeman", "hackbuteer", "mage", "goblin", "knight", "coper", "ents", "viking"})
        occasions.push_back(std::string("fight_") + unit);
    for (const std::string& occasion : occasions) {
        // Looks for the first line of an occasion by its speaker, for example
        // str_guide_map1_1_lady.
        const auto begins = [&](const char* speaker) {
            const std::string key = "str_guide_" + occasion + "_1_" + speaker;
            return CCLocalizedString::Instance()->hasLocalString(key);
        };
        const char* const speakers[] = {"lady", "self", "witch", "orge_none", "pikeman_none", "none"};
        // One speaker with a first line is enough, since any of them may open the talk.
        EXPECT_TRUE(std::ranges::any_of(speakers, begins)) << occasion;
    }
}

TEST_F(Tables, GiveEveryTaskAPlaceAndAReward) {
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks()) {
        SCOPED_TRACE(id);
        EXPECT_EQ(LOC_STR_ARRAY("array_task" + std::to_string(id)).size(), 2u);
        // The key itself begins with an s, so a text that merely repeats its key is refused.
        EXPECT_NE(LOC_STR("str_tasktype_" + std::to_string(task->getTaskType())).front(), 's');
        EXPECT_FALSE(task->getRewards().empty());
        expectItems(task->getRewards());
        expectItems(task->getTargets());
        // Only tasks on the map have their XID looked up there; an opening level of 0 is accepted.
        if (task->isOnMap()) {
            EXPECT_GE(Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(task->getXID()), 0);
        }
    }
    EXPECT_NE(TaskConfigs::Instance()->getTask(1), nullptr);
    for (const auto& [id, rewards] : AchieveConfig::sharedConfigs()->getRewards())
        expectItems(rewards);
    for (const auto& chest : DailyTaskConfig::sharedConfigs()->getRewards())
        expectItems(chest.rewards);
    for (const auto& task : DailyTaskConfig::sharedConfigs()->getTasks()) {
        EXPECT_EQ(LOC_STR_ARRAY("array_daily_task_" + std::to_string(task.id)).size(), 2u) << task.id;
    }
}

TEST_F(Tables, LetEveryHeroRecruitAndImproveUnits) {
    for (const int hero : {3, 4, 5}) {
        const std::vector<ClassType*> units = BarrackConfig::sharedConfigs()->getUnitList(hero);
        EXPECT_FALSE(units.empty());
        for (ClassType* unit : units) {
            // A null entry ends the test here, because the checks below call methods on the unit.
            ASSERT_NE(unit, nullptr);
            EXPECT_TRUE(unit->isUnit()) << unit->name;
            EXPECT_GE(UnitLabConfig::sharedConfigs()->getOpenLv(hero, unit, 1), ParamsConfig::lab_open_lv)
                << unit->name;
            EXPECT_NE(Singleton<ConfigsManager>::sharedInstance().getSkinDataByClass(unit), nullptr)
                << unit->name;
        }
    }
}

TEST_F(Tables, SurviveMangledFiles) {
    // Replaces the fixture's sink, which would turn each complaint about a damaged table into a
    // failure. The fixture's destructor resets the sink afterwards.
    engine::Log::setSink([](const std::string&) {});
    ConfigsManager& manager = Singleton<ConfigsManager>::sharedInstance();
    std::mt19937 random(7);
    // The loop walks a copy of the versions, so it stays valid even if updateConfig changes the
    // manager's own map.
    for (const auto& [path, version] : std::map(manager.getVersions())) {
        SCOPED_TRACE(path);
        const std::string packed = engine::Files::readText(path);
        const std::string text = engine::inflate(packed.data(), packed.size());
        const Json::Value sound = JsonUtil::GetJsonFromString(text);
        // Each table is damaged five times at different rarities, each time starting from the
        // sound document.
        for (const unsigned rarity : {3u, 10u, 30u, 100u, 300u}) {
            Json::Value document = sound;
            for (Json::Value& member : document)
                mangle(member, random, rarity);
            // The result is ignored: the manager may take or refuse a damaged table, but it has to
            // survive it.
            manager.updateConfig(path, pack(JsonUtil::toCompactText(document)));
        }
        // The original bytes must still be accepted after the damaged ones. This also brings back
        // the sound table before the next file is tried.
        EXPECT_TRUE(manager.updateConfig(path, packed));
    }
}

}  // namespace
