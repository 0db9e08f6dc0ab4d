/*
 * Preloads one sound effect into the shared audio player and unloads it again, by its load path;
 * `init` must have succeeded first.
 */
#include "Classes/utils/loadres/SoundResourceUnit.h"

#include "assets/ResourceData.h"
#include "engine/audio/AudioPlayer.h"

std::string SoundResourceUnit::uniqName() const {
    return m_sound->loadPath;
}

void SoundResourceUnit::read() {
    engine::AudioPlayer::shared().preloadEffect(m_sound->loadPath);
}

void SoundResourceUnit::letGo() {
    engine::AudioPlayer::shared().unloadEffect(m_sound->loadPath);
}
