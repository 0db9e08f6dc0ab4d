/*
 * Finds the sound set of a landscape by comparing its name with a small fixed table; the returned
 * reference stays valid for the whole run, as the entries are constants.
 */
#include "Classes/map/MapSkin.h"

#include "assets/catalogue.h"

namespace {

constexpr MapSkin kSkins[] = {
    {"forest", SoundManager::kForest, &sound_footstep1, &sound_forest, 10, 30},
    {"snowfield", SoundManager::kSnow, &sound_footstep2, &sound_iceland, 3, 30},
    {"basement", SoundManager::kUnderPalace, &sound_footstep3, &sound_grave, 28, 40},
};
constexpr MapSkin kUnknown{"", SoundManager::kCamp, &sound_footstep3, &sound_grave, 28, 40};

}  // namespace

const MapSkin& MapSkin::of(std::string_view name) {
    for (const MapSkin& skin : kSkins) {
        if (skin.name == name) return skin;
    }
    return kUnknown;
}
