#pragma once

#include <string>

class Passwd;

/// Gets the current group of `LoginData` ready for a login.
class LoginHelper {
public:
    /// Takes the remembered account or the platform's; without any, makes one for this device. False, with
    /// the group as it was, when it cannot be saved: an account that is not remembered would be lost.
    [[nodiscard]] static bool setLoginDirect();
    /// Takes what the player has typed. It is remembered only once the server has accepted it.
    static void setLoginByNamePass(const std::string& name, const Passwd& password);

    /// The name of a new device account. Whoever knows it owns the account: never log or show it.
    [[nodiscard]] static std::string createTempUser();
    /// What stands for the password of an account that has none.
    [[nodiscard]] static std::string getChanelPasswdHex(int channel, const std::string& name);
};
