/*
 * Keeps a dialog of four pages, friends, recommended players, friend requests and enemies, and
 * carries out what their rows ask for. refresh() reads the activated tab and feeds its page from
 * the data singletons, then renews the badges. The three player lists report a pressed button to
 * onWish(), which passes it to a handler that asks the server, a message box or Revenge. What
 * leaves for another scene first goes through noteErrand(), which puts the errand and a tab on the
 * shared board; init() takes the tab from there when the dialog opens again.
 */
#include "Classes/camp/ui/social/FriendsDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/CampScene.h"
#include "Classes/camp/ui/social/FriendRequestList.h"
#include "Classes/camp/ui/social/InviteDialog.h"
#include "Classes/camp/ui/social/SearchPlayer.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendRequestData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/Revenge.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

DataManager& data() {
    return DataManager::SharedManager();
}

TaskGuideManager& guidance() {
    return TaskGuideManager::SharedManager();
}

Json::Value addressTo(int uid) {
    return JsonBuilder().set(SPara::kPearUid, uid).build();
}

}  // namespace

void openFriendsDialog() {
    openDialog<FriendsDialog>();
}

bool FriendsDialog::init() {
    if (!TabbedDialog::init("ui_friends.json")) return false;
    addPages();
    addSearch();
    // One label serves all four pages. Each page's fill method sets it through setTips(), or the
    // words of the page before would stay.
    m_tip = addLabel("itemList", "", 28);

    // Comes last because the pages' callbacks write to m_tip and to the lists, which have to exist
    // by then. The value is removed as it is read, so a tab noted for one return does not also
    // steer a later opening.
    getTab()->setActivatedIndex(
        SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kBackCampExtraData));
    return true;
}

// The order of the addPage() calls has to match the enum Tab, as refresh() compares the activated
// index with its values: the requests come third, at index 2, which is kRequestsTab.
void FriendsDialog::addPages() {
    const Handler show{this, &FriendsDialog::refresh};
    const engine::Size whole = widget("itemList")->getContentSize();
    m_friends =
        addPage(image_friendsList, "str_friends", createList(FriendsList::kFriends, whole), [this, show] {
            // Reached through this when the tab is chosen, since m_friends is still null while the
            // lambda is being made. Coming to the tab puts away a delete button left from an
            // earlier long press.
            m_friends->cancelCloseBtn();
            show(nullptr);
        });
    m_recommended = addPage(image_playerSquare, "str_recommend",
                            createList(FriendsList::kRecommended, widget("recommended")->getContentSize()),
                            {this, &FriendsDialog::recommendTabCallback});
    m_recommended->setPosition(m_friends->getPosition());  // below the search
    m_requests =
        addPage(image_mail_firendbtn, "str_friend_invite", engine::make<FriendRequestList>(whole), show);
    m_enemies = addPage(image_hatredList, "str_feo", createList(FriendsList::kEnemies, whole), show);
}

FriendsList* FriendsDialog::createList(FriendsList::FriendsType type, engine::Size size) {
    // Enemies are the one kind in this dialog that is listed without the online state.
    const bool showOnline = type != FriendsList::kEnemies;
    return engine::make<FriendsList>(size, type, showOnline,
                                     FriendsList::Wished{this, &FriendsDialog::onWish});
}

void FriendsDialog::addSearch() {
    m_search = put("inputbox", engine::make<SearchPlayer>(widget("inputbox")->getContentSize()));
    addButton("search_btn", image_friends_search, {this, &FriendsDialog::searchBtnCallback});
    addButton("refreshBtn", image_refresh_icon, {this, &FriendsDialog::refreshRecommend});
    // Kept as a member because both the share position and the task guide need the button later.
    m_invite = addButton("inviteBtn", image_invite_btn, {this, &FriendsDialog::inviteBtnCallback});
}

// --- What is shown ---

void FriendsDialog::refresh() {
    const int tab = getTab()->getActivatedIndex();
    if (tab == kFriendsTab) friendTabCallback();
    if (tab == kRecommendedTab) showRecommended();
    if (tab == kRequestsTab) announcementCallback();
    if (tab == kEnemiesTab) enemyTabCallback();
    setSearchVisible(tab == kRecommendedTab);
    // Both badges are renewed whichever tab is open, since their numbers concern pages that may be
    // hidden.
    fireSubscript();
    updateFriendSubscript();
    const TaskGuideLayer* arrow = guidance().getGuideLayer();
    // Only an arrow that is already visible is set anew. A refresh by itself does not bring one
    // up.
    const bool pointsAtRow = guidance().isGuiding(TaskKind::Help) && arrow && arrow->isVisible();
    if (pointsAtRow) showVisitGuide();  // its row is a new one
}

void FriendsDialog::friendTabCallback() {
    m_friends->updateData(data().getFriendsData().getVerifiedSorted());
    setTips(m_friends->getCount() == 0, "str_no_friends");
}

