#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class MySlider;

/// Music and sounds, feedback, help, and logging out.
class SystemSetting : public CloseButtonDialog {
public:
    [[nodiscard]] static SystemSetting* create() { return engine::make<SystemSetting>(); }
    bool init();

private:
    /// `name` is "music" or "sound": its widgets, text and pictures are called after it.
    MySlider* addSwitch(const std::string& name, bool on, Handler onLifted);
    void addTip();
    void onMusicSwitch();
    void onEffectSwitch();
    void feedbackCallback() { UIHelper::feedback(); }
    void helpCallback();
    void logoutCallback();

    MySlider* m_music = nullptr;
    MySlider* m_sound = nullptr;
};
