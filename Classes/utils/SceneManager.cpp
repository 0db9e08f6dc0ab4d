/*
 * Creates scenes by type, puts them on the screen and remembers which ones came before. runScene
 * builds the scene, hands it to the director directly or through a transition, and then updates
 * the history that goBackMainScene reads. Arguments travel through SharedMapManager, so they must
 * be stored before runScene is called: scene constructors and some transitions read them at once.
 * The running scene itself is asked of the director, not of that history.
 */
#include "Classes/utils/SceneManager.h"

#include "Classes/camp/CampScene.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/hero_choose/HeroChooseScene.h"
#include "Classes/map/MapScene.h"
#include "Classes/utils/AirShipTransitionScene.h"
#include "Classes/utils/BattleSwitchTransition.h"
#include "Classes/utils/CommonTransitionScene.h"
#include "Classes/utils/FlashTransitionScene.h"
#include "Classes/utils/MoveTransitionScene.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/FightScene.h"
#include "Classes/war/ui/ReplayScene.h"
#include "Classes/war/ui/SetlayoutScene.h"
#include "Classes/worldmap/WorldMapScene.h"
#include "engine/stage/Director.h"
#include "guidance/StoryScene.h"
#include "login/LoginScene.h"
#include "mystery/MysteryScene.h"

SceneManager& SceneManager::sharedManager() {
    static SceneManager only;
    return only;
}

// The scenes autorelease themselves in MyScene's constructor, so the caller must hand the result
// to the director or a transition and not delete it. Null for kNoScene, which makes runScene do
// nothing.
MyScene* SceneManager::createScene(SceneType type) const {
    switch (type) {
        case kLogin:
            return new LoginScene;
        case kHeroChoose:
            return new HeroChooseScene;
        case kCamp:
            return new CampScene;
        case kWorldMap:
            return new WorldMapScene;
        case kMap:
            return new MapScene;
        case kFight:
            return new FightScene;
        case kReplay:
            return new ReplayScene;
        case kSetLayout:
            return new SetlayoutScene;
        case kStory:
            return new StoryScene;
        case kMystery:
            return new MysteryScene;
        case kNoScene:
            break;
    }
    return nullptr;
}

void SceneManager::runScene(SceneType type, TransitionType transition) {
    MyScene* scene = createScene(type);
    if (!scene) return;
    SharedMapManager& board = SharedMapManager::sharedManager();
    switch (transition) {
        case kReplace:
            engine::Director::shared().replace(scene);
            break;
        case kCommon:
            CommonTransitionScene::showSwitchScene(scene);
            break;
        case kAirShip:
            AirShipTransitionScene::showSwitchScene(scene);
            break;
        case kFlash: {
            // Taken off the board, so that a later flash does not start from an old position.
            const auto x = board.getAndRemoveValue<float>(SPara::kX);
            const auto y = board.getAndRemoveValue<float>(SPara::kY);
            FlashTransitionScene::showSwitchScene(scene, {x, y});
            break;
        }
        case kBattleSwitch:
            BattleSwitchTransition::showSwitchScene(scene, board.getAndRemoveValue<int>(MyProtocal::kIndex));
            break;
        case kMove:
            MoveTransitionScene::showSwitchScene(scene);
            break;
    }

    // From camp to map to fight, the last main scene becomes camp, then map; going on to a replay
    // leaves it at map, because a fight is no main scene. Running the same type again keeps the
    // history, so a scene does not become its own predecessor.
    if (type != m_currentSceneType) {
        m_lastSceneType = m_currentSceneType;
        if (isMainScene(m_currentSceneType)) m_lastMainSceneType = m_currentSceneType;
    }
    m_currentSceneType = type;
}

void SceneManager::goBackMainScene(TransitionType transition) {
    m_lastMainSceneType == kMap ? MapScene::comeBack(transition) : runScene(m_lastMainSceneType, transition);
}

MyScene* SceneManager::getCurrentScene() const {
    // Null while a transition runs, since that is no MyScene; getCurrentSceneType then gives
    // kNoScene, although m_currentSceneType already names the new scene.
    return dynamic_cast<MyScene*>(engine::Director::shared().getRunningScene());
}

SceneManager::SceneType SceneManager::getCurrentSceneType() const {
    const MyScene* scene = getCurrentScene();
    return scene ? scene->getSceneType() : kNoScene;
}

bool SceneManager::isMainScene(SceneType type) {
    return type == kLogin || type == kCamp || type == kWorldMap || type == kMap || type == kMystery;
}
