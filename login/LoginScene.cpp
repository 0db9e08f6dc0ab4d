#include "login/LoginScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/Sprite.h"

LoginScene::LoginScene() : MyScene(SceneManager::kLogin) {}

void LoginScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_login_bg));
    const engine::Point centre = pointInSize(getContentSize(), 0.5f, 0.5f);
    if (engine::Sprite* heroes = engine::Sprite::fromFrame(image_login_heros.name)) {
        heroes->setAnchorPoint({0, 0});
        addChild(heroes);
    }
    if (engine::Sprite* logo = engine::Sprite::fromFrame(image_login_logo.name)) {
        logo->setPosition(centre);
        addChild(logo);
    }
}
