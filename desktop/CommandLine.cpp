#include "desktop/CommandLine.h"

#include "engine/input/InputQueue.h"

#include <algorithm>
#include <cstdio>
#include <string_view>

namespace {

using engine::InputQueue;
using engine::Point;

constexpr int kDragFrames = 10;

/// Reads the whole text in scanf's form; `count` is how many numbers that takes.
template <class... Numbers>
bool scan(const std::string& text, const char* form, Numbers*... numbers) {
    int end = 0;
    return std::sscanf(text.c_str(), form, numbers..., &end) == sizeof...(numbers) &&
           end == static_cast<int>(text.size());
}

void tap(engine::Host::Options& options, int frame, Point place) {
    options.input.emplace(frame, [place](InputQueue& input) { input.fingerDown(0, place); });
    options.input.emplace(frame + 1, [place](InputQueue& input) { input.fingerUp(0, place); });
}

void drag(engine::Host::Options& options, int frame, Point from, Point to) {
    options.input.emplace(frame, [from](InputQueue& input) { input.fingerDown(0, from); });
    for (int i = 1; i <= kDragFrames; ++i) {
        const Point place = from + (to - from) * (static_cast<float>(i) / kDragFrames);
        options.input.emplace(frame + i, [place](InputQueue& input) { input.fingerMoved(0, place); });
    }
    options.input.emplace(frame + kDragFrames + 1, [to](InputQueue& input) { input.fingerUp(0, to); });
}

/// Takes "WHAT@FRAME" apart; false without a frame.
bool splitFrame(std::string& text, int& frame) {
    const std::size_t at = text.rfind('@');
    if (at == std::string::npos || !scan(text.substr(at + 1), "%d%n", &frame) || frame < 1) return false;
    text.erase(at);
    return true;
}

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

template <class Value, std::size_t count>
bool find(const Named<Value> (&names)[count], std::string_view name, Value& value) {
    const auto* found = std::find_if(std::begin(names), std::end(names),
                                     [name](const auto& each) { return each.name == name; });
    if (found == std::end(names)) return false;
    value = found->value;
    return true;
}

/// "SCENE" or "SCENE,TRANSITION".
bool takeScene(CommandLine& line, int frame, const std::string& value) {
    CommandLine::SceneChange change{frame, SceneManager::kNoScene, SceneManager::kCommon};
    const std::size_t comma = value.find(',');
    if (!find(kScenes, value.substr(0, comma), change.scene)) return false;
    if (comma != std::string::npos && !find(kTransitions, value.substr(comma + 1), change.transition))
        return false;
    line.scenes.push_back(change);
    return true;
}

/// Takes one option with its value; false when the value is wrong or there is no such option.
bool take(CommandLine& line, const std::string& name, std::string value) {
    engine::Host::Options& options = line.options;
    if (name == "--frames") return scan(value, "%d%n", &options.frames) && options.frames > 0;
    if (name == "--size") {
        return scan(value, "%dx%d%n", &options.width, &options.height) && options.width > 0 &&
               options.height > 0;
    }
    if (name == "--picture") {
        options.picture = value;
        return !value.empty();
    }
    int frame = 0;
    if (!splitFrame(value, frame)) return false;
    Point from, to;
    if (name == "--tap") {
        if (!scan(value, "%f,%f%n", &from.x, &from.y)) return false;
        tap(options, frame, from);
    } else if (name == "--drag") {
        if (!scan(value, "%f,%f-%f,%f%n", &from.x, &from.y, &to.x, &to.y)) return false;
        drag(options, frame, from, to);
    } else if (name == "--scene") {
        return takeScene(line, frame, value);
    } else if (name == "--type") {
        options.input.emplace(frame, [value](InputQueue& input) { input.text(value); });
    } else if (name == "--key") {
        if (value == "back") {
            options.input.emplace(frame, [](InputQueue& input) { input.back(); });
        } else if (value == "return") {
            options.input.emplace(frame, [](InputQueue& input) { input.returnKey(); });
        } else {
            return false;
        }
    } else {
        return false;
    }
    return true;
}

}  // namespace

CommandLine CommandLine::parse(const std::vector<std::string>& arguments, bool hasDisplay) {
    CommandLine line;
    line.options.window = hasDisplay;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        if (name == "--help") {
            line.help = true;
        } else if (name == "--offscreen") {
            line.options.window = false;
        } else if (i + 1 == arguments.size()) {
            line.error = name + ": unknown, or lacks its value";
        } else if (const std::string& value = arguments[++i]; name == "--sheet" && !value.empty()) {
            line.sheetFolder = value;
        } else if (!take(line, name, value)) {
            line.error = name + " " + value + ": not understood";
        }
        if (!line.error.empty()) break;
    }
    return line;
}

const char* CommandLine::helpText() {
    return R"(Bracken Fray on the desktop. Without a display it runs off-screen.

  --offscreen               draw off-screen, also with a display
  --size 1280x720           pixels of the screen; 960x640 otherwise
  --frames 90               end after exactly so many frames
  --picture shot.png        save what the last frame shows
  --sheet FOLDER            draw all skeletons at three moments of each animation, and end

Input, before the frame behind the @. Places are in the game's units, from the lower left corner of a
screen that is 640 high or 960 wide:

  --tap 480,320@60
  --drag 480,100-480,500@60 in 10 frames
  --type "some text"@60     into the open edit box
  --key back@60             or return

  --scene camp@60           open a scene: login, hero_choose, camp, world_map, map, fight, replay, set_layout,
                            story or mystery
  --scene camp,flash@60     the same through one of the transitions common (what it is without a name),
                            air_ship, flash, battle_switch and move, or at once with replace

What the game remembers lies in ~/.local/share/brackenfray (XDG_DATA_HOME moves it).
)";
}
