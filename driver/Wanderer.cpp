/*
 * Plays the game by throws of seeded dice and stops with an error once the game complains or leads
 * nowhere. In each turn `wander` acts, lets frames pass and looks at the screen again; a change is
 * then credited to the spot in `m_chosen`, if there is one. What is learned steers later choices:
 * `m_tries` makes worn spots less likely, `m_way` holds the spots that earn a try back when a new
 * screen or command turns up, and `m_exits` favours ways out of screens he knows well. The
 * constructor hooks into the shared `GameNet`, and the destructor undoes that.
 */
#include "driver/Wanderer.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "driver/CampWalk.h"
#include "driver/Driver.h"
#include "driver/Explorer.h"
#include "driver/FollowGuide.h"
#include "driver/LogWatch.h"
#include "driver/PlayFight.h"
#include "driver/View.h"
#include "engine/base/Log.h"
#include "engine/input/InputQueue.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "guidance/GuideTarget.h"
#include "net/GameNet.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace {

using engine::Director;
using engine::Point;

// Seconds of the game. Frames are mostly as long as a slow phone's, since each costs the same.
constexpr double kShortFrame = 1.0 / 30;
constexpr double kLongFrame = 0.2;
/// Longer than a request, a silent login and a transition take when all of them time out.
constexpr double kLongestDeafness = 180;
// Those above 5 are spent in the background, see `idle`. The last is 25 hours, so that a whole day
// goes by.
constexpr std::array kPauses{1.0, 2.0, 5.0, 20.0, 600.0, 7200.0, 90'000.0};

// Touches
/// Away from the camp for so long, he mostly looks for the way home.
constexpr int kLongestOuting = 150;
/// So many without headway are a dead end.
constexpr int kLongestSearch = 1000;
/// The back key leads out of any dead end, by the title screen, so he uses it only where things still move.
constexpr int kFreshScreen = 8;
constexpr std::size_t kTrailLength = 25;
// A new find rewards at most this many of the spots that came before it.
constexpr std::size_t kWayLength = 6;

// Besides plain words there are a number beyond 64 bits, mere blanks, placeholders of several
// kinds, and a byte that cannot occur in UTF-8.
constexpr std::array kTexts{
    "Fern",
    "Rowan",
    "WELCOME",
    "secret12",
    "fern@example.org",
    "7",
    "-99999999999999999999",
    "   ",
    "蕨原之争的营地",
    "%s%n%d $0 $9 {0} \\ \" ' <b>&",
    "🙂é\xFF",
    "A text that is a good deal longer than any box of the game expects it to be, and then goes on a little",
};

engine::InputQueue& input() {
    return Director::shared().getInput();
}

// The scene is checked for null first, as the question about the transition needs one.
bool isDeaf() {
    const engine::Scene* scene = Director::shared().getRunningScene();
    return !scene || scene->isTransition() || !Director::shared().getTouchDispatcher().isDelivering();
}

bool isIn(SceneManager::SceneType scene) {
    return SceneManager::sharedManager().getCurrentSceneType() == scene;
}

std::string textOf(Point place) {
    return std::to_string(std::lround(place.x)) + "," + std::to_string(std::lround(place.y));
}

}  // namespace

// The old hook is copied before the new one takes its place, and it is still called for every
// request. The lambda holds `this`, so the object must stay where it is until it is destroyed.
// Only the first request with a given command rewards the way.
Wanderer::Wanderer(Driver& driver, unsigned seed)
    : m_driver(driver), m_dice(seed), m_requestSent(GameNet::instance().hooks().requestSent) {
    GameNet::instance().hooks().requestSent = [this](int command, const Json::Value& body) {
        if (m_commands.insert(command).second) rememberWay();
        m_requestSent(command, body);
    };
}

Wanderer::~Wanderer() {
    // Puts back what the constructor found, so several wanderers would have to end in the reverse
    // order of their making.
    GameNet::instance().hooks().requestSent = m_requestSent;
}

// The number is a total for this object, not for the call: after `wander(100)`, `wander(150)`
// makes 50 more touches. The look at the start gives later ones a screen to compare with.
void Wanderer::wander(int touches) {
    lookAround();
    while (m_touches < touches) {
        ++m_touches;
        // A guide's gesture, typing or the back key choose no spot, and the one from the turn
        // before must not get the credit for them.
        m_chosen.clear();
        if (m_dice.chance(3)) idle();
        act();
        // The order matters: the effect of a touch shows only after some frames, and
        // `checkHeadway` judges by the newest look.
        letGameAnswer();
        lookAround();
        checkHeadway();
    }
}

