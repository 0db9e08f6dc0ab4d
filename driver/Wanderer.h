#pragma once

#include "Classes/utils/SceneManager.h"
#include "driver/Surroundings.h"
#include "server/Dice.h"

#include <deque>
#include <functional>
#include <json/forwards.h>
#include <map>
#include <set>
#include <string>

class Driver;
struct GuideGesture;

/// A player who tries everything, in no order and without patience: taps, double taps, drags, two fingers,
/// typing, the back key, waits, going to the background. On a fresh game the same seed gives the same play.
///
/// He is curious: he prefers what he has touched least, and the ways that have led him to something new. He
/// mostly does as a guide shows him, and knows how to place an army and where to go on a map.
class Wanderer {
public:
    Wanderer(Driver& driver, unsigned seed);
    Wanderer(const Wanderer&) = delete;
    ~Wanderer();

    /// Throws `StepError`, with the last touches, as soon as the log complains, when touches stay switched
    /// off, and when he finds no way to the camp, to another scene or on through the tutorial. Every touch
    /// goes to the log before it is made, for whoever reads that after a crash.
    void wander(int touches);

    /// Three lines: the number of touches, the scenes and dialogs that he has seen, the commands sent.
    [[nodiscard]] std::string report() const;

private:
    // --- Choosing ---
    void act();
    /// False when there is nothing that he knows how to go on with.
    bool playWell();
    void touchAnything();
    [[nodiscard]] const Spot& choose(const std::vector<Spot>& spots);
    [[nodiscard]] engine::Point placeOn(const Spot& spot);
    [[nodiscard]] engine::Point placeIn(const engine::Rect& rect);
    [[nodiscard]] engine::Point anyPlace();
    /// A control, a widget or a bare place.
    [[nodiscard]] engine::Point anyTarget();

    // --- Doing ---
    void perform(const GuideGesture& gesture);
    void tap(engine::Point place, double heldSeconds = 0);
    void drag(engine::Point from, engine::Point to);
    void touchWithTwo(engine::Point first, engine::Point second);
    void type();
    void pressBack();
    void idle();
    void pass(double seconds);
    /// Mostly until the game takes touches again.
    void letGameAnswer();

    // --- Learning and judging ---
    void note(const std::string& deed);
    void lookAround();
    /// The touches that have brought him here are worth repeating.
    void rememberWay();
    void checkHeadway();
    [[nodiscard]] bool isLost() const;
    [[noreturn]] void fail(const std::string& reason) const;

    Driver& m_driver;
    Dice m_dice;
    std::function<void(int, const Json::Value&)> m_requestSent;  // the hook as it was
    Surroundings m_around;
    int m_touches = 0;
    std::deque<std::string> m_trail;

    /// How often each spot was chosen, by screen and name.
    std::map<std::string, int> m_tries;
    /// The spot of the last touch; empty for none.
    std::string m_chosen;
    /// The last spots that have changed the screen, oldest first.
    std::deque<std::string> m_way;
    /// All that he has seen, and how many screens deep each lay then.
    std::map<std::string, int> m_depths;
    /// Spots that have led back to a screen that lies less deep.
    std::set<std::string> m_exits;
    std::set<int> m_commands;

    // Numbers of touches
    int m_freshUntil = 0;
    int m_lastHomecoming = 0;  // or checkpoint of the tutorial
    int m_lastHeadway = 0;

    // As they were after the last touch
    SceneManager::SceneType m_scene = SceneManager::kNoScene;
    int m_checkPoint = 0;
    bool m_isAtHome = false;

    double m_deafSeconds = 0;
};
