/*
 * Turns the arguments of the terminal into a CommandLine by way of one table, whose rows hold an
 * option's name, the form of its value, its help text and the function that stores it. takeAll
 * walks the arguments and calls these functions, and the help text is built from the same rows.
 * The first problem ends the walk and comes back as a text in `error`, while what was stored
 * before it stays. Steps are appended in the order of the arguments, so several --do and --play
 * options add up.
 */
#include "desktop/CommandLine.h"

#include "driver/PreparedLogin.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string_view>

namespace {

constexpr int kLargestSide = 8192;

/// Reads the whole text in scanf's form, which ends in "%n".
template <class... Numbers>
bool scan(const std::string& text, const char* form, Numbers*... numbers) {
    // "%n" stores how many characters were read but is not counted by sscanf, so the result must
    // equal the number of targets. Comparing `end` with the size refuses leftover text: "12x" with
    // "%9u%n" converts one number, but `end` is 2 and the size 3.
    int end = 0;
    return std::sscanf(text.c_str(), form, numbers..., &end) == sizeof...(numbers) &&
           end == static_cast<int>(text.size());
}

// Each flag gets its own instance, so the table can hold plain function pointers. The assignment's
// result, true, also says that the value is accepted.
template <bool CommandLine::*flag>
bool takeFlag(CommandLine& line, const std::string& /*value*/) {
    return line.*flag = true;
}

template <std::string CommandLine::*text>
bool takeText(CommandLine& line, const std::string& value) {
    line.*text = value;
    return true;
}

bool takeOffScreen(CommandLine& line, const std::string& /*value*/) {
    // Overrides what parse() has set from the display before it reads the arguments.
    line.options.window = false;
    return true;
}

bool takeSize(CommandLine& line, const std::string& value) {
    int& width = line.options.width;
    int& height = line.options.height;
    // Five digits at most keep each number well inside an int. Both sides must lie between 1 and
    // 8192: "960x640" passes, "960x0" and "9000x100" do not.
    return scan(value, "%5dx%5d%n", &width, &height) && std::min(width, height) > 0 &&
           std::max(width, height) <= kLargestSide;
}

bool takeLanguage(CommandLine& line, const std::string& value) {
    line.language = value;
    return value == "en" || value == "cn" || value == "tw";
}

bool takeServer(CommandLine& line, const std::string& value) {
    line.server = ServerAddr::parse(value);
    // An empty host stands for the game's own server elsewhere, so it cannot pass as a value here.
    return !line.server.host.empty() && line.server.port != 0;
}

bool takePlayer(CommandLine& line, const std::string& value) {
    // A refusal can only come as an exception, since this function returns true; takeAll turns a
    // StepError into its message.
    checkPlayerName(value);
    line.player = value;
    return true;
}

bool takeFaults(CommandLine& line, const std::string& value) {
    // emplace() makes the seed present and gives its address to be filled. A number of ten digits
    // fails, because only nine characters are read and the rest is left over.
    return scan(value, "%9u%n", &line.faults.emplace());
}

bool takeSteps(CommandLine& line, const std::string& value) {
    // Adds no step itself; the session reads standard input after the steps collected here.
    if (value == "-") return line.readsSteps = true;
    std::ranges::move(Step::parse(value), std::back_inserter(line.steps));
    return true;
}

bool takeStepFile(CommandLine& line, const std::string& value) {
    const char* folder = std::getenv("PICTURES");
    for (Step& step : Step::read(value)) {
        if (step.kind == Step::Kind::Picture) {
            // Without the variable PICTURES, the file's picture steps are dropped and its other
            // steps still play.
            if (!folder) continue;
            // Puts the file's stem before the picture's name: with PICTURES=/out, the file
            // tests/tour/a.txt and the subject "map.png" give "/out/a.map.png".
            step.subject = folder / std::filesystem::path(value).stem() += "." + step.subject;
        }
        line.steps.push_back(std::move(step));
    }
    return true;
}

bool takeFrames(CommandLine& line, const std::string& value) {
    // Zero is refused because it already means that the option was not given.
    return scan(value, "%9d%n", &line.frames) && line.frames > 0;
}

// `value` serves twice: the help shows it, and when it is not empty, takeAll uses the next
// argument as the option's value.
struct Option {
    std::string_view name;
    /// What follows it; empty for nothing.
    std::string_view value;
    std::string_view meaning;
    /// False when the value is wrong.
    bool (*take)(CommandLine& line, const std::string& value);
};
// clang-format off
constexpr Option kOptions[] = {
    {"--offscreen", "", "draw off-screen, also with a display; ends after the steps", takeOffScreen},
    {"--size", "WIDTHxHEIGHT", "pixels of the screen; 960x640 otherwise", takeSize},
    {"--language", "en|cn|tw", "instead of the terminal's", takeLanguage},
    {"--server", "HOST:PORT", "play on this server instead of the game's own; its time is the real one", takeServer},
    {"--fresh", "", "a new device and server, gone at the end; off-screen always the same time and chance",
     takeFlag<&CommandLine::fresh>},
    {"--player", "NAME", "log in novice, veteran, a checkpoint (140); with a hero: veteran:magister",
     takePlayer},
    {"--advice", "", "let the landlady's advice interrupt the steps, as it does a player",
     takeFlag<&CommandLine::advice>},
    {"--faults", "SEED", "the game's own server refuses, delays and drops some replies", takeFaults},
    {"--do", "STEPS", "parted by \";\"; with \"-\" from standard input, each line answered at once", takeSteps},
    {"--play", "FILE", "the steps of a file (tests/tour/); its pictures only into the folder $PICTURES", takeStepFile},
    {"--frames", "COUNT", "end so many frames after the steps", takeFrames},
    {"--picture", "FILE", "end after the steps and frames, and save the screen", takeText<&CommandLine::picture>},
    {"--sheet", "FOLDER", "draw all skeletons at three moments of each animation, and end",
     takeText<&CommandLine::sheetFolder>},
    {"--help", "", "this text", takeFlag<&CommandLine::help>},
};
// clang-format on

std::string usageOf(const Option& option) {
    return std::string(option.name) + (option.value.empty() ? "" : " ") + std::string(option.value);
}

/// Returns what is wrong, or the empty text.
std::string takeAll(CommandLine& line, const std::vector<std::string>& arguments) try {
    for (auto each = arguments.begin(); each != arguments.end(); ++each) {
        const Option* option = std::ranges::find(kOptions, *each, &Option::name);
        if (option == std::end(kOptions)) {
            std::string names;
            for (const Option& known : kOptions)
                names += " " + std::string(known.name);
            return "\"" + *each + "\" is no option; there are" + names;
        }
        const bool needsValue = !option->value.empty();
        // Moves on to the next argument only for an option that needs one, whatever that argument
        // looks like: "--player --fresh" hands "--fresh" to takePlayer. At the end of the
        // arguments the value stays empty and is refused below.
        const std::string value = needsValue && each + 1 != arguments.end() ? *++each : "";
        if ((needsValue && value.empty()) || !option->take(line, value))
            return std::string(option->name) + " \"" + value + "\" should be " + usageOf(*option);
    }
    // Checked after the walk, so the order of the two options does not matter. The session makes a
    // server of its own only when the host is empty, and relies on these two refusals.
    if (!line.player.empty() && !line.server.host.empty())
        return "--player needs the game's own server: leave out --server";
    if (line.faults && !line.server.host.empty())
        return "--faults needs the game's own server: leave out --server";
    return "";
} catch (const StepError& error) {
    return error.what();
}

}  // namespace

