/*
 * Sets the login type before the welcome layer starts the sign-in; `m_welcome` must not be null.
 */
#include "login/ChannelLayer.h"

#include "login/AppChannel.h"
#include "login/WelcomeLayer.h"

void ChannelLayer::start(AppChannelProtocal::ChannelLoginType type) {
    AppChannel::sharedAppChannel()->setChannelLoginType(type);
    m_welcome->to3rdpartyLoginProcess();
}
