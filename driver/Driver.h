#pragma once

#include "driver/Meter.h"
#include "driver/Step.h"
#include "engine/base/Geometry.h"

#include <functional>
#include <optional>
#include <set>
#include <string>

class DrivenClock;
class LocalServer;

namespace engine {
class Application;
}

/// Plays a game that has been launched, as a player would: by what is seen, through the real input.
///
/// Between two frames it lets the loader finish and the server answer, while the clock stands. So a reply
/// always comes in the frame after its request, and the same steps give the same game on any machine.
///
/// What cannot be done throws `StepError`. Touches and keys return once the game has settled.
class Driver {
public:
    /// `server` is null when the game plays on one in another process. `runFrame` gets the frame's seconds.
    Driver(DrivenClock& clock, LocalServer* server, std::function<void(float)> runFrame);

    /// Where the step "picture" saves a name; the empty text saves nothing. At first the name as it is, with
    /// ".png" if it lacks that.
    std::function<std::string(const std::string& name)> picturePath = [](const std::string& name) {
        return name.ends_with(".png") ? name : name + ".png";
    };

    /// Who hears of the background; without one, `stayAway` only lets the time pass.
    engine::Application* application = nullptr;

    /// Returns what the step has to print. The error of one that fails names it, and lists the screen.
    std::string play(const Step& step);

    /// The middle of what `View::find` finds, or the place "x,y". What is not there yet gets two seconds.
    [[nodiscard]] engine::Point locate(const std::string& target);
    void tap(engine::Point place, double heldSeconds = 0);
    void drag(engine::Point from, engine::Point to);
    void zoom(float factor);
    void type(const std::string& text);

    /// Up to a minute passes in ordinary frames. Of a longer time, all but the end is one long frame.
    void wait(double seconds);
    /// The game spends this time in the background, without frames. Does not settle.
    void stayAway(double seconds);
    /// Runs frames until for half a second no request was open, no transition ran and touches were delivered.
    /// It does not wait for a reply that the server holds back on purpose.
    void settle();
    /// Frames of the game's interval, without settling: for what has to be seen while it moves.
    void frames(int count = 1);
    /// One frame of any length.
    void frame(double seconds);
    void savePicture(const std::string& file);

private:
    std::string perform(const Step& step);
    void press(const std::string& key);
    void runFor(double seconds);
    /// Returns once the game has all the replies and pushes that it can get without time passing.
    void exchange();
    [[nodiscard]] bool isExpected(int sequence) const;

    DrivenClock& m_clock;
    LocalServer* m_server;
    std::function<void(float)> m_runFrame;
    Meter m_meter;
    /// Requests that were waited for in vain; the game's own time-out will end them.
    std::set<int> m_givenUp;
    /// How many of the server's pushes will never be counted by this client.
    int m_pushesMissed = 0;
    /// The last frame brought replies, or has sent requests that will get one.
    bool m_hadTraffic = false;
};
