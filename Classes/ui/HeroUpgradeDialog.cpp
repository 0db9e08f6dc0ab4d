/*
 * Builds the dialog for a new level and settles what follows when it closes. init lays out the
 * title, the scrolling list of gains and the confirm button, then setValue fills them from the
 * player's level. Closing leads to onClosed, which first reports to the Herald and then, by level,
 * flags new buttons, resumes lessons or asks for a rating. Levels are stored from 0, so a 4 in the
 * tables is the level shown as 5.
 */
#include "Classes/ui/HeroUpgradeDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/HeroUpgradeLayer.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/GotoRate.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "engine/stage/Scene.h"
#include "guidance/Tutorial.h"

#include <algorithm>

namespace {

using Levels = std::initializer_list<int>;

/// The map's and the arena's button open.
constexpr Levels kLevelsWithNewButton = {4, 7};
/// A lesson begins at once, or when the camp's dialog has closed too.
constexpr Levels kLevelsWithLesson = {6, 7};
constexpr Levels kLevelsWithLessonInCamp = {9, 12};

bool isAmong(int level, Levels levels) {
    return std::ranges::count(levels, level) > 0;
}

bool isInScene(SceneManager::SceneType type) {
    return SceneManager::sharedManager().getCurrentSceneType() == type;
}

void closeCampDialog() {
    // The camp's own interface is searched before the scene, direct children only, and just the
    // first dialog found is closed.
    for (engine::Node* parent : std::initializer_list<engine::Node*>{findCampUI(), UIHelper::getScene()}) {
        if (!parent) continue;
        for (const engine::Ref<engine::Node>& child : parent->getChildren()) {
            if (auto* dialog = dynamic_cast<CloseButtonDialog*>(child.get())) return dialog->toFadeOut();
        }
    }
}

bool asksForRating(int level) {
    const APPSetting& settings = APPSetting::_instance;
    // All must hold: rate_go unset, rate_count below its limit, and the level one of the four from
    // the parameters.
    return !settings.rate_go && settings.rate_count < ParamsConfig::rate_max_count &&
           isAmong(level, {ParamsConfig::rate_hero_lv1, ParamsConfig::rate_hero_lv2,
                           ParamsConfig::rate_hero_lv3, ParamsConfig::rate_hero_lv4});
}

}  // namespace

void HeroUpgradeDialog::initiate() {
    Herald::instance().listen();
}

bool HeroUpgradeDialog::init() {
    if (!CloseButtonDialog::init("ui_hero_update.json")) return false;
    setBackground("deep", image_ui_board_background_deep);
    addTitle();

    setBackground("content", image_ui_savelineup_board);
    m_gains = HeroUpgradeLayer::create();
    m_scroll = MyScrollView::addTo(widget("window"), m_gains);

    m_ok = addButton("okBtn", image_ui_closebtn_board, {this, &HeroUpgradeDialog::okBtnCallBack});
    UIHelper::addNodeToCenter(m_ok, UIHelper::createSprite(image_ui_button_confirm));
    setFinishCallbcak({this, &HeroUpgradeDialog::onClosed});
    // Comes last, since setValue writes to the title, the list and the scroll view made above.
    setValue();
    return true;
}

void HeroUpgradeDialog::addTitle() {
    addPicture("title_frame", image_hero_upgrade_title, Align::Left);
    addPicture("title_frame", image_hero_upgrade_title, Align::Right)->setFlipX(true);
    m_title = addLabel("title_label", "", 24);
}

void HeroUpgradeDialog::setValue() {
    const int level = DataManager::SharedManager().getLevel();
    // Level 0 is the start, with no level before it to compare with, so the contents stay as they
    // are.
    if (level < 1) return;
    m_gains->onShow();
    // onShow changes the list's height, so scrolling to the top has to follow it.
    m_scroll->scrollToTop();
    m_title->setString(UIHelper::getString(LOC_STR("str_level_upgrade_to"), std::to_string(level + 1)));
}

void HeroUpgradeDialog::toNormal() {
    CommonDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::claim1To2, &TutorialCheckPoint::claim2To3,
                        &TutorialCheckPoint::claim_map_task});
}

void HeroUpgradeDialog::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CommonDialog::ccTouchEnded(touch, event);
    // A drag is scrolling, not a tap. Icons scrolled out of the window still have a place in the
    // world, hence the test against the window before any icon is looked up.
    if (UIHelper::isTouchDraged(touch) || !UIHelper::hitTest(touch->getLocation(), widget("window"))) return;
    if (const std::optional<int> item = m_gains->itemAt(touch->getLocation()))
        ToastBox::show(UIHelper::getItemName(*item));
}

void HeroUpgradeDialog::onClosed() {
    Herald::instance().levelRead();
    const int level = DataManager::SharedManager().getLevel();
    // Level 7 stands in two lists: the flag is put before the lesson resumes. Level 9 closes a
    // dialog only in the camp.
    if (isAmong(level, kLevelsWithNewButton))
        SharedMapManager::sharedManager().putValue(MyProtocal::kShowIconOpenEffect, true);
    if (isAmong(level, kLevelsWithLesson)) Tutorial::resume();
    if (isAmong(level, kLevelsWithLessonInCamp) && isInScene(SceneManager::kCamp)) closeCampDialog();
    if (asksForRating(level)) GotoRate::getInstance()->toRate();
}
