#pragma once

#include "login/LoginSheet.h"

class WelcomeLayer;

/// Logs in with one of the game's own accounts: a remembered one, or by name and password. Closed without
/// that, it leaves the current login as it found it.
class LoginBoard : public LoginSheet {
public:
    [[nodiscard]] static LoginBoard* create(WelcomeLayer* welcome) {
        return engine::make<LoginBoard>(welcome);
    }
    bool init(WelcomeLayer* welcome);

    void onExit() override;
    void editBoxReturn(engine::EditBox* box) override;

private:
    void addLink(const std::string& name, const std::string& key, Align align, Handler handler);
    void showAccount();
    /// Takes over what was typed; false, with a word to the player, when something is lacking.
    [[nodiscard]] bool checkLogin();
    void login();
    void loginBtnCallback();
    void showSwitchAccount();
    void showGetBackMail();
    void onTouchOutside() override { close(); }

    WelcomeLayer* m_welcome = nullptr;
    MyTextField* m_name = nullptr;
    MyTextField* m_password = nullptr;
    bool m_loggingIn = false;
};
