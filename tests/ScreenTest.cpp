/*
 * Runs the whole game in the test's process against a local server, plays text steps on it and
 * tells what is on the screen. A Device holds files, platform, clock and server and lasts through
 * restart(), while launch() makes stage, game and driver and quit() takes them down. A hook
 * records the requests for sent(), and faults go straight into the server. start() has to come
 * before whatever needs the driver, the stage or the server. quit() also resets the process-wide
 * objects, so that the next launch begins like a new process.
 */
#include "tests/ScreenTest.h"

#include "assets/ResourceData.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/TechLists.h"
#include "Classes/GameApplication.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "desktop/JavaShell.h"
#include "driver/DrivenClock.h"
#include "driver/Driver.h"
#include "driver/LogWatch.h"
#include "driver/PreparedLogin.h"
#include "driver/TemporaryFolder.h"
#include "driver/View.h"
#include "engine/base/MainQueue.h"
#include "engine/data/Files.h"
#include "engine/draw/GlRenderer.h"
#include "engine/draw/Recorder.h"
#include "engine/platform/Window.h"
#include "engine/stage/Director.h"
#include "engine/testing/Folders.h"
#include "engine/testing/RecordingPlatform.h"
#include "engine/testing/TestStage.h"
#include "engine/text/TextSource.h"
#include "guidance/SuggestionManager.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialManager.h"
#include "login/AppChannel.h"
#include "login/LineRecovery.h"
#include "net/GameNet.h"
#include "net/VerCheckData.h"
#include "server/LocalServer.h"

#include <algorithm>
#include <cstdio>
#include <optional>

namespace {

constexpr unsigned kSeed = 1;
/// Above a scene's own layers, below what the toolkit puts over everything.
constexpr int kShownZ = 100;
// As the process begins with them
const float kToastSeconds = ToastBox::_lifeTime;
const float kWaitDelay = WaitIndicator::s_delay;

const char* pictureFolder() {
    return std::getenv("PICTURES");
}

// Gives names such as Suite.Test.first.png, or an empty string when PICTURES is not set. It asks
// GoogleTest for the running test and so works only inside one.
std::string picturePath(const std::string& name) {
    if (!pictureFolder()) return "";
    const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
    std::string file = std::string(test.test_suite_name()) + "." + test.name() + "." + name;
    // Names of parameterised tests contain slashes, which would otherwise be taken for folders.
    std::ranges::replace(file, '/', '_');
    std::filesystem::create_directories(pictureFolder());
    return std::string(pictureFolder()) + "/" + file + (file.ends_with(".png") ? "" : ".png");
}

/// Leaves all that outlives a scene as a new process finds it. Whatever else keeps state belongs here.
void resetSingletons() {
    // The hook from launch() refers to the State of one test and must not outlive it.
    GameNet::instance().hooks().requestSent = NetHooks().requestSent;
    GameNet::instance().setFixedServer({});
    LineRecovery::instance().reset();
    TaskGuideManager::SharedManager().stopGuidance();
    Herald::instance().forget();
    TutorialManager::SharedManager().stop();
    DataManager::SharedManager().reset();
    LoginData::instance().getCurrent() = {};
    VerCheckData::instance() = {};
    TechLists::reset();
    *AppChannel::sharedAppChannel() = {};
    SceneManager::sharedManager().reset();
    ResourceLoader::sharedLoader()->reset();
    UpdateResConfig::_instance.fromJson({}, false);
    // Every entry goes back to its own path, whatever the game has put in its place.
    for (ResourceData* entry : ResourceData::resources())
        entry->loadPath = entry->relativePath;
    UIHelper::screenshot();  // of no scene: the last one's texture must go before its renderer does
    APPSetting::_instance = {};
    APPConfig::_instance = {};
    ToastBox::_lifeTime = kToastSeconds;
    WaitIndicator::s_delay = kWaitDelay;
}

/// What is seen is told by the nodes; a copy of every quad of every frame would only take time.
class BlindRenderer : public engine::Recorder {
    void draw(const engine::DrawCall&) override {}
};

/// A device and its server: what lasts through a restart of the game.
struct Device {
    explicit Device(const ScreenTest::Start& start) : how(start) {
        std::filesystem::create_directory(folder.path() / "game");
        server.getWorld().setSeed(kSeed);
        server.getWorld().getPlayers().setWaitsForDisk(false);
    }

