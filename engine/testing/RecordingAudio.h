#pragma once

#include "engine/audio/AudioPlayer.h"

#include <string>
#include <vector>

namespace engine {

/// Silence that notes what was to be heard.
class RecordingAudio : public AudioPlayer {
public:
    /// The piece that plays; empty without one.
    std::string music;
    /// In order of playing.
    std::vector<std::string> effects;

    void playMusic(const std::string& path, bool loop) override {
        AudioPlayer::playMusic(path, loop);
        music = path;
    }
    void stopMusic() override {
        AudioPlayer::stopMusic();
        music.clear();
    }
    void playEffect(const std::string& path, bool /*loop*/) override { effects.push_back(path); }
};

}  // namespace engine
