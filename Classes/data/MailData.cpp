/*
 * Takes the mail part of a server answer, merges its battle reports and letters with those saved
 * before, and passes the reports on while keeping friend requests and letters as live records.
 * With a mirror, the merged lists are both stored and shown; without one, the lists are taken as
 * they come. Reading or deleting a letter changes the live record and the saved JSON alike, so
 * that a later merge with the saved list does not bring the old state back.
 */
#include "Classes/data/MailData.h"

#include "Classes/data/DataChanges.h"
#include "Classes/data/FriendRequestData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/SysMailData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>
#include <map>

namespace {

/// What only this device knows of a mail, such as that it has been read, outlives a second delivery.
void keepMissing(Json::Value& mail, const Json::Value& old) {
    // Where both have a member, the new mail's value stands. Only what it lacks is copied, so a
    // stored "Read" survives a delivery that does not mention it.
    if (!mail.isObject() || !old.isObject()) return;
    for (auto member = old.begin(); member != old.end(); ++member)
        if (!mail.isMember(member.name())) mail[member.name()] = *member;
}

/// Merges mails that have come with those kept so far; both lists have the latest first. `key` names the
/// member that tells mails of the same second apart.
Json::Value updateMailData(const Json::Value& news, const Json::Value& kept, const char* key) {
    // The merge stops at this many mails, so the oldest fall off the end.
    constexpr Json::ArrayIndex kMost = 20;
    Json::Value merged(Json::arrayValue);
    // Leads from the key of a new mail to its place in `merged`, for mails as old as the kept one
    // they were compared with. News [100 a, 100 b] and kept [100 b, 90 c] give a, b, c: the kept b
    // finds the new b at place 1 and only fills its gaps.
    std::map<std::string, Json::ArrayIndex> sentAgain;
    int i = 0;
    int j = 0;
    // Anything but an array counts as empty, so the first delivery, with nothing kept yet, simply
    // takes the news.
    const int newCount = news.isArray() ? static_cast<int>(news.size()) : 0;
    const int keptCount = kept.isArray() ? static_cast<int>(kept.size()) : 0;
    while (merged.size() < kMost && (i < newCount || j < keptCount)) {
        const Json::Value& next = JsonUtil::element(news, i);
        const Json::Value& old = JsonUtil::element(kept, j);
        const auto time = timeOf(next, "time");
        const auto oldTime = timeOf(old, "time");
        // Strictly later: at equal times the news must go first, or a kept mail would be appended
        // before its second delivery could be noted.
        if (i == newCount || oldTime > time) {
            const auto again = sentAgain.find(JsonUtil::valueString(JsonUtil::member(old, key)));
            if (again == sentAgain.end()) {
                merged.append(old);
            } else {
                keepMissing(merged[again->second], old);
            }
            ++j;
        } else {
            // Noted before the append, while `size()` is still the place this mail is about to
            // get.
            if (time == oldTime)
                sentAgain[JsonUtil::valueString(JsonUtil::member(next, key))] = merged.size();
            merged.append(next);
            ++i;
        }
    }
    return merged;
}

}  // namespace

void MailData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (!json.isObject()) return;
    if (const Json::Value* requests = JsonUtil::find(json, "social")) {
        // Renewed before the records are made, so that the new requests belong to the new period.
        // A list that is sent replaces the old requests whole; without "social" they stay.
        m_requestPeriod.renew();
        m_requests.clear();
        for (const Json::Value& request : *requests) {
            m_requests.push_back(std::make_shared<FriendRequestData>(request));
            m_requests.back()->belongTo(m_requestPeriod);
        }
    }

    Json::Value* const saved = mirror ? &JsonUtil::openObject(*mirror, "mail") : nullptr;
    // The latest mails of a list that has news; null when it has none.
    const auto update = [&](const char* list, const char* key) -> const Json::Value* {
        const Json::Value* news = JsonUtil::find(json, list);
        if (!news || !saved) return news;
        // `operator[]` creates a missing list as null, which the merge counts as empty.
        Json::Value& kept = (*saved)[list];
        // Points into the saved data rather than to a copy, so it holds only as long as that list
        // is not replaced.
        return &(kept = updateMailData(*news, kept, key));
    };
    PvpReports& reports = PvpReports::getInstance();
    if (const Json::Value* attacks = update("at", "replay")) reports.attackFromJson(*attacks);
    if (const Json::Value* defences = update("df", "replay")) {
        reports.defenceFromJson(*defences);
        if (saved) EventUtil::postEvent(MyProtocal::Msg_defenceMail);
    }
    if (const Json::Value* letters = update("public", "id")) rebuildSysMails(*letters);
    if (saved) {
        // The three merged lists are skipped, as copying them here would overwrite the merged
        // result with the bare news. Other members replace their saved value whole.
        for (auto member = json.begin(); member != json.end(); ++member) {
            const std::string name = member.name();
            if (name != "at" && name != "df" && name != "public") (*saved)[name] = *member;
        }
    }
    DataChanges::note();
    EventUtil::postEvent(MyProtocal::Msg_UpdateMailData);
}

void MailData::rebuildSysMails(const Json::Value& list) {
    m_sysMailPeriod.renew();
    m_sysMails.clear();
    for (const Json::Value& json : list) {
        const auto mail = std::make_shared<SysMailData>(json);
        mail->belongTo(m_sysMailPeriod);
        // One such letter sets the flag, and a later list without one does not clear it.
        m_popUp = m_popUp || mail->getisPopUp();
        m_sysMails.push_back(mail);
    }
    EventUtil::postEvent(MyProtocal::Msg_UpdateSysMailData);
}

int MailData::getUnreadSysMailCount() const {
    // The getter is applied through the shared pointers, so this counts the letters whose read
    // flag is false.
    return static_cast<int>(std::ranges::count(m_sysMails, false, &SysMailData::getisRead));
}

void MailData::markSysMailRead(const std::string& id) {
    const auto mail = std::ranges::find(m_sysMails, id, &SysMailData::getID);
    if (mail == m_sysMails.end()) return;
    (*mail)->setisRead(true);
    DataChanges::note();

    SaveUserData& saved = SaveUserData::SharedUserData();
    // Looks without changing anything first, since `operator[]` below would create the members
    // that are missing.
    if (!JsonUtil::member(JsonUtil::member(saved.cache, "mail"), "public").isArray()) return;
    for (Json::Value& letter : saved.cache["mail"]["public"])
        if (letter.isObject() && SysMailData(letter).getID() == id) letter["Read"] = true;
    saved.save();
}

void MailData::removeSysMail(std::string id) {
    const auto mail = std::ranges::find(m_sysMails, id, &SysMailData::getID);
    if (mail != m_sysMails.end()) {
        (*mail)->retire();
        // Drops only this list's share of the letter; whoever still holds the pointer keeps a
        // valid object.
        m_sysMails.erase(mail);
    }

    SaveUserData& saved = SaveUserData::SharedUserData();
    // Filtered even when no live letter had the id, so a letter that is only in the saved data
    // goes too.
    Json::Value rest(Json::arrayValue);
    for (const Json::Value& letter : JsonUtil::member(JsonUtil::member(saved.cache, "mail"), "public"))
        if (JsonUtil::valueString(JsonUtil::member(letter, "id")) != id) rest.append(letter);
    JsonUtil::openObject(saved.cache, "mail")["public"] = std::move(rest);
    saved.save();
    DataChanges::note();
    EventUtil::postEvent(MyProtocal::Msg_UpdateSysMailData);
}
