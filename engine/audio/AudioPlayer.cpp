/*
 * Hands out the installed player, or a silent one that only keeps the music flag, so callers never
 * meet a null.
 */
#include "engine/audio/AudioPlayer.h"

namespace engine {
namespace {

AudioPlayer* g_player = nullptr;

}  // namespace

AudioPlayer& AudioPlayer::shared() {
    static AudioPlayer silence;
    return g_player ? *g_player : silence;
}

void AudioPlayer::replace(AudioPlayer* player) {
    g_player = player;
}

void AudioPlayer::playMusic(const std::string& /*path*/, bool /*loop*/) {
    m_musicPlaying = true;
}

}  // namespace engine
