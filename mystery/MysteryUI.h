#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// What lies over the mystery land: its title, the way back to the camp, and the `MysteryBottom`.
class MysteryUI : public MyWidgetLayer {
public:
    bool init();

private:
    void addTitle();
    void addBackButton();
    void backToCamp();
};
