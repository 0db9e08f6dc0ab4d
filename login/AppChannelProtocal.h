#pragma once

#include <cstdint>
#include <json/value.h>
#include <string>

/// What the game asks of whoever distributes it: accounts, payment, and facts about the device. This class is
/// a platform that has none of them. Main thread only.
class AppChannelProtocal {
public:
    /// Whose account the player signs in with. A channel may have further numbers of its own.
    enum ChannelLoginType : int { kNoChannel = -1, kPelvatro = 0, kFacebook = 1, kGooglePlus = 3 };

    virtual ~AppChannelProtocal() = default;

    // --- The channel and the device ---
    [[nodiscard]] virtual std::string getChannelName() const { return {}; }
    /// Whether the game's own accounts can be used.
    [[nodiscard]] virtual bool isSelfChannel() const { return false; }
    [[nodiscard]] virtual bool isSupportChannelUI() const { return false; }
    /// "en", "cn", "tw", ...
    [[nodiscard]] virtual std::string getClientLan() const { return {}; }
    [[nodiscard]] virtual std::string getDeviceType() const { return {}; }
    [[nodiscard]] virtual std::string getDeviceOSVersion() const { return {}; }
    /// What the device knows of its owner, to spare him the typing.
    [[nodiscard]] virtual std::string getDeviceAccount() const { return {}; }
    [[nodiscard]] virtual std::string getDeviceEmail() const { return {}; }
    [[nodiscard]] virtual std::int64_t getDeviceIDInt64() const { return 123456; }

    // --- The channel's accounts ---
    [[nodiscard]] virtual ChannelLoginType getChannelLoginType() const { return m_loginType; }
    virtual void setChannelLoginType(ChannelLoginType type) { m_loginType = type; }
    [[nodiscard]] virtual bool isLogined() const { return false; }
    /// Ends, if it succeeds, with the event `MyProtocal::kOnLoginEnd`.
    virtual void login() {}
    /// Ends on the title screen.
    virtual void logout() {}
    /// Who has signed in, and what proves it to our server. Secrets, both.
    [[nodiscard]] virtual std::string getChannelKey() const { return {}; }
    [[nodiscard]] virtual Json::Value getOtherInfo() const { return {}; }

    // --- Payment ---
    /// Buys that pack of `VoxPaymentManager`. The diamonds come with the player's data, if at all.
    virtual void pay(int /*packIndex*/, const std::string& /*option*/, const std::string& /*callbackUrl*/) {}
    /// The server has handed the order out.
    virtual void onAndroidPaySuccess(const std::string& /*orderId*/) {}

    // --- What the channel is told ---
    virtual void run() {}
    /// The first screen is about to come.
    virtual void loadGameEnd() {}
    /// The player is logged in.
    virtual void initChannel();
    /// He has got his first hero.
    virtual void createRoleEvent() {}
    /// For what the channel shows over the game.
    virtual void showUI() {}
    virtual void hideUI() {}
    virtual void pauseUI() {}

    /// Covers the game with its picture before a call into the platform. False while another call is under
    /// way.
    [[nodiscard]] virtual bool checkScreenShotToScene() { return true; }

protected:
    /// The game's server, as of the last `initChannel`.
    std::string m_host;
    unsigned m_port = 0;

private:
    ChannelLoginType m_loginType = kNoChannel;
};
