/*
 * Ties the parts of a battle screen together: the field, the portraits, the prepare screen and the
 * shared buttons. init builds the field, and the record has to arrive before the battle is
 * described, portraits are added or the speed is set, because all of these read it. Each frame
 * then goes to the field, the portraits and the prepare screen, in that order. Most buttons act on
 * the RenderArmy or its BattleManager, change their own icon and keep the choice in APPSetting.
 */
#include "Classes/war/ui/WarController.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/Insets.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/BattleRenderLayer.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/FighterPortrait.h"
#include "Classes/war/ui/Footprint.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderTotem.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/ViewTotemDialog.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarInfoBox.h"
#include "Classes/war/ui/WarInfoData.h"
#include "Classes/war/ui/WarScene.h"
#include "Classes/war/ui/WarTechLayer.h"
#include "Classes/war/UnitArmy.h"
#include "net/Requests.h"

namespace {

// Marks the picture on a button, so that setIcon can find and replace it.
constexpr int kIconTag = 1;

/// By the number that the settings keep.
constexpr struct {
    int factor;
    const ImageData* icon;
} kSpeeds[] = {
    {1, &image_replay_speedup1},
    {2, &image_replay_speedup2},
    {4, &image_replay_speedup4},
};

/// Whose fall decides the fight for an army: the wall's, unless a boss leads it. May be null.
const Unit* findBulwark(const UnitArmy& army) {
    // Only the right army can be led by a boss; the left one is always judged by its wall. A right
    // army without a hero falls back to its wall too.
    const Hero* hero = army.isLeft() ? nullptr : army.getHero();
    const bool isBoss = hero && (hero->getClassType() == &ClassType::witch_none ||
                                 hero->getClassType() == &ClassType::rams_none);
    return isBoss ? hero : army.getWall();
}

}  // namespace

WarController* WarController::getCurrentWarController() {
    const auto* scene = dynamic_cast<WarScene*>(SceneManager::sharedManager().getCurrentScene());
    return scene && scene->isWarScene() ? scene->getWarContrller() : nullptr;
}

bool WarController::init() {
    MyWidgetLayer::init();
    RenderUnitHelper::checkMemory();
    m_battleLayer = BattleRenderLayer::create();
    addChild(m_battleLayer);
    m_renderArmy = RenderArmy::create(this);
    m_dragEffect = DragEffect::create(this);
    m_background = WarBackGround::create(this);
    m_battleLayer->setRenderArmy(m_renderArmy);
    m_battleLayer->setWarBackGround(m_background);
    m_battleLayer->setDragEffect(m_dragEffect);
    // Comes last, so that an override finds the field and its parts already made.
    initMsgListener();
    return true;
}

void WarController::initWarData(std::shared_ptr<WarInfoData> record) {
    m_warInfoData = std::move(record);
}

void WarController::describeBattle() {
    BattleManager& battle = *getBattleManager();
    // The skin is the background's, not the record's, so the landscape must be set before this;
    // until then it is "common".
    battle.setBgSkin(getSkinName());
    battle.setLeftName(m_warInfoData->_leftName);
    battle.setRightName(m_warInfoData->_rightName);
    battle.setLeftLevel(m_warInfoData->_leftLevel);
    battle.setRightLevel(m_warInfoData->_rightLevel);
}

BattleManager* WarController::getBattleManager() const {
    return m_renderArmy->getBattleManager();
}

const std::string& WarController::getSkinName() const {
    return m_background->getSkinName();
}

// --- On stage ---

void WarController::onEnter() {
    MyWidgetLayer::onEnter();
    scheduleUpdate();
}

void WarController::onExit() {
    MyWidgetLayer::onExit();
    unscheduleUpdate();
    m_renderArmy->clearUntiArray();
}

void WarController::update(float dt) {
    m_battleLayer->update(dt);
    for (FighterPortrait* portrait : {m_selfPortrait, m_enemyPortrait}) {
        // Both are null until addPortraits has run.
        if (portrait) portrait->update(dt);
    }
    if (!m_prepareUI) return;
    m_prepareUI->update(dt);
    // Tested after the prepare screen's own update, so it goes in the same frame in which it
    // finishes. The pointer is cleared before the node is removed, so nothing can reach the old
    // screen through getPrepareUI.
    if (m_prepareUI->getState() == kFinished) std::exchange(m_prepareUI, nullptr)->removeFromParent();
}

bool WarController::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    if (MyWidgetLayer::ccTouchBegan(touch, event)) return true;
    // The field hears only of touches that the widgets did not take. Returning false afterwards
    // leaves the touch unclaimed by this layer.
    m_renderArmy->touchDown(touch->getLocation());
    return false;
}

void WarController::quitWar() {
    m_renderArmy->pauseFight(true);
    EventUtil::postEvent(MyProtocal::Msg_Quit);
}

void WarController::returnToMap() {
    Json::Value body;
    MapPvEData::getReqEnterCurMap(body);
    UIHelper::toastFailure(request(Requests::kEnterMap, body, &WarController::enterMapCallback));
}

void WarController::enterMapCallback(NetResponse* reply) {
    MapScene::enter(reply);
}

