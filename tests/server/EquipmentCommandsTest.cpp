/*
 * Plays the requests about equipment, totems and skills against the server and checks both sides
 * of the result. `start` puts the player at a named stage, `accepts` and `refuses` send a request,
 * and `change` edits the player directly where a test needs goods he lacks. Afterwards `player()`
 * shows the server's record, while `data` shows what the game's own classes hold. The steps within
 * a test build on one another, so their order matters.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroEquipConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/data/HeroEquipItem.h"
#include "net/Requests.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "tests/server/ServerTest.h"

namespace {

class ServerEquipment : public ServerTest {
protected:
    // Relies on `givePiece` putting the new piece at the end of the bag, where its id is then
    // read.
    int addPiece(const EquipLooksConfig& look, int quality = 0) {
        change([&](Player& each) { givePiece(each, look, quality); });
        return player().bag.pieces.back().id;
    }
    // Gives 0 for an empty slot, so a test can compare ids without looking for a null piece first.
    int wornAt(const std::string& slot) {
        const auto piece = data.getHeroData().getActiveEquip(slot);
        return piece ? piece->getID() : 0;
    }
};

TEST_F(ServerEquipment, IsForgedFromItsRecipeAndWornWhereItFits) {
    start("130");
    const int cloth = firstLook(3, HeroItemUIType::el_cloth).id;
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kForge,
                        {{"id", firstLook(4, HeroItemUIType::el_cloth).id}, {"t", "coin"}}));
    ASSERT_TRUE(accepts(Requests::kForge, {{"id", cloth}, {"t", "coin"}, {"new_tut", 140}}));
    EXPECT_TRUE(data.getTaskData().isDone(player().tasks.open.at(0).id));
    EXPECT_EQ(reply["qual"], player().bag.pieces.at(0).quality);
    // The first forging used up the materials, so the same request now fails for lack of items.
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kForge, {{"id", cloth}, {"t", "coin"}}));

    const int id = data.getFinanceData().getAllEquips()->at(0)->getID();
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kPutOn, {{"id", id}, {"loc", "weapon"}}));
    ASSERT_TRUE(accepts(Requests::kPutOn, {{"id", id}, {"loc", "cloth"}, {"new_tut", 150}}));
    EXPECT_EQ(wornAt("cloth"), id);
    EXPECT_TRUE(data.getFinanceData().getAllEquips()->empty());
    // A worn piece has left the list of the bag, so it can't be taken apart until it is taken off.
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kTakeApart, {{"id", id}}));
    ASSERT_TRUE(accepts(Requests::kTakeOff, {{"loc", "cloth"}}));
    EXPECT_EQ(wornAt("cloth"), 0);
    EXPECT_EQ(data.getFinanceData().getAllEquips()->size(), 1U);

    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kPutOn,
                        {{"id", addPiece(firstLook(4, HeroItemUIType::el_cloth))}, {"loc", "cloth"}}));
}

TEST_F(ServerEquipment, FillsTheFreeOrnamentSlotAndThenTheFirst) {
    start("veteran");
    const EquipLooksConfig& ring = firstLook(3, HeroItemUIType::el_decorate);
    // The request names just `decorate` and the server picks the slot. The first two rings fill
    // the free slots; the third finds both taken and replaces the ring in `decorate1`.
    for (const char* slot : {"decorate1", "decorate2", "decorate1"}) {
        const int id = addPiece(ring);
        EXPECT_TRUE(refuses(Error::BadRequest, Requests::kPutOn, {{"id", id}, {"loc", "decorate3"}}));
        ASSERT_TRUE(accepts(Requests::kPutOn, {{"id", id}, {"loc", "decorate"}}));
        EXPECT_EQ(wornAt(slot), id);
    }
}

TEST_F(ServerEquipment, OpensTheStoreWithAWeaponThatIsFreeOnce) {
    for (const char* stage : {"220+", "220+:orcthunder", "220+:magister"}) {
        start(stage);
        ASSERT_TRUE(accepts(Requests::kListEquipment, {{"herot", player().hero.type}}));
        // A copy, because the requests below overwrite `reply`.
        const Json::Value offers = reply["l"];
        HeroEquipConfig first;
        first.fromJson(offers[0]);
        EXPECT_EQ(offers[0]["e_t"], HeroItemUIType::el_weapon.id);

        change([](Player& each) { each.finance.zeus = 1000; });
        // This purchase, which carries the tutorial step, leaves all 1000 zeus in place. The same
        // purchase without the step costs the listed price.
        ASSERT_TRUE(accepts(Requests::kBuyEquipment, {{"id", first.getLookId()}, {"new_tut", 230}}));
        EXPECT_EQ(data.getZeus(), 1000);
        ASSERT_TRUE(accepts(Requests::kBuyEquipment, {{"id", first.getLookId()}}));
        EXPECT_EQ(1000 - data.getZeus(), first.getZeus());
        EXPECT_TRUE(
            refuses(Error::LevelTooLow, Requests::kBuyEquipment, {{"id", offers[offers.size() - 1]["id"]}}));
    }
}

TEST_F(ServerEquipment, RisesInQualityOnceItIsFed) {
    start("300+");
    const int id = wornAt("weapon");
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kStrengthen, {{"id", id}, {"t", "coin"}}));
    // Food must be a non-empty list with positive counts, and 10003 is no food at all.
    for (const Rewards& food : {Rewards{}, Rewards{{11012, -1}}, Rewards{{10003, 1}}})
        EXPECT_TRUE(refuses(Error::BadRequest, Requests::kInfuse, {{"id", id}, {"v", food}}));
    EXPECT_TRUE(
        refuses(Error::NoItems, Requests::kInfuse, {{"id", id}, {"v", Rewards{{11012, 2'000'000'000}}}}));

    change([](Player& each) { give(each, {{11012 * 20, 3}}); });
    ASSERT_TRUE(accepts(Requests::kInfuse, {{"id", id}, {"v", Rewards{{11012 * 20, 3}}}}));
    // One of these pieces is worth a tenth of the whole material, rounded down before it is
    // multiplied. A material worth 125 would give 12 * 3 = 36, not 37.
    EXPECT_EQ(player().hero.worn.at("weapon").exp, MaterConfig::sharedConfigs()->getExp(11012) / 10 * 3);
    ASSERT_TRUE(accepts(Requests::kInfuse, {{"id", id}, {"v", Rewards{{11012, 1}}}, {"new_tut", 310}}));
    ASSERT_TRUE(accepts(Requests::kStrengthen, {{"id", id}, {"t", "coin"}, {"new_tut", 320}}));
    EXPECT_EQ(data.getHeroData().getActiveEquip("weapon")->getQualityType(), &QualityType::qt_noble);
    // Rising in quality changes the piece in place: it keeps its id and stays in its slot.
    EXPECT_EQ(wornAt("weapon"), id);
    EXPECT_EQ(data.getPropCount(ClassType::eng_stone.id), 0);

    const int best = addPiece(firstLook(3, HeroItemUIType::el_weapon), 3);
    EXPECT_TRUE(refuses(Error::AtHighest, Requests::kStrengthen, {{"id", best}, {"t", "coin"}}));
}

TEST_F(ServerEquipment, GivesBackMaterialsAndTwoThirdsOfItsStones) {
    start("150");
    const EquipLooksConfig& look = firstLook(3, HeroItemUIType::el_weapon);
    std::map<int, int> expected = look.breakMaterials;
    // A piece of quality 2 has risen twice, so the stones of both steps count. The sum is rounded
    // once: 4 and 4 stones give 16 / 3 = 5, where rounding each step alone would give 2 + 2.
    expected[ClassType::eng_stone.id] = (look.stoneCounts.at(0) + look.stoneCounts.at(1)) * 2 / 3;
    // With an empty bag, the comparison below also shows that nothing else was handed back.
    change([](Player& each) { each.bag.items.clear(); });
    ASSERT_TRUE(accepts(Requests::kTakeApart, {{"id", addPiece(look, 2)}}));
    EXPECT_EQ(player().bag.items, expected);
    EXPECT_TRUE(data.getFinanceData().getAllEquips()->empty());
}

TEST_F(ServerEquipment, KeepsEachTotemAndSkillInOnePlace) {
    start("340");
    const int totem = ClassType::at_totem1.id;
    ASSERT_TRUE(accepts(Requests::kSetTotem, {{"idx", 2}, {"id", totem}, {"new_tut", 350}}));
    EXPECT_EQ(data.getArmyData().getTotemsCount(), 1);
    // The one totem already stands in place 2, so none is left in the bag for place 1.
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kSetTotem, {{"idx", 1}, {"id", totem}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kRemoveTotem, {{"idx", 1}, {"id", totem}}));
    ASSERT_TRUE(accepts(Requests::kRemoveTotem, {{"idx", 2}, {"id", totem}}));
    EXPECT_EQ(data.getPropCount(totem), 1);

    const int skill = player().hero.skillSlots.at(0);
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kPlaceSkill, {{"idx", 1}, {"id", skill + 1}}));
    ASSERT_TRUE(accepts(Requests::kPlaceSkill, {{"idx", 1}, {"id", skill}}));
    EXPECT_EQ(data.getHeroData().getSpellReplayData(), (std::vector{skill, 0}));
    // An id of 0 clears the place. With no skill placed the data for the fight is empty, not a
    // pair of zeros.
    ASSERT_TRUE(accepts(Requests::kPlaceSkill, {{"idx", 1}, {"id", 0}}));
    EXPECT_TRUE(data.getHeroData().getSpellReplayData().empty());
}

}  // namespace
