/*
 * Checks when advice comes up, which kind goes first and where its buttons lead. Most tests empty
 * the player's purse and bag, add one reason for advice on the server, let a little over five
 * minutes pass and look for the dialog in the scene. They then tap a button, check the screen it
 * opens and close that again, because an open dialog holds the next advice back. Some tests ask
 * one kind of suggestion directly, which leaves the manager's timing out of the matter.
 */
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/camp/ui/army/TownCenterDiag.h"
#include "Classes/camp/ui/army/UnitlabDialog.h"
#include "Classes/camp/ui/items/DepotDialog.h"
#include "Classes/camp/ui/items/EquipFrogeDecompose.h"
#include "Classes/camp/ui/pvp_ranklist/MonsterCrusade.h"
#include "Classes/camp/ui/pvp_ranklist/PvpDiag.h"
#include "Classes/camp/ui/social/WarReportDialog.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/camp/ui/union/UnionDiag.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/PvpReports.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/stage/Scene.h"
#include "guidance/SuggestionCoin.h"
#include "guidance/SuggestionDialog.h"
#include "guidance/SuggestionDona.h"
#include "guidance/SuggestionForge.h"
#include "guidance/SuggestionManager.h"
#include "guidance/SuggestionMaterial.h"
#include "guidance/SuggestionStrengthen.h"
#include "guidance/TaskGuideManager.h"
#include "server/LocalServer.h"
#include "server/rules/Pieces.h"
#include "server/rules/Purse.h"
#include "server/rules/Raids.h"
#include "tests/Classes/map/MapTest.h"

#include <algorithm>

namespace {

template <class Dialog>
Dialog* findOpen() {
    // Looks at the direct children of the scene, not deeper, and returns the first that is a
    // Dialog or derives from it, or null if there is none.
    for (const engine::Ref<engine::Node>& child : UIHelper::getScene()->getChildren()) {
        if (auto* dialog = dynamic_cast<Dialog*>(child.get())) return dialog;
    }
    return nullptr;
}

/// Leaves the landlady nothing to say.
void impoverish(Player& player) {
    player.finance.coin = player.finance.ruby = 0;
    player.bag = {};
}

void claimAllTasks(Player& player) {
    // Clears the open tasks and also marks each configured id as claimed, so that no task is left
    // to be worked on.
    player.tasks.open.clear();
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks())
        player.hidden.claimedTasks.insert(id);
}

void giveGifts(Player& player) {
    // Three of one pack and one of the other make the 4 with which the text of the gift advice
    // must end.
    giveGiftPack(player, {.id = 19001, .name = "Chest", .contents = {{101, 1}}, .count = 3});
    giveGiftPack(player, {.id = 19002, .name = "Box", .contents = {{101, 1}}, .count = 1});
}

void giveIron(Player& player) {
    player.bag.items[ClassType::mater_iron.id] = 100;
}

/// The best that the hero can forge, which the veteran does not have.
const EquipLooksConfig& bestRecipe() {
    // Compares by level through the projection and follows the pointer that wins. The list must
    // not be empty, since std::ranges::max has no result for an empty range.
    return *std::ranges::max(SuggestionForge::findRecipes(), {}, &EquipLooksConfig::level);
}

class SuggestionTest : public MapTest {
protected:
    void startIdle(const std::string& language = "en") {
        start({.language = language, .advice = true});
        play("tap ui_closebtn");  // the world boss
        changePlayer(impoverish);
    }
    /// Logs in again after something has happened while the game was away.
    void comeBack(const std::function<void(Player&)>& change) {
        // The change is made on the server before the restart, so the new login already finds it.
        play("wait 2");
        server().getWorld().changePlayer(player().uid(), change);
        restart();
    }