// --- What tells of the armies ---

void WarController::addPortraits() {
    m_selfPortrait = addPortrait(true);
    m_enemyPortrait = addPortrait(false);
}

FighterPortrait* WarController::addPortrait(bool isOnLeft) {
    const BattleManager& battle = *getBattleManager();
    // Normally the left side shows the left army. In a mirrored battle the two differ: the
    // portrait on the left gets the right army, and the other way round.
    const bool isLeftArmy = isOnLeft != battle.isMirrored();
    FighterPortrait* portrait = FighterPortrait::create(findBulwark(*battle.getArmy(isLeftArmy)), isLeftArmy,
                                                        isOnLeft, *m_warInfoData);
    addChild(portrait);
    return portrait;
}

bool WarController::showTotemInfo(engine::Point point, engine::Node* parent) const {
    // The left totems are asked first, so they win if both sides claim the point. The side is then
    // taken from the totem itself to choose the army whose bonuses are shown.
    for (const RenderTotem* totems : {m_renderArmy->getLeftTotem(), m_renderArmy->getRightTotem()}) {
        if (!totems->checkTouch(point)) continue;
        ViewTotemDialog::show(getBattleManager()->getArmy(totems->getIsLeft())->getBonusSet(), parent);
        return true;
    }
    return false;
}

void WarController::warTechButtonClicked() {
    // A second press closes the layer; the pointer itself tells whether it is open.
    if (m_warTechLayer) return hideWarTechLayer();
    WarInfoBox::hide();
    m_warTechLayer = WarTechLayer::create(this);
    ScreenLayout::putCenter(m_warTechLayer, false);
    addChild(m_warTechLayer);
}

void WarController::hideWarTechLayer() {
    // Does nothing when no layer is open, so it may be called at any time.
    if (m_warTechLayer) std::exchange(m_warTechLayer, nullptr)->removeFromParent();
}

// --- The formation ---

void WarController::createPrepareUI(bool showsEmptyClasses) {
    m_prepareUI = engine::make<PrepareUI>(this);
    addChild(m_prepareUI);
    // The player's army and the switch for empty classes are both set before createDragUIs makes
    // the pieces of the bar.
    m_prepareUI->getDragUIManager()->initOwnArmyData();
    m_prepareUI->getDragUICreator()->setShowZeroDragUIEnabled(showsEmptyClasses);
    m_prepareUI->getDragUICreator()->createDragUIs();
    m_prepareUI->toNormal();
}

WarController::Layout WarController::getLayout() const {
    return getBattleManager()->getLeftArmy()->getArmyInfo()->getLayoutData();
}

void WarController::resetLayout(const Layout& rows) {
    // Without a prepare screen, or with the formation locked, the units stay as they are.
    if (!m_prepareUI || m_prepareUI->getLayoutLocked()) return;
    // Ends a touch in progress first, since the unit under it may be among those removed below.
    m_prepareUI->cancelTouch();
    DragUIManager& pool = *m_prepareUI->getDragUIManager();

    // Collected beforehand, so that removing units does not disturb the walk over the army's own
    // list.
    std::vector<RenderUnit*> own;
    for (const auto& view : m_renderArmy->getRenderUnits()) {
        if (view->isLeftLogic()) own.push_back(view.get());
    }
    for (RenderUnit* view : own) {
        // The class is read before the removal, after which the view may no longer exist.
        pool.updateWarriorCount(view->getClassType(), 1);
        m_renderArmy->removeUnitByInput(view);
    }

    // The rows come from a file or from the server.
    for (const std::vector<int>& row : rows) {
        // Short rows, unknown ids and classes that are not units are skipped, and so is a class
        // that has run out: with two soldiers on the bar, a third row of that class places nobody.
        ClassType* type = row.size() >= 3 ? ClassType::Get(row[0]) : nullptr;
        if (!type || !type->isUnit() || pool.getCountByClassType(type) <= 0) continue;
        const GridCell cell{row[1], row[2]};
        // A soldier leaves the bar only after he has really been placed, so the bar and the field
        // together keep the same total.
        if (Footprint(type).isFreeAt(cell) && m_renderArmy->addUnitByInput(cell.column, cell.row, true, type))
            pool.updateWarriorCount(type, -1);
    }
    // Posted once for the whole change, even if no row could be placed.
    EventUtil::postEvent(MyProtocal::kSelfLayoutChanged);
}

// --- Buttons ---

CCScaleButton* WarController::addIconButton(const ImageData& icon, Handler handler, float side) {
    CCScaleButton* button =
        CCScaleButton::create(image_ui_resource_bg, true, {side, side}, insetsOf(image_ui_resource_bg));
    button->setTarget(std::move(handler));
    button->setTouchEnabled(true);
    setIcon(button, icon);
    addChild(button);
    return button;
}

void WarController::setIcon(CCScaleButton* button, const ImageData& icon) {
    // Without this the old picture would stay under the new one.
    if (engine::Node* old = button->getChildByTag(kIconTag)) old->removeFromParent();
    engine::Sprite* picture = UIHelper::createSprite(icon);
    picture->setTag(kIconTag);
    UIHelper::addNodeToCenter(button, picture);
}

