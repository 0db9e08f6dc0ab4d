/*
 * Joins SDL's events and a steady clock to the director and the application. Launching sets up
 * sound, platform and renderer before the application starts. Each frame then takes the events,
 * which go to the input queue, the screen layout or the application, lets the director run, and in
 * a window presents the picture and sleeps until the next frame is due. The destructor takes all
 * this down in a fixed order, because the director, the platform and the audio player are reached
 * globally and refer to objects that the host's state owns.
 */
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
#include <cmath>
#include <optional>
#include <SDL.h>
#include <thread>

namespace engine {
namespace {

constexpr double kLongestFrame = 0.25;    // seconds; what lies beyond is not the game's time
constexpr int kMirroredFinger = 1 << 20;  // no screen has so many

/// Tells the director and the application what happens to the window.
class Events {
public:
    Events(Application& application, GlRenderer& renderer)
        : m_application(application), m_renderer(renderer) {}

    /// Takes all events there are. While the application is in the background it waits for its return.
    void take() {
        SDL_Event event;
        // The choice is made anew for each event: minimising turns polling into waiting, so no
        // frame runs, and restoring turns it back, so the loop ends once the queue is empty.
        while (m_background ? SDL_WaitEvent(&event) : SDL_PollEvent(&event)) {
            take(event);
            // Without this, a quit in the background would leave the loop waiting for one more
            // event.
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
                takeWindowEvent(event.window);
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (isLeftMouse(event.button.which, event.button.button)) {
                    // Noted once per press, so the second finger is also lifted when Ctrl is let
                    // go during the drag.
                    m_isMirrored = SDL_GetModState() & KMOD_CTRL;
                    mouse(&InputQueue::fingerDown, event.button.x, event.button.y);
                }
                break;
            case SDL_MOUSEMOTION:
                // SDL also makes mouse events out of touches. They are left out here, as in
                // isLeftMouse, or one finger would count as two.
                if (event.motion.which != SDL_TOUCH_MOUSEID && (event.motion.state & SDL_BUTTON_LMASK)) {
                    mouse(&InputQueue::fingerMoved, event.motion.x, event.motion.y);
                }
                break;
            case SDL_MOUSEBUTTONUP:
                if (isLeftMouse(event.button.which, event.button.button)) {
                    mouse(&InputQueue::fingerUp, event.button.x, event.button.y);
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
                        // A held key repeats; going back happens once per press, while backspace
                        // may repeat.
                        if (!event.key.repeat) input.back();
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

    // The flag makes the two calls to the application alternate: a window restored from its
    // maximised size, without having been minimised, reports no return.
    void takeWindowEvent(const SDL_WindowEvent& event) {
        if (event.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
            fitInto({static_cast<float>(event.data1), static_cast<float>(event.data2)});
        } else if (event.event == SDL_WINDOWEVENT_MINIMIZED && !m_background) {
            m_background = true;
            // Input is cleared and fingers are cancelled before the application hears of it, so no
            // touch lasts through the background.
            m_director.getInput().clear();
            m_director.getTouchDispatcher().cancelAll();
            m_application.applicationDidEnterBackground();
        } else if ((event.event == SDL_WINDOWEVENT_RESTORED || event.event == SDL_WINDOWEVENT_MAXIMIZED) &&
                   m_background) {
            m_background = false;
            m_application.applicationWillEnterForeground();
        }
    }

    /// Screens are laid out once, so the picture keeps its shape and gets black bars.
    void fitInto(Size window) {
        // The smaller ratio lets the whole picture fit. A shape of 960 by 640 in a window of 1920
        // by 1080 gives min(2, 1.6875), so a frame of 1620 by 1080 with its origin at (150, 0).
        const float scale = std::min(window.width / m_shape.width, window.height / m_shape.height);
        // A window without width or height keeps the last layout; a scale of 0 would later be
        // divided by in toWorld.
        if (scale <= 0) return;
        const Size frame = m_shape * scale;
        m_window = window;
        m_origin = {std::round((window.width - frame.width) / 2),
                    std::round((window.height - frame.height) / 2)};
        m_director.setFrameSize(frame);
        m_renderer.setScreenOrigin(m_origin);
    }

    // Passes one mouse event on as finger 0 and, if mirrored, as a second finger on the opposite
    // side of the middle. In a view of 960 by 640, (100, 200) is mirrored at (860, 440).
    void mouse(void (InputQueue::*tell)(int, Point), int x, int y) {
        const Point place = toWorld(static_cast<float>(x), static_cast<float>(y));
        const Size view = m_director.getWindowSize();
        (m_director.getInput().*tell)(0, place);
        if (m_isMirrored)
            (m_director.getInput().*tell)(kMirroredFinger, Point(view.width, view.height) - place);
    }

    static bool isLeftMouse(std::uint32_t which, std::uint8_t button) {
        return which != SDL_TOUCH_MOUSEID && button == SDL_BUTTON_LEFT;
    }
    /// The mouse is finger 0.
    static int finger(const SDL_Event& event) { return static_cast<int>(event.tfinger.fingerId) + 1; }
    // SDL gives the places of fingers as fractions of the window, those of the mouse in pixels;
    // both go through toWorld.
    Point place(const SDL_Event& event) const {
        return toWorld(event.tfinger.x * m_window.width, event.tfinger.y * m_window.height);
    }
    // Window places count down from the top, world points up from the bottom. With the origin at
    // (150, 0), a height of 1080 and a view scale of 1.6875, pixel (150, 1080) becomes (0, 0) and
    // (1770, 0) becomes (960, 640).
    Point toWorld(float x, float y) const {
        const float scale = m_director.getViewScale();
        return {(x - m_origin.x) / scale, (m_window.height - y - m_origin.y) / scale};
    }

    Application& m_application;
    // Must stand before m_shape, which is initialised from it. The director's frame size at that
    // moment fixes the proportions for good.
    Director& m_director = Director::shared();
    GlRenderer& m_renderer;
    // In pixels
    const Size m_shape = m_director.getFrameSize();
    Size m_window = m_shape;
    // The picture's lower left corner, counted from the window's lower left.
    Point m_origin;
    bool m_background = false;
    /// Ctrl was held when the button went down.
    bool m_isMirrored = false;
};

/// Says how long each frame takes for the game, and holds the loop to the frame interval.
class Pace {
public:
    explicit Pace(bool exact) : m_exact(exact) {}

    double frameTime() {
        const auto now = Time::now();
        const double passed = std::chrono::duration<double>(now - m_last).count();
        // Moved on in every case, so time that is cut off below is not made up for by the next
        // frame.
        m_last = now;
        Director& director = Director::shared();
        const bool restarted = director.takeClockRestart();
        // After a restart of the clock the time passed does not count, and one plain interval is
        // used. Otherwise a pause of 3 seconds counts as 0.25.
        return m_exact || restarted ? director.getFrameInterval() : std::min(passed, kLongestFrame);
    }
    void wait() {
        const std::chrono::duration<double> interval(Director::shared().getFrameInterval());
        // Counts from the last due time, not from now, so small delays do not add up. With 20 ms
        // frames and the last one due at 100, work done by 110 sleeps until 120; work done at 130
        // sets the due time to 130 without sleeping, and the lost time is not caught up.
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

// What launch creates is empty until then. Members are destroyed in reverse order, so the window
// outlasts the sound, the platform and the application.
struct Host::State {
    explicit State(const Options& asked)
        : options(asked),
          window(asked.title.c_str(), asked.width, asked.height, !asked.window),
          pace(!asked.window) {}

    const Options options;
    Window window;
    Pace pace;
    std::optional<MixerPlayer> audio;
    std::unique_ptr<Platform> platform;
    std::unique_ptr<Application> application;
    std::optional<Events> events;
};

int Host::run(std::unique_ptr<Application> application, const Options& options) {
    Host host(options);
    if (!host.launch(std::move(application))) return 1;
    while (!Director::shared().isEnding())
        host.frame(host.takeFrameTime());
    return 0;
}

Host::Host(const Options& options) : m_state(std::make_unique<State>(options)) {}

// The application goes while the director, the queue and the caches still work. The renderer is
// taken away only after the caches and the pool have been emptied, and the global pointers are
// reset before the state that owns their targets is destroyed. After a failed launch the
// application may be null, which reset allows.
Host::~Host() {
    Director& director = Director::shared();
    director.end();
    m_state->application.reset();
    MainQueue::run();  // late answers, such as loaded pictures, may still fill the caches and the pool
    SpriteFrameCache::shared().removeAll();
    TextureCache::shared().removeAll();
    AutoreleaseScope::drain();
    director.setRenderer(nullptr);
    Platform::replace(nullptr);
    AudioPlayer::replace(nullptr);
}

bool Host::launch(std::unique_ptr<Application> application) {
    State& state = *m_state;
    const Options& options = state.options;
    if (!state.window.isOpen()) return false;
    const bool attended = options.window && options.attended;
    // Has to be set before the player is made in the next line, which is when the driver is
    // chosen.
    if (!attended) SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    AudioPlayer::replace(&state.audio.emplace());
    state.platform = attended ? std::make_unique<DesktopPlatform>(options.keyFile)
                              : std::make_unique<Platform>(options.keyFile);
    Platform::replace(state.platform.get());

    Director& director = Director::shared();
    // Has to come before the events are made, as they take their shape from it.
    director.setFrameSize({static_cast<float>(options.width), static_cast<float>(options.height)});
    auto renderer = std::make_unique<GlRenderer>();
    renderer->setDrawsScreen(options.window);
    state.application = std::move(application);
    // The events keep a plain reference to the renderer. Moving the pointer into the director
    // below leaves the object where it is, so the reference stays good.
    state.events.emplace(*state.application, *renderer);
    director.setRenderer(std::move(renderer));
    // Comes last, since the application may use everything set up above.
    return state.application->applicationDidFinishLaunching();
}

void Host::frame(float seconds) {
    m_state->events->take();
    Director::shared().frame(seconds);
    // Without a window frames follow each other as fast as they are computed.
    if (!m_state->options.window) return;
    m_state->window.present();
    m_state->pace.wait();
}

float Host::takeFrameTime() {
    return static_cast<float>(m_state->pace.frameTime());
}

}  // namespace engine