    const ScreenTest::Start how;
    // Stands before the server, whose players live in it: members are made in this order and
    // destroyed in the reverse one.
    TemporaryFolder folder;
    /// Has the key of what the game remembers.
    engine::RecordingPlatform platform;
    DrivenClock clock{DrivenClock::Mode::Fixed};
    LocalServer server{{.players = folder.path() / "players", .files = engine::buildFolder() + "/package"}};
};

}  // namespace

// The order matters for destruction, which runs from the bottom up: the driver goes before the
// game, the game before the stage, and the device, to which they refer, after them. The log comes
// first and so outlasts everything that may still write to it.
struct ScreenTest::State {
    LogWatch log{std::getenv("LOG") != nullptr};
    std::optional<Device> device;
    std::optional<engine::Window> window;
    std::optional<engine::TestStage> stage;
    std::optional<GameApplication> game;
    std::optional<Driver> driver;
    std::vector<std::pair<int, Json::Value>> requests;
};

ScreenTest::ScreenTest() : m_state(std::make_unique<State>()) {}

ScreenTest::~ScreenTest() {
    // Has to come before quit(), which removes the driver and the scene. A test that never started
    // the game has no driver and no picture.
    if (m_state->driver && pictureFolder()) m_state->driver->savePicture(picturePath("end"));
    quit();
    // Read after quit(), so that complaints made while the game ends count too.
    for (const std::string& line : takeComplaints())
        ADD_FAILURE() << "in the log: " << line;
}

// --- The game ---

void ScreenTest::start(const Start& how) {
    // The old game must end before emplace() destroys the device whose clock, platform and server
    // it uses.
    quit();
    m_state->device.emplace(how);
    launch();
}

void ScreenTest::restart() {
    quit();
    launch();
}

void ScreenTest::launch() {
    State& state = *m_state;
    Device& device = state.device.value();
    const Start& how = device.how;
    state.stage.emplace(static_cast<float>(how.width), static_cast<float>(how.height));
    // The engine gets the addresses of the device's own objects, so after a restart the time and
    // the remembered keys go on where they were.
    engine::Clock::replace(&device.clock);
    engine::Platform::replace(&device.platform);
    engine::Files::setPackagePath(engine::buildFolder() + "/package");
    engine::Files::setWritablePath(device.folder.path() / "game");
    // Real drawing is only needed for pictures; otherwise a renderer that ignores the draw calls
    // is enough.
    if (pictureFolder()) {
        state.window.emplace("test", how.width, how.height, true);
        auto renderer = std::make_unique<engine::GlRenderer>();
        renderer->setDrawsScreen(false);
        engine::Director::shared().setRenderer(std::move(renderer));
        engine::TextSource::replace(nullptr);
    } else {
        engine::Director::shared().setRenderer(std::make_unique<BlindRenderer>());
    }

    provideJavaShell(how.language);
    SuggestionManager::s_isMuted = !how.advice;
    GameNet& net = GameNet::instance();
    // Set before the game is launched, so that its first request already goes to the local server.
    net.setFixedServer(ServerAddr::parse(device.server.getAddress()));
    net.hooks().requestSent = [&state](int command, const Json::Value& body) {
        state.requests.emplace_back(command, body);
    };
    state.requests.clear();
    state.game.emplace().applicationDidFinishLaunching();
    state.driver.emplace(device.clock, &device.server,
                         [](float seconds) { engine::Director::shared().frame(seconds); });
    state.driver->picturePath = picturePath;
    state.driver->application = &*state.game;
    // Without a player the game is left on the title screen, and the requests made on the way
    // there stay in the list.
    if (how.player.empty()) return settle();
    logIn(*state.driver, preparePlayer(device.server, how.player));
    // Drops the requests of the login, so that the counts of a test begin in the camp.
    state.requests.clear();
}

// Does nothing if no game is running, so start() and the destructor may call it at any time.
void ScreenTest::quit() {
    State& state = *m_state;
    if (!state.stage) return;
    engine::Director::shared().end();
    state.driver.reset();
    state.game.reset();
    // Work still waiting in the queue is done now, before the reset, and cannot reach into the
    // next game.
    engine::MainQueue::run();
    // Needs the stage: the texture that is let go here has to go before the renderer.
    resetSingletons();
    state.stage.reset();
    state.window.reset();
}

