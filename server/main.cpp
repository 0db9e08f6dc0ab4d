/*
 * Runs the game server from the command line until a signal ends it. The arguments are read first,
 * then the tables are loaded, and only then is the server made, given its seed, time and faults,
 * and pumped in a loop. The signal handler shares nothing with that loop but `g_isEnding`.
 * Exceptions from these steps end in one handler, which prints the message and returns a failure.
 */
#include "Classes/configs/ConfigsManager.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "engine/data/Files.h"
#include "server/LocalServer.h"

#include <charconv>
#include <climits>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>
#include <string>
#include <string_view>

namespace {

// Also the text of the error for an unknown option or one without a value.
constexpr char kHelp[] =
    "local_server: a game server for this machine alone. Ends with Ctrl-C.\n"
    "\n"
    "  --port N         where it listens (9000; 0 takes any free port)\n"
    "  --players DIR    where it keeps the players' games (./players)\n"
    "  --files DIR      the package: its tables, and the files that clients can fetch (the one built with "
    "it)\n"
    "  --seed N         makes what it draws by chance repeatable\n"
    "  --ahead SECONDS  moves its time on; the players' folder remembers that\n"
    "  --fault FAULT    lets replies go wrong; can be given several times:\n"
    "                   KIND:AMOUNT:EVERY:COMMAND, where KIND is delay (ms), drop, cut (bytes kept),\n"
    "                   damage (byte number), flood (pushes) or error (code); for each n-th reply, to\n"
    "                   one command or to all\n";

/// A signal that comes just before the wait is noticed after it.
constexpr int kPumpMilliseconds = 250;

constexpr int kFarthestAhead = 366 * 24 * 3600;

// A signal handler may interrupt the program anywhere, so it does no more than set a flag of this
// type.
volatile std::sig_atomic_t g_isEnding = 0;

struct Arguments {
    LocalServer::Options options{.players = "players", .files = {}, .port = 9000};
    std::optional<unsigned> seed;
    int ahead = 0;
    std::vector<Fault> faults;
};

// The whole text must be a number: "90x" stops before the end. Empty or overflowing text leaves
// `number` at -1, which the range check refuses.
int readNumber(std::string_view name, const std::string& text, int most) {
    int number = -1;
    const char* end = text.data() + text.size();
    if (std::from_chars(text.data(), end, number).ptr == end && number >= 0 && number <= most) return number;
    throw std::invalid_argument(std::string(name) + " takes a number from 0 to " + std::to_string(most));
}

Arguments parse(int count, char** texts) {
    Arguments arguments;
    // Two steps up from the program itself: /a/bin/server looks in /a/package, whatever the
    // working directory is.
    arguments.options.files =
        std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "package";
    for (int i = 1; i < count; i += 2) {
        const std::string_view name = texts[i];
        // Options come in pairs, so a last name without a value gets an empty one and brings up
        // the help.
        const std::string value = i + 1 < count ? texts[i + 1] : "";
        if (value.empty()) throw std::invalid_argument(kHelp);
        if (name == "--port") {
            arguments.options.port = readNumber(name, value, 65535);
        } else if (name == "--seed") {
            arguments.seed = readNumber(name, value, INT_MAX);
        } else if (name == "--ahead") {
            arguments.ahead = readNumber(name, value, kFarthestAhead);
        } else if (name == "--players") {
            arguments.options.players = value;
        } else if (name == "--files") {
            arguments.options.files = value;
        } else if (const auto fault = Fault::parse(value); name == "--fault" && fault) {
            // Each `--fault` adds to the list, while repeating another option replaces its earlier
            // value.
            arguments.faults.push_back(*fault);
        } else {
            throw std::invalid_argument(kHelp);
        }
    }
    return arguments;
}

// The path and the decoder must be set before the tables are loaded through them.
void loadTables(const std::filesystem::path& package) {
    if (!std::filesystem::is_directory(package / "configs"))
        throw std::runtime_error("the game's package is not in " + package.string() + "; --files names it");
    engine::Files::setPackagePath(std::filesystem::absolute(package));
    engine::Files::setDecoder(&MyTeaDecoder::_instance);
    Singleton<ConfigsManager>::sharedInstance().loadPackagedConfig();
}

}  // namespace

int main(int count, char** texts) try {
    const Arguments arguments = parse(count, texts);
    // Set before the slow part, so a signal during loading is remembered and the loop below never
    // starts.
    for (const int signal : {SIGINT, SIGTERM, SIGHUP})
        std::signal(signal, [](int) { g_isEnding = 1; });

    loadTables(arguments.options.files);
    LocalServer server(arguments.options);
    // Asks whether a seed was given, so 0 counts as one.
    if (arguments.seed) server.getWorld().setSeed(*arguments.seed);
    if (arguments.ahead > 0) server.getWorld().moveTime(arguments.ahead);
    server.setFaults(arguments.faults);
    std::printf("server: listens on %s\n", server.getAddress().c_str());
    // Output to a pipe is held back otherwise, and a program that waits for the address would not
    // see it.
    std::fflush(stdout);
    while (!g_isEnding)
        server.pump(kPumpMilliseconds);
    return EXIT_SUCCESS;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return EXIT_FAILURE;
}
