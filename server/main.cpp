#include "server/LocalServer.h"

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>
#include <string>
#include <string_view>

namespace {

constexpr char kHelp[] =
    "local_server: a game server for this machine alone. Ends with Ctrl-C.\n"
    "\n"
    "  --port N         where it listens (9000; 0 takes any free port)\n"
    "  --players DIR    where it keeps the players' games (./players)\n"
    "  --files DIR      the package whose files clients can fetch\n"
    "  --fault FAULT    lets replies go wrong; can be given several times:\n"
    "                   KIND:AMOUNT:EVERY:COMMAND, where KIND is delay (ms), drop, cut (bytes kept),\n"
    "                   damage (byte number), flood (pushes) or error (code); for each n-th reply, to\n"
    "                   one command or to all\n";

/// A signal that comes just before the wait is noticed after it.
constexpr int kPumpMilliseconds = 250;

volatile std::sig_atomic_t g_isEnding = 0;

struct Arguments {
    LocalServer::Options options{.players = "players", .files = {}, .port = 9000};
    std::vector<Fault> faults;
};

Arguments parse(int count, char** texts) {
    Arguments arguments;
    for (int i = 1; i < count; i += 2) {
        const std::string_view name = texts[i];
        const std::string value = i + 1 < count ? texts[i + 1] : "";
        if (value.empty()) throw std::invalid_argument(kHelp);
        if (name == "--port") {
            arguments.options.port = std::stoi(value);
        } else if (name == "--players") {
            arguments.options.players = value;
        } else if (name == "--files") {
            arguments.options.files = value;
        } else if (const auto fault = Fault::parse(value); name == "--fault" && fault) {
            arguments.faults.push_back(*fault);
        } else {
            throw std::invalid_argument(kHelp);
        }
    }
    return arguments;
}

}  // namespace

int main(int count, char** texts) try {
    const Arguments arguments = parse(count, texts);
    for (const int signal : {SIGINT, SIGTERM, SIGHUP})
        std::signal(signal, [](int) { g_isEnding = 1; });

    LocalServer server(arguments.options);
    server.setFaults(arguments.faults);
    std::printf("server: listens on %s\n", server.getAddress().c_str());
    std::fflush(stdout);
    while (!g_isEnding)
        server.pump(kPumpMilliseconds);
    return EXIT_SUCCESS;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return EXIT_FAILURE;
}
