/*
 * Carries out the steps of a script on the running game: it puts touches and keys into the input
 * queue, runs frames, and reads the screen through `View` to find targets and check results. Each
 * touch or key ends in `settle()`, which runs frames until the game is calm. Each of these goes
 * through `frame()`, which first lets the loader and the server catch up in real time and only
 * then moves the game's clock. What is still open between client and server is kept from frame to
 * frame in `m_hadTraffic`, `m_givenUp` and `m_pushesMissed`.
 */
#include "driver/Driver.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "driver/Backstage.h"
#include "driver/CampWalk.h"
#include "driver/DrivenClock.h"
#include "driver/Explorer.h"
#include "driver/FollowGuide.h"
#include "driver/PlayFight.h"
#include "driver/View.h"
#include "driver/Wanderer.h"
#include "engine/base/MainQueue.h"
#include "engine/draw/GlRenderer.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/platform/Application.h"
#include "engine/stage/Director.h"
#include "guidance/SuggestionManager.h"
#include "net/GameNet.h"
#include "server/LocalServer.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <thread>

namespace {

using engine::Director;
using engine::Point;
using namespace std::chrono_literals;

// Seconds of the game
constexpr double kCalm = 0.5;  // long enough for a dialog to open or close
// After this long without calm, `settle()` fails the step.
constexpr double kLongestUnrest = 30;
constexpr double kLongestDeafness = 10;  // a screen may switch the touches off for good
constexpr double kPatience = 2;
constexpr double kHold = 1;
constexpr double kLongestPlayedWait = 60;
constexpr double kPlayedEndOfWait = 2;

// Of the machine, which may be very busy
constexpr auto kLongestLoad = 60s;
// A request that waits longer than this is given up, which does not fail the step. The same holds
// for the remote limit.
constexpr auto kLongestLocalReply = 20s;
constexpr auto kLongestRemoteReply = 5s;
// A push that has not come by then is counted as missed.
constexpr auto kLongestPush = 2s;
constexpr auto kNap = 100us;

constexpr int kGestureFrames = 10;
// Each finger's distance from the middle when a zoom begins. A factor of 2 ends at 120.
constexpr float kZoomRadius = 60;

// Measures real time. The game's clock would not do, since it may stand still during the very
// waits that are limited here.
class Stopwatch {
public:
    [[nodiscard]] auto passed() const { return std::chrono::steady_clock::now() - m_start; }

private:
    std::chrono::steady_clock::time_point m_start = std::chrono::steady_clock::now();
};

engine::InputQueue& input() {
    return Director::shared().getInput();
}

double interval() {
    return Director::shared().getFrameInterval();
}

Point screenMiddle() {
    const engine::Size size = Director::shared().getWindowSize();
    return {size.width / 2, size.height / 2};
}

// `%n` tells how much was read, so text after the numbers rules a place out: "12,34" is read to
// its end, of "12,34 gold" only 5 of 10 characters. `sscanf` also takes "nan" and "inf", which the
// test of the sum turns away.
std::optional<Point> readPlace(const std::string& text) {
    Point place;
    int end = 0;
    const bool isPlace = std::sscanf(text.c_str(), "%f,%f%n", &place.x, &place.y, &end) == 2 &&
                         end == static_cast<int>(text.size()) && std::isfinite(place.x + place.y);
    return isPlace ? std::optional(place) : std::nullopt;
}

void finishLoading() {
    const Stopwatch watch;
    const ResourceLoader& loader = *ResourceLoader::sharedLoader();
    // The group is asked for anew each time, so one that follows another is waited for as well.
    // This loop holds up the thread, so it has to run the main queue itself.
    while (loader.curGroup() && !loader.curGroup()->isEnd()) {
        if (watch.passed() > kLongestLoad) throw StepError("the loader does not come to an end");
        std::this_thread::sleep_for(kNap);
        engine::MainQueue::run();
    }
}

void openScene(SceneManager::SceneType scene, SceneManager::TransitionType transition) {
    // What all screens share; on the usual way it is loaded at the login.
    ResourceLoader::sharedLoader()->loadGroup(MyScene::kResource_Common);
    if (transition == SceneManager::kFlash) {
        SharedMapManager::sharedManager().putValue(SPara::kX, screenMiddle().x);
        SharedMapManager::sharedManager().putValue(SPara::kY, screenMiddle().y);
    }
    SceneManager::sharedManager().runScene(scene, transition);
}

}  // namespace

