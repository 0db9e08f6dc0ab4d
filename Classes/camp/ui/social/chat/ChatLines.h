#pragma once

#include <cstdint>
#include <json/value.h>
#include <optional>
#include <string>
#include <vector>

// What the chat shows, worked out from the player's data. Messages are written by others: all that leaves
// here is of the right type, short, and fit for a label.

/// One row of a chat.
struct ChatRow {
    /// The first two are the "t" of a message. `kNothing` is a message that cannot be shown.
    enum Kind { kNothing = 0, kText = 1, kReplay = 2, kDate };
    static constexpr std::int64_t kNoTime = -1;

    Kind kind = kNothing;
    std::string sender{};
    /// A string for a text; for a replay its document, in which "lname" and "rname" are strings.
    Json::Value content{};
    std::int64_t time = kNoTime;  ///< seconds since 1970
    bool isSelf = false;

    friend bool operator==(const ChatRow&, const ChatRow&) = default;
};

/// From the newest to the oldest, as they stand from the bottom up.
using ChatRows = std::vector<ChatRow>;

/// A message's "t" and "content", without sender and time.
[[nodiscard]] ChatRow readChatContent(int type, const Json::Value& content);

/// Puts a date above each day's messages, and leaves out what cannot be shown and all beyond `most` messages.
[[nodiscard]] ChatRows groupByDay(const ChatRows& messages, std::size_t most);
/// The latest that the union's present members have said.
[[nodiscard]] ChatRows unionChatRows();
[[nodiscard]] ChatRows friendChatRows(int uid);

/// In the device's time zone; the pattern is that of `strftime`.
[[nodiscard]] std::string formatLocalTime(std::int64_t time, const char* pattern);

/// With whom the player talks: the first of his friends, who has written and is not `listed` yet, and the
/// rest of those listed.
[[nodiscard]] std::vector<int> orderChatPeers(std::optional<int> first, const std::vector<int>& unread,
                                              const std::vector<int>& listed);
