/*
 * Turns written steps into Step values. A text is cut at semicolons and line ends; the first word
 * of each piece picks a row of the table of forms, and the rest becomes the subject, which is then
 * checked and split according to its kind. What does not fit is thrown as a StepError that quotes
 * the right usage or lists the known names. Reading a file does the same line by line and adds the
 * place to sources and errors, while the help text is made from the same table.
 */
#include "driver/Step.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string_view>

namespace {

using Kind = Step::Kind;

// In seconds, a little over three years.
constexpr double kLongestWait = 1e8;
// The largest number that fits in 16 bits, 65535.
constexpr double kHighestCommand = 0xffff;

// One row serves the lookup of the first word, the error for a wrong subject and the help. A new
// kind needs a row here, and a case in readSubject if its subject has a form of its own or it
// takes none.
struct Form {
    std::string_view name;
    Kind value;
    std::string_view usage;
    std::string_view meaning;
};
constexpr Form kForms[] = {
    {"tap", Kind::Tap, "tap X", "touches the middle of X"},
    {"hold", Kind::Hold, "hold X", "keeps the finger on it for a second"},
    {"drag", Kind::Drag, "drag X to Y", "moves a finger from one to the other"},
    {"zoom", Kind::Zoom, "zoom FACTOR", "spreads two fingers around the middle of the screen; 0.2 to 5"},
    {"type", Kind::Type, "type TEXT", "into the open edit box"},
    {"key", Kind::Key, "key back|return|backspace", "presses it"},
    {"follow", Kind::Follow, "follow [CHECKPOINT]", "does what the tutorial shows: once, or up to there"},
    {"place", Kind::Place, "place CLASS at COLUMN,ROW",
     "drags a unit from the bar; 0,0 is the lowest in front"},
    {"deploy", Kind::Deploy, "deploy", "places all that the bar has"},
    {"fight", Kind::Fight, "fight", "starts each wave, and watches until the fight is over"},
    {"wait", Kind::Wait, "wait SECONDS", "of the game and the server; an hour passes at once"},
    {"away", Kind::Away, "away SECONDS", "the game goes to the background, and comes back"},
    {"shows", Kind::Shows, "shows X", "fails unless X is there, or comes within two seconds"},
    {"lacks", Kind::Lacks, "lacks X", "fails if X is there"},
    {"served", Kind::Served, "served COMMAND",
     "fails unless the server has done it since this was last asked"},
    {"become", Kind::Become, "become PLAYER", "the server gives the player a prepared one's game anew"},
    {"set", Kind::Set, "set FIELD to JSON",
     "the server changes a field of the player's file, such as hero.eng"},
    {"advice", Kind::Advice, "advice on|off", "whether the landlady may interrupt the steps from here on"},
    {"measure", Kind::Measure, "measure", "prints the slowest frame since the last time, and the memory"},
    {"list", Kind::List, "list", "prints what is visible, topmost first"},
    {"picture", Kind::Picture, "picture FILE", "saves the screen as PNG"},
    {"scene", Kind::Scene, "scene NAME[,TRANSITION]", "opens a scene without the way there"},
    {"map", Kind::Map, "map NUMBER[,elite]", "enters an open map without the way there; from 0"},
    {"visit", Kind::Visit, "visit OBJECT", "walks to a door, pickup_key, organ ... of the map; taps a creep"},
    {"clear", Kind::Clear, "clear", "beats all enemies of the map, opens its ways and takes what lies there"},
    {"wander", Kind::Wander, "wander COUNT SEED", "so many random touches; fails at a fault or a dead end"},
};

// A row for lookUp, which needs a member called `name` and returns the whole row.
template <class Value>
struct Named {
    std::string_view name;
    Value value;
};
constexpr Named<SceneManager::SceneType> kScenes[] = {
    {"login", SceneManager::kLogin},   {"hero_choose", SceneManager::kHeroChoose},
    {"camp", SceneManager::kCamp},     {"world_map", SceneManager::kWorldMap},
    {"map", SceneManager::kMap},       {"fight", SceneManager::kFight},
    {"replay", SceneManager::kReplay}, {"set_layout", SceneManager::kSetLayout},
    {"story", SceneManager::kStory},   {"mystery", SceneManager::kMystery},
};
constexpr Named<SceneManager::TransitionType> kTransitions[] = {
    {"replace", SceneManager::kReplace},
    {"common", SceneManager::kCommon},
    {"air_ship", SceneManager::kAirShip},
    {"flash", SceneManager::kFlash},
    {"battle_switch", SceneManager::kBattleSwitch},
    {"move", SceneManager::kMove},
};

// Compares exactly, case included, and returns a reference into the table. The names are gathered
// on the way just for the error, so an unknown word is answered with all that would be right.
template <class Row, std::size_t count>
const Row& lookUp(const Row (&rows)[count], std::string_view name, const char* what) {
    std::string names;
    for (const Row& row : rows) {
        if (row.name == name) return row;
        names += (names.empty() ? "" : ", ") + std::string(row.name);
    }
    throw StepError("\"" + std::string(name) + "\" is no " + what + "; there are " + names);
}

std::string trimmed(const std::string& text) {
    // The carriage return is among the blanks so that files with Windows line ends can be read. "
    // tap X " has its first letter at 2 and its last at 6, so 5 characters are kept.
    const std::size_t first = text.find_first_not_of(" \t\r");
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(" \t\r") + 1 - first);
}

