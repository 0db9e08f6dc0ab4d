#include "Classes/camp/CampScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/SoundManager.h"

CampScene::CampScene() : MyScene(SceneManager::kCamp) {
    SoundManager::sharedManager()->preloadBGM(SoundManager::kCamp);
}

void CampScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_camp_grassland));
}