std::string Wanderer::report() const {
    std::string text = "touches: " + std::to_string(m_touches) + "\nscreens:";
    // Both lists come from sorted containers, so they follow names and numbers, not the order of
    // discovery.
    for (const auto& [screen, depth] : m_depths)
        text += " " + screen;
    text += "\ncommands:";
    for (const int command : m_commands)
        text += " " + std::to_string(command);
    return text + "\n";
}

// --- Choosing ---

void Wanderer::act() {
    // In the other 15 of 100 cases he goes on as if no text box were open.
    if (Director::shared().getKeyDispatcher().getTextDelegate() && m_dice.chance(85)) return type();
    if (m_around.hasMessageBox && isIn(SceneManager::kLogin)) {
        const View view = View::look();
        const Sight* cancel = view.find("str_confirm_to_quit") ? view.find("cancel") : nullptr;
        if (cancel) return tap(cancel->middle());  // anything else might end the program
    }
    if (!playWell()) touchAnything();
}

// A guide's gesture is followed in 75 of 100 cases. Without one, and with neither dialog nor
// message box in front, he takes the next step on the map or in placing an army in 65, but in only
// 20 when he is lost, which leaves more room for chance.
bool Wanderer::playWell() {
    GuideGesture gesture = findShownGesture();
    int percent = 75;
    if (gesture.kind == GuideGesture::kNone && m_around.dialog.empty() && !m_around.hasMessageBox) {
        if (isFightRunning() && m_dice.chance(60)) {
            note("wait 3");
            pass(3);
            // Returning false lets `touchAnything` follow in the same turn, so its spots must be
            // those that are there after the wait.
            lookAround();
            return false;
        }
        gesture = isIn(SceneManager::kMap) ? findNextOnMap() : findNextDeployment();
        percent = isLost() ? 20 : 65;
    }
    if (gesture.kind == GuideGesture::kNone || !m_dice.chance(percent)) return false;
    perform(gesture);
    return true;
}

void Wanderer::touchAnything() {
    // One lot decides between all deeds, so the limits add up: about 78 of 100 are taps, 2 are
    // held for a second, 7 are double taps, 3 use two fingers and 10 are drags. The back key takes
    // its share from the taps.
    const int lot = m_dice.below(100);
    if (lot < 1 && m_touches < m_freshUntil && !isLost()) return pressBack();
    // Drawn only once the back key is ruled out, because choosing a spot already counts as a try.
    const Point place = anyTarget();
    if (lot < 78) return tap(place);
    if (lot < 80) return tap(place, 1);
    if (lot < 87) {
        tap(place);
        // 0 to 3 short frames, so at most a tenth of a second.
        pass(m_dice.below(4) * kShortFrame);
        return tap(place);
    }
    if (lot < 90) return touchWithTwo(place, anyTarget());
    drag(place, anyPlace());
}

Point Wanderer::anyTarget() {
    const int lot = m_dice.below(100);
    // Without controls the lot falls through to the widgets, and without those to a bare place, so
    // `choose` never gets an empty list, in which it could find no least value.
    if (lot < 82 && !m_around.controls.empty()) return placeOn(choose(m_around.controls));
    if (lot < 95 && !m_around.widgets.empty()) return placeOn(choose(m_around.widgets));
    return anyPlace();
}

// Draws a spot by weight and books the try at once. Spots of the same name share one count. While
// he is lost, the key begins with the touch of the last homecoming, so this search has its own
// counts and its own exits.
const Spot& Wanderer::choose(const std::vector<Spot>& spots) {
    // A search for the way home begins with a clean slate, so that all gets its turn.
    const std::string screen = (isLost() ? std::to_string(m_lastHomecoming) : "") + m_around.screen() +
                               (m_around.hasMessageBox ? " box: " : ": ");
    std::vector<int> tries;
    for (const Spot& spot : spots)
        tries.push_back(m_tries[screen + spot.name]);
    const int least = std::ranges::min(tries);

    constexpr int kFullWeight = 1000;
    std::vector<int> sums;
    int sum = 0;
    for (std::size_t i = 0; i < spots.size(); ++i) {
        // Only the lead over the least tried spot counts: 2, 3 and 5 tries give weights of 1000,
        // 250 and 62. The limit of 6 leaves at least 1000 / 49 = 20, so no spot is ever ruled out.
        // If the second is an exit, it gains 2 * 1000, since even the least tried has had 2 tries.
        const int ahead = 1 + std::min(tries[i] - least, 6);
        // The better he knows a screen, the sooner he leaves it.
        const int wishToLeave =
            m_exits.contains(screen + spots[i].name) ? std::min(least, 3) * kFullWeight : 0;
        sums.push_back(sum += kFullWeight / (ahead * ahead) + wishToLeave);
    }
    // The sums are running totals, without an exit 1000, 1250 and 1312 in that example. The first
    // total above the roll wins, so 999 falls to the first spot and 1000 to the second.
    const Spot& spot = spots[std::ranges::upper_bound(sums, m_dice.below(sum)) - sums.begin()];
    m_chosen = screen + spot.name;
    ++m_tries[m_chosen];
    return spot;
}

