#pragma once

#include "engine/platform/Platform.h"

namespace engine {

/// A device for tests: notes what it is asked for, and answers what the test has set.
class RecordingPlatform : public Platform {
public:
    /// What was asked, in order: "java NAME", "message TITLE: TEXT", "alert TITLE: TEXT", "open ADDRESS",
    /// "share TEXT".
    std::vector<std::string> asked;
    int alertAnswer = 1;
    int shareState = 1;

    std::optional<JavaValue> callJava(const std::string& className, const std::string& name,
                                      const std::string& signature,
                                      const std::vector<JavaValue>& arguments) override;
    void showMessageBox(const std::string& text, const std::string& title) override;
    void showAlertBox(AlertBox& box) override;
    void share(int platform, const Dictionary& content, const Shared& shared) override;

protected:
    void openAddress(const std::string& address) override;
};

}  // namespace engine
