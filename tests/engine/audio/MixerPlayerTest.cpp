/*
 * Plays sounds through MixerPlayer and asks SDL_mixer itself how much is sounding. SetUp makes a
 * package folder with one playable and one broken file and gathers the log lines, which the tests
 * read to see what could not be played. The driver is named in the environment before each player
 * is made, so that no real sound device is needed.
 */
#include "engine/audio/MixerPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <SDL.h>
#include <SDL_mixer.h>
#include <thread>

namespace {

using namespace engine;

/// A package with eight seconds of sound under a name of another format.
class MixerPlayerTest : public testing::Test {
protected:
    void SetUp() override {
        // The process number keeps test runs at the same time out of each other's folders.
        m_folder = testing::TempDir() + "sounds" + std::to_string(getpid()) + "/";
        std::filesystem::create_directory(m_folder);
        Files::setPackagePath(m_folder);
        Log::setSink([this](const std::string& line) { m_log.push_back(line); });

        // The length is given because the text holds zero bytes; without it the string would end
        // at the first one.
        const std::string header(
            "RIFF\x64\x56\0\0WAVEfmt \x10\0\0\0\1\0\1\0\xc4\x0a\0\0\xc4\x0a\0\0\1\0\x08\0data\x40\x56\0\0",
            44);
        std::ofstream(m_folder + "horn.mp3", std::ios::binary) << header << std::string(22080, '\x80');
        std::ofstream(m_folder + "broken.mp3") << "no sound at all";
    }
    void TearDown() override {
        // The sink refers to this test object, so it must be gone before the object is.
        Log::setSink(nullptr);
        std::filesystem::remove_all(m_folder);
    }

    std::string m_folder;
    std::vector<std::string> m_log;
};

TEST_F(MixerPlayerTest, TellsTheSameWithAndWithoutSound) {
    for (const char* driver : {"dummy", "no such device"}) {
        SDL_setenv("SDL_AUDIODRIVER", driver, 1);
        MixerPlayer player;
        for (const char* piece : {"horn.mp3", "broken.mp3", "missing.mp3"}) {
            EXPECT_FALSE(player.isMusicPlaying());
            player.preloadMusic(piece);
            player.playMusic(piece, true);
            player.pauseMusic();
            // Holds while paused, and for pieces that cannot be played as well: the player tells
            // what was asked for, not what is heard. The game thus behaves the same on a machine
            // without sound.
            EXPECT_TRUE(player.isMusicPlaying()) << piece << " " << driver;
            player.resumeMusic();
            player.playEffect(piece, false);
            player.stopMusic();
        }
        player.playMusic("horn.mp3", true);
        player.end();
        EXPECT_FALSE(player.isMusicPlaying());
        // An effect asked for after end() must do no harm.
        player.playEffect("horn.mp3", false);
    }
}

TEST_F(MixerPlayerTest, PlaysMusicOfThePackageAndOfAnyFolderAndNamesWhatItCannotPlay) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    MixerPlayer player;
    for (const std::string& piece : {std::string("horn.mp3"), m_folder + "horn.mp3"}) {
        player.playMusic(piece, true);
        EXPECT_EQ(Mix_PlayingMusic(), 1) << piece;
    }
    EXPECT_TRUE(m_log.empty());
    for (const char* piece : {"broken.mp3", "missing.mp3"}) {
        player.playMusic(piece, true);
        // The first of these pieces follows a running one, so a piece that fails must also end the
        // music before it.
        EXPECT_EQ(Mix_PlayingMusic(), 0) << piece;
        ASSERT_FALSE(m_log.empty());
        EXPECT_TRUE(m_log.back().starts_with(piece)) << m_log.back();
    }
}

// The effects are looped and cannot run out by themselves, so a count of 0 proves that they were
// stopped.
TEST_F(MixerPlayerTest, EffectsLoadOnAnyThreadAndStopWhenUnloaded) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    MixerPlayer player;
    std::thread loader([&] { player.preloadEffect("horn.mp3"); });
    // May come before, during or after the loading on the other thread; both effects must sound in
    // any case.
    player.playEffect("horn.mp3", true);
    player.playEffect("horn.mp3", true);
    loader.join();
    EXPECT_EQ(Mix_Playing(-1), 2);
    std::thread([&] { player.unloadEffect("horn.mp3"); }).join();
    EXPECT_EQ(Mix_Playing(-1), 0);
    player.playEffect("horn.mp3", true);
    player.stopEffects();
    EXPECT_EQ(Mix_Playing(-1), 0);

    player.playEffect("missing.mp3", false);
    player.playEffect("missing.mp3", false);
    // Asked for twice, named once: a missing effect does not fill the log.
    EXPECT_EQ(m_log, std::vector<std::string>{"missing.mp3: cannot be read"});
}

// Six plays at 0 and one at 50 milliseconds sound as one; at 100 the effect is heard again beside
// the first. The clock is moved by hand so that the result does not depend on the machine's speed.
TEST_F(MixerPlayerTest, EqualEffectsOfOneMomentAreHeardOnce) {
    struct : Clock {
        std::int64_t steadyMilliseconds() const override { return now; }
        std::int64_t now = 0;
    } clock;
    Clock::replace(&clock);
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    MixerPlayer player;
    for (int i = 0; i < 6; ++i)
        player.playEffect("horn.mp3", false);
    clock.now = 50;
    player.playEffect("horn.mp3", false);
    EXPECT_EQ(Mix_Playing(-1), 1);
    clock.now = 100;
    player.playEffect("horn.mp3", false);
    EXPECT_EQ(Mix_Playing(-1), 2);
    // The replacement is a local object and must not stay in use after the test.
    Clock::replace(nullptr);
}

}  // namespace
