#pragma once

#include "login/AppChannelProtocal.h"

class WelcomeLayer;

/// Starts the sign-ins of other platforms. It shows nothing: they bring their own screens.
class ChannelLayer {
public:
    explicit ChannelLayer(WelcomeLayer* welcome = nullptr) : m_welcome(welcome) {}

    void startFacebook() { start(AppChannelProtocal::kFacebook); }
    void startGooglePlus() { start(AppChannelProtocal::kGooglePlus); }
    void startPelvatro() { start(AppChannelProtocal::kPelvatro); }

private:
    void start(AppChannelProtocal::ChannelLoginType type);

    WelcomeLayer* m_welcome;
};
