/*
 * Takes a battle from the placing of units through the start request, the fight and its waves to
 * the result. The start callback sets the armies going, and from then on update watches for the
 * battle to end and come to rest. endWave then either brings in the next wave or asks for the end,
 * and both the answer and a failure lead on to the result. A retreat takes the same path, as it
 * only posts an input to the battle. The flags m_ended and m_hasEndFailed make each of these steps
 * happen once.
 */
#include "Classes/war/ui/FightController.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/Notice.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/FightingUI.h"
#include "Classes/war/ui/FightRoundSwitcher.h"
#include "Classes/war/ui/PostWarLottery.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarBackGround.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarResultDialog.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"
#include "login/LineRecovery.h"
#include "net/NetResponse.h"

namespace {

/// How much the loss of one unit counts: the room that it takes in the camp.
int getWeight(ClassType* type, int level) {
    if (type->isHero()) return Prices::kHeroWeight;
    // A unit that is neither a hero nor a normal unit, or whose level has no config, weighs 0 and
    // so does not affect the loss rate.
    const RecruitLevelConfig* config =
        type->isNormalUnit() ? BattleConfigs::sharedConfigs()->getRecruitLevelConfig(type, level) : nullptr;
    return config ? config->population : 0;
}

const ArmyInfo* getArmy(const std::shared_ptr<BattleLayout>& layout) {
    return layout ? layout->getArmyInfo().get() : nullptr;
}

}  // namespace

// Constructor and destructor stand here because m_roundSwitcher refers to a class that the header
// only declares; here it is complete.
FightController::FightController() = default;
FightController::~FightController() = default;

bool FightController::init(int startRequest, int endRequest) {
    m_startRequest = startRequest;
    m_endRequest = endRequest;
    return WarController::init();
}

void FightController::initMsgListener() {
    listen(MyProtocal::Msg_Start, {this, &FightController::onMsg_WarStart});
    listen(MyProtocal::Msg_Quit, {this, &FightController::onMsg_WarQuit});
}

// --- Preparing ---

void FightController::initWarData(std::shared_ptr<WarInfoData> record) {
    // The cast is unchecked, so the record must really be a FightInfoData. It has to come before
    // the record is moved on below.
    m_fight = std::static_pointer_cast<FightInfoData>(record);
    m_fight->_isVip = DataManager::SharedManager().getUserAccount().isVip();
    WarController::initWarData(std::move(record));
    // The flag alternates with the waves: false for index 0, true for 1, false again for 2.
    getWarBackGround()->setImageData(m_fight->_skinName, m_fight->_currentIndex % 2 == 1);
    getRenderArmy()->prepareForFight();
    describeBattle();
    createArmies();
}

void FightController::createArmies() {
    // Either layout may be missing, and then that side gets no army here.
    if (const ArmyInfo* enemy = getArmy(m_fight->getCurrentEnemyLayout()))
        WarHelper::createArmy(*enemy, false);
    if (const ArmyInfo* own = getArmy(m_fight->_selfLayout)) WarHelper::createArmy(*own, true);
    // A left wall that already stands is kept.
    if (!getRenderArmy()->getLeftWall())
        getRenderArmy()->createWall(DataManager::SharedManager().getWallHp(), true);
}

void FightController::setUILayout() {
    WarController::setUILayout();
    showPrepareUILayout();
}

void FightController::showPrepareUILayout() {
    WarController::hideAllUI();
    addPortraits();
    createPrepareUI(false);
    // Needs the pool that belongs to the prepare screen, so it comes after createPrepareUI.
    takePlacedUnitsOffTheBar();
}

