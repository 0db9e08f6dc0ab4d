/*
 * Runs a small game in a host and checks frames, window events, input, failed launches and the
 * shutdown. The scene and the game add words to one global string, so its final text proves the
 * order of their calls. Hosts live in an inner block where that string has to include the
 * teardown. SDL events are pushed into the queue first and handled by the next host.frame().
 */
#include "engine/base/MainQueue.h"
#include "engine/data/Files.h"
#include "engine/draw/GlRenderer.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/platform/Host.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/stage/Director.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Scene.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <SDL.h>

namespace {

using namespace engine;

// Nothing clears this string, so a test that compares it relies on starting in a fresh process.
std::string g_order;

class Watched : public Scene {
public:
    bool init() {
        addChild(make<ColorLayer>(Color4B{0, 0, 255, 255}));
        scheduleUpdate();
        return true;
    }
    // A quarter is exact in binary, so comparing floats with == is reliable here.
    void update(float seconds) override { g_order += seconds == 0.25f ? "frame " : "wrong time "; }
    void onExit() override {
        g_order += "exit ";
        Scene::onExit();
    }
};

class Game : public Application {
public:
    // The flag becomes the answer of applicationDidFinishLaunching, so false makes the launch fail
    // after the scene was handed over.
    explicit Game(bool starts) : m_starts(starts) {}
    ~Game() override { g_order += "gone"; }
    bool applicationDidFinishLaunching() override {
        Director::shared().setFrameInterval(0.25);
        Director::shared().run(make<Watched>());
        g_order += "launch ";
        return m_starts;
    }
    void applicationDidEnterBackground() override { g_order += "background "; }
    void applicationWillEnterForeground() override { g_order += "foreground "; }

private:
    bool m_starts;
};

// A process runs one game, so each test is a suite of its own.

void pushWindowEvent(Uint8 kind, int width = 0, int height = 0) {
    SDL_Event event{};
    event.window = {SDL_WINDOWEVENT, 0, 0, kind, 0, 0, 0, width, height};
    // SDL copies the event into its queue, so a local one is enough.
    SDL_PushEvent(&event);
}

Host::Options offScreen() {
    Host::Options options;
    options.window = false;
    options.width = 60;
    options.height = 40;
    return options;
}

TEST(HostFrames, TakeExactlyTheIntervalOffScreenAndAreDrawnOnRequest) {
    // The process id keeps tests running side by side from sharing one picture.
    const std::string picture = testing::TempDir() + "host" + std::to_string(getpid()) + ".png";
    {
        Host host(offScreen());
        ASSERT_TRUE(host.launch(std::make_unique<Game>(true)));
        // The time comes from the host itself. Measured real time would make the scene write
        // "wrong time" instead of "frame".
        host.frame(host.takeFrameTime());
        auto& renderer = dynamic_cast<GlRenderer&>(*Director::shared().getRenderer());
        // Off screen the drawing has to be asked for, so it is switched on before the frame whose
        // picture is saved.
        renderer.setDrawsScreen(true);
        host.frame(host.takeFrameTime());
        EXPECT_TRUE(renderer.saveScreen(picture));
    }
    // Compared after the block, as destroying the host adds the last two words: the scene leaves
    // before the game is destroyed.
    EXPECT_EQ(g_order, "launch frame frame exit gone");

    const std::string file = Files::readText(picture);
    const Image image = Image::decode(file.data(), file.size());
    std::filesystem::remove(picture);
    ASSERT_EQ(image.width, 60);
    ASSERT_EQ(image.height, 40);
    // The last four bytes are the last pixel, which must show the opaque blue layer.
    EXPECT_EQ((std::vector<std::uint8_t>(image.pixels.end() - 4, image.pixels.end())),
              (std::vector<std::uint8_t>{0, 0, 255, 255}));
}

TEST(HostWindow, RestsWhileMinimisedAndEndsWhenClosed) {
    {
        Host host(offScreen());
        ASSERT_TRUE(host.launch(std::make_unique<Game>(true)));
        host.frame(0.25f);
        pushWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
        // A second minimise while already resting must not be reported again: the string has
        // "background" once.
        pushWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
        pushWindowEvent(SDL_WINDOWEVENT_RESTORED);
        host.frame(0.25f);
        SDL_Event quit{SDL_QUIT};
        SDL_PushEvent(&quit);
        // This frame meets the quit event and brings no update, which is why "frame" appears twice
        // for three calls.
        host.frame(0.25f);
        EXPECT_TRUE(Director::shared().isEnding());
    }
    EXPECT_EQ(g_order, "launch frame background foreground frame exit gone");
}

TEST(HostDisplay, IsNotReplacedByAnInvisibleOne) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");  // what is left when no display answers
    Host::Options options = offScreen();
    options.window = true;
    Host host(options);
    // A window was asked for, so a driver that shows nothing must make the launch fail, not let
    // the game run unseen.
    EXPECT_FALSE(host.launch(std::make_unique<Game>(true)));
}

