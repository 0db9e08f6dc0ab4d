#pragma once

#include "login/AppChannelProtocal.h"

/// The game's line to the Java shell around it; AppChannelExports.h has the way back. A method that the shell
/// lacks is named in the log, and the call does what it does on a platform without any.
class AppChannel : public AppChannelProtocal {
public:
    static constexpr char kJavaClass[] = "com.quelvars.brackenfray.AppChannel";
    /// The publishing partner's channel, which has the sign-ins of other platforms too.
    static constexpr char kPartner[] = "pelvatro";

    [[nodiscard]] static AppChannel* sharedAppChannel();

    [[nodiscard]] std::string getChannelName() const override;
    [[nodiscard]] bool isSelfChannel() const override;
    [[nodiscard]] bool isSupportChannelUI() const override { return getChannelName() == kPartner; }
    [[nodiscard]] std::string getClientLan() const override { return callForText("getClientLan"); }
    [[nodiscard]] std::string getDeviceType() const override { return callForText("getDeviceType"); }
    [[nodiscard]] std::string getDeviceOSVersion() const override {
        return callForText("getDeviceOSVersion");
    }
    [[nodiscard]] std::string getDeviceAccount() const override { return callForText("getDeviceAccount"); }
    [[nodiscard]] std::string getDeviceEmail() const override { return callForText("getDeviceEmail"); }
    [[nodiscard]] std::int64_t getDeviceIDInt64() const override;

    [[nodiscard]] bool isLogined() const override;
    void login() override;
    /// The shell has signed the player in.
    void onLoginEnd(std::string key, std::string token, std::string channelName);
    void logout() override;
    [[nodiscard]] std::string getChannelKey() const override;
    [[nodiscard]] Json::Value getOtherInfo() const override;

    /// Does nothing for a pack that there is not.
    void pay(int packIndex, const std::string& option, const std::string& callbackUrl) override;
    void onAndroidPaySuccess(const std::string& orderId) override;

    void loadGameEnd() override { call("loadGameEnd"); }
    void initChannel() override;
    void createRoleEvent() override { call("createRoleEvent"); }
    void showUI() override { call("showUI"); }
    void hideUI() override { call("hideUI"); }
    void pauseUI() override { call("pauseUI"); }
    /// The player leaves the game.
    void gameExit() { call("gameExit"); }

    [[nodiscard]] bool checkScreenShotToScene() override;
    /// The web form for feedback, with what it needs to know of device and player.
    [[nodiscard]] std::string getFeedbackUrl() const;
    /// Shows one of the channel's web pages in the player's language. False when it has none.
    bool openPage(const std::string& address) const;

private:
    [[nodiscard]] static std::string callForText(const char* method);
    static void call(const char* method);
    /// What the sign-in has delivered, on the channels that do; else what the shell says now.
    [[nodiscard]] std::string getCredential(const std::string& delivered, const char* method) const;

    std::string m_key;
    std::string m_token;
    std::string m_channelName;
};
