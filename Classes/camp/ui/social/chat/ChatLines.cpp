#include "Classes/camp/ui/social/chat/ChatLines.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ChatData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>
#include <ctime>

namespace {

// In characters, and well above what a player can type.
constexpr int kLongestText = 200;

constexpr std::size_t kUnionRows = 21;

ChatRow readReplay(Json::Value replay) {
    for (const char* side : {SPara::kLeftName, SPara::kRightName}) {
        const Json::Value& name = JsonUtil::member(replay, side);
        if (!name.isString()) return {};
        replay[side] = shortName(name.asString());
    }
    return {.kind = ChatRow::kReplay, .content = std::move(replay)};
}

bool isSameDay(std::int64_t one, std::int64_t other) {
    return formatLocalTime(one, "%Y %j") == formatLocalTime(other, "%Y %j");
}

}  // namespace

ChatRow readChatContent(int type, const Json::Value& content) {
    if (type == ChatRow::kReplay) return readReplay(content);
    if (type != ChatRow::kText || !content.isString()) return {};
    return {.kind = ChatRow::kText, .content = oneLine(content.asString(), kLongestText, "...")};
}

ChatRows groupByDay(const ChatRows& messages, std::size_t most) {
    ChatRows rows;
    std::optional<std::int64_t> day;
    std::size_t count = 0;
    for (const ChatRow& message : messages) {
        if (count == most) break;
        if (message.time != ChatRow::kNoTime) {
            if (day && !isSameDay(*day, message.time)) rows.push_back({.kind = ChatRow::kDate, .time = *day});
            day = message.time;
        }
        if (message.kind == ChatRow::kNothing) continue;
        rows.push_back(message);
        ++count;
    }
    if (day) rows.push_back({.kind = ChatRow::kDate, .time = *day});
    return rows;
}

ChatRows unionChatRows() {
    AlliaData& alliance = AlliaManager::SharedManager().getAlliaData();
    const AlliaMembersData& members = alliance.getMembersData();
    ChatRows messages;
    for (const auto& message : alliance.getMessagesData().getItems()) {
        const auto member = members.getMemberByUid(message->uid);
        if (!member) continue;
        ChatRow& row = messages.emplace_back(readChatContent(message->type, message->content));
        row.sender = member->getName();
        row.time = message->time;
        row.isSelf = message->uid == DataManager::SharedManager().getUid();
    }
    std::ranges::reverse(messages);
    return groupByDay(messages, kUnionRows);
}

ChatRows friendChatRows(int uid) {
    const DataManager& player = DataManager::SharedManager();
    const auto& talks = player.getChatDataSet().getMessages();
    const auto talk = talks.find(uid);
    if (talk == talks.end()) return {};
    ChatRows messages;
    for (const auto& message : talk->second) {
        ChatRow& row = messages.emplace_back(readChatContent(message->getType(), message->getContent()));
        row.isSelf = message->getFromSelf();
        row.sender = row.isSelf ? player.getUserName() : player.getFriendsData().getFriendName(uid);
        if (message->getNewFormat()) row.time = message->getTime();
    }
    std::ranges::reverse(messages);
    return groupByDay(messages, messages.size());
}

std::string formatLocalTime(std::int64_t time, const char* pattern) {
    const auto seconds = static_cast<std::time_t>(time);
    std::tm local{};
    if (!localtime_r(&seconds, &local)) return {};
    char text[32];
    return {text, std::strftime(text, sizeof text, pattern, &local)};
}

std::vector<int> orderChatPeers(std::optional<int> first, const std::vector<int>& unread,
                                const std::vector<int>& listed) {
    std::vector<int> peers;
    const auto add = [&peers](int uid) {
        if (std::ranges::count(peers, uid) == 0) peers.push_back(uid);
    };
    if (first) add(*first);
    for (const int uid : unread) {
        if (std::ranges::count(listed, uid) == 0) add(uid);
    }
    std::ranges::for_each(listed, add);
    return peers;
}
