/*
 * Reads the command line and then prints the help, draws the contact sheets or runs a session. The
 * exit status tells success from a failed run or a std::runtime_error, and has a value of its own
 * for a wrong command line.
 */
#include "desktop/CommandLine.h"
#include "desktop/ContactSheets.h"
#include "desktop/DesktopSession.h"
#include "desktop/GameFolders.h"

#include <cstdlib>
#include <iostream>

namespace {

constexpr int kWrongUse = 2;

int drawSheets(const std::string& folder) {
    // Fresh folders keep the drawing clear of a game that holds the user's folder. They must live
    // until the run is over.
    const GameFolders folders(true);
    engine::Host::Options options;
    options.width = ContactSheets::kWidth;
    options.height = ContactSheets::kHeight;
    options.window = options.attended = false;
    return engine::Host::run(std::make_unique<ContactSheets>(folder), options);
}

}  // namespace

int main(int count, char** arguments) try {
    const bool hasDisplay = std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY");
    const CommandLine line = CommandLine::parse({arguments + 1, arguments + count}, hasDisplay);
    // Asked before the error, so "--help --wrong" still prints the help; in "--wrong --help" the
    // walk ends before it reaches --help.
    if (line.help) {
        std::cout << CommandLine::helpText();
        return EXIT_SUCCESS;
    }
    if (!line.error.empty()) {
        std::cerr << line.error << "\n";
        return kWrongUse;
    }
    if (!line.sheetFolder.empty()) return drawSheets(line.sheetFolder);
    return DesktopSession(line).run() ? EXIT_SUCCESS : EXIT_FAILURE;
} catch (const std::runtime_error& error) {
    std::cerr << error.what() << "\n";
    return EXIT_FAILURE;
}
