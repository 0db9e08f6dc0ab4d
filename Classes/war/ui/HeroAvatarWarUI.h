#pragma once

#include "Classes/ui/HeroAvatarUI.h"

/// The hero's head in a fight, which pops up when that begins and vanishes at its end.
class HeroAvatarWarUI : public HeroAvatarUI {
public:
    bool init(GlobalType* heroType, int face);

    /// It holds still meanwhile.
    void fade(bool in);
    void update(float seconds) override;

private:
    void onFadedIn() { showNormalAnimation(0); }
};