// Pushes sent before this driver began and not counted by the client must not be waited for. With
// 5 sent and 3 counted, 2 are missed from the start, and `exchange()` finds none due.
Driver::Driver(DrivenClock& clock, LocalServer* server, std::function<void(float)> runFrame)
    : m_clock(clock),
      m_server(server),
      m_runFrame(std::move(runFrame)),
      m_pushesMissed(server ? server->getPushesSent() - GameNet::instance().getTraffic().pushes : 0) {}

// --- Steps ---

std::string Driver::play(const Step& step) {
    m_meter.beginStep(step.source);
    // Only a `StepError` is told anew with the step and the screen. Any other exception passes
    // through as it is.
    try {
        return perform(step);
    } catch (const StepError& error) {
        std::string text = step.source + ": " + error.what() + ". On the screen:\n" + View::look().describe();
        text.pop_back();  // whoever prints it ends the line
        throw StepError(text);
    }
}

std::string Driver::perform(const Step& step) {
    using Kind = Step::Kind;
    // Only measuring, listing and wandering return a text; the other steps end at the empty one
    // below.
    switch (step.kind) {
        case Kind::Tap:
            // A building may lie outside the screen, so the camp is moved before the target is
            // located.
            scrollToBuilding(step.subject);
            tap(locate(step.subject));
            break;
        case Kind::Hold:
            tap(locate(step.subject), kHold);
            break;
        case Kind::Drag: {
            // Located in a statement of its own, because `locate()` may run frames and C++ leaves
            // the order of a call's arguments open.
            const Point from = locate(step.subject);
            drag(from, locate(step.destination));
            break;
        }
        case Kind::Zoom:
            zoom(static_cast<float>(step.amount));
            break;
        case Kind::Type:
            type(step.subject);
            break;
        case Kind::Key:
            press(step.subject);
            break;
        case Kind::Follow:
            step.subject.empty() ? followGuide(*this) : followTutorial(*this, step.subject);
            break;
        case Kind::Place:
            placeUnit(*this, step.subject, step.column, step.row);
            break;
        case Kind::Deploy:
            deployArmy(*this);
            break;
        case Kind::Fight:
            fightToEnd(*this);
            break;
        case Kind::Wait:
            wait(step.amount);
            break;
        case Kind::Away:
            stayAway(step.amount);
            settle();
            break;
        case Kind::Shows:
            // Looks before the first frame, so what is already there costs no time.
            for (double waited = 0; !View::look().find(step.subject); waited += interval()) {
                if (waited > kPatience) throw StepError("it is not there");
                frames();
            }
            break;
        case Kind::Lacks:
            // Looks just once: what is still on its way out counts as being there.
            if (View::look().find(step.subject)) throw StepError("it is there");
            break;
        case Kind::Served:
            checkServed(m_server, static_cast<int>(step.amount));
            break;
        case Kind::Become:
            becomePlayer(m_server, step.subject);
            settle();
            break;
        case Kind::Set:
            setPlayerField(m_server, step.subject, step.destination);
            settle();
            break;
        case Kind::Advice:
            // Any word but "off" turns the advice on again. The setting outlasts the step.
            SuggestionManager::s_isMuted = step.subject == "off";
            break;
        case Kind::Measure:
            return m_meter.takeReport();
        case Kind::List:
            return View::look().describe();
        case Kind::Picture:
            if (const std::string path = picturePath(step.subject); !path.empty()) savePicture(path);
            break;
        case Kind::Map:
            enterMap(*this, step.subject);
            break;
        case Kind::Visit:
            visitMapObject(*this, step.subject);
            break;
        case Kind::Clear:
            clearMap(*this);
            break;
        case Kind::Wander: {
            Wanderer wanderer(*this, step.seed);
            wanderer.wander(static_cast<int>(step.amount));
            return wanderer.report();
        }
        case Kind::Scene:
            openScene(step.scene, step.transition);
            settle();
            break;
    }
    return "";
}