Point Wanderer::placeOn(const Spot& spot) {
    if (spot.building.empty()) return placeIn(spot.rect);
    // Nobody can scroll while a guide holds the screen.
    if (!isDeaf() && findShownGesture().kind == GuideGesture::kNone) scrollToBuilding(spot.building);
    // Scrolling has moved the building, so the rectangle from the last look no longer holds and
    // its name is looked up again.
    const View view = View::look();
    const Sight* building = view.find(spot.building);
    return building ? placeIn(building->rect) : anyPlace();
}

Point Wanderer::placeIn(const engine::Rect& rect) {
    if (m_dice.chance(70)) return middleOf(rect);
    // From 0 to 0.99, so the place stays short of the far edges.
    const auto share = [this] { return static_cast<float>(m_dice.below(100)) / 100; };
    return {rect.minX() + rect.size.width * share(), rect.minY() + rect.size.height * share()};
}

Point Wanderer::anyPlace() {
    const engine::Size screen = Director::shared().getWindowSize();
    return {static_cast<float>(m_dice.below(static_cast<int>(screen.width))),
            static_cast<float>(m_dice.below(static_cast<int>(screen.height)))};
}

// --- Doing ---

void Wanderer::perform(const GuideGesture& gesture) {
    gesture.kind == GuideGesture::kDrag ? drag(gesture.from, gesture.to) : tap(gesture.from);
}

void Wanderer::tap(Point place, double heldSeconds) {
    note((heldSeconds > 0 ? "hold " : "tap ") + textOf(place));
    input().fingerDown(0, place);
    // Half of the plain taps go down and up without a frame in between, the others last one short
    // frame.
    if (heldSeconds > 0 || m_dice.chance(50)) pass(std::max(heldSeconds, kShortFrame));
    input().fingerUp(0, place);
}

void Wanderer::drag(Point from, Point to) {
    constexpr int kMoves = 3;
    note("drag " + textOf(from) + " to " + textOf(to));
    input().fingerDown(0, from);
    // From x = 0 to 300 the finger moves to 100, 200 and 300, with a frame before each. These
    // frames bypass `pass`, so they do not count towards the time without touches.
    for (int i = 1; i <= kMoves; ++i) {
        m_driver.frame(kLongFrame / 2);
        input().fingerMoved(0, from + (to - from) * (static_cast<float>(i) / kMoves));
    }
    m_driver.frame(kShortFrame);
    input().fingerUp(0, to);
}

void Wanderer::touchWithTwo(Point first, Point second) {
    const Point end = m_dice.chance(50) ? second : anyPlace();
    note("one finger on " + textOf(first) + ", another from " + textOf(second) + " to " + textOf(end));
    input().fingerDown(0, first);
    input().fingerDown(1, second);
    pass(kShortFrame);
    input().fingerMoved(1, end);
    // The first finger leaves while the second is still down, so the two touches overlap without
    // one enclosing the other.
    input().fingerUp(0, first);
    if (m_dice.chance(50)) pass(kLongFrame);
    input().fingerUp(1, end);
}

void Wanderer::type() {
    const std::string text = m_dice.pick(kTexts);
    const bool clears = m_dice.chance(50);
    const bool returns = m_dice.chance(80);
    note((clears ? "clear the box; type " : "type ") + text + (returns ? "; key return" : ""));
    for (int i = 0; clears && i < 40; ++i)
        input().backspace();
    input().text(text);
    if (returns) input().returnKey();
}

void Wanderer::pressBack() {
    note("key back");
    input().back();
    pass(2 * kLongFrame);
}

void Wanderer::idle() {
    const double seconds = m_dice.pick(kPauses);
    // Long pauses always lead to the background, those up to 5 seconds in 30 of 100 cases.
    if (seconds > 5 || m_dice.chance(30)) {
        note("away " + std::to_string(std::lround(seconds)));
        m_driver.stayAway(seconds);
        pass(kShortFrame);
    } else {
        note("wait " + std::to_string(std::lround(seconds)));
        pass(seconds);
    }
    // The screen may have changed during the pause. `m_chosen` is still empty here, so no spot is
    // credited with that.
    lookAround();
}

