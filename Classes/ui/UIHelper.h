#pragma once

#include "Classes/utils/HString.h"
#include "engine/stage/Director.h"

/// Small helpers of the screens.
class UIHelper {
public:
    /// 0.15 is "15%".
    [[nodiscard]] static std::string convertFloatToPercent(float value) {
        return HString::format("%.0f%%", value * 100);
    }

    /// The visible height in whole units.
    [[nodiscard]] static int getVisibleHeight() {
        return static_cast<int>(engine::Director::shared().getWindowSize().height);
    }
};