// The default argument is evaluated at the call, so a failed step is reported at the line of the
// test that played it.
void ScreenTest::play(const std::string& steps, Here here) {
    try {
        for (const Step& step : Step::parse(steps))
            std::fputs(driver().play(step).c_str(), stdout);
    } catch (const StepError& error) {
        const int line = static_cast<int>(here.line());
        ADD_FAILURE_AT(here.file_name(), line) << error.what();
        // GoogleTest takes this for a failure that has been reported, and goes on with the next test.
        throw testing::AssertionException(
            {testing::TestPartResult::kFatalFailure, here.file_name(), line, ""});
    }
}

void ScreenTest::showNode(engine::Node* node) {
    if (!m_state->game) throw std::logic_error("start() comes before anything is made or shown");
    if (!node) throw std::logic_error("there is no node to show");
    auto* dialog = dynamic_cast<CloseButtonDialog*>(node);
    if (dialog) {
        dialog->open();
    } else if (!node->getParent()) {
        // The z order is raised to at least 100: a node with 5 gets 100, one with 150 keeps it. A
        // node that already has a parent stays where it is.
        engine::Director::shared().getRunningScene()->addChild(node, std::max(node->getZOrder(), kShownZ));
    }
    settle();
}

void ScreenTest::settle() {
    driver().settle();
}

Driver& ScreenTest::driver() {
    if (!m_state->driver) throw std::logic_error("start() comes first");
    return *m_state->driver;
}

// --- What is seen ---

bool ScreenTest::shows(const std::string& target) {
    return View::look().find(target) != nullptr;
}

int ScreenTest::count(const std::string& target) {
    return static_cast<int>(View::look().findAll(target).size());
}

engine::Rect ScreenTest::rectOf(const std::string& target) {
    // The view is kept in a local while the sight that it found is read.
    const View view = View::look();
    const Sight* sight = view.find(target);
    return sight ? sight->rect : engine::Rect();
}

std::string ScreenTest::textOf(const std::string& target) {
    const View view = View::look();
    const Sight* sight = view.find(target);
    if (!sight) return "";
    // A target without a text of its own, such as a picture, gives the text that lies within its
    // rectangle.
    return sight->text.empty() ? view.textIn(sight->rect) : sight->text;
}

// --- The server ---

void ScreenTest::refuse(int command, int error) {
    server().addFault({.kind = Fault::Kind::Error, .amount = error, .command = command});
}

void ScreenTest::delay(int command, double seconds) {
    // The fault takes whole milliseconds: 1.5 seconds become 1500, and fractions of a millisecond
    // are cut off.
    server().addFault(
        {.kind = Fault::Kind::Delay, .amount = static_cast<int>(seconds * 1000), .command = command});
}

void ScreenTest::drop(int command) {
    server().addFault({.kind = Fault::Kind::Drop, .command = command});
}

void ScreenTest::mendServer() {
    // Removes the faults of all commands at once, not only the latest.
    server().setFaults({});
}

std::vector<Json::Value> ScreenTest::sent(int command) const {
    std::vector<Json::Value> bodies;
    for (const auto& [number, body] : m_state->requests) {
        if (number == command) bodies.push_back(body);
    }
    return bodies;
}

const Player& ScreenTest::player() {
    // Looks the player up by the uid that the game itself uses, so after another login this is
    // another player.
    const Player* found = server().getWorld().getPlayers().find(GameNet::instance().getUid());
    if (!found) throw std::logic_error("nobody is logged in");
    return *found;
}

void ScreenTest::changePlayer(const std::function<void(Player&)>& change) {
    // Takes the uid from player() and therefore throws when nobody is logged in.
    server().getWorld().changePlayer(player().uid(), change);
    settle();
}

LocalServer& ScreenTest::server() {
    // value() throws before the first start(), when there is no device yet.
    return m_state->device.value().server;
}

// --- The device ---

engine::RecordingPlatform& ScreenTest::platform() {
    return m_state->device.value().platform;
}

engine::RecordingAudio& ScreenTest::audio() {
    // Belongs to the stage, so a restart begins with a new recording, whereas the platform stays
    // with the device.
    return m_state->stage.value().audio();
}

std::vector<std::string> ScreenTest::takeComplaints() {
    return m_state->log.takeComplaints();
}
