/*
 * Sets up a particle system for every petal picture the catalogue has and adds them as children of
 * the layer, where they run side by side from the middle of the top edge.
 */
#include "Classes/ui/TopdownParticle.h"

#include "assets/ImageData.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/ParticleSystem.h"

#include <string>

namespace {

constexpr int kKinds = 14;
constexpr float kScale = 2.5f;

engine::ParticleSystem* createPetals(const ImageData& picture, engine::Size screen) {
    auto* petals = engine::make<engine::ParticleSystem>();
    engine::ParticleSystem::Settings& settings = petals->getSettings();
    settings.rate = 10;
    settings.life = {3.8f, 0.2f};
    settings.speed = {200, 30};
    settings.gravity = {0, screen.height * 0.05f};  // upward: they sink ever more gently
    settings.startSpin = {0, 180};
    settings.endSpin = {1440, 2880};
    settings.tiltX = 90;
    settings.tiltY = 18;
    petals->setTexture(ResourceDataHelper::getTexture2D(picture),
                       ResourceDataHelper::getTextureRect(picture));
    petals->setPosition({screen.width / 2, screen.height});
    petals->setScale(kScale);
    return petals;
}

}  // namespace

bool TopdownParticle::init() {
    // Tries the names "sp_bloom_1" to "sp_bloom_14". A picture that is not in the catalogue is
    // skipped, and `init` succeeds even when none is found, so the layer then just stays empty.
    for (int kind = 1; kind <= kKinds; ++kind) {
        if (const ImageData* picture = ImageData::find("sp_bloom_" + std::to_string(kind)))
            addChild(createPetals(*picture, getContentSize()));
    }
    return true;
}
