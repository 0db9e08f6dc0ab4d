/*
 * Sets up the particles of a trail in init, then gives them a picture and starts them in show.
 * Most sizes are fractions of a grid cell, so they follow the scale of the field.
 */
#include "Classes/war/ui/WarTrail.h"

#include "assets/catalogue.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/war/ui/WarHelper.h"

bool WarTrail::init(Kind kind) {
    constexpr float kCell = WarHelper::kGridSize;
    // If the particle file can't be loaded, init(0) takes its place and the settings below can
    // still be written.
    if (!ParticleSystem::init(plist_particle_redblue.loadPath)) ParticleSystem::init(0);
    Settings& settings = getSettings();
    settings.startSize = {0.3f * kCell, 0.15f * kCell};
    settings.endSize = {0.08f * kCell, 0.1f * kCell};
    settings.additive = kind == kSparks;  // smoke would add nothing, and flames add up to white
    // Fire overrides the sizes set above, so this block must stay below them.
    if (kind == kFire) {
        settings.startSize = {static_cast<float>(image_rams_fire.h), 0.1f * kCell};
        settings.endSize = {0.5f * kCell, 0.1f * kCell};
        settings.startSpin = {10, 100};
        settings.endSpin.value = 100;
        settings.startColor = {{0.96f, 0.95f, 1, 1}, {}};
        settings.endColor = {{0, 0, 0, 1}, {0, 0, 0, 1}};
    }
    return true;
}

void WarTrail::show(engine::Node& parent, const ImageData& particle) {
    setTexture(ResourceDataHelper::getTexture2D(particle), ResourceDataHelper::getTextureRect(particle));
    restart();
    parent.addChild(this);
}
