#include "desktop/CommandLine.h"
#include "desktop/ContactSheets.h"
#include "engine/data/Files.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <FirstScreen.h>
#include <iostream>

namespace {

/// A folder that belongs to this user: the environment's, or one in their home.
std::string userFolder(const char* variable, const char* inHome) {
    const char* set = std::getenv(variable);
    const char* home = std::getenv("HOME");
    const std::string base = set && *set ? set : std::string(home ? home : ".") + inHome;
    return base + "/brackenfray";
}

void findFolders() {
    const std::filesystem::path program = std::filesystem::read_symlink("/proc/self/exe");
    engine::Files::setPackagePath(program.parent_path().parent_path() / "package");

    const std::string saved = userFolder("XDG_DATA_HOME", "/.local/share");
    std::error_code failed;
    std::filesystem::create_directories(saved, failed);
    if (failed) std::cerr << saved << ": " << failed.message() << "\n";
    engine::Files::setWritablePath(saved);
}

}  // namespace

int main(int count, char** arguments) {
    const bool hasDisplay = std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY");
    CommandLine line = CommandLine::parse({arguments + 1, arguments + count}, hasDisplay);
    if (line.help) {
        std::cout << CommandLine::helpText();
        return 0;
    }
    if (!line.error.empty()) {
        std::cerr << line.error << "\nbrackenfray --help lists what there is.\n";
        return 2;
    }
    findFolders();
    if (!line.sheetFolder.empty()) {
        line.options.window = false;
        line.options.width = ContactSheets::kWidth;
        line.options.height = ContactSheets::kHeight;
        return engine::Host::run(std::make_unique<ContactSheets>(line.sheetFolder), line.options);
    }
    line.options.title = "Bracken Fray";
    line.options.keyFile = userFolder("XDG_CONFIG_HOME", "/.config") + "/key";
    return engine::Host::run(std::make_unique<FirstApplication>(), line.options);
}
