/*
 * Puts a recorder in place of the audio player and checks which paths the sound manager sends to
 * it for music, attacks, deaths and spells. The two switches live in the shared APPSetting, so the
 * fixture turns them on before each test and again after it. Where sounds hold each other back,
 * the test moves the clock of the stage.
 */
#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/SoundManager.h"
#include "engine/testing/RecordingAudio.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

namespace {

class SoundManagerTest : public testing::Test {
protected:
    SoundManagerTest() {
        engine::AudioPlayer::replace(&audio);
        FileUtil::creatDirectory("configs");
        settings.bgmusic_on = settings.bgsound_on = true;
    }
    ~SoundManagerTest() override { settings.bgmusic_on = settings.bgsound_on = true; }

    // Stopping the effects shows as an empty list, and the counter tells a second start of the
    // same music from no start at all.
    struct Audio : engine::RecordingAudio {
        void stopEffects() override { effects.clear(); }
        void playMusic(const std::string& path, bool loop) override {
            RecordingAudio::playMusic(path, loop);
            ++starts;
        }
        int starts = 0;
    };

    engine::TestStage stage;
    Audio audio;
    APPSetting& settings = APPSetting::_instance;
    SoundManager sounds;
};

TEST_F(SoundManagerTest, PlaysTheMusicOfThePlace) {
    sounds.preloadBGM(SoundManager::kSnow);
    EXPECT_EQ(audio.music, "");
    sounds.playMusic();
    EXPECT_EQ(audio.music, sound_snow_back.loadPath);
    sounds.playMusic();
    EXPECT_EQ(audio.starts, 2) << "it begins again";
    sounds.playMusic(SoundManager::kNone);
    EXPECT_EQ(audio.music, "");
}

TEST_F(SoundManagerTest, KeepsTheSwitchesOfThePlayer) {
    sounds.setMusicEnable(false);
    sounds.playMusic();
    EXPECT_EQ(audio.music, "");
    sounds.setMusicEnable(true);
    EXPECT_EQ(audio.music, sound_camp_back.loadPath) << "the player was nowhere yet";

    sounds.playSoundEffect(sound_airship);
    sounds.setSoundEnable(false);
    EXPECT_TRUE(audio.effects.empty());
    sounds.playSoundEffect(sound_airship);
    EXPECT_TRUE(audio.effects.empty());
    // Memory now says the opposite of what setSoundEnable() stored, so the false below can only
    // come from the file.
    settings.bgsound_on = true;
    settings.loadFromFile();
    EXPECT_FALSE(settings.bgsound_on);
}

TEST_F(SoundManagerTest, LetsOneAttackStandForAllOfItsKind) {
    // Returns the path this attack added to the effects, or an empty text if it was silent; the
    // list still holds the sounds of earlier attacks.
    const auto attack = [this](const ClassType& type, int index = -1) {
        const std::size_t before = audio.effects.size();
        sounds.playClassAttackSoundEffect(&type, index);
        return audio.effects.size() > before ? audio.effects.back() : "";
    };
    EXPECT_EQ(attack(ClassType::orge_none), sound_hit1.loadPath);
    EXPECT_EQ(attack(ClassType::witch_none, 1), sound_hit13.loadPath);
    stage.step(1, 1);
    stage.setTime(0);  // a clock that is set back silences nobody
    EXPECT_EQ(attack(ClassType::orge_none), "");
    // Silent at time 0 and heard 0.3 seconds later: a short wait is enough to free a kind of
    // attack again.
    stage.step(0.3f);
    EXPECT_EQ(attack(ClassType::orge_none), sound_hit1.loadPath);
    EXPECT_EQ(attack(ClassType::witch_none, 2), "");
    EXPECT_EQ(attack(ClassType::witch_none, 1), "") << "also a silent attack holds the others back";
    EXPECT_EQ(attack(ClassType::wall_none), "");

    sounds.playUnitDeadSoundEffect(&GlobalType::orge);
    // The second death at the same moment adds no sound, and a null type adds none either, so the
    // count below stays at 1.
    sounds.playUnitDeadSoundEffect(&GlobalType::orge);
    sounds.playUnitDeadSoundEffect(nullptr);
    EXPECT_EQ(audio.effects.back(), sound_death1.loadPath);
    EXPECT_EQ(std::count(audio.effects.begin(), audio.effects.end(), sound_death1.loadPath), 1);
}

TEST_F(SoundManagerTest, PlaysAnyOfTheSoundsOfASpell) {
    sounds.playSpellEffect(1603);
    EXPECT_TRUE(audio.effects.empty());
    // The spell picks one of two sounds at random, so 50 casts make it next to impossible that
    // either is missing. Each cast adds exactly one sound.
    for (int i = 0; i < 50; ++i)
        sounds.playSpellEffect(1601);
    EXPECT_GT(std::count(audio.effects.begin(), audio.effects.end(), sound_h1spell2_1.loadPath), 0);
    EXPECT_GT(std::count(audio.effects.begin(), audio.effects.end(), sound_h1spell2_2.loadPath), 0);
    EXPECT_EQ(audio.effects.size(), 50u);
}

}  // namespace
