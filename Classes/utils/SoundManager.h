#pragma once

#include <cstdint>
#include <map>
#include <vector>

class ClassType;
class GlobalType;
class ResourceData;

/// Plays music and sounds, as far as the player has not switched them off. Main thread only.
class SoundManager {
public:
    /// Where the player is; each place has its music.
    enum LoopSoundState { kNone = -1, kCamp = 0, kWar = 1, kForest = 2, kSnow = 3, kUnderPalace = 4 };
    using Sounds = std::vector<const ResourceData*>;

    /// The one that the game uses.
    [[nodiscard]] static SoundManager* sharedManager();

    // --- Music ---
    /// Null for a place without music.
    [[nodiscard]] static const ResourceData* getSceneBGM(LoopSoundState state);
    /// Makes the music of a place ready, to be played by the next `playMusic`.
    void preloadBGM(LoopSoundState state);
    /// Plays the music of the present place from its beginning.
    void playMusic();
    void playMusic(LoopSoundState state);
    void stopMusic();
    /// Whose music plays; `kNone` in silence.
    [[nodiscard]] LoopSoundState getPlaying() const { return m_playing; }

    // --- The player's switches; each change is saved ---
    void setMusicEnable(bool on);
    void setSoundEnable(bool on);

    // --- Effects ---
    void playSoundEffect(const ResourceData& sound, bool loop = false);
    /// Any one of them.
    void playRandomSoundEffect(const Sounds& sounds);
    void stopEffects();

    /// What has no sound of its own is silent.
    void playSpellEffect(int spellId);
    void playUnitSpellEffect(const GlobalType* type);
    /// A soldier drops onto the battlefield.
    void playDropSoundEffect(const GlobalType* type);
    // Where many soldiers of a kind fight, one sound in 1.2 seconds stands for all.
    /// The sound with this number, or any for -1.
    void playClassAttackSoundEffect(const ClassType* type, int index);
    void playUnitDeadSoundEffect(const GlobalType* type);

private:
    LoopSoundState m_state = kNone;
    LoopSoundState m_playing = kNone;
    // Milliseconds on the steady clock
    std::map<const void*, std::int64_t> m_attackStarts;
    std::map<const void*, std::int64_t> m_deathStarts;
};
