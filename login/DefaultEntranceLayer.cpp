/*
 * Fills the panel with the sign-in buttons that fit the current channel, then shifts it according
 * to how many there are. `init` must come first, since `updatePosition` relies on the count kept
 * by `addSignBtn`. A press goes to the welcome layer for the game's own accounts, and through
 * `m_channels` for other platforms.
 */
#include "login/DefaultEntranceLayer.h"

#include "assets/catalogue.h"
#include "Classes/data/LoginData.h"
#include "login/AppChannel.h"
#include "login/WelcomeLayer.h"

namespace {

constexpr int kSlots = 5;
constexpr int kFeedbackSlot = 4;
/// From the screen's edges, in widths of the panel.
constexpr float kMargin = 0.1f;

std::string slotName(int slot) {
    return "channel" + std::to_string(slot + 1);
}

}  // namespace

bool DefaultEntranceLayer::init(WelcomeLayer* welcome) {
    MyWidgetLayer::init("default_entrance_layer");
    m_welcome = welcome;
    // Replaces the default one, which has no welcome layer to start a sign-in with.
    m_channels = ChannelLayer(welcome);
    const AppChannel& channel = *AppChannel::sharedAppChannel();
    if (channel.isSelfChannel())
        addSignBtn(0, image_ui_self_sign, {this, &DefaultEntranceLayer::startLoginBoard});
    if (channel.getChannelName() == AppChannel::kPartner) {
        addSignBtn(1, image_ui_facebook_sign, {this, &DefaultEntranceLayer::startFacebook});
        addSignBtn(2, image_ui_googleplus_sign, {this, &DefaultEntranceLayer::startGooglePlus});
        addSignBtn(3, image_ui_comb_sign, {this, &DefaultEntranceLayer::startPelvatro});
        // The -1 puts the board behind the buttons.
        put("sign_ins", UIHelper::createSprite(image_login_choose_board), Align::Center, -1);
    }
    addSignBtn(kFeedbackSlot, image_ui_email_sign, {this, &DefaultEntranceLayer::startFeedback});
    return true;
}

void DefaultEntranceLayer::addSignBtn(int slot, const ImageData& image, Handler action) {
    addButton(slotName(slot), image, std::move(action));
    ++m_buttons;
}

void DefaultEntranceLayer::updatePosition() {
    const engine::Size size = getContentSize();
    // Empty slots hang over the screen's edge.
    const float unused = static_cast<float>(kSlots - m_buttons) * widget(slotName(0))->getWidth();
    // With a visible width of 1000, a panel of 200, slots of 50 and two buttons, three slots are
    // unused: 1000 - 220 + 150 = 930. With all five buttons it is 780.
    const float x = static_cast<float>(UIHelper::getVisibleWidth()) - size.width * (1 + kMargin) + unused;
    setPosition({x, size.height / 2});
    // Feedback is placed relative to the panel, so the panel's own offset is taken off again. In
    // the example 20 - 930 = -910, which is 20 on the screen.
    widget(slotName(kFeedbackSlot))->setPositionX(size.width * kMargin - x);
}

void DefaultEntranceLayer::hideLayer(bool visible) {
    widget("sign_ins")->setVisible(visible);
}

void DefaultEntranceLayer::startLoginBoard() {
    m_welcome->showLoginBoard();
}

void DefaultEntranceLayer::startFacebook() {
    const LoginGroupItem& login = LoginData::instance().getCurrent();
    // Both conditions must hold to make the button do nothing; a channel login that is no self
    // login still goes on to Facebook.
    const bool isDeviceAccount = login.authType == LoginGroupItem::kChannel && login.isSelfLogin();
    if (!isDeviceAccount) m_channels.startFacebook();
}
