#pragma once

#include "Classes/utils/HString.h"
#include "engine/stage/Director.h"

class ImageData;

namespace engine {
class Node;
}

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
    /// A picture that covers the whole screen; what does not fit is cut off. Never null.
    [[nodiscard]] static engine::Node* createBackground(const ImageData& image);
};