CommandLine CommandLine::parse(const std::vector<std::string>& arguments, bool hasDisplay) {
    CommandLine line;
    line.options.window = hasDisplay;
    line.error = takeAll(line, arguments);
    // Comes last, because isPlayedByHand() depends on the window, frames, picture and standard
    // input that the arguments may have changed.
    line.options.attended = line.isPlayedByHand();
    return line;
}

bool CommandLine::isLookedAt() const {
    // Steps from standard input are not known beforehand and may ask for a picture, so they count
    // as looked at.
    return options.window || readsSteps || !picture.empty() ||
           std::ranges::find(steps, Step::Kind::Picture, &Step::kind) != steps.end();
}

std::string CommandLine::helpText() {
    std::string text = "Bracken Fray on the desktop. Without a display it runs off-screen.\n\n";
    for (const Option& option : kOptions) {
        std::string usage = usageOf(option);
        // Pads the usage so that the meanings line up, but would also cut one of more than 22
        // characters; "--size WIDTHxHEIGHT" has 19.
        usage.resize(22, ' ');
        text += "  " + usage + std::string(option.meaning) + "\n";
    }
    return text + "\nSteps; the game settles after each:\n\n" + Step::help() + R"(
X is a label's text or a part of it, a text's key (str_confirm), a picture's name, a layout's widget, or x,y in
the game's units from the lower left corner. Of several the topmost is meant; X#2 is the second in reading order.
The status is a failure when a step fails, or the log tells of an assertion or of something missing.

Escape is the back key. Ctrl and a drag zoom.
What the game remembers lies in ~/.local/share/brackenfray, its server's players in brackenfray-server beside it
(XDG_DATA_HOME moves both).
)";
}
