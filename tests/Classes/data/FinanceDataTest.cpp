/*
 * Feeds JSON texts to one FinanceData through read and compares the lists, counts and forging
 * answers that come out. A test may read several times into the same object, so later texts act as
 * updates on top of the earlier ones. Items are compared by id with the help of ids, which keeps
 * the order of the list. The last test leaves the bag aside and parses single equipment items.
 */
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroGiftItem.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class FinanceDataTest : public PlayerTest {
protected:
    void read(const std::string& text) { finance.fromJson(json(text), nullptr); }
    static std::vector<int> ids(const std::shared_ptr<BattleItems>& items) {
        std::vector<int> ids;
        for (const auto& item : *items)
            ids.push_back(item->getID());
        return ids;
    }

    FinanceData finance;
};

TEST_F(FinanceDataTest, SortsTheBagByKind) {
    read(
        R"({"coin": 5, "bag": [[10000, 0, 3], [10102, 0, 1], null, [11000, 0, 4], [22000, 22000, 1, {"id": 22000}],
             [19001, 19000, 1, {"id": "pack", "name": "Pack", "rew": [101, 5]}], [10001, 0, 2], [500, 0, 1], "?"]})");
    // The whole bag puts the equipment first, then the gift, the material and the props, whereas
    // getAllProps keeps the order of the JSON. The null, the "?" and the unknown 500 turn up in no
    // list.
    EXPECT_THAT(ids(finance.getAllBags()), ElementsAre(22000, 19001, 11000, 10001, 10000, 10102));
    EXPECT_THAT(ids(finance.getAllProps()), ElementsAre(10000, 10102, 19001, 10001));
    EXPECT_THAT(ids(finance.getAllMaters()), ElementsAre(11000));
    EXPECT_THAT(ids(finance.getAllEquips()), ElementsAre(22000));

    const BattleItem& totem = *finance.getAllTotems()->at(0);
    // The totem 10102 is split into look 10100 and level 2.
    EXPECT_EQ(totem.getLevel(), 2);
    EXPECT_EQ(totem.getLookID(), 10100);
    const auto& gift = dynamic_cast<const HeroGiftItem&>(*finance.getAllGifts()->at(0));
    EXPECT_EQ(gift.getGiftID(), "pack");
    EXPECT_EQ(gift.getContents(), (std::vector<Reward>{{101, 5}}));
}

TEST_F(FinanceDataTest, KeepsWhatAnUpdateLeavesOut) {
    read(R"({"coin": 5, "zeus": 7, "bag": [[10000, 0, 3]]})");
    // A text that is no object changes nothing, and a value of the wrong type, such as the "many"
    // for zeus, leaves the old 7 in place.
    read("[]");
    read(R"({"coin": 6, "zeus": "many"})");
    EXPECT_EQ(finance.getCoin(), 6);
    EXPECT_EQ(finance.getZeus(), 7);
    EXPECT_EQ(finance.getPropCount(10000), 3);
}

TEST_F(FinanceDataTest, LeavesScreensTheListsThatTheyShow) {
    read(R"({"bag": [[10000, 0, 3]]})");
    const auto shown = finance.getAllProps();
    const auto item = shown->at(0);
    EXPECT_TRUE(item->isCurrent());
    // A copy is never current, even while its source still is.
    EXPECT_FALSE(BattleItem(*item).isCurrent());
    // The new bag must come as a new list. The one held in shown still has its item with count 3,
    // and just isCurrent tells the screen that it is outdated.
    read(R"({"bag": []})");
    EXPECT_TRUE(finance.getAllProps()->empty());
    EXPECT_EQ(shown->at(0)->getCount(), 3);
    EXPECT_FALSE(item->isCurrent());
}

TEST_F(FinanceDataTest, ForgesWhenEveryMaterialIsThere) {
    const EquipLooksConfig& weapon = *BattleConfigs::sharedConfigs()->getEquipLookConfig(22000);
    read(R"({"bag": [[11000, 0, 1], [11001, 0, 1]]})");
    EXPECT_FALSE(finance.canForge(weapon));
    // The second entry of 11000 makes the difference: entries with the same id are added up, here
    // to 2.
    read(R"({"bag": [[11000, 0, 1], [11001, 0, 1], [11000, 0, 1]]})");
    EXPECT_TRUE(finance.canForge(weapon));
    EXPECT_TRUE(finance.canForge(*BattleConfigs::sharedConfigs()->getEquipLookConfig(22001)));
}

TEST_F(FinanceDataTest, FillsAtLeastThreeRows) {
    EXPECT_EQ(FinanceData::getMaxRowCount(0, 4), 3);
    EXPECT_EQ(FinanceData::getMaxRowCount(12, 4), 3);
    EXPECT_EQ(FinanceData::getMaxRowCount(13, 4), 4);
    // Zero columns give the minimum of three rows instead of a division by zero. Otherwise the
    // count is rounded up, so 13 items in 4 columns need 4 rows.
    EXPECT_EQ(FinanceData::getMaxRowCount(13, 0), 3);
}

TEST_F(FinanceDataTest, ReadsEquipmentFromTheBagAndAlone) {
    HeroEquipItem bagged;
    bagged.fromJson(json(R"([501, 22000, 1, {"id": 22000}])"));
    EXPECT_EQ(bagged.getID(), 501);
    EXPECT_EQ(bagged.getLookID(), 22000);
    EXPECT_NE(bagged.getUIType(), nullptr);

    // In a bag entry the first number is the item's own id and the second its look. In the object
    // form "propid" is the own id and "id" the look.
    HeroEquipItem worn;
    worn.fromJson(json(R"({"id": 22000, "propid": 502, "lv": 4})"));
    EXPECT_EQ(worn.getID(), 502);
    EXPECT_EQ(worn.getLookID(), 22000);
    EXPECT_EQ(worn.getLevel(), 4);
}

}  // namespace