    [[nodiscard]] static bool isAdvised() { return findOpen<SuggestionDialog>() != nullptr; }
    [[nodiscard]] static SceneManager::SceneType scene() {
        return SceneManager::sharedManager().getCurrentSceneType();
    }
    /// Waits for the next advice, which must have this title.
    void await(const std::string& title, Here here = Here::current()) {
        // 301 seconds is one more than five minutes. The default argument is evaluated at the
        // call, so play is handed the caller's place instead of this line.
        play("wait 301; shows " + title + "; picture " + title, here);
    }
    /// Taps a button of the advice, and closes the dialog that it must lead to.
    template <class Dialog>
    void follow(const std::string& button, int tab = -1) {
        SCOPED_TRACE(button);
        play("tap " + button + "; picture after_" + button);
        Dialog* dialog = findOpen<Dialog>();
        // A failure here leaves follow but not the test that called it, so the steps after it
        // still run.
        ASSERT_TRUE(dialog);
        // Dialogs without tabs have nothing to compare, and for them this branch is not compiled.
        // A tab of -1 accepts whichever tab is open.
        if constexpr (std::derived_from<Dialog, TabbedDialog>) {
            EXPECT_TRUE(tab < 0 || dialog->getTab()->getActivatedIndex() == tab);
        }
        // Left open, the dialog would keep the next advice from coming.
        dialog->leaveNow();
        settle();
    }
};

// --- At the login ---

TEST_F(SuggestionTest, CallsToTheWorldBossOnceALoginAndBeforeTheLostDefences) {
    start({.width = 1136, .advice = true});
    comeBack(raidCamp);
    play("shows str_suggestion_worldboss_title; picture wide");
    follow<MonsterCrusade>("str_fight_boss");
    EXPECT_FALSE(isAdvised());
    // Entering the camp again within the same login must not bring a second call, nor the news of
    // the raid that was passed over.
    play("tap gate; scene camp");
    EXPECT_FALSE(isAdvised());

    comeBack([](Player& player) { player.base.hasLoginReward = true; });
    EXPECT_FALSE(isAdvised()) << "the day's reward comes first";
}

TEST_F(SuggestionTest, TellsTheLossesOfThisAbsenceOnly) {
    start({.width = 1024, .height = 768, .advice = true});
    const auto comeBackRaided = [this] {
        comeBack([](Player& player) {
            // With the day's boss fights used up, the call to the world boss stays away and the
            // lost defences get their turn at the login.
            player.hidden.today.bossFights = ParamsConfig::bosschall_count;
            raidCamp(player);
        });
        play("shows str_suggestion_defence_title");
        // The player is raided before each of the three logins, yet the count must be 1 each time
        // and not grow to 2 and 3. The coins in the dialog must match the loss in the same
        // reports.
        EXPECT_EQ(PvpReports::getInstance().getNewDefenceCount(), 1);
        EXPECT_EQ(textOf("count_coin"), std::to_string(PvpReports::getInstance().getTotalCoinLoss()));
    };
    comeBackRaided();
    play("picture tablet");
    follow<StoreDialog>("str_buy_totem", StoreDialog::kProps);
    comeBackRaided();
    follow<WarReportDialog>("str_go_revenge", WarReportDialog::kDefencesTab);
    comeBackRaided();
    // This button changes the scene instead of opening a dialog, so follow cannot be used for it.
    play("tap str_change_formation");
    EXPECT_EQ(scene(), SceneManager::kSetLayout);
}

// --- When it comes ---

TEST_F(SuggestionTest, WaitsAnotherFiveMinutesForAPlayerWhoIsBusy) {
    startIdle();
    changePlayer(giveGifts);
    // Advice that falls due while the bag is open loses its turn. It is not kept back to appear
    // when the bag closes.
    play("tap hud_bag; wait 301");
    EXPECT_FALSE(isAdvised()) << "over a dialog";
    play("tap ui_closebtn");
    EXPECT_FALSE(isAdvised()) << "as soon as that closes";

    DialogUtils::confirmToSpeedUp(1000, {});
    play("wait 301");
    EXPECT_FALSE(isAdvised()) << "over a question";
    play("tap cancel");

    // The flag alone is enough to hold advice back; no task and no target are set here.
    TaskGuideManager::SharedManager().setIsGuiding(true);
    play("wait 301");
    EXPECT_FALSE(isAdvised()) << "on the way to a task";
    TaskGuideManager::SharedManager().stopGuidance();

    play("tap hud_map; wait 1; wait 301");
    EXPECT_FALSE(isAdvised()) << "on the world map";
    // 290 and 11 seconds make 301. The turn missed on the world map is not made up on the return
    // to the camp, so the gifts are mentioned only after about five more minutes.
    play("scene camp; wait 290");
    EXPECT_FALSE(isAdvised());
    play("wait 11; shows str_suggestion_gift_title");
}

