#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// The player's invitation code, and the platforms on which he can pass it on. His profile opens it.
class InviteDialog : public CloseButtonDialog {
public:
    /// What is shared: the code, and where to get the game.
    [[nodiscard]] static std::string getInvitation();

    bool init();
};