Point Driver::locate(const std::string& target) {
    for (double waited = 0; waited <= kPatience; waited += interval()) {
        const View view = View::look();
        const Sight* sight = view.find(target);
        // "1,000" may be a price as well as a place.
        const std::optional<Point> place = readPlace(target);
        // With "1,000" on a label, the label is meant; without one, it is the point (1, 0). A
        // place is returned in the first round and never waits.
        if (place && !(sight && sight->text == target)) return *place;
        if (sight) return sight->middle();
        frames();
    }
    throw StepError("there is no \"" + target + "\"");
}

void Driver::tap(Point place, double heldSeconds) {
    // At least one frame lies between down and up, even when nothing is held, so the game sees the
    // finger on the screen.
    input().fingerDown(0, place);
    frames();
    runFor(heldSeconds);
    input().fingerUp(0, place);
    settle();
}

void Driver::drag(Point from, Point to) {
    input().fingerDown(0, from);
    frames();
    // The last move lands on `to` itself, so the finger goes up where it already is. There is no
    // rest before that, and a list or map may slide on.
    for (int i = 1; i <= kGestureFrames; ++i) {
        input().fingerMoved(0, from + (to - from) * (static_cast<float>(i) / kGestureFrames));
        frames();
    }
    input().fingerUp(0, to);
    settle();
}

void Driver::zoom(float factor) {
    // Sends the same event for both fingers, which lie left and right of the middle at equal
    // distances. For a factor of 2 the spread grows by 0.1 a frame, from 1.1 to 2.
    const auto both = [](void (engine::InputQueue::*event)(int, Point), float spread) {
        (input().*event)(0, screenMiddle() - Point(kZoomRadius * spread, 0));
        (input().*event)(1, screenMiddle() + Point(kZoomRadius * spread, 0));
    };
    both(&engine::InputQueue::fingerDown, 1);
    frames();
    for (int i = 1; i <= kGestureFrames; ++i) {
        both(&engine::InputQueue::fingerMoved,
             std::lerp(1.0f, factor, static_cast<float>(i) / kGestureFrames));
        frames();
    }
    both(&engine::InputQueue::fingerUp, factor);
    settle();
}

void Driver::type(const std::string& text) {
    input().text(text);
    settle();
}

void Driver::press(const std::string& key) {
    // An unknown key sends nothing, but the game still settles.
    if (key == "back") input().back();
    if (key == "return") input().returnKey();
    if (key == "backspace") input().backspace();
    settle();
}

void Driver::savePicture(const std::string& file) {
    auto* renderer = dynamic_cast<engine::GlRenderer*>(Director::shared().getRenderer());
    if (!renderer) throw StepError("this stage draws no pixels");
    // The look is taken for its drawing alone. The renderer's setting is then put back, so later
    // frames draw to the screen or not as before.
    const bool drew = renderer->drawsScreen();
    renderer->setDrawsScreen(true);
    (void)View::look();
    renderer->setDrawsScreen(drew);
    if (!renderer->saveScreen(file)) throw StepError("the picture cannot be written");
}

// --- Time ---

void Driver::wait(double seconds) {
    if (seconds > kLongestPlayedWait) {
        exchange();  // or what is on its way would time out
        // A wait of 3600 seconds becomes one frame of 3598 and 2 seconds of ordinary ones. The
        // clock is moved with `jump()` and not through `frame()`, whose `step()` does nothing
        // while the clock is running by itself.
        m_clock.jump(seconds - kPlayedEndOfWait);
        m_runFrame(static_cast<float>(seconds - kPlayedEndOfWait));
        seconds = kPlayedEndOfWait;
    }
    runFor(seconds);
    settle();
}

void Driver::stayAway(double seconds) {
    // Replies are fetched first, so that none is under way when the time jumps. Touches end before
    // the game goes into the background, and the clock moves while it is there, so on its return
    // the game finds the time gone.
    exchange();
    input().clear();
    Director::shared().getTouchDispatcher().cancelAll();
    if (application) application->applicationDidEnterBackground();
    m_clock.jump(seconds);
    if (application) application->applicationWillEnterForeground();
}

