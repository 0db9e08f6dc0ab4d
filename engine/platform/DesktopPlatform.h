#pragma once

#include "engine/platform/Platform.h"

namespace engine {

/// A desktop with a player in front of it. The game rests while a dialog is open. There is no sharing kit.
class DesktopPlatform : public Platform {
public:
    using Platform::Platform;

    void showMessageBox(const std::string& text, const std::string& title) override;
    void showAlertBox(AlertBox& box) override;

protected:
    void openAddress(const std::string& address) override;
};

}  // namespace engine
