/*
 * Places the title, the bottom part and the back button over the land; the button leads to the
 * camp scene. The layer takes the size of the visible screen before its parts are added.
 */
#include "mystery/MysteryUI.h"

#include "assets/catalogue.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "mystery/MysteryBottom.h"

namespace {

constexpr float kTitleScale = 1.25f;
constexpr float kButtonInset = 20;

}  // namespace

bool MysteryUI::init() {
    setContentSize(ScreenLayout::getVisibleRect().size);
    addTitle();
    UIHelper::addNodeToBottomCenter(this, engine::make<MysteryBottom>());
    addBackButton();
    return true;
}

void MysteryUI::addTitle() {
    engine::Sprite* banner = UIHelper::createSprite(image_ui_alterlayout_title);
    banner->setScale(kTitleScale);
    UIHelper::addNodeToTopCenter(this, banner);
    MyLabel* title = MyLabel::createByKey("str_mystery_title", 24);
    // The title copies the banner's position, so the banner must be placed first. It is a child of
    // the layer and not of the banner, which keeps `kTitleScale` from enlarging the text.
    title->setPosition(banner->getPosition());
    addChild(title);
}

void MysteryUI::addBackButton() {
    CCScaleButton* back = CCScaleButton::create(image_ui_backcamp, this, &MysteryUI::backToCamp);
    ScreenLayout::putRightTop(back, true, kButtonInset);
    back->setTouchEnabled(true);
    addChild(back);
}

void MysteryUI::backToCamp() {
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
}
