#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Dictionary.h"
#include "engine/base/Geometry.h"
#include "engine/platform/KeyStore.h"

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <variant>
#include <vector>

namespace engine {

class AlertBox;

/// What goes into a Java method and comes out of it; the empty value for void.
using JavaValue = std::variant<std::monostate, std::string, std::int32_t, std::int64_t, float, bool>;

/// The world outside the game: native dialogs, browser and mail, the Java shell, the sharing kit, secrets.
///
/// This class is a device with nobody in front of it: what it is asked to show goes to the log, questions are
/// answered with "no" and sharing fails. Answers always come in a later frame. Main thread only.
class Platform {
public:
    /// For `KeyStore`.
    explicit Platform(const std::string& keyFile = {}) : m_keys(keyFile) {}
    virtual ~Platform() = default;

    [[nodiscard]] static Platform& get();
    /// Not owned; null brings back the device without anybody.
    static void replace(Platform* platform);

    using JavaMethod = std::function<JavaValue(const std::vector<JavaValue>& arguments)>;
    /// Provides a static method of the Java shell: ("com.example.Shell", "login", "(I)I", ...).
    void addJavaMethod(const std::string& className, const std::string& name, const std::string& signature,
                       JavaMethod method);
    /// Calls a static Java method. No value at all means that there is none; the log names it then.
    virtual std::optional<JavaValue> callJava(const std::string& className, const std::string& name,
                                              const std::string& signature,
                                              const std::vector<JavaValue>& arguments = {});

    /// A box with one button; returns at once.
    virtual void showMessageBox(const std::string& text, const std::string& title);
    /// For `AlertBox::open`; ends in `AlertBox::answer`.
    virtual void showAlertBox(AlertBox& box);

    /// Opens a web page. False, with a line in the log, when the address is neither http nor https.
    bool openBrowser(const std::string& url);
    /// Opens a new mail in the device's mail program.
    void composeMail(const std::string& subject, const std::string& body, const std::string& recipient);
    /// For the shell: called after each of the two.
    std::function<void()> onAddressOpened = [] {};
    /// A text as it may stand in the query of an address.
    [[nodiscard]] static std::string percentEncoded(const std::string& text);

    /// How sharing ended: 1 success, 2 failure; others are the kit's own.
    using Shared = Callback<void(int state)>;
    virtual void openSharing(const std::string& /*appKey*/, bool /*trusteeship*/) {}
    virtual void configureSharing(int /*platform*/, const Dictionary& /*texts*/) {}
    /// Shares to one platform, without asking.
    virtual void share(int platform, const Dictionary& content, const Shared& shared);
    /// Lets the player choose among platforms. On tablets the menu's arrow points at `at`.
    virtual void showShareMenu(const std::vector<int>& platforms, const Dictionary& content,
                               const Shared& shared, std::optional<Point> at = {}, int arrowDirection = 0);

    [[nodiscard]] const KeyStore& getKeyStore() const { return m_keys; }

protected:
    /// Opens an address with the program that the device has for its kind.
    virtual void openAddress(const std::string& address);

private:
    std::map<std::string, JavaMethod> m_javaMethods;
    KeyStore m_keys;
};

}  // namespace engine
