/*
 * Checks that a prepared player gets another writable path than the owner, while both find their
 * players in the same folder.
 */
#include "desktop/GameFolders.h"
#include "engine/data/Files.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

TEST(GameFolders, KeepAPreparedPlayerOffTheDeviceOfTheOwner) {
    const engine::TestFolder home;
    setenv("XDG_DATA_HOME", home.writable().c_str(), 1);
    std::string device;
    std::filesystem::path players;
    {
        // This scope ends before the prepared folders are made, because the two cannot be held at
        // the same time.
        const GameFolders own(false);
        device = engine::Files::getWritablePath();
        players = own.getPlayers();
        EXPECT_THROW(GameFolders(false, true), std::runtime_error) << "both play on the same server";
    }
    const GameFolders prepared(false, true);
    EXPECT_NE(engine::Files::getWritablePath(), device);
    EXPECT_EQ(prepared.getPlayers(), players);
    unsetenv("XDG_DATA_HOME");
}

}  // namespace
