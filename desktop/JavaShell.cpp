#include "desktop/JavaShell.h"

#include "engine/platform/Platform.h"

#include <cstdlib>
#include <string_view>
#include <sys/utsname.h>

namespace {

/// The game's name for the language of the terminal.
std::string terminalLanguage() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* set = std::getenv(variable);
        const std::string_view name = set ? set : "";
        if (name.empty()) continue;
        if (name.starts_with("zh_TW") || name.starts_with("zh_HK")) return "tw";
        return name.starts_with("zh") ? "cn" : "en";
    }
    return "en";
}

std::string systemVersion() {
    utsname system{};
    return uname(&system) == 0 ? system.release : "";
}

}  // namespace

void provideJavaShell(const std::string& language) {
    const auto add = [](const char* name, const std::string& text) {
        engine::Platform::get().addJavaMethod("com.quelvars.brackenfray.AppChannel", name,
                                              "()Ljava/lang/String;",
                                              [text](const auto&) { return engine::JavaValue(text); });
    };
    add("getClientLan", language.empty() ? terminalLanguage() : language);
    add("getDeviceType", "PC");
    add("getDeviceOSVersion", systemVersion());
}
