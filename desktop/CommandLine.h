#pragma once

#include "Classes/utils/SceneManager.h"
#include "engine/platform/Host.h"

#include <string>
#include <vector>

/// What the player of the desktop program has asked for in the terminal.
struct CommandLine {
    /// A scene to be opened before the frame of this number.
    struct SceneChange {
        int frame;
        SceneManager::SceneType scene;
        SceneManager::TransitionType transition;
    };

    engine::Host::Options options;
    std::vector<SceneChange> scenes;
    bool help = false;
    /// Where to put contact sheets instead of playing; empty to play.
    std::string sheetFolder;
    /// What is wrong with it; empty when all is well.
    std::string error;

    /// Without a display the game runs off-screen.
    [[nodiscard]] static CommandLine parse(const std::vector<std::string>& arguments, bool hasDisplay);
    [[nodiscard]] static const char* helpText();
};
