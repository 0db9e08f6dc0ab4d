#pragma once

#include <string>

namespace engine {

/// One piece of music and any number of effects.
///
/// This class is a device without a loudspeaker: it plays nothing but tells the same as one with. The host
/// puts a `MixerPlayer` here. Main thread, but for `preloadEffect` and `unloadEffect`.
class AudioPlayer {
public:
    virtual ~AudioPlayer() = default;

    [[nodiscard]] static AudioPlayer& shared();
    /// Not owned; null brings back silence.
    static void replace(AudioPlayer* player);

    /// Makes a piece ready while another may still play.
    virtual void preloadMusic(const std::string& /*path*/) {}
    /// Plays from the beginning, instead of what was playing.
    virtual void playMusic(const std::string& path, bool loop);
    /// Stops it and lets go of its data.
    virtual void stopMusic() { m_musicPlaying = false; }
    virtual void pauseMusic() {}
    virtual void resumeMusic() {}
    /// Also true while it is paused.
    [[nodiscard]] virtual bool isMusicPlaying() const { return m_musicPlaying; }

    /// Any thread, like `unloadEffect`.
    virtual void preloadEffect(const std::string& /*path*/) {}
    /// Stops it as well.
    virtual void unloadEffect(const std::string& /*path*/) {}
    /// Loads it first when that has not been done.
    virtual void playEffect(const std::string& /*path*/, bool /*loop*/) {}
    virtual void stopEffects() {}

    /// Ends everything; nothing is heard from then on.
    virtual void end() { m_musicPlaying = false; }

private:
    bool m_musicPlaying = false;
};

}  // namespace engine
