/*
 * Plays a comic scene by scene and then starts the boss fight. `init` builds the skeleton, the
 * caption and the animation players; `update` advances the current player, turns to the next scene
 * when one has stopped, and lets the last picture stay a while. Taps turn the page sooner, skip
 * ahead or cut the final wait short. They share the scene index and the flags with `update`, which
 * alone starts the fight once m_done is set.
 */
#include "guidance/StoryLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "guidance/GuideTarget.h"
#include "guidance/TutorialLayer.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr int kScenes = 7;
/// Seconds for which the last picture stays.
constexpr float kLingering = 2;
constexpr float kLingeringAfterSkip = 0.2f;

constexpr float kCaptionFontSize = 28;
/// From the middle of the screen: on the dark band at the foot of each picture.
constexpr engine::Point kCaptionPlace{0, -202};
constexpr float kCaptionWidth = 840;

constexpr float kSkipFontSize = 30;
constexpr float kSkipPressedScale = 1.2f;

constexpr int kWitchCreep = 501;
constexpr int kBossFightLevel = 29;
constexpr char kWitchName[] = "array_boss_4[0]";
constexpr char kWitchSkin[] = "basement";
/// Where the witch stands in the last picture, from the middle of the screen.
constexpr engine::Point kWitchPlace{200, 70};

}  // namespace

bool StoryLayer::init() {
    addComic();
    addSkipLabel();
    // The ccTouch handlers below take single touches, which goes with this mode.
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void StoryLayer::addComic() {
    Skeleton* comic =
        SkeletonFactory::sharedManager()->createSkeleton(spine_story_before_war, false, true, true);
    // Without the comic there are no players, so `isLastScene` holds from the start and `update`
    // goes on to the fight after the usual wait.
    if (!comic) return;
    comic->setPosition(middleOf({{}, getContentSize()}));
    addChild(comic);
    m_caption = MyLabel::create("", kCaptionFontSize);
    m_caption->setMaxWidth(kCaptionWidth);
    m_caption->setPosition(comic->getPosition() + kCaptionPlace);
    addChild(m_caption);

    for (int scene = 1; scene <= kScenes; ++scene) {
        if (AnimationPlayer* player = comic->createAnimationPlayer(std::to_string(scene), false))
            m_players.push_back(player);
    }
    // The caption has to exist by now, since `playScene` sets its text.
    if (!m_players.empty()) playScene(0);
}

void StoryLayer::addSkipLabel() {
    m_skipLabel = MyLabel::createByKey("str_tutorial_skip", kSkipFontSize);
    const engine::Size size = m_skipLabel->getBoundingBox().size;
    m_skipLabel->setPosition({getContentSize().width - 1.5f * size.width, size.height});
    addChild(m_skipLabel);
}

void StoryLayer::onEnter() {
    engine::Layer::onEnter();
    scheduleUpdate();
    TutorialLayer::sendTutorialProgress(&TutorialCheckPoint::story_start_before_war);
}

bool StoryLayer::isPlaying() const {
    // The check for an empty list comes first, as index 0 would otherwise lie outside it.
    return !m_players.empty() && m_players[m_sceneIndex]->isPlaying();
}

void StoryLayer::playScene(std::size_t index) {
    m_sceneIndex = index;
    m_players[index]->reset(false);
    m_players[index]->play();
    m_caption->setStringByKey("str_story_" + std::to_string(index + 1));
}

void StoryLayer::endScene() {
    if (isPlaying()) m_players[m_sceneIndex]->toEndFrame();
}

void StoryLayer::showNextComicScene() {
    // There is no further page here, so a tap only brings the running animation to its end.
    if (isLastScene()) {
        endScene();
        return;
    }
    // After a skip the scenes between are left out: with seven players, index 2 is followed by 6
    // instead of 3.
    playScene(m_skipped ? m_players.size() - 1 : m_sceneIndex + 1);
    // Sent when the last scene begins, not when it ends. It is not sent again, because later calls
    // return above.
    if (isLastScene()) TutorialLayer::sendTutorialProgress(&TutorialCheckPoint::story_end_before_war);
}

void StoryLayer::update(float seconds) {
    if (isPlaying()) {
        m_players[m_sceneIndex]->update(seconds);
    } else if (!isLastScene()) {
        showNextComicScene();
    } else {
        // Time counts only after the last scene has stopped: 2 seconds, or 0.2 after a skip. A tap
        // may have set m_done already, and the next line keeps that.
        m_waited += seconds;
        m_done = m_done || m_waited >= (m_skipped ? kLingeringAfterSkip : kLingering);
    }
    if (!m_done) return;
    // Comes before the fight is prepared, so that no later frame can start it a second time.
    unscheduleUpdate();
    prepareBossFight();
}

bool StoryLayer::hitTestSkip(engine::Point point) const {
    // Once skipped, the label no longer reacts, and a tap on it counts like one anywhere else.
    return !m_skipped && worldRectOf(*m_skipLabel).contains(point);
}

bool StoryLayer::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    if (hitTestSkip(touch->getLocation())) m_skipLabel->setScale(kSkipPressedScale);
    // Claims the touch wherever it lands, because a tap beside the label also acts when it ends.
    return true;
}

