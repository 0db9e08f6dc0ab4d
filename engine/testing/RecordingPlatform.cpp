/*
 * Writes a line into `asked` for each request, so that a test can compare them in order. Alerts
 * are answered within the call, shares through the main queue.
 */
#include "engine/testing/RecordingPlatform.h"

#include "engine/base/MainQueue.h"
#include "engine/platform/AlertBox.h"

namespace engine {

std::optional<JavaValue> RecordingPlatform::callJava(const std::string& className, const std::string& name,
                                                     const std::string& signature,
                                                     const std::vector<JavaValue>& arguments) {
    asked.push_back("java " + name);
    // The base class still supplies the result; only the note is added.
    return Platform::callJava(className, name, signature, arguments);
}

void RecordingPlatform::showMessageBox(const std::string& text, const std::string& title) {
    asked.push_back("message " + title + ": " + text);
}

void RecordingPlatform::showAlertBox(AlertBox& box) {
    asked.push_back("alert " + box.getTitle() + ": " + box.getText());
    // Read at this moment, so a test sets `alertAnswer` before the alert is shown.
    box.answer(alertAnswer);
}

void RecordingPlatform::share(int /*platform*/, const Dictionary& content, const Shared& shared) {
    asked.push_back("share " + content.getText("content"));
    // The state is copied here, so changing `shareState` later does not alter an answer already
    // queued.
    MainQueue::post([shared, state = shareState] { shared(state); });
}

void RecordingPlatform::openAddress(const std::string& address) {
    asked.push_back("open " + address);
}

}  // namespace engine
