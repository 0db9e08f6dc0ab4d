/*
 * Builds the settings dialog from a layout, with two sliders that act as switches and three
 * buttons. Lifting the finger from a slider calls its handler, which lets `snap` settle the thumb
 * at one end and passes the resulting state to `SoundManager`. The buttons lead to feedback, the
 * help page and the channel's logout.
 */
#include "login/SystemSetting.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/ui/controls/MySlider.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SoundManager.h"
#include "login/AppChannel.h"

namespace {

// The slider's upper end; 0 is "off", which puts the border between the two at 50.
constexpr float kOn = 100;
constexpr engine::Color3B kTipBrown{59, 50, 33};

/// Moves the thumb to the nearer end; true when that is "on".
bool snap(MySlider& slider, const std::string& name) {
    // The middle itself counts as "on": 50 moves to 100, 49 moves to 0.
    const bool on = slider.getValue() >= kOn / 2;
    slider.setValue(on ? kOn : 0);
    slider.getThumb()->setFrame(UIHelper::getFrame(UIHelper::getImage(name + (on ? "_on" : "_off"))));
    return on;
}

}  // namespace

bool SystemSetting::init() {
    // When the base dialog cannot be built, nothing is added to it, and the failure is passed on.
    if (!CloseButtonDialog::init("ui_setting.json", "str_system_settings")) return false;
    setBackground("content", image_ui_savelineup_board);
    setBackground("up", image_ui_forge_showbaord);
    m_music = addSwitch("music", APPSetting::_instance.bgmusic_on, {this, &SystemSetting::onMusicSwitch});
    m_sound = addSwitch("sound", APPSetting::_instance.bgsound_on, {this, &SystemSetting::onEffectSwitch});
    addTextButton("report_btn", "str_feedback", {this, &SystemSetting::feedbackCallback},
                  RectTextButton::kLarge);
    addTextButton("help_btn", "str_help", {this, &SystemSetting::helpCallback}, RectTextButton::kLarge);
    addTextButton("logout_btn", "str_logout", {this, &SystemSetting::logoutCallback}, RectTextButton::kLarge);
    setBackground("bottom", image_ui_forge_showbaord);
    addPicture("tip_image", image_setting_tips);
    addTip();
    return true;
}

// Returns the slider so that `init` can keep it: the handlers need the pointer later to snap the
// thumb.
MySlider* SystemSetting::addSwitch(const std::string& name, bool on, Handler onLifted) {
    addLabel(name + "_sign", LOC_STR("str_" + name), 28);
    MySlider* slider = MySlider::create(
        UIHelper::createSprite(image_slider_bar_off), UIHelper::createSprite(image_slider_bar_on),
        UIHelper::createSprite(UIHelper::getImage(name + "_on")), std::move(onLifted));
    slider->setMaximumValue(kOn);
    slider->setValue(on ? kOn : 0);
    // The thumb was created with the "on" picture, so a switch that starts "off" needs this to get
    // its own. It is called directly, not through the handler, since `m_music` or `m_sound` is set
    // only after this method returns.
    snap(*slider, name);
    return put(name + "_slider", slider);
}

void SystemSetting::addTip() {
    const std::vector<std::string> tips = LOC_STR_ARRAY("array_gametips");
    // Without tips the label is left out. The test must stay ahead of `size() - 1`, which is
    // unsigned and would wrap round to a huge number for an empty list.
    if (tips.empty()) return;
    const auto index = static_cast<std::size_t>(randomFloat(0, static_cast<float>(tips.size() - 1)));
    addText("tip_text", tips[index], 20, Align::Center)->setColor(kTipBrown);
}

void SystemSetting::onMusicSwitch() {
    // `snap` does both jobs: it moves the thumb and yields the state to set, so picture and sound
    // cannot differ.
    SoundManager::sharedManager()->setMusicEnable(snap(*m_music, "music"));
}

void SystemSetting::onEffectSwitch() {
    SoundManager::sharedManager()->setSoundEnable(snap(*m_sound, "sound"));
}

void SystemSetting::helpCallback() {
    AppChannel& channel = *AppChannel::sharedAppChannel();
    // When this gives false, no page is opened and no cover is taken away.
    if (!channel.checkScreenShotToScene()) return;
    // Nobody would come back from a page that did not open, and take the cover away.
    if (!channel.openPage(ChannelConfig::_instance.getHelp())) UIHelper::removeScreenShotFromScene();
}

void SystemSetting::logoutCallback() {
    AppChannel::sharedAppChannel()->logout();
}
