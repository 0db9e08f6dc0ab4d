/*
 * Chooses music by place and effects by type or spell, and hands their paths to the audio player.
 * For music, `m_state` is the place whose music is wanted and `m_playing` the one whose music was
 * started; they differ while the music is switched off or only preloaded. Effects are looked up in
 * the tables below and end in `playSoundEffect`, which asks the player's switch. Attack and death
 * sounds first pass a time check per type.
 */
#include "Classes/utils/SoundManager.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/MathUtils.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/base/Clock.h"

namespace {

using Sounds = SoundManager::Sounds;

// Measured from the start of a sound to the start of the next one, not from its end.
constexpr std::int64_t kPauseMilliseconds = 1200;

// The key is the address of the type object, so an equal copy of a type would find nothing. Where
// a list has several sounds, their order matters: `playClassAttackSoundEffect` picks by index, as
// with 0 and 1 for the witch.
const std::map<const ClassType*, Sounds> kAttackSounds = {
    {&ClassType::orge_none, {&sound_hit1}},
    {&ClassType::pikeman_none, {&sound_hit2}},
    {&ClassType::hackbuteer_none, {&sound_hit3}},
    {&ClassType::mage_none, {&sound_hit4}},
    {&ClassType::goblin_none, {&sound_hit5}},
    {&ClassType::knight_none, {&sound_hit2}},
    {&ClassType::copter_none, {&sound_hit8}},
    {&ClassType::ents_none, {&sound_hit6}},
    {&ClassType::viking_none, {&sound_hit7}},
    {&ClassType::medusa_none, {&sound_hit4}},
    {&ClassType::lycan_none, {&sound_hit2}},
    {&ClassType::robber_none, {&sound_hit2}},
    {&ClassType::skullshoot_none, {&sound_hit9}},
    {&ClassType::oric_none, {&sound_hit11}},
    {&ClassType::oric_fire, {&sound_hit11}},
    {&ClassType::oric_ice, {&sound_hit11}},
    {&ClassType::zombie_none, {&sound_hit12}},
    {&ClassType::zombie_spike, {&sound_hit12}},
    {&ClassType::witch_none, {&sound_hit14, &sound_hit13}},
    {&ClassType::rams_none, {&sound_hit16}},
};

const std::map<const GlobalType*, Sounds> kDeathSounds = {
    {&GlobalType::orge, {&sound_death1}},
    {&GlobalType::pikeman, {&sound_death2}},
    {&GlobalType::hackbuteer, {&sound_death3}},
    {&GlobalType::mage, {&sound_death2}},
    {&GlobalType::goblin, {&sound_death5}},
    {&GlobalType::knight, {&sound_death6}},
    {&GlobalType::copter, {&sound_death7}},
    {&GlobalType::ents, {&sound_death8}},
    {&GlobalType::viking, {&sound_death9}},
    {&GlobalType::medusa, {&sound_death10}},
    {&GlobalType::lycan, {&sound_death11}},
    {&GlobalType::robber, {&sound_death12}},
    {&GlobalType::skullshoot, {&sound_death12}},
    {&GlobalType::oric, {&sound_death13}},
    {&GlobalType::zombie, {&sound_death14}},
    {&GlobalType::witch, {&sound_death15}},
    {&GlobalType::hero_orcthunder, {&sound_death6}},
    {&GlobalType::hero_magister, {&sound_h2death}},
    {&GlobalType::hero_soulblade, {&sound_death2}},
};

const std::map<const GlobalType*, Sounds> kDropSounds = {
    {&GlobalType::orge, {&sound_drop1}},           {&GlobalType::pikeman, {&sound_drop1}},
    {&GlobalType::hackbuteer, {&sound_drop1}},     {&GlobalType::mage, {&sound_drop1}},
    {&GlobalType::goblin, {&sound_drop2}},         {&GlobalType::knight, {&sound_drop3}},
    {&GlobalType::copter, {&sound_drop7}},         {&GlobalType::ents, {&sound_drop5}},
    {&GlobalType::viking, {&sound_drop6}},         {&GlobalType::hero_orcthunder, {&sound_drop6}},
    {&GlobalType::hero_soulblade, {&sound_drop1}},
};

// Spells with two sounds get one of them at random each time.
const std::map<int, Sounds> kSpellSounds = {
    {1600, {&sound_h1spell1}}, {1601, {&sound_h1spell2_1, &sound_h1spell2_2}},
    {1602, {&sound_h1spell3}}, {1702, {&sound_h2spell1}},
    {1701, {&sound_h2spell3}}, {1700, {&sound_h2spell2_1, &sound_h2spell2_2}},
    {1500, {&sound_h3spell1}}, {1501, {&sound_h3spell3_1, &sound_h3spell3_2}},
    {1502, {&sound_h3spell2}}, {1102, {&sound_hit17}},
    {1101, {&sound_hit18}},    {1002, {&sound_airship}},
};

// The key is the type of the unit, not the number of a spell.
const std::map<const GlobalType*, Sounds> kUnitSpellSounds = {
    {&GlobalType::witch, {&sound_hit15}},
};

template <class Key>
const Sounds& find(const std::map<Key, Sounds>& table, const Key& key) {
    // Static because a reference to it is returned, which must stay valid after the call.
    static const Sounds none;
    const auto found = table.find(key);
    return found == table.end() ? none : found->second;
}

/// Notes that a sound of this type starts now. False while the last one is too recent.
bool mayPlay(const void* type, std::map<const void*, std::int64_t>& starts) {
    const std::int64_t now = engine::Clock::get().steadyMilliseconds();
    // Enters `now` only when the type has no start yet; otherwise `last` points to the earlier
    // one.
    const auto [last, isFirst] = starts.try_emplace(type, now);
    // A gap of exactly 1200 is still refused. Calls at 0, 500, 1000 and 1500 play at 0 and 1500.
    if (!isFirst && now - last->second <= kPauseMilliseconds) return false;
    // Reached only when the sound may play. If refused calls moved the start as well, a steady
    // fight would stay silent after its first sound.
    last->second = now;
    return true;
}

engine::AudioPlayer& audio() {
    return engine::AudioPlayer::shared();
}

}  // namespace

