/*
 * Starts the music as the scene enters, and adds the comic layer only once the transition has
 * finished.
 */
#include "guidance/StoryScene.h"

#include "Classes/utils/SoundManager.h"
#include "guidance/StoryLayer.h"

StoryScene::StoryScene() : MyScene(SceneManager::kStory) {}

void StoryScene::onEnter() {
    MyScene::onEnter();
    SoundManager::sharedManager()->playMusic(SoundManager::kUnderPalace);
}

void StoryScene::onEnterTransitionDidFinish() {
    addChild(StoryLayer::create());
}
