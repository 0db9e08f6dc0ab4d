/*
 * Keeps the last server's host and port for derived channels.
 */
#include "login/AppChannelProtocal.h"

#include "net/GameNet.h"

void AppChannelProtocal::initChannel() {
    GameNet::instance().getLastServer(m_host, m_port);
}
