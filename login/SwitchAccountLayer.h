#pragma once

#include "login/LoginSheet.h"

/// Lets the player choose among this world's remembered accounts, or another one; posts
/// `MyProtocal::kSelAccountOk` and returns to the account board.
class SwitchAccountLayer : public LoginSheet {
public:
    struct Account {
        /// In `LoginData::selfLoginList`; -1 for another one.
        int index = -1;
        std::string name;
        bool isCurrent = false;
    };

    [[nodiscard]] static SwitchAccountLayer* create() { return engine::make<SwitchAccountLayer>(); }
    bool init();

private:
    void choose(const Account& account);
};