void Driver::settle() {
    Director& director = Director::shared();
    double calm = 0;
    // Half a frame of tolerance makes up for rounding in the sum. At 60 frames a second the limit
    // is about 0.492, so the 30th calm frame ends the wait even if the sum falls just short of
    // 0.5.
    for (double passed = 0; calm < kCalm - interval() / 2 && !director.isEnding(); passed += interval()) {
        if (passed > kLongestUnrest) throw StepError("requests or a transition do not come to an end");
        frames();
        const engine::Scene* scene = director.getRunningScene();
        // While a reply is held back, the player may well be kept from touching anything.
        const bool isDeaf = !director.getTouchDispatcher().isDelivering() && passed < kLongestDeafness &&
                            GameNet::instance().getTraffic().unanswered.empty();
        // Any unrest starts the half second anew, and so does having no scene. A screen that keeps
        // the touches off counts as calm after 10 seconds, so it settles after about 10.5.
        calm = m_hadTraffic || isDeaf || !scene || scene->isTransition() ? 0 : calm + interval();
    }
}

void Driver::frames(int count) {
    for (int i = 0; i < count; ++i)
        frame(interval());
}

void Driver::runFor(double seconds) {
    const Stopwatch watch;
    for (long frame = 1; frame <= std::lround(seconds / interval()); ++frame) {
        frames();
        // Another process's server, and with it the game's clock, goes by the real time.
        const std::chrono::duration<double> due(static_cast<double>(frame) * interval());
        // Frame 30 of 60 a second is due after 0.5 seconds; if 0.3 have passed, this sleeps for
        // 0.2. When the frames are late the time is negative, and the sleep returns at once.
        if (!m_server) std::this_thread::sleep_for(due - watch.passed());
    }
}

void Driver::frame(double seconds) {
    // Both waits come before the clock moves, so however long they take on this machine, the game
    // does not notice.
    finishLoading();
    exchange();
    // Arrivals are noted before the frame, which may use them up. Requests that the frame itself
    // sends are added after it.
    m_hadTraffic = GameNet::instance().getTraffic().hasArrivals;
    m_clock.step(seconds);
    m_meter.timeFrame([&] { m_runFrame(static_cast<float>(seconds)); });
    m_hadTraffic |= std::ranges::any_of(GameNet::instance().getTraffic().unanswered,
                                        [this](int sequence) { return isExpected(sequence); });
}

// --- The server ---

bool Driver::isExpected(int sequence) const {
    // A request that was given up or is held back no longer counts as traffic; otherwise neither
    // `exchange()` nor `settle()` could end while it is open. Only a server in this process can
    // tell what it holds back.
    return !m_givenUp.contains(sequence) && !(m_server && m_server->isWithholding(sequence));
}

void Driver::exchange() {
    const Stopwatch watch;
    while (true) {
        if (m_server) m_server->pump();
        GameNet::Traffic traffic = GameNet::instance().getTraffic();
        // `traffic` is a copy, so the client's own list stays whole.
        std::erase_if(traffic.unanswered, [this](int sequence) { return !isExpected(sequence); });
        // With 7 sent, 2 missed and 4 counted, 1 is due. Below zero, a push thought missed has
        // come after all, and the next line takes it off the missed ones. Past the limit, the same
        // line adds those still due, so the next round finds none.
        const int pushesDue = m_server ? m_server->getPushesSent() - m_pushesMissed - traffic.pushes : 0;
        if (pushesDue < 0 || watch.passed() > kLongestPush) m_pushesMissed += pushesDue;
        if (traffic.unanswered.empty() && pushesDue <= 0) return;
        // What is given up here is no longer expected in the next round, which can then return.
        if (watch.passed() > (m_server ? kLongestLocalReply : kLongestRemoteReply))
            m_givenUp.insert(traffic.unanswered.begin(), traffic.unanswered.end());
        std::this_thread::sleep_for(kNap);
    }
}
