#pragma once

#include "Classes/utils/SoundManager.h"

#include <string_view>

/// What a landscape sounds like.
struct MapSkin {
    std::string_view name;
    SoundManager::LoopSoundState music;
    const ResourceData* footstep;
    /// Heard now and then, after a pause of so many seconds.
    const ResourceData* ambience;
    float shortestPause;
    float longestPause;

    /// An unknown landscape sounds like the basement, with the camp's music.
    [[nodiscard]] static const MapSkin& of(std::string_view name);
};