bool readAmount(Step& step, double least, double most) {
    char* end = nullptr;
    step.amount = std::strtod(step.subject.c_str(), &end);
    // The number must use up the whole subject, so "5s" fails at the "s". An empty one would pass
    // as 0, which is why readSubject turns those away beforehand. NaN fails both comparisons.
    return *end == '\0' && step.amount >= least && step.amount <= most;
}

/// False when the subject does not suit the kind.
bool readSubject(Step& step) {
    const bool takesNone = step.kind == Kind::List || step.kind == Kind::Measure ||
                           step.kind == Kind::Deploy || step.kind == Kind::Fight || step.kind == Kind::Clear;
    // Without a subject a step is right if its kind takes none, or if it is "follow", which can do
    // with or without.
    if (step.subject.empty()) return takesNone || step.kind == Kind::Follow;
    switch (step.kind) {
        case Kind::Place: {
            // "pikeman_none at 0,2" leaves the class as the subject and gives column 0 and row 2.
            const std::size_t at = step.subject.find(" at ");
            if (at == std::string::npos) return false;
            const std::string cell = step.subject.substr(at + 4);
            step.subject = trimmed(step.subject.substr(0, at));
            char more = 0;
            // Two numbers must be read and nothing after them. In "0,123" the row takes "12" and
            // the "3" goes to `more`, which makes three and is refused.
            return std::sscanf(cell.c_str(), "%2d,%2d%c", &step.column, &step.row, &more) == 2;
        }
        case Kind::Set:
        case Kind::Drag: {
            // The last " to " parts the two, so "a to b to c" has the subject "a to b" and the
            // destination "c".
            const std::size_t to = step.subject.rfind(" to ");
            if (to == std::string::npos) return false;
            step.destination = trimmed(step.subject.substr(to + 4));
            step.subject = trimmed(step.subject.substr(0, to));
            return true;
        }
        case Kind::Scene: {
            const std::size_t comma = step.subject.find(',');
            // Without a comma the whole subject is the name and the transition keeps its default.
            // An unknown name does not return false: lookUp throws an error of its own, which
            // lists the names.
            step.scene = lookUp(kScenes, step.subject.substr(0, comma), "scene").value;
            if (comma != std::string::npos)
                step.transition = lookUp(kTransitions, step.subject.substr(comma + 1), "transition").value;
            return true;
        }
        case Kind::Key:
            return step.subject == "back" || step.subject == "return" || step.subject == "backspace";
        case Kind::Wander: {
            int touches = 0;
            char more = 0;
            // Nine digits fit both an int and an unsigned, so nothing overflows. A tenth digit
            // ends up where the blank or in `more`, and the step is refused.
            const bool isRead =
                std::sscanf(step.subject.c_str(), "%9d %9u%c", &touches, &step.seed, &more) == 2;
            step.amount = touches;
            return isRead && touches >= 0;
        }
        case Kind::Wait:
        case Kind::Away:
            return readAmount(step, 0, kLongestWait);
        case Kind::Advice:
            return step.subject == "on" || step.subject == "off";
        case Kind::Served:
            return readAmount(step, 1, kHighestCommand);
        case Kind::Zoom:
            return readAmount(step, 0.2, 5);
        default:
            // Kinds without a case take their subject as it is, and those that take none refuse
            // it, such as "deploy now".
            return !takesNone;
    }
}

Step parseOne(const std::string& source) {
    // A step of one word has no blank; the position is then cut down to the length, so that the
    // second substr gives an empty subject instead of throwing.
    const std::size_t blank = std::min(source.find_first_of(" \t"), source.size());
    const Form& form = lookUp(kForms, source.substr(0, blank), "step");
    Step step;
    step.kind = form.value;
    step.source = source;
    step.subject = trimmed(source.substr(blank));
    // The kind and the trimmed subject must be set by now, as readSubject goes by the one and
    // rewrites the other. The source stays whole for messages.
    if (!readSubject(step)) {
        throw StepError("\"" + source + "\" should be \"" + std::string(form.usage) + "\" (" +
                        std::string(form.meaning) + ")");
    }
    return step;
}

}  // namespace

std::vector<Step> Step::parse(const std::string& steps) {
    std::vector<Step> all;
    for (std::size_t at = 0; at < steps.size();) {
        // The last step has no separator after it and ends with the text. Empty pieces, as in
        // "list;;fight" or after a final semicolon, are skipped.
        const std::size_t end = std::min(steps.find_first_of(";\n", at), steps.size());
        const std::string source = trimmed(steps.substr(at, end - at));
        if (!source.empty()) all.push_back(parseOne(source));
        at = end + 1;
    }
    return all;
}

std::vector<Step> Step::read(const std::string& file) {
    std::ifstream lines(file);
    if (!lines) throw StepError("\"" + file + "\" cannot be read");
    std::vector<Step> all;
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        // Counted before comments are skipped, so the number is that of the line in the file.
        const std::string place =
            std::filesystem::path(file).filename().string() + ":" + std::to_string(++number) + ": ";
        if (line.starts_with('#')) continue;
        try {
            // A line may hold several steps; each gets the same prefix, such as "camp.txt:3: ".
            for (Step& step : parse(line)) {
                step.source.insert(0, place);
                all.push_back(std::move(step));
            }
        } catch (const StepError& error) {
            throw StepError(place + error.what());
        }
    }
    return all;
}

std::string Step::help() {
    std::string lines;
    for (const Form& form : kForms) {
        std::string usage(form.usage);
        // Pads the usage so that the meanings line up. A usage of more than 28 characters would be
        // cut off here.
        usage.resize(28, ' ');
        lines += "  " + usage + std::string(form.meaning) + "\n";
    }
    return lines;
}