// The hero and the survivors of a wave are the player's own; what else a fight begins with is lent to him.
void FightController::takePlacedUnitsOffTheBar() {
    DragUIManager& pool = *getPrepareUI()->getDragUIManager();
    const auto army = getBattleManager()->getLeftArmy()->getArmyInfo();
    for (const auto& unit : army->getUnits()) {
        const bool isOwn = unit->isHero() || m_fight->_currentIndex > 0;
        // Each unit on the field takes one from the pool, down to 0 at the lowest. Three survivors
        // of a class with 5 in the pool leave 2 to place; with 2 in the pool they leave none.
        if (isOwn && pool.getCountByClassType(unit->getClassType()) > 0)
            pool.updateWarriorCount(unit->getClassType(), -1);
    }
}

void FightController::restoreLayout(const Layout& rows) {
    if (!rows.empty() && m_fight->_currentIndex == 0) resetLayout(rows);
}

void FightController::rememberLayout(void (LastLayoutData::*keep)(const Layout&)) const {
    // The caller names the function of LastLayoutData that stores the rows, so modes can keep
    // their formations apart.
    if (m_fight->_currentIndex == 0) (LastLayoutData::_instance.*keep)(getLayout());
}

// --- The start ---

Json::Value FightController::packageWarStart() {
    return {};
}

Json::Value FightController::packageArmies(bool withNames) const {
    Json::Value armies;
    // Both armies are read from the battle at the time of the call, so they include what the
    // player has placed up to then.
    JsonUtil::saveArrayArray(armies, "la", getBattleManager()->getLeftArmy()->getArmyInfo()->getData());
    JsonUtil::saveArrayArray(armies, "ra", getBattleManager()->getRightArmy()->getArmyInfo()->getData());
    if (withNames) {
        armies["llv"] = m_fight->_leftLevel;
        armies["rlv"] = m_fight->_rightLevel;
        armies["lname"] = m_fight->_leftName;
        armies["rname"] = m_fight->_rightName;
    }
    return armies;
}

void FightController::requestWarStart() {
    // While a start is still under way, further presses do nothing.
    if (m_start.isOpen()) return;
    m_start = request(m_startRequest, packageWarStart(), &FightController::requestWarStartCallback);
    m_start.onFailure({this, &FightController::onWarStartError});
}

void FightController::requestWarStartCallback(NetResponse* /*reply*/) {
    LineRecovery::instance().forget(m_endRequest);  // the server would take that end for this one's
    // The player may be on his way out by now.
    if (getCurrentWarController() != this) return;
    SoundManager::sharedManager()->playSoundEffect(sound_battlestart);
    startFight();
    if (!m_fight->_isVip) {
        // This is a reference to the setting itself, so the limit outlasts this fight. A speed of
        // 2 becomes 1 below spd_open_2, and 0 below spd_open_1. It must be done before
        // restoreSwitches, which reads the setting.
        int& speed = APPSetting::_instance.bboostx;
        if (m_fight->_leftLevel < ParamsConfig::spd_open_2) speed = std::min(speed, 1);
        if (m_fight->_leftLevel < ParamsConfig::spd_open_1) speed = 0;
    }
    restoreSwitches();
}

void FightController::startFight() {
    // A second call does nothing; otherwise it would put another FightingUI over the first.
    if (getBattleManager()->getEverFighted()) return;
    getPrepareUI()->toFinish();
    getPrepareUI()->getDragUICreator()->toFade(false);
    getRenderArmy()->startFight();
    showFightingUILayout();
    // From here on requestWarEnd may turn to the server, and getResultData adds a replay.
    getBattleManager()->setEverFighted(true);
}

void FightController::showFightingUILayout() {
    m_fightUI = engine::make<FightingUI>(this);
    addChild(m_fightUI);
    m_fightUI->toFadeIn();
    hideWarTechLayer();
    m_warTechButton->setVisible(false);
    m_closeButton->setVisible(true);
    m_closeButton->setPositionX(ScreenLayout::getVisibleCenter().x);
    m_playButton->setVisible(true);
    m_hitHpButton->setVisible(true);
    // Without a hero there is nobody to cast spells for. update hides the button again when he
    // dies.
    m_hostingButton->setVisible(getBattleManager()->getLogicLeftHero() != nullptr);
}