TEST_F(SuggestionTest, KeepsOutOfTheTutorial) {
    const struct {
        const char* player;
        bool isAdvised;
        const char* why;
    } cases[] = {
        {"220", false, "the level is too low"},
        {"350+", false, "the lesson of the union is due"},
        {"360", true, "the next lesson is levels away"},
    };
    for (const auto& each : cases) {
        start({.player = each.player, .advice = true});
        // Gives each player a reason for advice at the login, the raid, and one for later, the
        // gifts. What differs between the rows is therefore the state of the lessons.
        comeBack([](Player& player) {
            player.base.shieldEnd = 0;
            raidCamp(player);
            giveGifts(player);
        });
        EXPECT_EQ(isAdvised(), each.isAdvised) << each.why;
        // The advice at the login and the advice after five minutes come by separate ways, so both
        // moments are checked.
        play("wait 301");
        EXPECT_EQ(isAdvised(), each.isAdvised) << each.why;
    }
}

TEST_F(SuggestionTest, GivesNewAdviceBeforeThatWhichHasLostItsTurn) {
    startIdle();
    play("wait 301");
    EXPECT_FALSE(isAdvised());
    // Two kinds are due at once, tasks and gifts. The tasks win, and the gifts are the advice that
    // has lost its turn.
    changePlayer([](Player& player) {
        claimAllTasks(player);
        giveGifts(player);
    });
    await("str_suggestion_task_title");
    follow<PvpDiag>("str_go_to_challenge");
    EXPECT_EQ(SuggestionManager::shareInstance().getDialogNum(), 0);

    // The iron makes a donation possible. That is a new reason, so it goes before the gifts that
    // have been waiting since the last round.
    changePlayer(giveIron);
    await("str_suggestion_dona_title");
    // The advice stays open while the next turn passes, and closing it must not reveal another
    // beneath. Since it was closed without being followed, the same advice returns five minutes
    // later, still ahead of the gifts.
    play("wait 301; tap ui_closebtn");
    EXPECT_FALSE(isAdvised()) << "none has piled up meanwhile";
    await("str_suggestion_dona_title");
    follow<UnionDiag>("str_go_to_dona", UnionDiag::kDonationsTab);

    // Without the iron nothing speaks for a donation any more, and the gifts come at last.
    changePlayer([](Player& player) { player.bag.items.clear(); });
    await("str_suggestion_gift_title");
    EXPECT_TRUE(textOf("text_field").ends_with(": 4"));
    follow<DepotDialog>("str_go_check", DepotDialog::kProps);
    // The tasks and the gifts still give a reason, but both have been shown since the login. After
    // the next login the tasks come first again.
    play("wait 301");
    EXPECT_FALSE(isAdvised());

    comeBack([](Player& player) { player.hidden.today.bossFights = ParamsConfig::bosschall_count; });
    await("str_suggestion_task_title");
    play("tap str_go_to_explore");
    EXPECT_EQ(scene(), SceneManager::kWorldMap);
}

TEST_F(SuggestionTest, ComesOnAMapTooButNotAboutTheTasks) {
    startIdle("cn");
    enterAnew(0, kBeaten);
    changePlayer([](Player& player) {
        // In the camp this same state brings the advice about tasks first. On a map that kind is
        // passed over, and the gifts follow at once.
        claimAllTasks(player);
        giveGifts(player);
    });
    await("str_suggestion_gift_title");
    follow<DepotDialog>("str_go_check", DepotDialog::kProps);

    changePlayer([](Player& player) { player.hero.worn.at("weapon").exp = 1000000; });
    await("str_suggestion_stone_title");
    play("tap str_to_collect; wait 1");
    EXPECT_EQ(scene(), SceneManager::kWorldMap);
}

// --- The kinds ---

