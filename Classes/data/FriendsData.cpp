/*
 * Keeps the player's friends, the recommended players and the unions he has applied to, and
 * replaces each of these only when the JSON has its section. The friends stay in a fixed order, on
 * which getAdmin relies by taking the first. Accounts are bound to the period of their list when
 * they enter it. Lookups by id go through find, a linear search of the friends alone.
 */
#include "Classes/data/FriendsData.h"

#include "Classes/data/CampData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

#include <algorithm>
#include <tuple>

namespace {

// The mark on the account is not enough: a building that CampData reports as fixed no longer
// counts.
bool burns(const std::shared_ptr<UserAccount>& account) {
    return account->hasBuildingBroken() &&
           !DataManager::SharedManager().getCampData().isBuldingFixed(account->getUid());
}

}  // namespace

void FriendsData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (const Json::Value* friends = JsonUtil::find(json, "friends")) {
        m_verified = loadUsers(*friends, m_verifiedPeriod);
        sort();
    }
    if (const Json::Value* recommended = JsonUtil::find(json, "recom"))
        m_recom = loadUsers(*recommended, m_recomPeriod);
    if (const Json::Value* unions = JsonUtil::find(json, "allia_apply")) m_alliaInApply = idsOf(*unions);
    copyToMirror(json, mirror, "social");
}

FriendsData::Users FriendsData::loadUsers(const Json::Value& list, DataRecord::Period& period) {
    // Renewed before the new accounts are bound to it, so that this concerns the earlier list and
    // not them.
    period.renew();
    Users users;
    // A list, or an object whose members are the users
    for (const Json::Value& user : list) {
        users.push_back(UserAccount::create(user));
        users.back()->belongTo(period);
    }
    return users;
}

void FriendsData::sort() {
    const auto rank = [](const std::shared_ptr<UserAccount>& account) {
        return std::tuple(account->getUserType(), account->getOnline(), account->getMetal());
    };
    // Tuples compare from left to right, here from high to low: among friends of one type,
    // somebody online with 10 medals stands before somebody offline with 500.
    std::ranges::stable_sort(m_verified, std::greater(), rank);
}

FriendsData::Users FriendsData::getVerifiedSorted() const {
    Users friends = m_verified;
    // Works on the copy, since m_verified must keep its own order for getAdmin.
    std::ranges::stable_partition(friends, burns);
    return friends;
}

UserAccount* FriendsData::find(int uid) const {
    const auto found =
        std::ranges::find(m_verified, uid, [](const auto& account) { return account->getUid(); });
    return found == m_verified.end() ? nullptr : found->get();
}

std::shared_ptr<UserAccount> FriendsData::getAdmin() const {
    return m_verified.empty() ? nullptr : m_verified.front();
}

std::string FriendsData::getFriendName(int uid) const {
    const UserAccount* account = find(uid);
    return account ? account->getName() : std::string();
}

int FriendsData::fireFriendsCount() const {
    return static_cast<int>(std::ranges::count_if(m_verified, burns));
}

void FriendsData::friendStateChange(int uid, int state) {
    UserAccount* account = find(uid);
    if (!account) return;
    account->setOnline(state != 0);
    // The online state is part of the sort key, so the friend may have to move.
    sort();
    DataChanges::note();
}

void FriendsData::addFriend(const UserAccount& account) {
    // The place at the end lasts until the next sort, in fromJson or friendStateChange.
    m_verified.push_back(std::make_shared<UserAccount>(account));
    m_verified.back()->belongTo(m_verifiedPeriod);
}

void FriendsData::removeFriend(std::shared_ptr<UserAccount> account) {
    // Retired only if he was in the list. The parameter still owns the account after the erase, so
    // it is alive for this call.
    if (std::erase(m_verified, account) > 0) account->retire();
}
