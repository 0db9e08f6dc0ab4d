/*
 * Runs the game as the command line asks: the constructor settles folders, clock and server,
 * launch() starts the host and the driver, and run() logs in and plays the steps. After that the
 * player takes over, or the run finishes with a picture and a look at the log. Without a given
 * address, a LocalServer in this process serves the game; otherwise m_server stays empty. The
 * command line is kept by reference and must outlive the session.
 */
#include "desktop/DesktopSession.h"

#include "Classes/GameApplication.h"
#include "desktop/JavaShell.h"
#include "driver/PreparedLogin.h"
#include "driver/View.h"
#include "engine/draw/GlRenderer.h"
#include "engine/stage/Director.h"
#include "guidance/SuggestionManager.h"
#include "net/GameNet.h"

#include <iostream>

namespace {

// Goes with the fixed clock, so that an off-screen --fresh run repeats its chance as well as its
// time.
constexpr unsigned kFixedSeed = 1;

/// The game inside the shell that this program is for it.
class DesktopGame : public GameApplication {
public:
    explicit DesktopGame(std::string language) : m_language(std::move(language)) {}

    bool applicationDidFinishLaunching() override {
        // Comes first, so that the game's own launch finds the Java methods registered.
        provideJavaShell(m_language);
        return GameApplication::applicationDidFinishLaunching();
    }

private:
    std::string m_language;
};

DrivenClock::Mode clockModeOf(const CommandLine& line) {
    // Another process's server goes by the real time.
    if (line.options.window || !line.server.host.empty()) return DrivenClock::Mode::Running;
    return line.fresh ? DrivenClock::Mode::Fixed : DrivenClock::Mode::Stepped;
}

}  // namespace

// Members are built in the order of their declaration, so the log is watched while the folders are
// set up, and they end in reverse: the server is gone before the folders give up their lock.
DesktopSession::DesktopSession(const CommandLine& line)
    : m_line(line), m_folders(line.fresh, !line.player.empty()), m_clock(clockModeOf(line)) {
    if (!line.server.host.empty()) return;
    m_server.emplace(
        LocalServer::Options{.players = m_folders.getPlayers(), .files = GameFolders::findPackage()});
    m_server->getWorld().getPlayers().setWaitsForDisk(!line.fresh);
    if (clockModeOf(line) == DrivenClock::Mode::Fixed) m_server->getWorld().setSeed(kFixedSeed);
}

bool DesktopSession::run() {
    // Advice is muted while steps play, unless it was asked for. A game played by hand without
    // steps is not muted at all.
    SuggestionManager::s_isMuted = !m_line.advice && (!m_line.isPlayedByHand() || !m_line.steps.empty());
    launch();
    if (m_line.player.empty()) {
        m_driver->settle();
    } else {
        // m_server has a value here, because parse() refuses --player together with --server.
        logIn(*m_driver, preparePlayer(*m_server, m_line.player));
    }
    // Set only after the login, which therefore goes through without mishaps.
    if (m_line.faults) m_server->setMishaps(Mishaps(*m_line.faults));
    for (const Step& step : m_line.steps)
        std::cout << m_driver->play(step) << std::flush;
    if (m_line.isPlayedByHand()) {
        // The mute was for the steps; from here on the player gets the advice.
        SuggestionManager::s_isMuted = false;
        playByHand();
        return true;
    }
    const bool allDone = !m_line.readsSteps || playStandardInput();
    m_driver->frames(m_line.frames);
    if (!m_line.picture.empty()) m_driver->savePicture(m_line.picture);
    // checkLog() stands first so that it prints its complaints even when a step has failed.
    return checkLog() && allDone;
}

void DesktopSession::launch() {
    // Must be set before the host launches the game, which is to find the address in place.
    GameNet::instance().setFixedServer(m_server ? ServerAddr::parse(m_server->getAddress()) : m_line.server);
    engine::Host::Options options = m_line.options;
    options.title = "Bracken Fray";
    options.keyFile = m_folders.getKeyFile();
    auto game = std::make_unique<DesktopGame>(m_line.language);
    // Taken before the move gives the game to the host. The driver keeps this pointer, and is
    // declared after the host so that it ends before it.
    engine::Application* application = game.get();
    if (!m_host.emplace(options).launch(std::move(game))) throw std::runtime_error("the game does not start");
    if (auto* renderer = dynamic_cast<engine::GlRenderer*>(engine::Director::shared().getRenderer()))
        renderer->setDrawsTargets(m_line.isLookedAt());
    m_driver.emplace(m_clock, m_server ? &*m_server : nullptr,
                     [this](float seconds) { m_host->frame(seconds); });
    m_driver->application = application;
}

bool DesktopSession::playStandardInput() {
    bool allDone = true;
    for (std::string line; std::getline(std::cin, line);) {
        try {
            // A StepError ends its own line only: the steps after it on that line are skipped, and
            // the next line is read.
            for (const Step& step : Step::parse(line))
                std::cout << m_driver->play(step);
            std::cout << "ok" << std::endl;
        } catch (const StepError& error) {
            // Every answer ends with a line of one word, so that a program knows how far to read.
            std::cout << error.what() << "\nfailed" << std::endl;
            allDone = false;
        }
    }
    return allDone;
}

void DesktopSession::playByHand() {
    while (!engine::Director::shared().isEnding()) {
        // The server in this process gets its turn before each frame; another server needs none.
        if (m_server) m_server->pump();
        m_host->frame(m_host->takeFrameTime());
    }
}

bool DesktopSession::checkLog() {
    const std::vector<std::string> complaints = m_log.takeComplaints();
    for (const std::string& line : complaints)
        std::cerr << "failed: " << line << "\n";
    if (!complaints.empty()) std::cerr << "On the screen:\n" << View::look().describe();
    return complaints.empty();
}
