/*
 * Compares number formatting, replacing, splitting and two ways of showing a time with literal
 * results.
 */
#include "Classes/utils/StringUtil.h"

#include <gtest/gtest.h>

namespace {

TEST(StringUtil, WritesNumbersShortly) {
    EXPECT_EQ(StringUtil::ToString(-5), "-5");
    EXPECT_EQ(StringUtil::ToString(0.1f), "0.1");
    EXPECT_EQ(StringUtil::ToString(1234567.0), "1.23457e+06");
    EXPECT_EQ(StringUtil::ToWString(2.5), L"2.5");
}

TEST(StringUtil, DoesNotSearchWhatItPutIn) {
    std::string text = "aXbX";
    // The search goes on behind the inserted text; otherwise replacing X by XX would never end. An
    // empty search text changes nothing.
    StringUtil::Replace(text, "X", "XX");
    EXPECT_EQ(text, "aXXbXX");
    StringUtil::Replace(text, "", "never");
    EXPECT_EQ(text, "aXXbXX");
}

TEST(StringUtil, KeepsEmptyPartsWhenSplitting) {
    EXPECT_EQ(StringUtil::split(",a,,b,", ","), (std::vector<std::string>{"", "a", "", "b", ""}));
    EXPECT_EQ(StringUtil::split("", ","), std::vector<std::string>{""});
    // The separators are a set of characters, so the semicolon alone splits.
    EXPECT_EQ(StringUtil::split(L"a;b", L",;"), (std::vector<std::wstring>{L"a", L"b"}));
}

TEST(StringUtil, ShowsTimes) {
    // Parts that are zero are left out, and 59 seconds show as a full minute, while the colon
    // style below keeps them as 0:0:59.
    const struct {
        int seconds;
        const char* text;
    } cases[] = {{0, ""},          {1, "1Sec"},   {59, "1Min"},         {60, "1Min"},
                 {61, "1Min1Sec"}, {3600, "1Hr"}, {3725, "1Hr2Min5Sec"}};
    for (const auto& [seconds, text] : cases)
        EXPECT_EQ(StringUtil::toHourMinSecString(seconds), text) << seconds;
    EXPECT_EQ(StringUtil::toHourMinSecColonStyle(59), "0:0:59");
    EXPECT_EQ(StringUtil::toHourMinSecColonStyle(3725), "1:2:5");
}

}  // namespace
