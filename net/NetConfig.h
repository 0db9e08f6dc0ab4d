#pragma once

#include "Classes/configs/ServerAddr.h"

#include <map>
#include <vector>

/// The address book: which server takes which command. Main thread only.
class NetConfig {
public:
    /// Reads the addresses at the first use.
    [[nodiscard]] static NetConfig& instance();

    /// 0 is the account server (commands 101 to 199), 1 the logic server.
    [[nodiscard]] static int cmdToChanel(int command) { return command > 100 && command < 200 ? 0 : 1; }

    /// Takes the fixed account server, or those of the remembered login, or the application's own.
    void init();
    /// Forgets everything else first, above all the logic server.
    void reset();

    /// One of the channel's servers, an empty one when it has none. Chosen by chance, and then mostly kept.
    [[nodiscard]] ServerAddr getServerAddr(int channel);
    /// Adds a server.
    void setServerAddr(int channel, const ServerAddr& address);
    /// Forgets the server that is in use.
    void removeCurAddr(int channel);
    /// For the account server, when no address is known.
    [[nodiscard]] const ServerAddr& getBackupAddr() const { return m_backup; }

    /// Seconds of silence after which the client shows that it is still there.
    [[nodiscard]] int getHeartBeatGap() const { return m_heartBeatGap; }

private:
    struct Channel {
        std::vector<ServerAddr> servers;
        /// 0 also means that nothing has been chosen.
        std::size_t current = 0;
    };
    std::map<int, Channel> m_channels;
    ServerAddr m_backup;
    int m_heartBeatGap = 0;
};
