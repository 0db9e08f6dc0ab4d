/*
 * Checks how a server is drawn and kept for each area, where the login servers come from, and what
 * a version reply overwrites. NetConfig, APPConfig and GameNet are shared instances, so the tests
 * call reset before they rely on a fresh list.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/utils/JsonUtil.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"
#include "net/VerCheckData.h"

#include <gtest/gtest.h>

namespace {

TEST(NetConfig, KeepsToTheServerItHasChosen) {
    NetConfig& book = NetConfig::instance();
    EXPECT_EQ(book.getServerAddr(1), ServerAddr());
    for (int port = 1; port <= 5; ++port)
        book.setServerAddr(1, {"host", port});
    // The first server counts as no choice, so that it is drawn again.
    ServerAddr chosen;
    // Ends once a draw hits one of ports 2 to 5.
    while (chosen.port <= 1)
        chosen = book.getServerAddr(1);
    for (int i = 0; i < 50; ++i)
        EXPECT_EQ(book.getServerAddr(1), chosen);
    // Takes the chosen server out of the list, so the next 50 calls may only name the other four.
    book.removeCurAddr(1);
    for (int i = 0; i < 50; ++i)
        EXPECT_NE(book.getServerAddr(1), chosen);
    book.reset();
    EXPECT_EQ(book.getServerAddr(1), ServerAddr());
}

TEST(NetConfig, PrefersTheServersOfTheRememberedLogin) {
    APPConfig::_instance.loginServers = {{"own", 1}};
    NetConfig::instance().reset();
    EXPECT_EQ(NetConfig::instance().getServerAddr(0).host, "own");
    GameNet::instance().hooks().rememberedServers = [] { return std::vector<ServerAddr>{{"remembered", 2}}; };
    // Without this reset the list already filled from loginServers would still answer.
    NetConfig::instance().reset();
    EXPECT_EQ(NetConfig::instance().getServerAddr(0).host, "remembered");
}

TEST(VerCheckData, KeepsTheUpdateNoticeWhenAReplySaysNothingOfIt) {
    VerCheckData data;
    data.fromJson(JsonUtil::GetJsonFromString(
        R"({"worlds": {"l": [{"id": 3, "name": "East", "servers": ["a:1", "b:2"]}]}, "force": true, "new_v": "2"})"));
    ASSERT_EQ(data.getWorlds().size(), 1U);
    EXPECT_EQ(data.getWorlds()[0].servers, (std::vector<std::string>{"a:1", "b:2"}));
    // A reply that is not an object empties the worlds, but the force flag and the new version
    // stay.
    data.fromJson(Json::Value("no object"));
    EXPECT_TRUE(data.getWorlds().empty());
    EXPECT_TRUE(data.isForced());
    EXPECT_EQ(data.getNewVersion(), "2");
}

}  // namespace
