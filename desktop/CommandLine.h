#pragma once

#include "Classes/configs/ServerAddr.h"
#include "driver/Step.h"
#include "engine/platform/Host.h"

#include <optional>
#include <string>
#include <vector>

/// What the player of the desktop program has asked for in the terminal.
struct CommandLine {
    engine::Host::Options options;
    bool help = false;
    /// Where to put contact sheets instead of playing; empty to play.
    std::string sheetFolder;

    /// With an empty host, the game has a server in its own process.
    ServerAddr server;
    bool fresh = false;
    /// A prepared player to log in; may be empty.
    std::string player;
    /// The landlady advises also while steps are played.
    bool advice = false;
    /// The seed of what goes wrong on the server once the player is in; none for nothing.
    std::optional<unsigned> faults;
    /// Empty for that of the terminal.
    std::string language;

    std::vector<Step> steps;
    /// More steps come from standard input.
    bool readsSteps = false;
    /// How many frames follow the steps before the game ends; 0 when that is not said.
    int frames = 0;
    /// Where to save the screen at the end; may be empty.
    std::string picture;

    /// What is wrong with it, in one line; empty when all is well.
    std::string error;

    /// Without a display the game runs off-screen.
    [[nodiscard]] static CommandLine parse(const std::vector<std::string>& arguments, bool hasDisplay);
    [[nodiscard]] static std::string helpText();

    /// False when it is certain that nobody will see a pixel.
    [[nodiscard]] bool isLookedAt() const;
    /// The game goes on after the steps, until somebody ends it.
    [[nodiscard]] bool isPlayedByHand() const {
        return options.window && frames == 0 && picture.empty() && !readsSteps;
    }
};
