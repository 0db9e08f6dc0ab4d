/*
 * Holds the arena battles in two lists, attacks and defences, each replaced as a whole when the
 * server sends it. Apart from them it keeps running totals of what was lost in the player's
 * absence, which grow with every call until `clear`. The revenge methods work on the defence list
 * alone and share one test, so a user offered for revenge has a replay entry to look up.
 */
#include "Classes/data/PvpReports.h"

#include "Classes/configs/ClassType.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

#include <algorithm>
#include <map>

namespace {

// Both conditions count: a defence that was won, or whose flag is set, gives no cause for revenge.
bool isToAvenge(const std::shared_ptr<const ConquerData>& defence) {
    return !defence->getWin() && !defence->getFlag();
}

}  // namespace

PvpReports& PvpReports::getInstance() {
    static PvpReports shared;
    return shared;
}

void PvpReports::attackFromJson(const Json::Value& list) {
    m_attacks = read(list, true, m_attackPeriod);
}

void PvpReports::defenceFromJson(const Json::Value& list) {
    m_defences = read(list, false, m_defencePeriod);
}

PvpReports::Reports PvpReports::read(const Json::Value& list, bool isAttack, DataRecord::Period& period) {
    // Renewed before the loop, so that the new reports join the new period and not that of the
    // list they replace.
    period.renew();
    Reports reports;
    for (const Json::Value& json : list) {
        const auto report = std::make_shared<ConquerData>(json, isAttack);
        report->belongTo(period);
        reports.push_back(report);
    }
    return reports;
}

void PvpReports::newlyDefenceFromJson(const Json::Value& list) {
    for (const Json::Value& json : list) {
        const ConquerData report(json, false);
        // A defence that held adds neither to the count nor to the losses.
        if (report.getWin()) continue;
        ++m_newDefenceCount;
        for (const Reward& robbed : report.getRobRewards()) {
            // Summed in 64 bits, since many reports together may exceed an int; the getters clamp
            // the sum to the int range.
            if (robbed.getType() == ClassType::coin.id) m_coinLoss += robbed.getCount();
            if (robbed.getType() == ClassType::medal.id) m_medalLoss += robbed.getCount();
        }
    }
}

int PvpReports::getTotalCoinLoss() const {
    return toInt(m_coinLoss);
}

int PvpReports::getTotalMedalLoss() const {
    return toInt(m_medalLoss);
}

std::vector<std::shared_ptr<UserAccount>> PvpReports::getRevengeUsersArray() const {
    // Of several reports about one attacker the last one in the list tells who he is.
    std::map<int, std::shared_ptr<UserAccount>> attackers;
    // Keyed by uid, so an attacker with three open defences appears once, and the result is in
    // ascending order of uid.
    for (const auto& defence : m_defences)
        if (isToAvenge(defence)) attackers[defence->getFromUser()->getUid()] = defence->getFromUser();
    const FriendsData& friends = DataManager::SharedManager().getOwnData().getFriendsData();
    std::vector<std::shared_ptr<UserAccount>> users;
    for (const auto& [uid, user] : attackers)
        if (!friends.isFriend(uid)) users.push_back(user);
    return users;
}

std::string PvpReports::getRevengeReplayId(int uid) const {
    const auto found = std::ranges::find_if(m_defences, [uid](const auto& defence) {
        return isToAvenge(defence) && defence->getFromUser()->getUid() == uid;
    });
    // The first match in the list wins when one attacker has several open defences.
    return found == m_defences.end() ? std::string() : (*found)->getReplayId();
}
