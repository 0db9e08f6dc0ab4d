#pragma once

#include "Classes/configs/ServerAddr.h"

#include <json/value.h>
#include <string>
#include <vector>

/// One way in which a player logs in: who, how, and to which world.
struct LoginGroupItem {
    enum AuthType {
        kNobody = 0,
        kOwnAccount = 1,  ///< name and password
        kChannel = 2,     ///< by the platform, or without an account of one's own
    };

    int authType = kNobody;
    std::string name;  ///< of the account, or the platform's key
    /// The credential as the login sends it. It is as good as the password: never log or show it.
    std::string password;
    Json::Value other;     ///< what the platform adds to the login; not saved
    int channelType = -1;  ///< the platform; -1 for none
    std::string nick;      ///< the hero's name; until there is one, the account's
    int world = 0;
    std::vector<ServerAddr> loginServers;
    bool ownPassword = false;  ///< the player has set one for an account that began without

    /// Credentials are enciphered under this device's key. Those of older files are not, and still read.
    void parse(const Json::Value& json);
    [[nodiscard]] Json::Value toJson() const;

    /// The game's own account rather than a platform's.
    [[nodiscard]] bool isSelfLogin() const {
        return authType == kOwnAccount || (authType == kChannel && channelType == -1);
    }
    /// An account that began without a name of its own, and has no hero yet. Its name is as good as the
    /// password.
    [[nodiscard]] bool isGuest() const { return authType == kChannel && (nick.empty() || nick == name); }
    /// What the player reads.
    [[nodiscard]] std::string getShownName() const;
    /// Whether both lead to the same account.
    [[nodiscard]] bool isSameGroup(const LoginGroupItem& group) const;
    /// Takes over the servers, each "host:port"; true when they are others than before.
    bool freshLoginHost(const std::vector<std::string>& servers);
    /// Forgets who it was, and keeps world and servers.
    void forgetPlayer();
};
