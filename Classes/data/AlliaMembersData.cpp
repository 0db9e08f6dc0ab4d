/*
 * Rebuilds the member list from each reply, reusing the accounts already held for members named
 * only by uid, and has the saved copy follow the resulting order.
 */
#include "Classes/data/AlliaMembersData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"

#include <algorithm>

void AlliaMembersData::fromJson(const Json::Value& json, Json::Value* mirror) {
    const Json::Value* list = JsonUtil::find(json, "l");
    if (!list) return;
    Members members;
    std::vector<int> uids;
    for (const Json::Value& entry : *list) {
        // A bare uid is looked up in the old list, so `m_members` must stay untouched until the
        // loop ends. A uid unknown there is dropped.
        const auto member =
            entry.isObject() ? UserAccount::create(entry) : getMemberByUid(JsonUtil::asInt(entry));
        if (!member) continue;
        members.push_back(member);
        uids.push_back(member->getUid());
    }
    m_period.renew();
    // Reused accounts have to join the new period just as new ones do.
    for (const auto& member : members)
        member->belongTo(m_period);
    m_members = std::move(members);
    AlliaMirror::updateList(json, mirror, "uid", uids);
}

void AlliaMembersData::syncSelfData() {
    const UserAccount& player = DataManager::SharedManager().getUserAccount();
    // Assigns into the shared object, so whoever holds the pointer sees the new values.
    if (const auto self = getMemberByUid(player.getUid())) *self = player;
}

std::shared_ptr<UserAccount> AlliaMembersData::getMemberByUid(int uid) const {
    const auto member = std::ranges::find(m_members, uid, [](const auto& user) { return user->getUid(); });
    return member == m_members.end() ? nullptr : *member;
}

std::string AlliaMembersData::getMemberName(int uid) const {
    const auto member = getMemberByUid(uid);
    return member ? member->getName() : std::string();
}
