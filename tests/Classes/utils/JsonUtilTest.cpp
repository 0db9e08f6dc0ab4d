/*
 * Checks that JSON of unexpected shape or type can be read without exceptions, and that lists,
 * type maps and request bodies are written in a fixed form. Single members are read with
 * GetWithDefault, which falls back to the caller's default, whereas the as functions and AsVector
 * fall back to 0 or an empty text. The type of the default picks the reader, so the same value can
 * be accepted by one and refused by another.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/JsonUtil.h"

#include <climits>
#include <gtest/gtest.h>

namespace {

TEST(JsonUtil, ReadsEveryKindOfMemberOrItsDefault) {
    // The defaults: 7, 7, 7.0f, 7.0, true, "-"
    const struct {
        const char* json;
        // Takes only whole numbers in the range of int. 5.0 and false give the default here, while
        // the 64-bit reader makes 5 and 0 of them and cuts -2.9 to -2.
        int number;
        long long longNumber;
        // 3000000000, which fits unsigned int but not int, gives the default here and as text,
        // though -3000000000 and 1400000000123 are read. So do false and 1e300, which is beyond
        // the range of float.
        float real;
        double longReal;
        bool flag;
        // Numbers come out whole, so -2.9 gives "-2". null gives an empty text, not the default.
        const char* text;
    } cases[] = {
        {"12", 12, 12, 12, 12, true, "12"},
        {"-2147483648", INT_MIN, INT_MIN, INT_MIN, INT_MIN, true, "-2147483648"},
        {"3000000000", 7, 3000000000, 7, 3e9, true, "-"},
        {"1400000000123", 7, 1400000000123, 1400000000123.0f, 1400000000123.0, true, "1400000000123"},
        {"-3000000000", 7, -3000000000, -3e9, -3e9, true, "-3000000000"},
        {"18446744073709551615", 7, 7, 18446744073709551615.0f, 18446744073709551615.0, true, "-"},
        {"5.0", 7, 5, 5, 5, true, "5"},
        {"-2.9", 7, -2, -2.9f, -2.9, true, "-2"},
        {"1e300", 7, 7, 7, 1e300, true, "-"},
        {"false", 7, 0, 7, 0, false, "-"},
        {"\"abc\"", 7, 7, 7, 7, true, "abc"},
        {"null", 7, 7, 7, 7, true, ""},
        {"[1]", 7, 7, 7, 7, true, "-"},
        {"{}", 7, 7, 7, 7, true, "-"},
    };
    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.json);
        const Json::Value json = JsonUtil::GetJsonFromString(std::string("{\"v\":") + expected.json + "}");
        ASSERT_TRUE(json.isMember("v"));
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", 7), expected.number);
        // long and long long are different types even where both have 64 bits, so each is tried.
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", 7L), expected.longNumber);
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", 7LL), expected.longNumber);
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", 7.0f), expected.real);
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", 7.0), expected.longReal);
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "v", true), expected.flag);
        EXPECT_EQ(JsonUtil::GetWithDefault<std::string>(json, "v", "-"), expected.text);
    }
}

TEST(JsonUtil, TakesAnyDocumentWithoutThrowing) {
    // A parser that calls itself for each bracket would go 100000 levels deep, so there has to be
    // a limit.
    const std::string deep(100000, '[');
    for (const std::string text : {"", "{", "{\"a\":1", "nonsense", "[1,2", deep.c_str()}) {
        // Starts as 7, so that null afterwards shows that a failed parse clears the old content.
        Json::Value document(7);
        EXPECT_FALSE(JsonUtil::parse(text, document)) << text.substr(0, 20);
        EXPECT_TRUE(document.isNull()) << text.substr(0, 20);
    }
    for (const char* text : {"null", "1", "\"text\"", "[1,{\"a\":2}]", "{\"b\":[]}", "2.5", "true"}) {
        SCOPED_TRACE(text);
        const Json::Value json = JsonUtil::GetJsonFromString(text);
        EXPECT_EQ(JsonUtil::GetWithDefault(json, "a", 3), 3);
        // Asking a missing member or a value that is no object gives null again, so lookups can be
        // chained without checks between them.
        EXPECT_TRUE(JsonUtil::member(JsonUtil::member(json, "a"), "b").isNull());
        // The longest list here has two elements, so -1 and 2 lie just outside on either side.
        EXPECT_TRUE(JsonUtil::element(json, -1).isNull());
        EXPECT_TRUE(JsonUtil::element(json, 2).isNull());
        // Plain values have nothing to walk over. The children met here are 1, {"a":2} and [], and
        // only the number has a text.
        for (const Json::Value& value : json) {
            EXPECT_GE(JsonUtil::asInt(value) + JsonUtil::asDouble(value) + JsonUtil::asInt64(value), 0);
            EXPECT_EQ(JsonUtil::asString(value), value.isNumeric() ? "1" : "");
        }
        EXPECT_LE(JsonUtil::AsVector<std::vector<int>>(json).size(), 2u);
    }
    Json::Value written = "text";
    // The value is a text at first and is turned into an object to take the member.
    JsonUtil::openObject(written, "base")["level"] = 3;
    EXPECT_EQ(JsonUtil::toCompactText(written), R"({"base":{"level":3}})");
}

TEST(JsonUtil, ConvertsLists) {
    const Json::Value mixed = JsonUtil::GetJsonFromString(R"([1, 2.9, true, null, "17 men", -3000000000])");
    // As int, "17 men" and the number out of range become 0. As long long both are read, with 17
    // taken from the start of the text.
    EXPECT_EQ(JsonUtil::AsVector<int>(mixed), (std::vector<int>{1, 2, 1, 0, 0, 0}));
    EXPECT_EQ(JsonUtil::AsVector<long long>(mixed), (std::vector<long long>{1, 2, 1, 0, 17, -3000000000}));
    EXPECT_EQ(JsonUtil::AsVector<double>(mixed), (std::vector<double>{1, 2.9, 1, 0, 0, -3e9}));
    // The text ends at its zero byte, so b is lost.
    EXPECT_EQ(JsonUtil::AsVector<std::string>(JsonUtil::GetJsonFromString(R"(["a\u0000b", null, true])")),
              (std::vector<std::string>{"a", "", "true"}));

    const std::vector<std::vector<int>> rows{{10, 1}, {}, {20}};
    Json::Value object;
    // Makes the value an array, which the first save has to replace by an object. The second save
    // then replaces the list under the key and does not add to it.
    object.append("no object");
    JsonUtil::saveArrayArray(object, "form", std::vector<std::vector<int>>{{1}});
    JsonUtil::saveArrayArray(object, "form", rows);
    EXPECT_EQ(JsonUtil::toCompactText(object), R"({"form":[[10,1],[],[20]]})");
    EXPECT_EQ(JsonUtil::getIntegerArrayArray(object["form"]), rows);
    EXPECT_EQ(JsonUtil::toCompactText(JsonUtil::GetJsonFromVector(std::vector<int>())), "[]");
    EXPECT_EQ(JsonUtil::ToJsonString({1, 2}), "[1,2,]");
}

TEST(JsonUtil, ListsCountedTypesInAFixedOrder) {
    EnumMap<ClassType, int> classes{
        {&ClassType::mage_none, 2}, {&ClassType::orge_none, 0}, {&ClassType::ents_none, 5}};
    // This list, not the map, sets the order of the output. The null entry and orge_none with its
    // count of 0 are left out.
    const std::vector<ClassType*> order{&ClassType::ents_none, &ClassType::orge_none, nullptr,
                                        &ClassType::mage_none};
    EXPECT_EQ(JsonUtil::toCompactText(JsonUtil::GetJsonFromClassTypeIntMap(classes, order)),
              R"([{"count":5,"id":"80"},{"count":2,"id":"40"}])");
    // Flattened to pairs of id and count: 1 and 3 for orge, 8 and 1 for ents. The null key is
    // skipped, and orge comes first though it was given last.
    EXPECT_EQ(
        JsonUtil::GetIDIntArrayFromTypeIntMap({{&GlobalType::ents, 1}, {nullptr, 9}, {&GlobalType::orge, 3}}),
        (std::vector<int>{1, 3, 8, 1}));
}

TEST(JsonBuilder, BuildsABodyInOneChain) {
    JsonBuilder body;
    EXPECT_TRUE(body.build().isNull());
    // The second id replaces the first and needs the unsigned type, as it is too big for int.
    // Members are written sorted by name, not in the order they were set.
    body.set("id", 1)
        .set("id", 3000000000u)
        .set("name", "Ann")
        .set("vip", true)
        .setObject("list", Json::arrayValue);
    EXPECT_EQ(JsonUtil::toCompactText(body.build()),
              R"({"id":3000000000,"list":[],"name":"Ann","vip":true})");
}

}  // namespace