void FriendsDialog::showRecommended() {
    // A search result takes the place of the recommended as a list of one. With m_found null the
    // recommended are shown.
    m_recommended->updateData(m_found ? FriendsData::Users{m_found} : data().getFriendsData().getRecom());
    // An empty list stays without words while the request is open, because its players may still
    // arrive.
    setTips(m_recommended->getCount() == 0 && !m_recommending.isOpen(), "str_no_friends_recommend");
}

void FriendsDialog::announcementCallback() {
    m_requests->updateData(data().getMailData().getFriendsRequestData());
    setTips(m_requests->getCount() == 0, "str_no_friends_invite");
}

void FriendsDialog::enemyTabCallback() {
    m_enemies->updateData(PvpReports::getInstance().getRevengeUsersArray());
    setTips(m_enemies->getCount() == 0, "str_no_enemies");
}

void FriendsDialog::fireSubscript() {
    setBadge(kFriendsTab, data().getFriendsData().fireFriendsCount());
}

void FriendsDialog::updateFriendSubscript() {
    // Counts the same list that announcementCallback() shows, so badge and page agree.
    setBadge(kRequestsTab, static_cast<int>(data().getMailData().getFriendsRequestData().size()));
}

void FriendsDialog::setTips(bool shown, const std::string& key) {
    // The tip is hidden by emptying its text, and the key is looked up only when it is to be
    // shown.
    m_tip->setString(shown ? LOC_STR(key) : "");
}

void FriendsDialog::setSearchVisible(bool shown) {
    widget("search")->setVisible(shown);
}

// --- Finding friends ---

void FriendsDialog::recommendTabCallback() {
    // Choosing the tab drops the last search result, so the page starts with the recommended
    // again.
    m_found = nullptr;
    // Asks before refresh(), so that m_recommending is already open when showRecommended() decides
    // on the tip. The other way round, the page would say that there is nobody while the first
    // answer is awaited.
    if (data().getFriendsData().getRecom().empty()) refreshRecommend();
    refresh();
}

void FriendsDialog::refreshRecommend() {
    // The request is kept because showRecommended() asks it whether an answer is still due. Its
    // body is an empty JSON object.
    m_recommending =
        request(Requests::kRecommendFriends, Json::objectValue, &FriendsDialog::recommendNetCallback);
}

void FriendsDialog::recommendNetCallback(NetResponse* reply) {
    data().getFriendsData().fromJson(reply->json, nullptr);
    // Without this a found player would go on hiding the players who have just come in.
    m_found = nullptr;
    showRecommended();
    // The list may have been scrolled down among the earlier players; the new ones are shown from
    // the top.
    m_recommended->goToIndex(0);
}

void FriendsDialog::searchBtnCallback() {
    const std::string& name = m_search->getPlayerName();
    // An empty field sends nothing and says nothing, while the player's own name gets a toast
    // instead of a request.
    if (name.empty()) return;
    if (name == data().getUserName()) return ToastBox::show(LOC_STR("str_can_not_search_their_own"));
    request(Requests::kSearchPlayer, JsonBuilder().set(SPara::kName, name).build(),
            &FriendsDialog::searchPlayerNetCallback);
}

void FriendsDialog::searchPlayerNetCallback(NetResponse* reply) {
    m_found = UserAccount::create(JsonUtil::member(reply->json, SPara::kTarget));
}

// The share view gets its anchor in swapped axes. On a screen 640 high, a button that spans 100 to
// 200 across and 500 to 560 up gives the point (640 - 560, 100) = (80, 100): first the distance
// from the top, then the one from the left.
void FriendsDialog::inviteBtnCallback() {
    const engine::Rect button = worldRectOf(*m_invite);
    // The device's own views count from the top, and stand upright.
    const engine::Point at{static_cast<float>(UIHelper::getVisibleHeight()) - button.maxY(), button.minX()};
    UIHelper::sharedContent(InviteDialog::getInvitation(), at);
}

// --- The rows' buttons ---

void FriendsDialog::onWish(FriendsBoard::Wish wish, const UserAccount& player) {
    // There is no default case, so a compiler that checks enums can point out a wish that is added
    // without a handler.
    switch (wish) {
        case FriendsBoard::Wish::Visit:
            return visitBtnCallback(player);
        case FriendsBoard::Wish::Compare:
            return compareBtnCallback(player);
        case FriendsBoard::Wish::AddFriend:
            return addFriendBtnCallback(player);
        case FriendsBoard::Wish::Delete:
            return deleteFriendBtnCallback(player);
        case FriendsBoard::Wish::Revenge:
            return revengeBtnCallback(player);
    }
}

void FriendsDialog::visitBtnCallback(const UserAccount& player) {
    // When the visit fails, onVisitFailed() runs showTaskGuide() again, so a guided player gets
    // his arrow back.
    request(Requests::kVisit, addressTo(player.getUid()), &FriendsDialog::visitBtnNetCallback)
        .onFailure({this, &FriendsDialog::onVisitFailed});
}

void FriendsDialog::visitBtnNetCallback(NetResponse* reply) {
    // Noted before the visit starts, as the board has to hold the way back by the time the scene
    // changes.
    noteErrand(CampUI::kVisit, kFriendsTab);
    CampScene::visitFriend(reply->json);
}

