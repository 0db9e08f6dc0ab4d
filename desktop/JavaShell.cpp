/*
 * Registers C++ functions under the names and signatures of AppChannel's Java class, so that the
 * game's calls to its shell are answered in this process. Fixed answers are bound when
 * provideJavaShell() runs, while the device's number, login, logout and purchase are worked out at
 * each call. Login, logout and purchase report back through the exported JNI functions, called
 * directly with null for the first two arguments, before they return.
 */
#include "desktop/JavaShell.h"

#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "engine/data/Files.h"
#include "engine/platform/Platform.h"
#include "login/AppChannel.h"
#include "login/AppChannelExports.h"

#include <cstdlib>
#include <random>
#include <string_view>
#include <sys/utsname.h>

namespace {

using engine::JavaValue;
using Arguments = std::vector<JavaValue>;

/// The game's name for the language of the terminal.
std::string terminalLanguage() {
    // The first variable that is not empty decides, even if it names an unsupported language:
    // "zh_HK" gives "tw", "zh_CN" gives "cn", and "de_DE" gives "en".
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
    // The release is that of the kernel; when uname fails the text is empty.
    return uname(&system) == 0 ? system.release : "";
}

std::int64_t drawNumber() {
    std::random_device random;
    // The range runs from 1 to the largest value, so 0 never comes up and getDeviceId can use it
    // for "no number yet".
    return std::uniform_int_distribution<std::int64_t>(1)(random);
}

/// Drawn once for each installation: it is what makes a device account's name hard to guess.
JavaValue getDeviceId(const Arguments&) {
    const std::string path = FileUtil::getWritablePath() + "device_id";
    // A missing file and a text that is no number both give 0, which leads to a new number being
    // drawn and saved. The file lies in the writable folder, so a prepared device has a number of
    // its own.
    std::int64_t id =
        FileUtil::isFileExist(path) ? std::strtoll(engine::Files::readText(path).c_str(), nullptr, 10) : 0;
    if (id == 0) {
        id = drawNumber();
        FileUtil::writeStringToFile(path, std::to_string(id));
    }
    return id;
}

/// There is no platform to sign in to.
JavaValue login(const Arguments&) {
    // The game hears of the cancelled login while its own call to login is still running.
    Java_com_quelvars_brackenfray_AppChannel_onLoginCancel(nullptr, nullptr);
    return std::int32_t{AppChannel::kNoChannel};
}

JavaValue logout(const Arguments&) {
    Java_com_quelvars_brackenfray_AppChannel_onLogoutEnd(nullptr, nullptr);
    return {};
}

/// The receipt is the pack's name, and its signature tells one purchase from another.
JavaValue pay(const Arguments& arguments) {
    // Positions 2 and 3 are the third and fourth strings of the signature registered below. at()
    // throws when there are too few arguments, and std::get when one is not a string.
    const std::string& pack = std::get<std::string>(arguments.at(2));
    const std::string& title = std::get<std::string>(arguments.at(3));
    Java_com_quelvars_brackenfray_AppChannel_onPayStart(nullptr, nullptr);
    engine::Platform::get().showMessageBox(HString::format(LOC_STR("str_test_purchase_text"), title),
                                           LOC_STR("str_test_purchase"));
    // A new number is drawn for each purchase, so buying the same pack twice gives two different
    // signatures.
    Java_com_quelvars_brackenfray_AppChannel_onAndroidPay(nullptr, nullptr, pack.c_str(),
                                                          std::to_string(drawNumber()).c_str());
    Java_com_quelvars_brackenfray_AppChannel_onPayEnd(nullptr, nullptr);
    return {};
}

void add(const char* name, const char* signature, engine::Platform::JavaMethod method) {
    engine::Platform::get().addJavaMethod(AppChannel::kJavaClass, name, signature, std::move(method));
}

void addAnswer(const char* name, const char* signature, const JavaValue& answer = {}) {
    // The answer is copied into the function, so a caller may pass a temporary. The default is an
    // empty value, used here for methods that return void.
    add(name, signature, [answer](const Arguments&) { return answer; });
}

void addText(const char* name, const std::string& text) {
    addAnswer(name, "()Ljava/lang/String;", text);
}

}  // namespace

void provideJavaShell(const std::string& language) {
    addText("getChannelName", "quelvar");
    // Settled once, at this call; an explicit language goes before the terminal's.
    addText("getClientLan", language.empty() ? terminalLanguage() : language);
    addText("getDeviceType", "PC");
    addText("getDeviceOSVersion", systemVersion());
    for (const char* unknown : {"getDeviceAccount", "getDeviceEmail", "getChannelKey", "getOtherInfo"})
        addText(unknown, "");
    add("getDeviceIDInt64", "()J", getDeviceId);

    addAnswer("isLogined", "(I)Z", false);
    add("login", "(I)I", login);
    add("logout", "()V", logout);
    add("pay",
        "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;IFFF)V",
        pay);

    // These calls only tell the shell something, so an empty answer is enough for them.
    addAnswer("onAndroidPaySuccess", "(Ljava/lang/String;)V");
    addAnswer("setContextParms", "(Ljava/lang/String;Ljava/lang/String;II)V");
    for (const char* news : {"loadGameEnd", "createRoleEvent", "showUI", "hideUI", "pauseUI", "gameExit"})
        addAnswer(news, "()V");

    // Browser and mail have windows of their own, so the game is back at once.
    engine::Platform::get().onAddressOpened = [] {
        Java_com_quelvars_brackenfray_AppChannel_onResume(nullptr, nullptr);
    };
}
