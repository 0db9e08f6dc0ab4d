#pragma once

#include "Classes/utils/SceneManager.h"

#include <stdexcept>
#include <string>
#include <vector>

/// A step that is not understood or cannot be done. Its text says why.
class StepError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// One thing that a player does or looks for; `help` lists them.
struct Step {
    enum class Kind {
        Tap,
        Hold,
        Drag,
        Zoom,
        Type,
        Key,
        Follow,
        Place,
        Deploy,
        Fight,
        Wait,
        Away,
        Shows,
        Lacks,
        Served,
        Become,
        Set,
        Advice,
        Measure,
        List,
        Picture,
        Scene,
        Map,
        Visit,
        Clear,
        Wander
    };

    Kind kind = Kind::List;
    /// As it was written.
    std::string source;
    /// The target, text, key or file.
    std::string subject;
    /// Where a drag ends, or the value that is set.
    std::string destination;
    /// Where a unit is placed.
    int column = 0;
    int row = 0;
    /// The seconds of a wait, the factor of a zoom, the number of a command, the touches of a wander.
    double amount = 0;
    unsigned seed = 0;
    SceneManager::SceneType scene = SceneManager::kNoScene;
    SceneManager::TransitionType transition = SceneManager::kCommon;

    /// Steps are parted by ";" or by lines. Throws `StepError`, with one line that says what would be right.
    [[nodiscard]] static std::vector<Step> parse(const std::string& steps);
    /// Those of a file, in which a line that begins with "#" is a comment. Their sources tell file and line.
    [[nodiscard]] static std::vector<Step> read(const std::string& file);
    /// One line for each kind.
    [[nodiscard]] static std::string help();
};
