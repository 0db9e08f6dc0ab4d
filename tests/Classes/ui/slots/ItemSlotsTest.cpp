/*
 * Runs slots, grid and board against a server whose player the tests can change, and compares what
 * the screen shows with what the player then owns. Most tests set the player's bag, open a
 * BagDialog on one of FinanceData's lists with one action, tap a slot and play a line of steps
 * such as taps, waits and texts to find. Some make the server refuse or delay its answer. The last
 * two use single slots without a grid.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/slots/IdenItemUI.h"
#include "driver/Driver.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "tests/Classes/ui/OnEmptyScene.h"
#include "tests/Classes/ui/slots/BagDialog.h"

namespace {

using List = std::shared_ptr<BattleItems> (FinanceData::*)() const;

class ItemSlotsTest : public OnEmptyScene {
protected:
    // The list is named by a member pointer and fetched inside the lambda, so each update of the
    // grid sees the present data instead of what was there at opening.
    void open(List list, const std::string& key, void (MyItemUIEx::*act)()) {
        const BagDialog::Source source = [list] {
            return (DataManager::SharedManager().getFinanceData().*list)();
        };
        m_bag = show(engine::make<BagDialog>(source, key, act));
    }
    // A failed ASSERT leaves this helper but not the test that called it, which goes on.
    void tapSlot(int index) {
        const MyItemUI* slot = m_bag->grid->slotAt(index);
        ASSERT_TRUE(slot);
        driver().tap(slot->convertToWorldSpace({48, 48}));
        settle();
    }
    [[nodiscard]] int idAt(std::size_t index) const { return m_bag->grid->getItems().at(index)->getID(); }
    // Assigns a whole new bag, so the pieces in it go as well as the other items.
    void haveOnly(const std::map<int, int>& items) {
        changePlayer([&](Player& player) { player.bag = {.items = items}; });
    }
    void haveEveryMaterial() {
        std::map<int, int> items;
        for (const int id : MaterConfig::sharedConfigs()->getIds())
            items[id] = 12;
        haveOnly(items);
    }
    /// The first look of the hero's for that place, as the only piece in the bag.
    const EquipLooksConfig& havePiece(HeroItemUIType& place) {
        const EquipLooksConfig& look = firstLook(*player().base.heroType, place);
        changePlayer([&](Player& player) {
            player.bag = {};
            player.hero.worn.clear();
            givePiece(player, look, 2);
        });
        return look;
    }

    BagDialog* m_bag = nullptr;
};

TEST_F(ItemSlotsTest, OneSlotHasTheFocusAndAnEmptyOneClearsTheBoard) {
    start({.language = "cn"});
    haveOnly({{ClassType::vip_week_card.id, 2}, {ClassType::item_speedup.id, 1234}});
    open(&FinanceData::getAllProps, "str_use", &MyItemUIEx::useItem);
    EXPECT_EQ(count("ui_item_empty"), 10);
    tapSlot(1);
    tapSlot(0);
    play("shows str_use; picture card");
    EXPECT_EQ(count("ui_sel_yellow_big"), 1);
    EXPECT_TRUE(m_bag->grid->slotAt(0)->isStateOnFocus());

    // Slot 10 has no item. The tap has to clear focus and board, and the reload must not bring
    // them back.
    tapSlot(10);
    m_bag->grid->reloadUIData();
    play("lacks str_use; lacks ui_sel_yellow_big");
}

TEST_F(ItemSlotsTest, SellsWhatTheBoardShowsAfterItsSlotWasReused) {
    start();
    haveEveryMaterial();
    open(&FinanceData::getAllMaters, "str_sell", &MyItemUIEx::sellItem);
    // Indexes up to 20 are used below, and the list has to be long enough to scroll the first
    // slots out of view.
    ASSERT_GT(m_bag->grid->getDataSize(), 21);
    // Noted before scrolling, because the slot that showed this item may then show another.
    const int chosen = idAt(1);
    tapSlot(1);
    play("picture material");
    m_bag->grid->goToIndex(m_bag->grid->getDataSize());
    play("lacks ui_sel_yellow_big; tap sell_btn");

    // While the question is open, slots and board go on to other items.
    m_bag->grid->updateData();
    m_bag->grid->setActiveUIByIndex(20);
    play("wait 1; tap ok; shows Sold: " + UIHelper::getItemName(chosen));
    // The amount that the question offers is not set here, so it is read from the request that was
    // sent.
    EXPECT_EQ(itemCount(player(), chosen), 12 - sent(Requests::kSellItems).at(0)["count"].asInt());
    EXPECT_LT(itemCount(player(), chosen), 12);
    EXPECT_EQ(itemCount(player(), idAt(20)), 12);

    tapSlot(19);
    EXPECT_EQ(m_bag->grid->getActiveIndex(), 19);
}

TEST_F(ItemSlotsTest, WarnsOfTheCoinsThatDoNotFitForAsManyAsTheTreasuryCannotTake) {
    start();
    const int id = MaterConfig::sharedConfigs()->getIds().front();
    const int price = Prices::ofSoldItem(id).getCoin();
    haveOnly({{id, 12}});
    // Leaves room for the price of exactly two items.
    changePlayer([=](Player& player) { player.finance.coin += coinRoom(player) - 2 * price; });
    open(&FinanceData::getAllMaters, "str_sell", &MyItemUIEx::sellItem);
    tapSlot(0);
    refuse(Requests::kSellItems);
    // Cancelling sends nothing and the refused sale is sent once, so one request is counted.
    play("tap sell_btn; tap cancel; tap sell_btn; tap ok; shows str_notify; tap ok");
    EXPECT_EQ(sent(Requests::kSellItems).size(), 1U);

    mendServer();
    // Plus makes the number 2, whose price just fits, so no warning appears and 12 - 2 = 10 are
    // left. With the room used up, the coins for all the other ten do not fit.
    play("tap sell_btn; tap plus; lacks do not fit; tap ok; wait 4");
    EXPECT_EQ(itemCount(player(), id), 10);
    tapSlot(0);
    play("tap sell_btn; drag 440,318 to 700,318; tap ok; shows " + UIHelper::getItemName(id) + " x10");
    play("shows " + std::to_string(10 * price) +
         " coins do not fit; picture whole_stack; tap ok; lacks str_sell");
    EXPECT_EQ(itemCount(player(), id), 0);
    EXPECT_EQ(count("ui_item_empty"), 12);
}

TEST_F(ItemSlotsTest, BuyingCountsUpWhatIsOwnedAndOutlivesTheScreen) {
    start();
    const int id = ClassType::item_speedup.id;
    haveOnly({{id, 3}});
    open(&FinanceData::getAllProps, "str_buy", &MyItemUIEx::buyItem);
    tapSlot(0);
    play("shows Owned:3; tap sell_btn; tap ok; shows Owned:4");

    delay(Requests::kBuyItems, 2);
    m_bag->board->getUIEx()->buyItem();
    settle();
    // Only three frames pass before the dialog goes, while the answer is delayed, so it arrives
    // without a screen. The purchase still has to count: 3 + 1 + 1 = 5.
    driver().tap(driver().locate("ok"));
    driver().frames(3);
    m_bag->leaveNow();
    play("wait 3");
    EXPECT_EQ(DataManager::SharedManager().getPropCount(id), 5);
}

TEST_F(ItemSlotsTest, AShieldCardIsNotWasted) {
    start();
    const int hours = ParamsConfig::shied_lv1_hours;
    haveOnly({{ClassType::shield_lv1_card.id, 3}});
    open(&FinanceData::getAllProps, "str_use", &MyItemUIEx::useItem);
    tapSlot(0);
    // The shield lasts 600 s longer than the card's hours, so using one is turned down before a
    // request. After 1200 s it is 600 s short of them, and the card can be used, which leaves 2 of
    // 3.
    changePlayer([=](Player& player) { player.base.shieldEnd = player.now + 3600LL * hours + 600; });
    play("tap sell_btn; shows under a shield for more than " + std::to_string(hours));
    EXPECT_TRUE(sent(Requests::kUseItem).empty());

    play("wait 1200; tap sell_btn; shows Make the shield last; tap ok; shows is now active");
    EXPECT_EQ(itemCount(player(), ClassType::shield_lv1_card.id), 2);
}

TEST_F(ItemSlotsTest, AGiftListsItsContentsAndWarnsOfLostCoins) {
    start();
    changePlayer([](Player& player) {
        player.bag = {};
        // Room for 300 coins is left, and the 800 in the pack exceed it by 500.
        player.finance.coin += coinRoom(player) - 300;
        giveGiftPack(player, {19001, "Chest of the north", {{101, 800}, {100, 5}, {10002, 7}}, 1});
    });
    open(&FinanceData::getAllProps, "str_use", &MyItemUIEx::useItem);
    tapSlot(0);
    play(
        "shows Chest of the north; shows X 7; picture gift; tap sell_btn; shows 500 coins do not fit; tap "
        "ok");
    play("shows str_congratulation_you_won");
    // The bag was emptied first, so slot 0 held the pack and now holds an item that came out of
    // it.
    EXPECT_EQ(idAt(0), ClassType::item_speedup.id);
}

TEST_F(ItemSlotsTest, EquipmentIsPutOnOnlyFromItsLevelAndComesThroughARefusal) {
    start({.width = 1136});
    const EquipLooksConfig& look = havePiece(HeroItemUIType::el_weapon);
    // A stored level of 98 is shown as 99, one higher, and nothing is sent while the hero is below
    // it.
    changePlayer([](Player& player) { player.bag.pieces.front().level = 98; });
    open(&FinanceData::getAllEquips, "str_put_on_equip", &MyItemUIEx::load);
    tapSlot(0);
    play("shows Needs level 99; picture piece; tap sell_btn");
    EXPECT_TRUE(sent(Requests::kPutOn).empty());

    changePlayer([&](Player& player) { player.bag.pieces.front().level = look.level; });
    m_bag->grid->updateData();
    refuse(Requests::kPutOn);
    // After the refusal the board must still offer its button, so that the same tap succeeds once
    // the server is mended.
    play("tap sell_btn; shows [806/300]; shows str_put_on_equip");
    mendServer();
    play("tap sell_btn; lacks str_put_on_equip");
    EXPECT_EQ(player().hero.worn.at("weapon").look, look.id);
    EXPECT_EQ(m_bag->grid->getDataSize(), 0);
}

/// The hero's second ornament.
class WornOrnament : public MyItemUI {
public:
    // Binds the slot to what is worn at decorate2 when the slot is made, so the piece has to be
    // put on first.
    bool init(MyItemUIGroupBase* group) override {
        initWorn(group);
        setDataContext(DataManager::SharedManager().getHeroData().getActiveEquip("decorate2"));
        setIndex(3);
        return true;
    }
};

TEST_F(ItemSlotsTest, AnOrnamentIsNotWornTwiceAndComesOffItsOwnPlace) {
    start();
    const EquipLooksConfig& look = havePiece(HeroItemUIType::el_decorate);
    // A second piece of the same look goes straight onto the hero, so the one in the bag is
    // refused as a duplicate.
    changePlayer([&](Player& player) { wearPiece(player, givePiece(player, look, 0).id, "decorate2"); });
    open(&FinanceData::getAllEquips, "str_put_on_equip", &MyItemUIEx::load);
    tapSlot(0);
    play("tap sell_btn; shows str_the_same_can_not_wear_jewelry");

    show(engine::make<WornOrnament>(m_bag->grid))->getUIEx()->unload();
    settle();
    EXPECT_TRUE(player().hero.worn.empty());
    EXPECT_EQ(m_bag->grid->getDataSize(), 2);
}

/// A slot whose skill has a price.
class SkillSlot : public MyItemUI {
    struct Action : MyItemUIEx {
        std::optional<Price> getUpgradeSkillPrice() const override { return Price({ClassType::zeus.id, 1}); }
    };
    // The slot gets its actions from here, which is how the fixed price comes into play.
    MyItemUIEx* createItemUIEx() override { return engine::make<Action>(this); }
};

TEST_F(ItemSlotsTest, ASkillIsBoughtByItselfAndSoldAgain) {
    constexpr int kSkill = 1025;
    start();
    const HeroData& hero = DataManager::SharedManager().getHeroData();
    // -1 stands for a skill that the hero does not have; buying takes it to 0 and selling back to
    // -1.
    ASSERT_EQ(hero.getSkillLevel(kSkill), -1);
    MyItemUI* slot = show(engine::make<SkillSlot>(nullptr));
    slot->setDataContext(std::make_shared<HeroSpellItem>(kSkill, -1));
    slot->getUIEx()->buySkill();
    play("wait 1; lacks ui_slider_btn; tap ok; shows Bought: " + UIHelper::getItemName(kSkill));
    EXPECT_EQ(hero.getSkillLevel(kSkill), 0);

    slot->getUIEx()->sellSkill(1);
    play("wait 1; tap ok");
    EXPECT_EQ(hero.getSkillLevel(kSkill), -1);
}

TEST_F(ItemSlotsTest, ADraggedSlotDriftsBackAndAUsedUpOneIsEmpty) {
    start();
    havePiece(HeroItemUIType::el_weapon);
    const std::shared_ptr<BattleItem> piece =
        DataManager::SharedManager().getFinanceData().getAllEquips()->at(0);
    MyItemUI* slot = show(engine::make<IdenItemUI>(nullptr));
    slot->setDataContext(piece);
    play("lacks equip_quality_fabulous; lacks ui_item_empty");

    // This move leaves the slot idle; after the next one restorePos makes it drift, and it is idle
    // again once settled.
    slot->dragMove(60, 60);
    EXPECT_TRUE(slot->isStateOnIdle());
    slot->dragMove(70, 0);
    slot->restorePos();
    EXPECT_TRUE(slot->isStateOnDrift());
    settle();
    EXPECT_TRUE(slot->isStateOnIdle());

    // The slot was given this same shared item, so refreshUI finds the count of 0.
    piece->setCount(0);
    slot->refreshUI();
    play("shows ui_item_empty");
    EXPECT_TRUE(slot->isEmpty());
}

}  // namespace
