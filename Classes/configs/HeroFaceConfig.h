#pragma once

#include "skeleton/SkinData.h"

#include <memory>

class GlobalType;

/// One of the faces that the player can choose for the hero's portrait.
struct HeroFaceConfig {
    int id = 0;
    std::unique_ptr<const SkinData> showSkin;  ///< null when there is nothing to show
    std::unique_ptr<const SkinData> hideSkin;  ///< null when there is nothing to hide
    GlobalType* hero = nullptr;
};
