#include "engine/platform/Host.h"

#include "engine/audio/MixerPlayer.h"
#include "engine/base/MainQueue.h"
#include "engine/draw/GlRenderer.h"
#include "engine/draw/TextureCache.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/platform/DesktopPlatform.h"
#include "engine/platform/Window.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/stage/Director.h"

#include <algorithm>
#include <chrono>
#include <SDL.h>
#include <thread>

namespace engine {
namespace {

constexpr double kLongestFrame = 0.25;  // seconds; what lies beyond is not the game's time

bool savePicture(const GlRenderer& renderer, const std::string& file) {
    Image shown = renderer.readPixels();
    for (std::size_t alpha = 3; alpha < shown.pixels.size(); alpha += 4)
        shown.pixels[alpha] = 255;  // nothing shines through a screen
    return shown.writePng(file);
}

/// Tells the director and the application what happens to the window.
class Events {
public:
    explicit Events(Application& application) : m_application(application) {}

    /// Takes all events there are. While the application is in the background it waits for its return.
    void take() {
        SDL_Event event;
        while (m_background ? SDL_WaitEvent(&event) : SDL_PollEvent(&event)) {
            take(event);
            if (m_director.isEnding()) return;
        }
    }

private:
    void take(const SDL_Event& event) {
        InputQueue& input = m_director.getInput();
        switch (event.type) {
            case SDL_QUIT:
                m_director.end();
                break;
            case SDL_WINDOWEVENT:
                takeWindowEvent(event.window.event);
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (isLeftMouse(event.button.which, event.button.button)) {
                    input.fingerDown(0, toWorld(event.button.x, event.button.y));
                }
                break;
            case SDL_MOUSEMOTION:
                if (event.motion.which != SDL_TOUCH_MOUSEID && (event.motion.state & SDL_BUTTON_LMASK)) {
                    input.fingerMoved(0, toWorld(event.motion.x, event.motion.y));
                }
                break;
            case SDL_MOUSEBUTTONUP:
                if (isLeftMouse(event.button.which, event.button.button)) {
                    input.fingerUp(0, toWorld(event.button.x, event.button.y));
                }
                break;
            case SDL_FINGERDOWN:
                input.fingerDown(finger(event), place(event));
                break;
            case SDL_FINGERMOTION:
                input.fingerMoved(finger(event), place(event));
                break;
            case SDL_FINGERUP:
                input.fingerUp(finger(event), place(event));
                break;
            case SDL_TEXTINPUT:
                input.text(event.text.text);
                break;
            case SDL_KEYDOWN:
                switch (event.key.keysym.sym) {
                    case SDLK_ESCAPE:
                    case SDLK_AC_BACK:
                        input.back();
                        break;
                    case SDLK_BACKSPACE:
                        input.backspace();
                        break;
                    case SDLK_RETURN:
                    case SDLK_KP_ENTER:
                        input.returnKey();
                        break;
                    default:
                        break;
                }
                break;
            default:
                break;
        }
    }

    void takeWindowEvent(std::uint8_t event) {
        if (event == SDL_WINDOWEVENT_MINIMIZED && !m_background) {
            m_background = true;
            m_director.getInput().clear();
            m_director.getTouchDispatcher().cancelAll();
            m_application.applicationDidEnterBackground();
        } else if (event == SDL_WINDOWEVENT_RESTORED && m_background) {
            m_background = false;
            m_application.applicationWillEnterForeground();
        }
    }

    static bool isLeftMouse(std::uint32_t which, std::uint8_t button) {
        return which != SDL_TOUCH_MOUSEID && button == SDL_BUTTON_LEFT;
    }
    /// The mouse is finger 0.
    static int finger(const SDL_Event& event) { return static_cast<int>(event.tfinger.fingerId) + 1; }
    Point place(const SDL_Event& event) const {
        const Size frame = m_director.getFrameSize();
        return toWorld(event.tfinger.x * frame.width, event.tfinger.y * frame.height);
    }
    Point toWorld(float x, float y) const {
        const float scale = m_director.getViewScale();
        return {x / scale, m_director.getWindowSize().height - y / scale};
    }

    Application& m_application;
    Director& m_director = Director::shared();
    bool m_background = false;
};

/// Says how long each frame takes for the game, and holds the loop to the frame interval.
class Pace {
public:
    explicit Pace(bool exact) : m_exact(exact) {}

    double frameTime() {
        const auto now = Time::now();
        const double passed = std::chrono::duration<double>(now - m_last).count();
        m_last = now;
        Director& director = Director::shared();
        const bool restarted = director.takeClockRestart();
        return m_exact || restarted ? director.getFrameInterval() : std::min(passed, kLongestFrame);
    }
    void wait() {
        const std::chrono::duration<double> interval(Director::shared().getFrameInterval());
        m_next = std::max(m_next + std::chrono::duration_cast<Time::duration>(interval), Time::now());
        std::this_thread::sleep_until(m_next);
    }

private:
    using Time = std::chrono::steady_clock;
    bool m_exact;
    Time::time_point m_last = Time::now();
    Time::time_point m_next = Time::now();
};

}  // namespace

int Host::run(std::unique_ptr<Application> application, const Options& options) {
    Window window(options.title.c_str(), options.width, options.height, !options.window);
    if (!window.isOpen()) return 1;
    const bool watched = options.window && options.frames == 0;
    if (!watched) SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    MixerPlayer audio;
    AudioPlayer::replace(&audio);
    const auto platform = watched ? std::make_unique<DesktopPlatform>(options.keyFile)
                                  : std::make_unique<Platform>(options.keyFile);
    Platform::replace(platform.get());

    Director& director = Director::shared();
    auto made = std::make_unique<GlRenderer>();
    const GlRenderer& renderer = *made;
    director.setRenderer(std::move(made));
    director.setFrameSize({static_cast<float>(options.width), static_cast<float>(options.height)});

    bool well = application->applicationDidFinishLaunching();
    if (well) {
        Events events(*application);
        Pace pace(!options.window);
        for (int frame = 1; !director.isEnding(); ++frame) {
            events.take();
            const auto [first, last] = options.input.equal_range(frame);
            std::for_each(first, last, [&](const auto& each) { each.second(director.getInput()); });
            director.frame(static_cast<float>(pace.frameTime()));
            const bool isLast = frame == options.frames || director.isEnding();
            if (isLast && !options.picture.empty()) well = savePicture(renderer, options.picture);
            window.present();
            if (isLast) break;
            pace.wait();
        }
    }

    director.end();
    application.reset();
    MainQueue::run();  // late answers, such as loaded pictures, may still fill the caches and the pool
    SpriteFrameCache::shared().removeAll();
    TextureCache::shared().removeAll();
    AutoreleaseScope::drain();
    director.setRenderer(nullptr);
    Platform::replace(nullptr);
    AudioPlayer::replace(nullptr);
    return well ? 0 : 1;
}

}  // namespace engine
