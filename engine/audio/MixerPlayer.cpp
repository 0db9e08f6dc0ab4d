/*
 * Plays music and effects through SDL_mixer, and falls back to the base class's flag when the
 * device cannot be opened. Music has two slots: `playMusic` fills the preloaded one if need be and
 * moves it to the playing one. Effects are decoded into a map under a mutex, because they may be
 * loaded on any thread. Once `end` has closed the device, calls load and play nothing more.
 */
#include "engine/audio/MixerPlayer.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <SDL.h>

namespace engine {
namespace {

constexpr int kRate = 44100;
constexpr int kBufferedSamples = 1024;
constexpr int kEffectsAtOnce = 32;
constexpr std::int64_t kOneMoment = 100;  // milliseconds

}  // namespace

void MixerPlayer::FreeMusic::operator()(Mix_Music* music) const {
    Mix_FreeMusic(music);
}

void MixerPlayer::FreeEffect::operator()(Mix_Chunk* effect) const {
    Mix_FreeChunk(effect);
}

MixerPlayer::MixerPlayer() {
    // The formats are made ready here, so that other threads only read with them.
    Mix_Init(MIX_INIT_MP3 | MIX_INIT_OGG);
    m_open = Mix_OpenAudio(kRate, MIX_DEFAULT_FORMAT, 2, kBufferedSamples) == 0;
    if (!m_open) {
        Log::line("no sound: %s", Mix_GetError());
        return;
    }
    Mix_AllocateChannels(kEffectsAtOnce);
}

MixerPlayer::~MixerPlayer() {
    end();
    Mix_Quit();
}

// --- Music ---

std::unique_ptr<MixerPlayer::Music> MixerPlayer::loadMusic(const std::string& path) {
    auto loaded = std::make_unique<Music>();
    loaded->path = path;
    // From the file itself: a frame would wait for all its megabytes.
    if (SDL_RWops* file = SDL_RWFromFile(Files::fullPath(path).c_str(), "rb"))
        loaded->music.reset(Mix_LoadMUS_RW(file, 1));
    if (!loaded->music) Log::line("%s: %s", path.c_str(), Mix_GetError());
    return loaded;
}

void MixerPlayer::preloadMusic(const std::string& path) {
    // A piece that failed to load stays here with its path, so asking for it again does not open
    // the file again.
    if (m_open && (!m_preloaded || m_preloaded->path != path)) m_preloaded = loadMusic(path);
}

void MixerPlayer::playMusic(const std::string& path, bool loop) {
    stopMusic();
    // The flag is set even without a device or a file, so `isMusicPlaying` then answers true until
    // the music is stopped.
    AudioPlayer::playMusic(path, loop);
    if (!m_open) return;
    preloadMusic(path);
    m_playing = std::move(m_preloaded);
    if (m_playing->music) Mix_PlayMusic(m_playing->music.get(), loop ? -1 : 1);
}

void MixerPlayer::stopMusic() {
    AudioPlayer::stopMusic();
    m_playing = nullptr;
}

void MixerPlayer::pauseMusic() {
    if (m_open) Mix_PauseMusic();
}

void MixerPlayer::resumeMusic() {
    if (m_open) Mix_ResumeMusic();
}

bool MixerPlayer::isMusicPlaying() const {
    return m_playing && m_playing->music ? Mix_PlayingMusic() != 0 : AudioPlayer::isMusicPlaying();
}

// --- Effects ---

void MixerPlayer::preloadEffect(const std::string& path) {
    {
        // Held only for the look-up: reading and decoding below would keep other threads waiting.
        const std::scoped_lock lock(m_effectsMutex);
        if (!m_open || m_effects.contains(path)) return;
    }
    unsigned long size = 0;
    const std::unique_ptr<unsigned char[]> data(Files::read(path.c_str(), "rb", &size));
    std::unique_ptr<Mix_Chunk, FreeEffect> effect;
    if (data) effect.reset(Mix_LoadWAV_RW(SDL_RWFromConstMem(data.get(), static_cast<int>(size)), 1));
    if (!effect) Log::line("%s: %s", path.c_str(), data ? Mix_GetError() : "cannot be read");

    const std::scoped_lock lock(m_effectsMutex);
    // Another thread may have loaded the same effect meanwhile; `try_emplace` keeps that one,
    // which may be playing already. `end` may have closed the device too, hence the second look at
    // `m_open`. A broken file is entered as null and not read again.
    if (m_open) m_effects.try_emplace(path, Effect{std::move(effect), -kOneMoment});
}

void MixerPlayer::unloadEffect(const std::string& path) {
    const std::scoped_lock lock(m_effectsMutex);
    m_effects.erase(path);
}

void MixerPlayer::playEffect(const std::string& path, bool loop) {
    preloadEffect(path);
    const std::scoped_lock lock(m_effectsMutex);
    const auto found = m_effects.find(path);
    if (found == m_effects.end() || !found->second.data) return;
    const std::int64_t now = Clock::get().steadyMilliseconds();
    // After a start at 1000, a call at 1060 is dropped and one at 1100 is heard. Dropped calls do
    // not move the start.
    if (!loop && now - found->second.lastStart < kOneMoment) return;
    found->second.lastStart = now;
    // This number counts repeats, so 0 plays once, where `Mix_PlayMusic` takes 1 for that.
    Mix_PlayChannel(-1, found->second.data.get(), loop ? -1 : 0);
}

void MixerPlayer::stopEffects() {
    if (m_open) Mix_HaltChannel(-1);
}

void MixerPlayer::end() {
    // Music and effects are freed while the device is still open, as SDL_mixer demands. A second
    // call, such as the destructor's, finds nothing left to close.
    stopMusic();
    m_preloaded = nullptr;
    const std::scoped_lock lock(m_effectsMutex);
    m_effects.clear();
    if (m_open) Mix_CloseAudio();
    m_open = false;
}

}  // namespace engine
