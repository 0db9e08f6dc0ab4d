/*
 * Checks the plain functions behind the chat list without a screen. Messages go in newest first
 * and come out as rows counted from the bottom; received content is reduced to something that can
 * be drawn, and uids are put in order. The groupings are compared as short strings that describe()
 * makes from the rows.
 */
#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

constexpr std::int64_t kDay = 24 * 3600;
// Ten past noon, so one second earlier is still the same day and kDay earlier is the day before.
constexpr std::int64_t kToday = 20'000 * kDay + 12 * 3600 + 600;

ChatRow said(const char* text, std::int64_t time) {
    return {.kind = ChatRow::kText, .content = text, .time = time};
}

/// The texts from the bottom up; a date is how many days ago it is.
std::string describe(const ChatRows& rows) {
    // The division drops the remainder, so a date row gives the same digit for any time of its day
    // up to kToday's hour.
    std::string text;
    for (const ChatRow& row : rows)
        text +=
            row.kind == ChatRow::kDate ? std::to_string((kToday - row.time) / kDay) : row.content.asString();
    return text;
}

TEST(ChatLines, EachDaysMessagesStandBelowTheirDate) {
    const struct {
        const char* what;
        ChatRows messages;
        const char* rows;
    } cases[] = {
        {"none", {}, ""},
        {"two days", {said("a", kToday), said("b", kToday - 1), said("c", kToday - kDay)}, "ab0c1"},
        {"old records have no date", {said("a", ChatRow::kNoTime), said("b", ChatRow::kNoTime)}, "ab"},
        {"the cut brings no date of its own",
         {said("a", kToday),
          {.time = kToday},
          said("b", kToday),
          said("c", kToday),
          said("d", kToday - kDay)},
         "abc0"},
    };
    // With a limit of 3 the last case yields "abc0": the row without content does not count, "d"
    // is cut, and yesterday's date must not appear without a message below it.
    for (const auto& each : cases)
        EXPECT_EQ(describe(groupByDay(each.messages, 3)), each.rows) << each.what;
}

TEST(ChatLines, ContentOfAnotherKindThanItsTypeIsNotShown) {
    const std::pair<int, const char*> cases[] = {
        {1, R"({"a": 1})"},
        {1, "[7]"},
        {2, "[1]"},
        {2, R"({"lname": "A"})"},
        {2, R"({"lname": "A", "rname": {}})"},
        {3, "{}"},
    };
    for (const auto& [type, json] : cases)
        EXPECT_EQ(readChatContent(type, JsonUtil::GetJsonFromString(json)).kind, ChatRow::kNothing) << json;
    EXPECT_EQ(readChatContent(2, "text").kind, ChatRow::kNothing);
}

TEST(ChatLines, TextsOfOthersBecomeOneShortLineOfWholeCharacters) {
    // The explicit length of 10 bytes keeps the text from ending at its null byte. Line break and
    // null become spaces, and each of the two bytes of the broken character becomes a question
    // mark.
    EXPECT_EQ(readChatContent(1, std::string("a\n\0好\xE5\xA5%s", 10)).content, "a  好??%s");
    const std::string endless(60'000, 'W');
    EXPECT_LT(readChatContent(1, endless).content.asString().size(), 300U);

    Json::Value replay;
    replay["lname"] = endless;
    replay["rname"] = "B";
    EXPECT_LT(readChatContent(2, replay).content["lname"].asString().size(), 40U);
}

TEST(ChatLines, NewSendersComeRightBelowTheFirstFriend) {
    using Uids = std::vector<int>;
    EXPECT_EQ(orderChatPeers(1, {3, 1, 2}, {}), (Uids{1, 3, 2}));
    // 3 is missing from the last list and so is new: it goes directly below 1, while 2 keeps its
    // place behind.
    EXPECT_EQ(orderChatPeers(1, {2, 3}, {1, 2}), (Uids{1, 3, 2}));
    EXPECT_EQ(orderChatPeers(2, {}, {1, 2}), (Uids{2, 1})) << "the first friend is another now";
    EXPECT_EQ(orderChatPeers({}, {}, {}), Uids{});
}

}  // namespace