void FightController::restoreSwitches() {
    const APPSetting& settings = APPSetting::_instance;
    // Goes through the button's own handler, so a restored switch takes the same path as a press.
    if (settings.beyesopen) onHitHpButtonClicked();
    if (settings.bspellHosting) onSpellHosingButtonClicked();
    setSpeedX(settings.bboostx, false);
}

// --- Fighting ---

void FightController::update(float dt) {
    WarController::update(dt);
    // While the next wave marches in, only the switcher runs; the fighting screen and the checks
    // for the end are left out.
    if (m_roundSwitcher) return m_roundSwitcher->update(dt);
    if (m_fightUI) m_fightUI->update(dt);

    const BattleManager& battle = *getBattleManager();
    if (const Hero* hero = battle.getLogicLeftHero(); hero && !hero->isAlive())
        m_hostingButton->setVisible(false);
    // A decided battle is not enough: as long as any effect is still active, the wave does not
    // count as over.
    const bool isAtRest =
        battle.getState() == BattleManager::kEnded && !getRenderArmy()->getEffects().isAnyEntityActive();
    if (isAtRest && !m_ended) {
        endWave();
    } else if (m_hasEndFailed && canTouch()) {
        // onWarEndFailed only raises the flag, and this waits until the player can touch the
        // screen again. The flag falls before the callback, so an override that sends the end once
        // more can have it raised anew.
        m_hasEndFailed = false;
        errEndFightCallback();
    }
}

void FightController::askToQuit(const std::string& titleKey, const std::string& text) {
    MyMessageBox::showConfirm(LOC_STR(titleKey), text, {this, &FightController::onQuitDialogCallback});
}

void FightController::onQuitDialogCallback(int button, void* /*value*/) {
    // The fight goes on after either answer, also before a retreat, which reaches the battle as an
    // input.
    getRenderArmy()->pauseFight(false);
    if (button != BoxAnswer::kOk) return;
    // Nothing has been fought yet, so the player leaves without an end request or a result.
    if (getBattleManager()->getState() == BattleManager::kPrepared) {
        leaveBattle();
    } else {
        retreat();
    }
}

void FightController::retreat() {
    // Does not ask for the end itself. update finds the battle ended and takes the usual way
    // through endWave.
    getBattleManager()->postBattleRetreatInput();
    hideAllUI();
}

// --- The end ---

void FightController::endWave() {
    // Keeps update from coming here again in the next frame, when the battle is still ended and at
    // rest.
    m_ended = true;
    hideAllUI();
    Notice::removeCurrent();  // it would lie on the title of the result
    // With a single enemy layout there is no wave to move on to.
    if (m_fight->getEnemyLayoutCount() < 2) {
        requestWarEnd();
    } else {
        moveToNextBattle();
    }
}

void FightController::moveToNextBattle() {
    // The end is asked for after the last wave or the first one lost, so here a fight of several
    // waves has one end request. After three waves won that is the third; after a defeat in the
    // second it is the second.
    if (m_fight->isBattleAllDone() || !getBattleManager()->isLeftWin()) return requestWarEnd();
    getWarBackGround()->showNextBackGround();
    m_roundSwitcher = engine::make<FightRoundSwitcher>(getRenderArmy(), m_fight);
}

Json::Value FightController::packageWarEnd() {
    return {};
}

Json::Value FightController::packageOutcome() const {
    const BattleManager& battle = *getBattleManager();
    Json::Value body;
    body["win"] = battle.isLeftWin();
    body["replay"] = battle.getReplayInputJson();
    // The left army's dead go under "self", the right army's under "pear".
    JsonUtil::saveArrayArray(body["loss"], "self", UnitHelper::getDeadDatasInUnitArmy2(battle.getLeftArmy()));
    JsonUtil::saveArrayArray(body["loss"], "pear",
                             UnitHelper::getDeadDatasInUnitArmy2(battle.getRightArmy()));
    return body;
}