TEST_F(SuggestionTest, ShowsWaysToSpendCoinsAndRubies) {
    startIdle();
    const auto fillStore = [this](int beyondThreshold) {
        changePlayer([=](Player& player) {
            // What the player has and what still fits in make up the capacity. The threshold is
            // seven tenths of it, rounded up: a capacity of 1001 gives (7007 + 9) / 10 = 701, and
            // 1000 gives 700.
            const int capacity = player.finance.coin + coinRoom(player);
            player.finance.coin = (capacity * 7 + 9) / 10 + beyondThreshold;
            player.finance.ruby = 100000;
        });
    };
    // One coin below the threshold is not enough, while the threshold itself is.
    fillStore(-1);
    EXPECT_FALSE(SuggestionCoin().check());
    fillStore(0);
    await("str_suggestion_ruby_title");
    EXPECT_TRUE(shows(UIHelper::getItemName(OwnArmy::classes().front()->id)));
    follow<UnitlabDialog>("str_training_unit", UnitlabDialog::kUpgradePage);
    await("str_suggestion_coin_title");
    EXPECT_TRUE(shows("str_training_unit") && shows("str_upgrade_skill"));
    EXPECT_FALSE(shows("str_buy_medicine")) << "there is room for three";
    follow<TownCenterDiag>("str_upgrade_tech");

    changePlayer([](Player& player) {
        // Both ends lie 1000 ahead of the player's present time, so a study and a unit's upgrade
        // are under way. The buttons for those two must go, and the skill and the medicine are
        // left.
        player.base.techs.studied = "wall";
        player.base.techs.end = player.now + 1000;
        player.army.upgrade = {player.army.unitLevels.begin()->first, player.now + 1000};
    });
    SuggestionCoin again;
    ASSERT_TRUE(again.check());
    show(again.createUI());
    EXPECT_FALSE(shows("str_upgrade_tech") || shows("str_training_unit"));
    follow<UnitlabDialog>("str_upgrade_skill", UnitlabDialog::kSkillPage);
    // The first dialog was closed by follow, so a second is made for the other button. One
    // successful check serves both calls of createUI.
    show(again.createUI());
    follow<StoreDialog>("str_buy_medicine", StoreDialog::kProps);
}

TEST_F(SuggestionTest, LeavesTheLaboratoryOutUntilItOpens) {
    start({.player = "260", .advice = true});
    changePlayer([](Player& player) {
        // Fills the store to the brim, well past the threshold for the coin advice.
        player.finance.coin += coinRoom(player);
        player.finance.ruby = 100;
        player.bag.items.clear();
    });
    await("str_suggestion_coin_title");
    EXPECT_TRUE(shows("str_buy_medicine"));
    EXPECT_FALSE(shows("str_training_unit") || shows("str_upgrade_skill"));
}

TEST_F(SuggestionTest, PointsToRecipesThatAreCompleteOrNearlySo) {
    startIdle();
    const EquipLooksConfig& look = bestRecipe();
    // The bag holds exactly what the recipe takes, with nothing to spare.
    changePlayer([&](Player& player) { player.bag.items = look.materials; });
    await("str_suggestion_forge_title");
    EXPECT_TRUE(shows(UIHelper::getItemName(look.id)));
    follow<EquipFrogeDecompose>("str_go_forge", EquipFrogeDecompose::kForge);

    // A successful check may be owed to some other recipe, so the dialog is opened and searched
    // for this one's name. It is closed before returning, or its text would still be found by the
    // next search.
    const auto isListed = [&] {
        SuggestionForge forge;
        if (!forge.check()) return false;
        SuggestionDialog* dialog = show(forge.createUI());
        const bool isShown = shows(UIHelper::getItemName(look.id));
        dialog->leaveNow();
        return isShown;
    };
    changePlayer([&](Player& player) { givePiece(player, look, 0); });
    EXPECT_FALSE(isListed()) << "it lies in the bag";
    // The piece given just before is the last in the bag. Wearing it takes it from there to the
    // slot, where it must still count as owned.
    changePlayer([&](Player& player) { wearPiece(player, player.bag.pieces.back().id, slotOf(look)); });
    EXPECT_FALSE(isListed()) << "it is worn";

    // Of the recipes with this material, none takes more.
    const auto [material, needed] =
        *std::ranges::max_element(look.materials, {}, [](auto& each) { return each.second; });
    SuggestionMaterial nearly;
    // If the recipe takes 5 of the material, the bag holds 50 at first, so that nothing is
    // lacking, and then 4, which is one short and must bring the advice.
    changePlayer([&](Player& player) { player.bag.items = {{material, 10 * needed}}; });
    EXPECT_FALSE(nearly.check());
    changePlayer([&](Player& player) { player.bag.items = {{material, needed - 1}}; });
    ASSERT_TRUE(nearly.check());
    show(nearly.createUI());
    play("picture material; shows " + UIHelper::getItemName(material));
    follow<StoreDialog>("str_buy_material", StoreDialog::kMaterials);
}

