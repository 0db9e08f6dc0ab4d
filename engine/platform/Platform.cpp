/*
 * Routes what the game wants from the device through one replaceable object: `get` hands out the
 * platform set by `replace`, or else a fallback that mostly logs. Browser and mail requests both
 * end in the virtual `openAddress` and then tell the shell through `onAddressOpened`. Java calls
 * look up functions registered earlier on the same object, so methods added before `replace` stay
 * with the old one.
 */
#include "engine/platform/Platform.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/platform/AlertBox.h"

#include <cctype>
#include <strings.h>

namespace engine {
namespace {

constexpr int kSharingFailed = 2;

Platform* g_platform = nullptr;

}  // namespace

Platform& Platform::get() {
    static Platform nobody;
    return g_platform ? *g_platform : nobody;
}

// The caller keeps ownership, so the object must live until another one, or null, takes its place.
void Platform::replace(Platform* platform) {
    g_platform = platform;
}

void Platform::addJavaMethod(const std::string& className, const std::string& name,
                             const std::string& signature, JavaMethod method) {
    // The signature is part of the key, as in "com.example.Shell.login(I)I", so overloads can
    // stand side by side. Registering the same key again replaces the function.
    m_javaMethods[className + "." + name + signature] = std::move(method);
}

std::optional<JavaValue> Platform::callJava(const std::string& className, const std::string& name,
                                            const std::string& signature,
                                            const std::vector<JavaValue>& arguments) {
    const auto found = m_javaMethods.find(className + "." + name + signature);
    if (found != m_javaMethods.end()) return found->second(arguments);
    Log::line("Java method %s.%s%s is missing", className.c_str(), name.c_str(), signature.c_str());
    return {};
}

void Platform::showMessageBox(const std::string& text, const std::string& title) {
    Log::line("message box: %s: %s", title.c_str(), text.c_str());
}

void Platform::showAlertBox(AlertBox& box) {
    Log::line("alert box: %s: %s", box.getTitle().c_str(), box.getText().c_str());
    box.answer(0);
}

std::string Platform::percentEncoded(const std::string& text) {
    std::string encoded;
    // Bytes are read unsigned, since a negative one would be invalid for `isalnum` and as an
    // index. A space (0x20) becomes "%20", and a UTF-8 character gives one group for each byte.
    for (const unsigned char c : text) {
        if (std::isalnum(c) || std::string_view("-._~@").find(c) != std::string_view::npos) {
            encoded += static_cast<char>(c);
        } else {
            constexpr char kDigits[] = "0123456789ABCDEF";
            encoded += {'%', kDigits[c >> 4], kDigits[c & 15]};
        }
    }
    return encoded;
}

bool Platform::openBrowser(const std::string& url) {
    if (strncasecmp(url.c_str(), "http://", 7) != 0 && strncasecmp(url.c_str(), "https://", 8) != 0) {
        Log::line("%s: is no web address", url.c_str());
        return false;
    }
    openAddress(url);
    onAddressOpened();
    return true;
}

void Platform::composeMail(const std::string& subject, const std::string& body,
                           const std::string& recipient) {
    // Encoding keeps a "&" within the subject or body from starting a new field: "a&b" becomes
    // "a%26b".
    openAddress("mailto:" + percentEncoded(recipient) + "?subject=" + percentEncoded(subject) +
                "&body=" + percentEncoded(body));
    onAddressOpened();
}

void Platform::share(int /*platform*/, const Dictionary& content, const Shared& shared) {
    Log::line("nothing to share with: %s", content.getText("content").c_str());
    // The callback is captured by value because the caller's reference may be gone when the queue
    // runs it.
    MainQueue::post([shared] { shared(kSharingFailed); });
}

void Platform::showShareMenu(const std::vector<int>& /*platforms*/, const Dictionary& content,
                             const Shared& shared, std::optional<Point> /*at*/, int /*arrowDirection*/) {
    // `share` is virtual, so a subclass that overrides it alone receives menu requests too, as
    // platform 0.
    share(0, content, shared);
}

void Platform::openAddress(const std::string& address) {
    Log::line("opens %s", address.c_str());
}

}  // namespace engine
