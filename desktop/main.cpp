#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/GameApplication.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "desktop/CommandLine.h"
#include "desktop/ContactSheets.h"
#include "desktop/JavaShell.h"
#include "engine/data/Files.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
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

/// The game inside the shell that this program is for it.
class DesktopGame : public GameApplication {
    bool applicationDidFinishLaunching() override {
        provideJavaShell();
        return GameApplication::applicationDidFinishLaunching();
    }
};

void open(const CommandLine::SceneChange& change) {
    // What all screens share; on the usual way it is loaded at the login.
    ResourceLoader::sharedLoader()->loadGroup(MyScene::kResource_Common);
    if (change.transition == SceneManager::kFlash) {
        SharedMapManager::sharedManager().putValue(SPara::kX, 480.0f);
        SharedMapManager::sharedManager().putValue(SPara::kY, 320.0f);
    }
    SceneManager::sharedManager().runScene(change.scene, change.transition);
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
    for (const CommandLine::SceneChange& change : line.scenes)
        line.options.input.emplace(change.frame, [change](engine::InputQueue&) { open(change); });
    return engine::Host::run(std::make_unique<DesktopGame>(), line.options);
}
