#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <gtest/gtest.h>
#include <json/value.h>
#include <memory>
#include <source_location>
#include <string>
#include <vector>

class Driver;
class LocalServer;
struct Player;

namespace engine {
class Node;
class RecordingAudio;
class RecordingPlatform;
}  // namespace engine

/// The whole game for a test of a screen: the package, a server of its own, a player, and a clock that moves
/// only with the frames. tests/README.md has an example.
///
/// The test fails for every assertion in the log, every command without a handler, and every picture,
/// skeleton, layout, widget or text that was asked for and is missing.
class ScreenTest : public testing::Test {
public:
    struct Start {
        /// "novice", "veteran" or a checkpoint of the tutorial ("140"), each also with a hero
        /// ("veteran:magister"). Empty is a new device, on the title screen.
        std::string player = "veteran";
        std::string language = "en";
        /// Of the window, in pixels.
        int width = 960;
        int height = 640;
        /// Whether the landlady may come with her advice, at the login and every five minutes.
        bool advice = false;
    };
    using Here = std::source_location;

protected:
    ScreenTest();
    ~ScreenTest() override;

    // --- The game ---
    /// Launches it and logs the player in. Again in the same test, it is another device with another server.
    void start(const Start& how);
    void start() { start(Start()); }
    /// Ends the game and launches it again, on the same files and the same server.
    void restart();

    /// Steps as in the terminal: "tap Barracks; shows Recruit". The first that fails ends the test.
    /// "picture NAME" saves only when PICTURES names a folder.
    void play(const std::string& steps, Here here = Here::current());
    /// Opens a dialog, or puts any other node on the running scene above what is there, and lets the game
    /// settle.
    template <class Shown>
    Shown* show(Shown* node) {
        showNode(node);
        return node;
    }
    /// After the test itself has opened or changed something.
    void settle();
    /// For single frames and touches at places that were worked out.
    [[nodiscard]] Driver& driver();

    // --- What is seen; targets as in the steps ---
    [[nodiscard]] static bool shows(const std::string& target);
    [[nodiscard]] static int count(const std::string& target);
    /// Without what is clipped away; empty when it is not there.
    [[nodiscard]] static engine::Rect rectOf(const std::string& target);
    /// The whole text of the label that the target finds, or of the topmost one that lies on it.
    [[nodiscard]] static std::string textOf(const std::string& target);

    // --- The server; faults hold until `mendServer` ---
    /// The command is not carried out, and answered with the error.
    void refuse(int command, int error = -300);
    /// It is carried out, but its reply comes so many of the game's seconds late, or never.
    void delay(int command, double seconds);
    void drop(int command);
    void mendServer();
    /// The bodies of the requests with this command since the player came into the camp, oldest first.
    [[nodiscard]] std::vector<Json::Value> sent(int command) const;
    /// The player as the server has him; see server/Player.h.
    [[nodiscard]] const Player& player();
    /// Changes him there, and lets the game fetch him anew.
    void changePlayer(const std::function<void(Player&)>& change);
    [[nodiscard]] LocalServer& server();

    // --- The device ---
    [[nodiscard]] engine::RecordingPlatform& platform();
    [[nodiscard]] engine::RecordingAudio& audio();
    /// The complaints of the log so far, which then no longer fail the test: for one that provokes them.
    std::vector<std::string> takeComplaints();

private:
    void showNode(engine::Node* node);
    void launch();
    void quit();

    struct State;
    std::unique_ptr<State> m_state;
};
