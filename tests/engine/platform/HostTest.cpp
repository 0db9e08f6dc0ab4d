#include "engine/base/MainQueue.h"
#include "engine/data/Files.h"
#include "engine/draw/Texture.h"
#include "engine/input/InputQueue.h"
#include "engine/platform/Host.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <SDL_events.h>

namespace {

using namespace engine;

std::string g_order;

class Watched : public Scene {
public:
    bool init() {
        addChild(make<ColorLayer>(Color4B{0, 0, 255, 255}));
        scheduleUpdate();
        return true;
    }
    void update(float seconds) override { g_order += seconds == 0.25f ? "frame " : "wrong time "; }
    void onExit() override {
        g_order += "exit ";
        Scene::onExit();
    }
};

class Game : public Application {
public:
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

TEST(HostFrames, RunExactlyAsManyAsAskedForAndSaveTheLast) {
    const std::string picture = testing::TempDir() + "host" + std::to_string(getpid()) + ".png";
    Host::Options options;
    options.window = false;
    options.width = 60;
    options.height = 40;
    options.frames = 3;
    options.picture = picture;
    options.input.emplace(2, [](InputQueue&) { g_order += "input "; });
    EXPECT_EQ(Host::run(std::make_unique<Game>(true), options), 0);
    EXPECT_EQ(g_order, "launch frame input frame frame exit gone");

    const std::string file = Files::readText(picture);
    const Image image = Image::decode(file.data(), file.size());
    std::filesystem::remove(picture);
    ASSERT_EQ(image.width, 60);
    ASSERT_EQ(image.height, 40);
    EXPECT_EQ((std::vector<std::uint8_t>(image.pixels.end() - 4, image.pixels.end())),
              (std::vector<std::uint8_t>{0, 0, 255, 255}));
}

TEST(HostWindow, RestsWhileMinimisedAndEndsWhenClosed) {
    const auto push = [](Uint32 type, Uint8 windowEvent) {
        SDL_Event event{};
        event.type = type;
        event.window.event = windowEvent;
        SDL_PushEvent(&event);
    };
    Host::Options options;
    options.window = false;
    options.input.emplace(1, [=](InputQueue&) {
        push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_MINIMIZED);
        push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_MINIMIZED);
        push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_RESTORED);
    });
    options.input.emplace(2, [=](InputQueue&) { push(SDL_QUIT, 0); });
    EXPECT_EQ(Host::run(std::make_unique<Game>(true), options), 0);
    EXPECT_EQ(g_order, "launch frame background foreground frame exit gone");
}

TEST(HostLaunch, EndsTheProgramWhenItFails) {
    Host::Options options;
    options.window = false;
    EXPECT_NE(Host::run(std::make_unique<Game>(false), options), 0);
    EXPECT_EQ(g_order, "launch gone");
}

// The leak check sees what is left.
TEST(HostEnd, LetsGoOfWhatLateAnswersBring) {
    struct Leaving : Game {
        Leaving() : Game(false) {}
        ~Leaving() override {
            MainQueue::post([] { make<Node>(); });
        }
    };
    Host::Options options;
    options.window = false;
    EXPECT_NE(Host::run(std::make_unique<Leaving>(), options), 0);
}

}  // namespace