TEST_F(SuggestionTest, TellsWhatAPieceNeedsForItsNextQuality) {
    startIdle();
    const auto setWeapon = [this](int quality, int exp) {
        changePlayer([=](Player& player) {
            // Keeps the weapon alone, so that no other worn piece can give a reason. The new
            // content is copied out of the old map before the assignment replaces it.
            player.hero.worn = {{"weapon", player.hero.worn.at("weapon")}};
            player.hero.worn.at("weapon").quality = quality;
            player.hero.worn.at("weapon").exp = exp;
        });
    };
    // These qualities get no advice, however much experience the weapon has.
    for (const int quality : {3, 7, -2}) {
        setWeapon(quality, 1000000);
        EXPECT_FALSE(SuggestionStrengthen().check()) << quality;
    }
    // Here the experience is ample and the stones are missing. Once 99 stones are in the bag, the
    // advice turns from buying them to strengthening.
    setWeapon(1, 1000000);
    await("str_suggestion_stone_title");
    follow<StoreDialog>("str_go_to_store", StoreDialog::kProps);
    await("str_suggestion_stone_title");
    play("tap ui_closebtn");

    changePlayer([](Player& player) { player.bag.items[ClassType::eng_stone.id] = 99; });
    await("str_suggestion_strengthen");
    follow<EquipFrogeDecompose>("btn2", EquipFrogeDecompose::kStrengthen);
    // Unlike the other buttons followed here, this one leaves the advice open behind the dialog,
    // so it has to be closed by hand.
    EXPECT_TRUE(isAdvised());
    play("tap ui_closebtn");

    // Without experience and without iron there is no advice. The iron alone then brings another
    // title, though the stones are still in the bag.
    setWeapon(1, 0);
    EXPECT_FALSE(SuggestionStrengthen().check());
    changePlayer(giveIron);
    await("str_lack_of_material");
    play("tap str_to_collect; wait 1");
    EXPECT_EQ(scene(), SceneManager::kWorldMap);
}

TEST_F(SuggestionTest, DoesNotGiveAwayWhatATaskStillNeeds) {
    startIdle();
    const auto& tasks = TaskConfigs::Instance()->getTasks();
    const auto errand = std::ranges::find_if(
        tasks, [](const auto& task) { return task.second->getTaskType() == TaskKind::HoldItems; });
    // The iterator is used below for the task's id and its target, so the test must stop here if
    // no task of this type is configured.
    ASSERT_NE(errand, tasks.end());
    const int item = errand->second->getTargets().at(0).getType();
    // The alliance asks for 2 of the item. Owning 2 with the task done brings the advice. Each
    // other row spoils one condition: only 1 is owned, the task is still open and needs the item,
    // or the donation has already been given.
    const struct {
        int owned;
        bool isTaskDone;
        bool isGiven;
        bool isAdvised;
    } cases[] = {
        {2, true, false, true}, {1, true, false, false}, {2, false, false, false}, {2, true, true, false}};
    for (const auto& each : cases) {
        changePlayer([&](Player& player) {
            player.bag.items = {{item, each.owned}};
            player.tasks.open = {
                {.id = errand->first, .type = TaskKind::HoldItems, .isDone = each.isTaskDone}};
            player.hidden.alliance->donations = {{.item = item, .count = 2, .isGiven = each.isGiven}};
        });
        AlliaManager::SharedManager().requestSync();
        // The sync has to finish before the check, which must judge by the donations of this row.
        settle();
        // The difference of the two addresses is the index of the row, printed when it fails.
        EXPECT_EQ(SuggestionDona().check(), each.isAdvised) << &each - cases;
    }
}

}  // namespace
