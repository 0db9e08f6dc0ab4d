/*
 * Checks that readTime turns decimal text into a number only within a plausible range; words and
 * the 64-bit extremes give nullopt.
 */
#include "net/ServerTime.h"

#include <gtest/gtest.h>

TEST(ServerTime, IsAbsentUnlessItIsPlausible) {
    Json::Value body;
    for (const char* text : {"-9223372036854775808", "9223372036854775807", "soon", ""}) {
        body["now"] = text;
        EXPECT_EQ(readTime(body, "now"), std::nullopt) << text;
    }
    body["now"] = "1700000000123";
    EXPECT_EQ(readTime(body, "now"), 1'700'000'000'123);
}
