/*
 * Runs the arena's challenge page, with suggested opponents on the left and robbers on the right.
 * refresh() copies the state of the shared data objects into both lists and the label of free
 * refreshes. New opponents come from the server, either free or after a purchase is confirmed. A
 * challenge remembers its enemy, asks for confirmation, then sends the request; success starts the
 * fight, and some refusals are written back into the local state that the rows read.
 */
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeLaye.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/PvpRulesLayer.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/Revenge.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr int kAssumedShieldSeconds = 3600;  // the refusal does not tell how long it lasts

DataManager& player() {
    return DataManager::SharedManager();
}

}  // namespace

bool PvpChallengeLaye::init() {
    MyWidgetLayer::init("pvp_challenge_layer");
    addColumn("leftback", "leftbg");
    m_title = addBanner("challengeTitle", "str_challenges_list");
    // Passes the page itself along as well, which reaches PvpChallengeBoard::init() and lets a row
    // call challenge() and isFriend().
    m_opponents = PvpChallengeList::addTo(
        widget("leftlist"), {.layout = PvpChallengeBoard::kLayout, .pitch = 1.1f, .reused = true}, this);
    m_freeRefreshes = addLabel("remaining_times", "", 20, Align::Right);
    addButton("refresh", image_refresh_icon, {this, &PvpChallengeLaye::refreshBtnCallback});

    addColumn("rightback", "rightbg");
    addBanner("revengeTitle", "str_revenge_list");
    m_robbers =
        PvpRevengeList::addTo(widget("rightlist"), {.layout = PvpRevengeBoard::kLayout, .pitch = 1.1f}, this);
    addText("no_robbers", LOC_STR("str_no_enemies"), 22, Align::Center)->setColor(Colors::kInk);
    return true;
}

// --- What is shown ---

void PvpChallengeLaye::refresh() {
    showOpponents();
    showFreeRefreshes();
    onUpdateRevenge();
}

void PvpChallengeLaye::showOpponents() {
    m_opponents->updateData(PvpChallengeData::getInstance().getItems());
}

void PvpChallengeLaye::showFreeRefreshes() {
    // With 5 free times and 3 extra for a VIP, a VIP who has 2 left sees "2/8" and another player
    // "2/5".
    const int most =
        ParamsConfig::pvp_free_times + (player().getUserAccount().isVip() ? ParamsConfig::vip_extra_pvp : 0);
    m_freeRefreshes->setString(HString::format("%s:%d/%d", LOC_STR("str_pvp_remaining_refresh"),
                                               player().getHeroData().getPvpFreeNum(), most));
}

void PvpChallengeLaye::onUpdateRevenge() {
    m_robbers->updateData(PvpReports::getInstance().getRevengeUsersArray());
    // Read after updateData(), so the count is that of the new list and the note appears just when
    // it is empty.
    widget("no_robbers")->setVisible(m_robbers->getCount() == 0);
}

void PvpChallengeLaye::showRules(bool shown) {
    // The rules lie over the opponents, so title and refresh button have to change with them.
    // Calling this with false when no rules are shown happens too: PvpDiag does so whenever it
    // resets its pages.
    shown ? cover("leftbg", PvpRulesLayer::create()) : uncover();
    m_title->setStringByKey(shown ? "str_challenge_description" : "str_challenges_list");
    widget("refresh")->setVisible(!shown);
}

// --- Other opponents ---

void PvpChallengeLaye::refreshBtnCallback() {
    // A free refresh skips the purchase box. Both arguments are placeholders, since
    // askForOpponents() takes them only to fit the purchase handler.
    if (player().getHeroData().getPvpFreeNum() > 0) return askForOpponents(0, nullptr);
    DialogUtils::confirmToPurchase(0, 0, ParamsConfig::pvp_f_cost, DialogUtils::kRefresh,
                                   {this, &PvpChallengeLaye::askForOpponents});
}

void PvpChallengeLaye::askForOpponents(int /*payKind*/, void* /*count*/) {
    request(Requests::kListRivals, JsonBuilder().set("fresh", true).build(),
            &PvpChallengeLaye::pvpChallengeInfoNetCallback);
}

void PvpChallengeLaye::pvpChallengeInfoNetCallback(NetResponse* reply) {
    // Replaces the data that showOpponents() reads, then the list goes back to its first row,
    // since an old scroll position means nothing among new opponents.
    PvpChallengeData::getInstance().fromJson(reply->json);
    m_opponents->goToIndex(0);
}

// --- A challenge ---

void PvpChallengeLaye::challenge(const std::shared_ptr<UserAccount>& opponent) {
    // Kept here because the later steps get only a button or a reply. They all refer to this
    // account, which stays alive through the shared pointer even if the list gets new data
    // meanwhile.
    m_enemy = opponent;
    confirmAttack("str_pvp_challenge", {this, &PvpChallengeLaye::pvpReq});
}

void PvpChallengeLaye::pvpReq(int button, void* /*value*/) {
    // Any other answer ends the challenge before something is sent.
    if (button != BoxAnswer::kOk) return;
    request(Requests::kShowRival, JsonBuilder().set("t", 0).set("pear_uid", m_enemy->getUid()).build(),
            &PvpChallengeLaye::pvpChallengeNetCallback)
        .onFailure({this, &PvpChallengeLaye::onNotChallenged});
}

void PvpChallengeLaye::pvpChallengeNetCallback(NetResponse* reply) {
    Fights::startRobbery(reply->json);
}

void PvpChallengeLaye::onNotChallenged(NetResponse* reply) {
    // A refusal that tells something about the enemy is absorbed into the local state. Only the
    // others are reported to the player as failures.
    if (!changeState(reply->result)) UIHelper::showFailure(reply);
}

bool PvpChallengeLaye::changeState(int result) {
    // These three refusals match the signs for online, shield and friend in
    // PvpChallengeBoard::checkState(), which picks them up when the row is next given its data.
    if (result != Error::RivalOnline && result != Error::RivalShielded && result != Error::RivalIsFriend)
        return false;
    if (result == Error::RivalOnline) m_enemy->setOnline(true);
    // The shield is stored as an end time, so at server time 10000 it is assumed to last until
    // 13600.
    if (result == Error::RivalShielded)
        m_enemy->setPvpShield(GameNet::instance().serverTime() + kAssumedShieldSeconds);
    if (result == Error::RivalIsFriend) m_newFriends.insert(m_enemy->getUid());
    return true;
}

bool PvpChallengeLaye::isFriend(int uid) const {
    // The page's own set is asked first, as the friends data may not contain a friendship that the
    // server has just reported.
    return m_newFriends.contains(uid) || player().getFriendsData().isFriend(uid);
}

// --- A revenge ---

void PvpChallengeLaye::revenge(const std::shared_ptr<UserAccount>& robber) {
    // A revenge is identified by the replay of the robbery, looked up through the robber's uid,
    // and not by the account itself.
    Revenge::start(this, PvpReports::getInstance().getRevengeReplayId(robber->getUid()));
}
