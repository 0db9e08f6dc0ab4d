/*
 * Writes configuration texts into a temporary package and checks which servers and switches are
 * read from them.
 */
#include "Classes/configs/APPConfig.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

class APPConfigTest : public testing::Test {
protected:
    void load(const char* text) {
        m_folder.addToPackage("configs/app.conf", text);
        m_config.loadFromFile();
    }

    const engine::TestFolder m_folder;
    APPConfig m_config;
};

}  // namespace

TEST_F(APPConfigTest, ReadsServersAndSwitches) {
    load(R"({"login_svr": ["127.0.0.1:9000", "game.example:80", "lonely", "far:70000"], "channel": 3,
             "version": "1.2.0", "sync_res": true})");
    // A missing port and one above 65535 both become 0, and the server stays in the list.
    EXPECT_EQ(
        m_config.loginServers,
        (std::vector<ServerAddr>{{"127.0.0.1", 9000}, {"game.example", 80}, {"lonely", 0}, {"far", 0}}));
    EXPECT_EQ(m_config.loginServers[1].toString(), "game.example:80");
    EXPECT_EQ(m_config.channel, 3);
    EXPECT_EQ(m_config.getVersion(), "1.2.0");
    EXPECT_TRUE(m_config.syncRes);

    // The same object is loaded again, so a broken file must also clear what the first one set.
    load("{broken");
    EXPECT_TRUE(m_config.loginServers.empty());
    EXPECT_EQ(m_config.channel, 0);
    EXPECT_FALSE(m_config.syncRes);
}
