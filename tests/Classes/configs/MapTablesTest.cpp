/*
 * Loads small map tables and checks what the lookups answer, for known ids as well as unknown
 * ones. Each test on MapConfigs or MysteryLandConfig fills an object of its own from JSON, and a
 * null document empties it again. MapManualConfigs is asked through static functions without any
 * loading, by the address of a MapItemType or, for static items, by name.
 */
#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

TEST(MapConfigs, AnswersFromTheFirstSetThatHasTheJoint) {
    MapConfigs maps;
    // Joint 1000 stands in both sets, and the trailing 7 is a row that is no object and must not
    // spoil the sets before it.
    maps.initFromJson(JsonUtil::GetJsonFromString(R"([
        {"name": "plain", "j_l": [{"id": 1000, "x": 10, "y": 20, "lv": 3}]},
        {"name": "hills", "j_l": [{"id": 1001, "p_id": 1000}, {"id": 1000, "m_file": "b.tmx"}]}, 7])"));
    EXPECT_EQ(maps.getMapSetIdByMapId(1000), 0);
    EXPECT_EQ(maps.getMapSetIdByMapId(1001), 1);
    EXPECT_EQ(maps.getMapOpenLevel(1000), 3);
    EXPECT_EQ(maps.getJointPosition(1000), (engine::Point{10, 20}));
    EXPECT_EQ(maps.getTmxFileName(1000), "b.tmx") << "the first set has no file for it";
    EXPECT_EQ(maps.getMapConfigsByMapId(1001)->getName(), "hills");

    const MapJointConfig* joint = maps.getMapConfigsBySetId(1)->getJoint(1001);
    EXPECT_EQ(joint->getParentId(), 1000);
    // The row has no lv, so the joint is open from level 1.
    EXPECT_EQ(joint->getOpenLevel(), 1);

    // An unknown joint gives set 0, just like a joint of the first set. Callers that must tell the
    // two apart need the open level of -1 or the null set below.
    EXPECT_EQ(maps.getMapSetIdByMapId(5), 0);
    EXPECT_EQ(maps.getMapOpenLevel(5), -1);
    EXPECT_EQ(maps.getJointPosition(5), engine::Point{});
    EXPECT_EQ(maps.getMapConfigsByMapId(5), nullptr);
    EXPECT_EQ(maps.getMapConfigsBySetId(3), nullptr);
    EXPECT_EQ(maps.getMapConfigsBySetId(-1), nullptr);
}

TEST(MapConfigs, LetsAScreenKeepASetThatHasBeenReplaced) {
    MapConfigs maps;
    maps.initFromJson(JsonUtil::GetJsonFromString(R"([{"name": "old", "j_l": [{"id": 1}]}])"));
    const std::shared_ptr<const MapConfig> shown = maps.getMapConfigsBySetId(0);
    maps.initFromJson(Json::Value());
    EXPECT_EQ(maps.getMapConfigsBySetId(0), nullptr);
    // The joint's link back to its set must work for as long as the screen holds the set, though
    // the table has let go of it.
    EXPECT_EQ(shown->getJoint(1)->getMapConfig(), shown);
}

TEST(MysteryLandConfig, AllowsFiveFailuresUnlessTheFileSaysOtherwise) {
    MysteryLandConfig land;
    land.fromJson(JsonUtil::GetJsonFromString(
        R"({"openlv": 8, "failmax": 2, "l": [{"id": 0, "is_war": true}, {"id": 1, "p_id": 0}]})"));
    EXPECT_EQ(land.failMax, 2);
    ASSERT_EQ(land.nodes.size(), 2u);
    EXPECT_TRUE(land.nodes[0].getIsWar());
    // -1 means no parent. 0 could not, because it is a real id: node 1 names it as its parent.
    EXPECT_EQ(land.nodes[0].getParentId(), -1);
    land.fromJson(Json::Value());
    EXPECT_EQ(land.failMax, 5);
    EXPECT_EQ(land.failReset, 10);
    EXPECT_TRUE(land.nodes.empty());
}

TEST(MapManualConfigs, TellsHowObjectsOfAMapLook) {
    const HeroActionRenderConfig* door = MapManualConfigs::getHeroActionRenderConfig(&MapItemType::door);
    EXPECT_EQ(door->miniMapIcon, &image_minimap_door_open);
    EXPECT_EQ(door->closedIcon, &image_minimap_door_closed);
    EXPECT_EQ(MapManualConfigs::getStaticItemConfig("static_map1_house2")->resource, &spine_map1_house4);
    EXPECT_EQ(MapManualConfigs::getStaticItemConfig("static_map9"), nullptr);
    // A config without a resource differs from no config at all, so callers have to check both.
    EXPECT_EQ(MapManualConfigs::getPickUpRenderConfig(&MapItemType::pickup_equipment)->resource, nullptr);
    EXPECT_EQ(MapManualConfigs::getPickUpRenderConfig(&MapItemType::hero), nullptr);
    // Whatever can be picked up can be drawn.
    for (const MapItemType* type : *MapItemType::s_enums) {
        if (type->kind != MapItemType::pickup) continue;
        EXPECT_NE(MapManualConfigs::getPickUpRenderConfig(type), nullptr) << type->name;
    }
}