void FightController::requestWarEnd() {
    // Without a fight or an end command the result is made here, and m_offlineStar is still true,
    // so the stars come from the losses.
    if (!getBattleManager()->getEverFighted() || m_endRequest == 0) return showResult();
    // Once the server is asked, the losses no longer decide the stars; if it gives no result,
    // getResultData settles for 1.
    m_offlineStar = false;
    sendWarEnd(packageWarEnd());
}

void FightController::sendWarEnd(const Json::Value& body) {
    request(m_endRequest, body, &FightController::requestWarEndCallback)
        .onFailure({this, &FightController::onWarEndFailed});
}

// The player must get his result all the same, once he has read this.
void FightController::onWarEndFailed(NetResponse* reply) {
    // The body is built afresh rather than taken from sendWarEnd, so what is repeated is what
    // packageWarEnd gives now. Only a fault of the line leads to a repeat; a refusal by the server
    // does not.
    const Json::Value end = packageWarEnd();
    // A lesson is fought again.
    if (Error::isFaultOfTheLine(reply->result) && !end.isMember("new_tut"))
        LineRecovery::instance().sendUntilAnswered(m_endRequest, end);
    UIHelper::showFailure(reply);
    m_hasEndFailed = true;
}

void FightController::requestWarEndCallback(NetResponse* reply) {
    m_result.fromJson(reply->json, nullptr);
    showResult();
}

void FightController::showResult() {
    if (getCurrentWarController() == this) showWarResultDialog();
}

void FightController::openPostWarLottery(const Handler& next) {
    const std::vector<Reward>& spoils = getResultData()->rewards2;
    // With no spoils, or when the dialog does not open, the next step runs at once, so the player
    // is not left without a result.
    if (auto* chests = spoils.empty() ? nullptr : openDialog<PostWarLottery>(spoils))
        chests->setFinishCallbcak(next);
    else
        next(this);
}

void FightController::showResultThenLeave() {
    if (auto* dialog = openDialog<WarResultDialog>(getResultData()))
        dialog->setFinishCallbcak({this, &FightController::leaveBattle});
}

void FightController::quitToLastScene() {
    SceneManager::sharedManager().goBackMainScene(SceneManager::kAirShip);
}

WarResultData* FightController::getResultData() {
    const BattleManager& battle = *getBattleManager();
    m_result.fightType = m_fight->_fightType;
    // Who has won is read from the battle here, even when the server has answered.
    m_result.win = battle.isLeftWin();
    if (!m_result.hasResult) {
        m_result.setLossData(UnitHelper::getDeadDatasInUnitArmy(battle.getLeftArmy()));
        // Stands for the case without stars from the losses; otherwise getOffLineStar overwrites
        // it with the real rate.
        m_result.rate = 100;
        m_result.star = m_offlineStar ? getOffLineStar(m_result.rate) : 1;
    }
    // A replay that is already in the result is kept, and a battle that was never fought gets
    // none.
    if (m_result.replay.isNull() && battle.getEverFighted()) m_result.replay = battle.getReplayJson();
    return &m_result;
}

int FightController::getOffLineStar(int& rate) const {
    const UnitArmy& army = *getBattleManager()->getLeftArmy();
    const auto whole = army.getArmyInfo();
    int total = 0;
    for (const auto& unit : whole->getUnits())
        total += getWeight(unit->getClassType(), unit->getLevel());
    int lost = 0;
    for (const Unit* unit : army.getDeadUnits())
        lost += getWeight(unit->getClassType(), unit->getUnitInfo()->getLevel());
    // Multiplied before dividing, as whole numbers would otherwise give 0 for any partial loss.
    // Losing 6 of 40 gives 15, and 1 of 30 gives 3, rounded down. An army without weight has a
    // rate of 0 and earns no stars, which also avoids a division by zero.
    rate = total > 0 ? lost * 100 / total : 0;
    return total > 0 ? Prices::starsForLoss(rate) : 0;
}