// Made on the first call and kept until the program ends; callers must not delete it.
SoundManager* SoundManager::sharedManager() {
    static SoundManager only;
    return &only;
}

const ResourceData* SoundManager::getSceneBGM(LoopSoundState state) {
    switch (state) {
        case kCamp:
            return &sound_camp_back;
        case kWar:
            return &sound_war_back;
        case kForest:
            return &sound_forest_back;
        case kSnow:
            return &sound_snow_back;
        case kUnderPalace:
            return &sound_under_palace_back;
        case kNone:
            break;
    }
    return nullptr;
}

// The place is noted even when it has no music; the next `playMusic` then only stops the old
// piece. `m_playing` stays as it is, because nothing is started here.
void SoundManager::preloadBGM(LoopSoundState state) {
    m_state = state;
    if (const ResourceData* music = getSceneBGM(state)) audio().preloadMusic(music->loadPath);
}

void SoundManager::playMusic() {
    // Stops before the checks, so that a place without music, or music switched off, ends in
    // silence instead of leaving the former piece running.
    stopMusic();
    const ResourceData* music = getSceneBGM(m_state);
    if (!music || !APPSetting::_instance.bgmusic_on) return;
    m_playing = m_state;
    audio().playMusic(music->loadPath, true);
}

// The place is kept even while music is off, so that `setMusicEnable` can start the right piece
// later.
void SoundManager::playMusic(LoopSoundState state) {
    m_state = state;
    playMusic();
}

void SoundManager::stopMusic() {
    // `m_state` is left alone, so `playMusic` without a place can start the same piece again.
    m_playing = kNone;
    if (audio().isMusicPlaying()) audio().stopMusic();
}

void SoundManager::setMusicEnable(bool on) {
    APPSetting& settings = APPSetting::_instance;
    // Without this, switching on what is already on would start the piece from its beginning
    // again.
    if (settings.bgmusic_on == on) return;
    // Must come before `playMusic`, which reads this setting.
    settings.bgmusic_on = on;
    // When no place has been named yet, the camp's music is taken.
    if (on && m_state == kNone) m_state = kCamp;
    if (on) {
        playMusic();
    } else {
        stopMusic();
    }
    settings.save();
}

void SoundManager::setSoundEnable(bool on) {
    APPSetting& settings = APPSetting::_instance;
    if (settings.bgsound_on == on) return;
    settings.bgsound_on = on;
    settings.save();
    // The switch is only asked when an effect starts, so those already sounding must be stopped
    // here.
    if (!on) stopEffects();
}

void SoundManager::playSoundEffect(const ResourceData& sound, bool loop) {
    if (APPSetting::_instance.bgsound_on) audio().playEffect(sound.loadPath, loop);
}

void SoundManager::playRandomSoundEffect(const Sounds& sounds) {
    // An empty list is how the tables say that there is no sound; there would be no element to
    // pick below.
    if (sounds.empty()) return;
    // Cutting off the fraction gives the index: with two sounds, 0.7 becomes 0 and 1.3 becomes 1.
    playSoundEffect(*sounds[static_cast<std::size_t>(randomFloat(0, static_cast<float>(sounds.size())))]);
}

void SoundManager::stopEffects() {
    audio().stopEffects();
}

void SoundManager::playSpellEffect(int spellId) {
    playRandomSoundEffect(find(kSpellSounds, spellId));
}

void SoundManager::playUnitSpellEffect(const GlobalType* type) {
    playRandomSoundEffect(find(kUnitSpellSounds, type));
}

void SoundManager::playDropSoundEffect(const GlobalType* type) {
    playRandomSoundEffect(find(kDropSounds, type));
}

void SoundManager::playClassAttackSoundEffect(const ClassType* type, int index) {
    // The pause belongs to the type and not to the index: after one sound of the witch, her other
    // one has to wait too.
    if (!mayPlay(type, m_attackStarts)) return;
    const Sounds& sounds = find(kAttackSounds, type);
    if (index == -1) {
        playRandomSoundEffect(sounds);
    } else if (index >= 0 && index < static_cast<int>(sounds.size())) {
        // An index outside the list plays nothing.
        playSoundEffect(*sounds[index]);
    }
}

void SoundManager::playUnitDeadSoundEffect(const GlobalType* type) {
    const Sounds& sounds = find(kDeathSounds, type);
    // The list is checked first, so a type without a death sound leaves no entry in
    // `m_deathStarts`.
    if (!sounds.empty() && mayPlay(type, m_deathStarts)) playRandomSoundEffect(sounds);
}
