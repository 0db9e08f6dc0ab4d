#pragma once

#include <string>

/// The game's line to the Java shell around it. Where the shell lacks a method, nothing happens and the text
/// is empty.
class AppChannel {
public:
    [[nodiscard]] static AppChannel* sharedAppChannel();

    /// "en", "cn", "tw", ...
    [[nodiscard]] std::string getClientLan() const { return callForText("getClientLan"); }
    [[nodiscard]] std::string getDeviceType() const { return callForText("getDeviceType"); }
    [[nodiscard]] std::string getDeviceOSVersion() const { return callForText("getDeviceOSVersion"); }

    /// The first screen is about to come.
    void loadGameEnd() { call("loadGameEnd"); }
    /// Hides what the distribution channel shows over the game.
    void hideUI() { call("hideUI"); }
    /// The player leaves the game.
    void gameExit() { call("gameExit"); }

    /// Covers the game with its picture before a call into the platform. False while another call is under
    /// way.
    [[nodiscard]] bool checkScreenShotToScene();

private:
    AppChannel() = default;
    [[nodiscard]] static std::string callForText(const char* method);
    static void call(const char* method);
};
