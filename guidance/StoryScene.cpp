#include "guidance/StoryScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

StoryScene::StoryScene() : MyScene(SceneManager::kStory) {}

void StoryScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_story1_1));
}
