/*
 * Keeps a list of servers for each channel and the index of the one in use. Looking up an address
 * chooses a server; removing the current one clears the choice, so that the next lookup chooses
 * anew.
 */
#include "net/NetConfig.h"

#include "Classes/configs/APPConfig.h"
#include "net/GameNet.h"

#include <cstdlib>

NetConfig& NetConfig::instance() {
    static NetConfig only = [] {
        NetConfig config;
        config.init();
        return config;
    }();
    return only;
}

void NetConfig::init() {
    const APPConfig& application = APPConfig::_instance;
    std::vector<ServerAddr> remembered = GameNet::instance().hooks().rememberedServers();
    m_channels[0].servers = remembered.empty() ? application.loginServers : std::move(remembered);
    // A fixed server replaces the whole list, even a remembered one.
    if (const ServerAddr& fixed = GameNet::instance().getFixedServer(); !fixed.host.empty())
        m_channels[0].servers = {fixed};
    m_backup = {application.backupDomain, application.backupPort};
    m_heartBeatGap = application.heartBeatGap;
}

void NetConfig::reset() {
    m_channels.clear();
    init();
}

ServerAddr NetConfig::getServerAddr(int channel) {
    auto& [servers, current] = m_channels[channel];
    if (servers.empty()) return {};
    // Index 0 counts as not chosen: of three servers, a draw of 1 or 2 stays, while 0 is drawn
    // again at the next call.
    if (servers.size() > 1 && current == 0) current = static_cast<std::size_t>(lrand48()) % servers.size();
    // `init` can put in a shorter list without touching the index.
    if (current >= servers.size()) current = 0;
    return servers[current];
}

void NetConfig::setServerAddr(int channel, const ServerAddr& address) {
    m_channels[channel].servers.push_back(address);
}

void NetConfig::removeCurAddr(int channel) {
    auto& [servers, current] = m_channels[channel];
    if (current < servers.size()) servers.erase(servers.begin() + static_cast<std::ptrdiff_t>(current));
    current = 0;
}