void Wanderer::pass(double seconds) {
    // 0.5 seconds become frames of 0.2, 0.2 and 0.1. The limit of half a short frame drops the
    // tiny rest that rounding may leave, and for 0 seconds no frame is made.
    for (; seconds > kShortFrame / 2; seconds -= kLongFrame) {
        const double length = std::min(seconds, kLongFrame);
        m_driver.frame(length);
        // The sum lives on from call to call and starts again with the first frame after which
        // touches are taken.
        m_deafSeconds = isDeaf() ? m_deafSeconds + length : 0;
        if (m_deafSeconds > kLongestDeafness) fail("the game takes no touches any more");
    }
}

void Wanderer::letGameAnswer() {
    // Now and then he does not wait for an answer and touches again after 1 to 3 short frames.
    if (m_dice.chance(12)) return pass((1 + m_dice.below(3)) * kShortFrame);
    pass(3 * kLongFrame);
    // The 3 percent let him touch also while the game is deaf. Should it stay so, `pass` ends the
    // play.
    while (isDeaf() && m_dice.chance(97))
        pass(kLongFrame);
}

// --- Learning and judging ---

void Wanderer::note(const std::string& deed) {
    const std::string line = "touch " + std::to_string(m_touches) + ": " + deed + " (" +
                             (m_chosen.empty() ? m_around.screen() : m_chosen) + ")";
    // The line goes in as an argument, not as the format, since a typed text may itself hold "%n".
    engine::Log::line("%s", line.c_str());
    m_trail.push_back(line);
    if (m_trail.size() > kTrailLength) m_trail.pop_front();
}

void Wanderer::lookAround() {
    // Comes before the new look, so that the error names the screen on which the last touch was
    // made.
    for (const std::string& complaint : LogWatch::takeCurrentComplaints())
        fail("the log says: " + complaint);
    const std::string before = m_around.screen();
    m_around = Surroundings::look();
    if (m_around.screen() == before) return;
    if (!before.empty()) m_freshUntil = m_touches + kFreshScreen;
    const int depth = before.empty() ? 0 : m_depths[before];
    // Has to be asked before the loop below, which enters the screen.
    const bool isNew = !m_depths.contains(m_around.screen());
    // The first depth stays for good. If the camp has 1, a dialog opened from it gets 2; on the
    // way back 1 is less than 2, so the spot that closed the dialog becomes an exit.
    for (const std::string& screen : m_around.screens)
        m_depths.try_emplace(screen, depth + 1);
    if (!m_chosen.empty()) {
        m_way.push_back(m_chosen);
        if (m_depths[m_around.screen()] < depth) m_exits.insert(m_chosen);
    }
    if (m_way.size() > kWayLength) m_way.pop_front();
    if (isNew) rememberWay();
}

// One try less can matter much: where the least is 2, a spot with 3 tries rises from a weight of
// 250 to 1000. A spot that is twice in the way gains twice.
void Wanderer::rememberWay() {
    for (const std::string& spot : m_way)
        m_tries[spot] = std::max(m_tries[spot] - 1, 0);
}

void Wanderer::checkHeadway() {
    // To come home counts, not to be there: the camp itself may be what is stuck.
    const bool isAtHome = isIn(SceneManager::kCamp) && m_around.dialog.empty();
    const int checkPoint = DataManager::SharedManager().getUserAccount().getTutorialFlag();
    if ((isAtHome && !m_isAtHome) || checkPoint > m_checkPoint) m_lastHomecoming = m_touches;
    // A long stay on a map is no dead end while its fights come and go.
    const SceneManager::SceneType scene = SceneManager::sharedManager().getCurrentSceneType();
    // The exchange stands first so that the new scene is stored whatever the other condition says.
    if (std::exchange(m_scene, scene) != scene || m_lastHomecoming == m_touches) m_lastHeadway = m_touches;
    // At home a new way begins, so later finds do not reward what he touched on an earlier outing.
    if (isAtHome) m_way.clear();
    m_isAtHome = isAtHome;
    m_checkPoint = checkPoint;
    if (m_touches - m_lastHeadway > kLongestSearch)
        fail("nothing has led on since touch " + std::to_string(m_lastHeadway));
}

// A long stay in the camp counts too, as only an arrival there or a new checkpoint moves
// `m_lastHomecoming`.
bool Wanderer::isLost() const {
    return m_touches - m_lastHomecoming > kLongestOuting;
}

void Wanderer::fail(const std::string& reason) const {
    std::string text = reason + "\nThe last touches:\n";
    for (const std::string& line : m_trail)
        text += "  " + line + "\n";
    throw StepError(text + "That was in " + m_around.screen());
}