void FriendsDialog::compareBtnCallback(const UserAccount& player) {
    request(Requests::kShowFriend, addressTo(player.getUid()), &FriendsDialog::compareBtnNetCallback);
}

void FriendsDialog::compareBtnNetCallback(NetResponse* reply) {
    noteErrand(CampUI::kComparison, kFriendsTab);
    Fights::startComparison(reply->json);
}

void FriendsDialog::addFriendBtnCallback(const UserAccount& player) {
    // The box gets the uid packed into its void pointer, and addFriend() unpacks it. The account
    // itself is not passed on, so the answer does not depend on its still being there.
    MyMessageBox::showConfirm(LOC_STR("str_add_friend"),
                              HString::format(LOC_STR("str_confirm_to_addfriend"), player.getName()),
                              {this, &FriendsDialog::addFriend}, BoxAnswer::fromCount(player.getUid()));
}

void FriendsDialog::addFriend(int button, void* uid) {
    if (button != BoxAnswer::kOk) return;
    // Asked when the player answers, not when the box opens, as the friendship may have come about
    // in between.
    if (data().getFriendsData().isFriend(BoxAnswer::toCount(uid)))
        return ToastBox::show(LOC_STR("str_you_are_already_friends"));
    request(Requests::kAskForFriendship, addressTo(BoxAnswer::toCount(uid)),
            &FriendsDialog::addFriendNetCallback);
}

void FriendsDialog::addFriendNetCallback(NetResponse* /*reply*/) {
    ToastBox::show(LOC_STR("str_friend_request_has_been_sent"));
}

void FriendsDialog::deleteFriendBtnCallback(const UserAccount& player) {
    MyMessageBox::showConfirm(LOC_STR("str_delete_friend"), LOC_STR("str_want_delete_friend"),
                              {this, &FriendsDialog::deleteFriend}, BoxAnswer::fromCount(player.getUid()));
}

void FriendsDialog::deleteFriend(int button, void* uid) {
    // Runs for either answer. FriendsList::tell() leaves the delete button in place for this one
    // wish, so a refusal has to take it away as well.
    m_friends->cancelCloseBtn();
    if (button == BoxAnswer::kOk)
        request(Requests::kEndFriendship, addressTo(BoxAnswer::toCount(uid)), nullptr);
}

void FriendsDialog::revengeBtnCallback(const UserAccount& player) {
    // The row knows only the player, so the replay is looked up by his uid. The lambda captures
    // nothing and noteErrand() is static, so it does not need this dialog to be alive.
    Revenge::start(this, PvpReports::getInstance().getRevengeReplayId(player.getUid()),
                   [] { noteErrand(CampUI::kRevenge, kRequestsTab); });
}

void FriendsDialog::noteErrand(CampUI::BackCampType errand, Tab tab) {
    // A visit ends in the own camp, but a fight where it began.
    const bool leadsHome = errand == CampUI::kVisit ||
                           SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kCamp;
    // A comparison begun outside the camp stops here and leaves the board as it was; a visit
    // passes from any scene.
    if (!leadsHome) return;
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kBackCampType, static_cast<int>(errand));
    // Stored as an int because init() reads it back with getAndRemoveValue<int>().
    board.putValue(MyProtocal::kBackCampExtraData, static_cast<int>(tab));
}

// --- The ways to tasks ---

void FriendsDialog::toNormal() {
    TabbedDialog::toNormal();
    showTaskGuide();
}

void FriendsDialog::showTaskGuide() {
    // The tests do not exclude one another. Should several hold, the last one places its arrow
    // last.
    if (guidance().isGuiding(TaskKind::HaveFriends)) showTabGuide(false);
    if (guidance().isGuiding(TaskKind::InviteFriend)) showTabGuide(true);
    if (guidance().isGuiding(TaskKind::Help)) showVisitGuide();
}

void FriendsDialog::showTabGuide(bool leadsToInvitation) {
    guidance().pointAt(getTab()->getTabBtns()[kRecommendedTab], TaskGuideManager::kArrives, getTab());
    // An invitation takes two steps: the first arrow leads to the recommended tab, and its end
    // callback moves it on to the invite button. The callback is set on the guide layer, hence the
    // question whether guiding is still under way.
    if (leadsToInvitation && guidance().isGuiding())
        guidance().getGuideLayer()->setEndCallbackO(this, &FriendsDialog::showTouchInviteGuide);
}

void FriendsDialog::showTouchInviteGuide(engine::Object* /*guide*/) {
    guidance().pointAt(m_invite, TaskGuideManager::kArrives, m_invite);
}

void FriendsDialog::showVisitGuide() {
    // Taken from the friends page, whichever tab is open. Without a first row the button stays
    // null.
    const FriendsBoard* first = m_friends->viewAt(0);
    RectTextButton* visit = first ? first->getVisitBtn() : nullptr;
    guidance().pointAt(visit, TaskGuideManager::kLeadsOn, visit);
}
