#pragma once

#include "Classes/camp/CampUI.h"
#include "Classes/camp/ui/social/FriendsList.h"
#include "Classes/ui/TabbedDialog.h"

class FriendRequestList;
class SearchPlayer;

/// Friends, those who might become one, their requests, and enemies.
///
/// It opens on the tab that the board has under `MyProtocal::kBackCampExtraData`. Before it leaves for a
/// visit or a fight, it puts there what makes the camp open it again.
class FriendsDialog : public TabbedDialog {
public:
    enum Tab { kFriendsTab, kRecommendedTab, kRequestsTab, kEnemiesTab };

    [[nodiscard]] static FriendsDialog* create() { return engine::make<FriendsDialog>(); }
    bool init();
    /// The open page and the badges; also for the tabs.
    void refresh() override;
    void toNormal() override;

private:
    void addPages();
    [[nodiscard]] FriendsList* createList(FriendsList::FriendsType type, engine::Size size);
    void addSearch();

    void friendTabCallback();
    void showRecommended();
    void announcementCallback();
    void enemyTabCallback();
    void fireSubscript();
    void updateFriendSubscript();
    void setTips(bool shown, const std::string& key);
    void setSearchVisible(bool shown);

    void recommendTabCallback();
    void refreshRecommend();
    void recommendNetCallback(NetResponse* reply);
    void searchBtnCallback();
    void searchPlayerNetCallback(NetResponse* reply);
    void inviteBtnCallback();

    // --- The rows' buttons; a question carries the uid as its value ---
    void onWish(FriendsBoard::Wish wish, const UserAccount& player);
    void visitBtnCallback(const UserAccount& player);
    void visitBtnNetCallback(NetResponse* reply);
    void onVisitFailed(NetResponse* /*reply*/) { showTaskGuide(); }
    void compareBtnCallback(const UserAccount& player);
    void compareBtnNetCallback(NetResponse* reply);
    void addFriendBtnCallback(const UserAccount& player);
    void addFriend(int button, void* uid);
    void addFriendNetCallback(NetResponse* reply);
    void deleteFriendBtnCallback(const UserAccount& player);
    void deleteFriend(int button, void* uid);
    void revengeBtnCallback(const UserAccount& player);
    static void noteErrand(CampUI::BackCampType errand, Tab tab);

    void showTaskGuide();
    void showTabGuide(bool leadsToInvitation);
    void showTouchInviteGuide(engine::Object* /*guide*/);
    void showVisitGuide();

    FriendsList* m_friends = nullptr;
    FriendsList* m_recommended = nullptr;
    FriendRequestList* m_requests = nullptr;
    FriendsList* m_enemies = nullptr;
    SearchPlayer* m_search = nullptr;
    CCScaleButton* m_invite = nullptr;
    MyLabel* m_tip = nullptr;

    NetRequest m_recommending;
    std::shared_ptr<UserAccount> m_found;  ///< by the last search; shown in place of the recommended
};
