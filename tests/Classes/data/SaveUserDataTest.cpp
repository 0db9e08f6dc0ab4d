/*
 * Checks the cached copy of a player's data, from merging replies to writing and reading the file,
 * and how loading copes with missing and broken files. Account stands for a real data class: its
 * fromJson() takes its own field and passes the document on to the mirror, which here is the cache
 * of the SaveUserData singleton. That singleton is reset at the end of both tests that use it, so
 * nothing reaches the next one.
 */
#include "Classes/data/JsonSerializable.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/utils/FileUtil.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

class Account : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override {
        // A missing level keeps the old value, so partial replies can be applied one after
        // another.
        level = JsonUtil::GetWithDefault(json, "level", level);
        copyToMirror(json, mirror, "base");
    }
    int level = 0;
};

TEST(SaveUserData, KeepsTheLatestStateOfEveryPlayer) {
    const engine::TestFolder folder;
    SaveUserData& data = SaveUserData::SharedUserData();
    EXPECT_EQ(data.getTimeStr(), "0");
    // Nothing can be saved before a player is chosen, and load(0) does not choose one. Loading
    // 3000000000 fails for want of a file, yet it selects that player, so the save() further down
    // succeeds. The id exceeds a signed 32-bit integer.
    EXPECT_FALSE(data.save());
    EXPECT_FALSE(data.load(0));
    EXPECT_FALSE(data.save());
    EXPECT_FALSE(data.load(3000000000));

    Account account;
    account.fromJson(JsonUtil::GetJsonFromString(R"({"level":1,"coin":[1,2]})"), &data.cache);
    // Merged into "base": the level is replaced and "coin" stays. The string after it is no object
    // and changes nothing.
    account.fromJson(JsonUtil::GetJsonFromString(R"({"level":2})"), &data.cache);
    account.fromJson("no object", &data.cache);
    data.cache["time"] = "1400000000123";
    EXPECT_TRUE(data.save());

    data.cache["base"]["level"] = 3;
    // Lets a file operation fail during save(). The level 3 must be lost without harming the
    // earlier file, which is why level 2 is read back below.
    FileUtil::failOperation(2);
    EXPECT_FALSE(data.save());

    data.reset();
    EXPECT_EQ(data.getTimeStr(), "0");
    EXPECT_FALSE(data.load(4));
    EXPECT_TRUE(data.load(3000000000));
    EXPECT_EQ(JsonUtil::toCompactText(data.cache),
              R"({"base":{"coin":[1,2],"level":2},"time":"1400000000123"})");
    EXPECT_EQ(data.getTimeStr(), "1400000000123");
    data.reset();
}

TEST(SaveUserData, StartsAnewWithABrokenFile) {
    const engine::TestFolder folder;
    ASSERT_TRUE(FileUtil::creatDirectory("data/7/"));
    ASSERT_TRUE(
        FileUtil::writeStringToFile(FileUtil::getWritablePath() + "data/7/userdata.json", R"({"base":{"le)"));
    SaveUserData& data = SaveUserData::SharedUserData();
    data.cache["base"]["level"] = 9;  // of another player
    // The broken text makes loading fail, and the cache must end up null instead of keeping the
    // level 9 of someone else.
    EXPECT_FALSE(data.load(7));
    EXPECT_TRUE(data.cache.isNull());
    data.reset();
}

TEST(JsonSerializable, LeavesTheDocumentWhenThereIsNoFile) {
    const engine::TestFolder folder;
    Json::Value document = 5;
    EXPECT_FALSE(JsonSerializable::fromJsonFile("", document));
    // A missing file is no error here: the call succeeds and the document keeps its 5.
    EXPECT_TRUE(JsonSerializable::fromJsonFile("/missing.json", document));
    EXPECT_EQ(document, 5);
}

}  // namespace
