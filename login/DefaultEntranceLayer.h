#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "login/ChannelLayer.h"

/// The sign-in buttons that the channel offers, at the title screen's right edge, and the one for feedback at
/// its left.
class DefaultEntranceLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static DefaultEntranceLayer* create(WelcomeLayer* welcome) {
        return engine::make<DefaultEntranceLayer>(welcome);
    }
    bool init(WelcomeLayer* welcome);

    /// Once it has been added.
    void updatePosition();
    /// True shows the sign-ins. Feedback can always be given.
    void hideLayer(bool visible);

private:
    void addSignBtn(int slot, const ImageData& image, Handler action);
    void startLoginBoard();
    void startFacebook();
    void startGooglePlus() { m_channels.startGooglePlus(); }
    void startPelvatro() { m_channels.startPelvatro(); }
    void startFeedback() { UIHelper::feedback(); }

    WelcomeLayer* m_welcome = nullptr;
    ChannelLayer m_channels;
    int m_buttons = 0;
};
