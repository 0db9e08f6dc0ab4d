#pragma once

#include "engine/audio/AudioPlayer.h"

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <SDL_mixer.h>

namespace engine {

/// Plays through the device's loudspeaker. Without one, or without the file, there is silence. An effect that
/// is asked for several times at one moment is heard once: its copies would only add up until they crackle.
/// Music is read from its file while it plays, past the decoder of `Files`.
class MixerPlayer : public AudioPlayer {
public:
    MixerPlayer();
    ~MixerPlayer() override;

    void preloadMusic(const std::string& path) override;
    void playMusic(const std::string& path, bool loop) override;
    void stopMusic() override;
    void pauseMusic() override;
    void resumeMusic() override;
    [[nodiscard]] bool isMusicPlaying() const override;

    void preloadEffect(const std::string& path) override;
    void unloadEffect(const std::string& path) override;
    void playEffect(const std::string& path, bool loop) override;
    void stopEffects() override;

    void end() override;

private:
    struct FreeMusic {
        void operator()(Mix_Music* music) const;
    };
    struct FreeEffect {
        void operator()(Mix_Chunk* effect) const;
    };
    struct Effect {
        std::unique_ptr<Mix_Chunk, FreeEffect> data;  // null: a broken file
        std::int64_t lastStart;                       // in milliseconds on the steady clock
    };
    struct Music {
        std::string path;
        std::unique_ptr<Mix_Music, FreeMusic> music;
    };
    [[nodiscard]] static std::unique_ptr<Music> loadMusic(const std::string& path);

    bool m_open = false;
    std::unique_ptr<Music> m_playing;
    std::unique_ptr<Music> m_preloaded;
    std::mutex m_effectsMutex;
    std::map<std::string, Effect> m_effects;
};

}  // namespace engine