void WarController::setUILayout() {
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    m_warTechButton = addIconButton(image_ui_war_tech, {this, &WarController::warTechButtonClicked}, 62);
    m_warTechButton->setPosition(
        {screen.width / 2, screen.height - m_warTechButton->getContentSize().height / 2});
    m_closeButton = addIconButton(image_ui_closebtn, {this, &WarController::closeButtonClicked});
    const float side = m_closeButton->getContentSize().width;
    m_closeButton->setPosition({screen.width - side / 2, screen.height - side / 2});

    m_playButton = addIconButton(image_replay_play, {this, &WarController::onPlayButtonClicked});
    m_hostingButton =
        addIconButton(image_spell_hosting_off, {this, &WarController::onSpellHosingButtonClicked});
    m_hitHpButton = addIconButton(image_ui_eyes_close, {this, &WarController::onHitHpButtonClicked});
    // The three buttons stand in a column at the left, counted from the bottom. With a side of 70
    // the first is at 52.5, 112 and the others follow 77 apart, at heights 189 and 266.
    engine::Point place{0.75f * side, 1.6f * side};
    for (CCScaleButton* button : {m_playButton, m_hostingButton, m_hitHpButton}) {
        button->setPosition(place);
        button->setVisible(false);
        place.y += 1.1f * side;
    }
}

void WarController::hideAllUI() {
    // The war tech button is not among these and stays as it is.
    for (CCScaleButton* button : {m_closeButton, m_playButton, m_hostingButton, m_hitHpButton})
        button->setVisible(false);
}

void WarController::showSpeed(CCScaleButton* button, int speed) {
    // The speed is an index into kSpeeds and must be 0, 1 or 2; it is not checked here. The icon
    // and the battle's speed change together.
    setIcon(button, *kSpeeds[speed].icon);
    m_renderArmy->setUpdateSpeed(static_cast<float>(kSpeeds[speed].factor));
}

void WarController::cycleSpeed(CCScaleButton* button) {
    const int factor = static_cast<int>(m_renderArmy->getUpdateSpeed());
    // The present factor serves as the next index: 1 leads to entry 1, twice as fast, 2 to entry
    // 2, four times, and 4 back to entry 0.
    showSpeed(button, factor == 1 || factor == 2 ? factor : 0);
}

void WarController::setSpeedX(int speed, bool withToast) {
    if (speed != 1 && speed != 2) speed = 0;
    const int opensAt = speed == 1 ? ParamsConfig::spd_open_1 : ParamsConfig::spd_open_2;
    // The limit itself is enough, and a VIP needs no level. The toast names one more than the
    // stored number: with a limit of 9, level 8 is refused and told of level 10.
    if (speed > 0 && !m_warInfoData->_isVip && m_warInfoData->_leftLevel < opensAt) {
        if (withToast) {
            ToastBox::show(UIHelper::getString(LOC_STR("str_spd_open"), std::to_string(opensAt + 1),
                                               std::to_string(kSpeeds[speed].factor)));
        }
        // Refused the double speed, the battle keeps the one it has. Refused the fourfold, it
        // drops to normal, so that the play button still leads from double speed back to the
        // start.
        if (speed == 1) return;
        speed = 0;
    }
    showSpeed(m_playButton, speed);
    // Changes the setting in memory only; onPlayButtonClicked saves it afterwards.
    APPSetting::_instance.bboostx = speed;
}

void WarController::onPlayButtonClicked() {
    // The factors 1, 2 and 4 happen to be the numbers of the speeds that follow them.
    setSpeedX(static_cast<int>(m_renderArmy->getUpdateSpeed()), true);
    APPSetting::_instance.save();
}

void WarController::onSpellHosingButtonClicked() {
    // The same counting as for the speeds: the stored limit is enough, and the toast names one
    // more.
    if (m_warInfoData->_leftLevel < ParamsConfig::spell_hosting_open) {
        ToastBox::show(UIHelper::getString(LOC_STR("str_spell_hosting_open"),
                                           std::to_string(ParamsConfig::spell_hosting_open + 1)));
        return;
    }
    // The new state is the opposite of the hero's own, not of the setting. Without a living hero
    // neither the icon nor the setting changes.
    if (Hero* hero = getBattleManager()->getLogicLeftHero(); hero && hero->isAlive()) {
        const bool hosts = !hero->isSpellHosting();
        APPSetting::_instance.bspellHosting = hosts;
        setIcon(m_hostingButton, hosts ? image_spell_hosting_on : image_spell_hosting_off);
        hero->setSpellHosing(hosts);
    }
    APPSetting::_instance.save();
}

void WarController::onHitHpButtonClicked() {
    m_renderArmy->switchHipHp();
    // Read after the switch, so the icon and the setting follow the new state.
    const bool shown = m_renderArmy->gethitHpFlag();
    setIcon(m_hitHpButton, shown ? image_ui_eyes_open : image_ui_eyes_close);
    APPSetting::_instance.beyesopen = shown;
    APPSetting::_instance.save();
}