void StoryLayer::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    if (hitTestSkip(touch->getLocation())) {
        skip();
    } else if (!isLastScene() || isPlaying()) {
        // On the last scene this jumps to the end of the animation; a tap after that reaches the
        // branch below and ends the wait.
        showNextComicScene();
    } else {
        m_done = true;
    }
    // Follows the hit test, which therefore still measures the enlarged label if the touch began
    // on it.
    m_skipLabel->setScale(1);
}

void StoryLayer::ccTouchCancelled(engine::Touch* /*touch*/, engine::Event* /*event*/) {
    m_skipLabel->setScale(1);
}

void StoryLayer::skip() {
    m_skipped = true;
    // A skip during the final wait begins that wait anew, now with the shorter time.
    m_waited = 0;
    // Once the scene no longer plays, `update` sees m_skipped through `showNextComicScene` and
    // goes to the last one.
    endScene();
}

void StoryLayer::prepareBossFight() {
    const DataManager& player = DataManager::SharedManager();
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    auto fight = std::make_unique<FightInfoData>();
    fight->_fightType = WarInfoData::kTutorial;
    // Without a hero type the player's own layout stays as it was constructed.
    if (const ClassType* hero = player.getHeroType())
        fight->_selfLayout = tables.getTutorialFormation(hero->toUnitType());
    if (auto enemies = tables.getTutorialFormation(&GlobalType::witch))
        fight->_enemyLayouts.push_back(std::move(enemies));
    fight->_leftLevel = kBossFightLevel;
    fight->_rightLevel = kBossFightLevel;
    fight->_leftName = player.getUserName();
    fight->_rightName = LOC_STR(kWitchName);
    fight->_skinName = kWitchSkin;

    SharedMapManager& board = SharedMapManager::sharedManager();
    // `release` gives up ownership, so this function no longer frees the fight data after handing
    // over the pointer.
    board.putValue(MyProtocal::kFightData, fight.release());
    board.putValue(SPara::kID, kWitchCreep);
    board.putValue(SPara::kMapSkin, kWitchSkin);
    // On a layer of 960 by 640 the flash begins at (480 + 200, 320 + 70) = (680, 390).
    switch2FightAt(kWitchCreep, middleOf({{}, getContentSize()}) + kWitchPlace);
}

void StoryLayer::switch2FightAt(int creepId, engine::Point point) {
    Json::Value creep;
    creep["CreepID"] = creepId;
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kFightType, WarInfoData::kPve);
    board.putValue(MyProtocal::kAttach, JsonUtil::toCompactText(creep));
    board.putValue(SPara::kX, point.x);
    board.putValue(SPara::kY, point.y);
    SoundManager::sharedManager()->playSoundEffect(sound_fight);
    // Comes last, so that all values are on the board before the change of scene is asked for.
    SceneManager::sharedManager().runScene(SceneManager::kFight, SceneManager::kFlash);
}
