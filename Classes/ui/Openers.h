#pragma once

class MyItemUI;
class MyItemUIEx;

#include <memory>

class SysMailData;

namespace engine {
class Node;
}

// How screens reach those of other folders without including them. Each function is defined beside its
// screen.

/// The store's top-up of zeus.
void openStoreDiamondDiag();
/// Where rubies come from.
void openRubySourceDiag();
/// The totems of the guard.
void openTotemDialog();
/// Where a material or a book comes from.
void openMaterialOrigin(int itemId);
/// The player's profile, and that of the friend whose camp he visits.
void openHeroInfoDialog();
void openFriendInfoDialog();

/// The army of the creep or the hero with this number on the current map.
void openEnemyBoard(int id);
/// Where the hero can get energy.
void openEnergyInsufficientDialog();

/// What stands behind a slot that holds a totem, or a skill.
[[nodiscard]] MyItemUIEx* createTotemItemUIEx(MyItemUI* slot);
[[nodiscard]] MyItemUIEx* createSkillItemUIEx(MyItemUI* slot);

/// The chat's button, which takes its own touches.
[[nodiscard]] engine::Node* createChatIcon();

/// The dialogs of the camp's buildings.
void openRecruitDialog();
void openTownCenterDiag();
void openUnitlabDialog();
void openEquipFrogeDecompose();
void openStoreDialog();
void openStoreDialogOnTab(int tab);
void openGiftExchange();
/// With the prizes that `DataManager::getLotteryDatas` holds.
void openLotteryDialog();
/// With the data that `CrusadeManager` holds.
void openMonsterCrusade();
/// For a member of a union, and for a player who has none.
void openUnionDiag();
void openUnionAdvantageDiag();
/// The first of these, on its page of donations.
void openUnionDiagOnDonations();
/// The dialogs of the camp's buttons.
void openDepotDialog();
void openFriendsDialog();
void openWarReportDialog();
void openTasksDialog();
void openDailyTaskDiag();
void openAchieveDiag();
void openActivityDialog();
/// With what `PvPRankListData` and `PvpChallengeData` hold.
void openPvpDiag();
/// What greets the player in his camp: the day's reward, and a letter that wants to be read at once.
void openLoginReward();
void openSysMailShowDialog(const std::shared_ptr<SysMailData>& mail);

/// The node that holds the camp's buttons; null outside the camp.
[[nodiscard]] engine::Node* findCampUI();
