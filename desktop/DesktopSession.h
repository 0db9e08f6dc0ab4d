#pragma once

#include "desktop/CommandLine.h"
#include "desktop/GameFolders.h"
#include "driver/DrivenClock.h"
#include "driver/Driver.h"
#include "driver/LogWatch.h"
#include "server/LocalServer.h"

#include <optional>

/// One run of the game on the desktop, as the command line asks for it.
class DesktopSession {
public:
    /// Throws std::runtime_error, with one line for the player, when the game cannot begin.
    explicit DesktopSession(const CommandLine& line);

    /// False when a step has failed, or the log has complained while nobody was playing by hand. Throws as
    /// the constructor does, and `StepError` for a step of the command line.
    [[nodiscard]] bool run();

private:
    void launch();
    /// False when any step has failed.
    [[nodiscard]] bool playStandardInput();
    void playByHand();
    [[nodiscard]] bool checkLog();

    const CommandLine& m_line;
    LogWatch m_log{true};
    GameFolders m_folders;
    DrivenClock m_clock;
    std::optional<LocalServer> m_server;
    std::optional<engine::Host> m_host;
    std::optional<Driver> m_driver;
};
