#include "desktop/CommandLine.h"

#include "engine/input/InputQueue.h"

#include <cstdio>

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

/// Takes one option with its value; false when the value is wrong or there is no such option.
bool take(engine::Host::Options& options, const std::string& name, std::string value) {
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
        } else if (!take(line.options, name, value)) {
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

What the game remembers lies in ~/.local/share/brackenfray (XDG_DATA_HOME moves it).
)";
}