class Listener : public Layer, public KeyDelegate {
public:
    bool ccTouchBegan(Touch* touch, Event*) override {
        landed.push_back(touch->getLocation());
        return true;
    }
    void keyBackClicked() override { ++backs; }

    std::vector<Point> landed;
    int backs = 0;
};

TEST(HostInput, FollowsTheWindowsSizeMirrorsWithCtrlAndIgnoresAHeldEscape) {
    Host host(offScreen());
    ASSERT_TRUE(host.launch(std::make_unique<Game>(true)));
    Director& director = Director::shared();
    director.setDesignSize(60, 40, Director::Policy::FixedHeight);
    host.frame(0.25f);
    auto* listener = make<Listener>();
    listener->setTouchMode(Layer::TouchMode::OneByOne);
    listener->setTouchEnabled(true);
    director.getRunningScene()->addChild(listener);
    director.getKeyDispatcher().add(listener);

    // Twice the size, with bars of 60 pixels above and below.
    pushWindowEvent(SDL_WINDOWEVENT_SIZE_CHANGED, 120, 200);
    // Set directly, because pushing a key event does not change the modifiers that SDL reports.
    SDL_SetModState(KMOD_LCTRL);
    SDL_Event event{};
    // SDL counts y from the top: (130 - 60) / 2 = 35 down from the top is 5 up from the bottom,
    // and 20 / 2 = 10 across.
    event.button = {SDL_MOUSEBUTTONDOWN, 0, 0, 0, SDL_BUTTON_LEFT, SDL_PRESSED, 1, 0, 20, 130};
    SDL_PushEvent(&event);
    // One real press followed by two repeats, as from a held key, which count as a single back.
    for (const Uint8 repeat : {0, 1, 1}) {
        event.key = {SDL_KEYDOWN, 0, 0, SDL_PRESSED, repeat, 0, 0, {SDL_SCANCODE_ESCAPE, SDLK_ESCAPE, 0, 0}};
        SDL_PushEvent(&event);
    }
    host.frame(0.25f);
    EXPECT_EQ(director.getWindowSize(), Size(60, 40));
    // With Ctrl the one click lands twice, the second time mirrored through the centre: 60 - 10 =
    // 50 and 40 - 5 = 35.
    EXPECT_EQ(listener->landed, (std::vector<Point>{{10, 5}, {50, 35}}));
    EXPECT_EQ(listener->backs, 1);
}

TEST(HostLaunch, EndsTheProgramWhenItFails) {
    Host::Options options;
    options.window = false;
    EXPECT_NE(Host::run(std::make_unique<Game>(false), options), 0);
    // The scene had been handed over, but it gets neither an update nor an exit.
    EXPECT_EQ(g_order, "launch gone");
}

// The leak check sees what is left.
TEST(HostEnd, LetsGoOfWhatLateAnswersBring) {
    struct Leaving : Game {
        Leaving() : Game(false) {}
        ~Leaving() override {
            // Runs while the game is being destroyed, so the node is asked for at the very end and
            // nothing here holds it.
            MainQueue::post([] { make<Node>(); });
        }
    };
    Host::Options options;
    options.window = false;
    EXPECT_NE(Host::run(std::make_unique<Leaving>(), options), 0);
}

}  // namespace
