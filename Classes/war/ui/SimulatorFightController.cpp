/*
 * Fights two armies on the client alone, in one of two ways. Normally the player watches:
 * requestWarStart adds a speed button and starts the fight at once. With simulator_start_direct
 * set, initWarData instead plays a whole batch to its end before it returns, each fight in a
 * BattleManager of its own, and puts two win counts on the screen. The static switches must
 * therefore be set before the record is handed over.
 */
#include "Classes/war/ui/SimulatorFightController.h"

#include "assets/catalogue.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroAI.h"
#include "Classes/war/ui/FighterPortrait.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarResultDialog.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitCreator.h"
#include "engine/base/Clock.h"

#include <optional>

namespace {

constexpr int kShownWallLife = 100;
constexpr int kBatchWallLife = 10000;
constexpr int kBatchFights = 20;
constexpr float kBatchStep = 0.1f;
/// Ten minutes: a unit behind a rock would wait for ever.
constexpr int kMostTicks = 30000;
constexpr float kScoreSize = 120;
constexpr int kScoreZ = 1001;

// Runs after prepareFight has set up the armies and before startFight. A hero who may not cast
// loses his AI altogether. The wall is added only to an army that brought none, so a wall from the
// layout keeps its own life.
void prepareSide(BattleManager& battle, bool isLeft, bool castsSpells) {
    UnitArmy& army = *battle.getArmy(isLeft);
    if (Hero* hero = army.getHero()) {
        if (castsSpells) {
            hero->setSpellHosing(true);
        } else {
            hero->setHeroAI(nullptr);
        }
    }
    if (!army.getWall()) army.addUnit(UnitCreator::createWall(kBatchWallLife, isLeft, battle));
}

/// Whether the left side wins; none when the fight does not end.
std::optional<bool> simulate(const FightInfoData& fight, int seed) {
    BattleManager battle(nullptr);
    // The enemy's layout must be there, for it is dereferenced; the player's own may be missing
    // and is then passed as null.
    battle.prepareFight(*fight.getCurrentEnemyLayout()->getArmyInfo(),
                        fight._selfLayout ? fight._selfLayout->getArmyInfo().get() : nullptr);
    prepareSide(battle, true, SimulatorFightController::simulator_left_ai);
    prepareSide(battle, false, SimulatorFightController::simulator_right_ai);
    // Seeded before the start, so that the random draws of the running fight follow from this
    // seed.
    battle.getRandom().SetRandomSeed(seed);
    battle.startFight();
    while (battle.getState() != BattleManager::kEnded) {
        if (battle.getTick() > kMostTicks) return std::nullopt;
        battle.update(kBatchStep);
    }
    return battle.isLeftWin();
}

}  // namespace

void SimulatorFightController::initWarData(std::shared_ptr<WarInfoData> record) {
    FightController::initWarData(std::move(record));
    if (!getRenderArmy()->getRightWall()) getRenderArmy()->createWall(kShownWallLife, false);
    if (simulator_start_direct) showBatch();
}

void SimulatorFightController::showBatch() {
    int leftWins = 0;
    int rightWins = 0;
    for (int run = 0; run < kBatchFights; ++run) {
        // The run number sets the fights of one batch apart, the clock one batch from the next: at
        // 500 seconds the seeds go 500, 501, 502 and so on.
        const int seed = run + static_cast<int>(engine::Clock::get().seconds());
        // A fight without an end counts for neither side, so the two scores can add up to less
        // than twenty.
        if (const auto leftHasWon = simulate(*getFightInfoData(), seed))
            ++(*leftHasWon ? leftWins : rightWins);
    }
    const auto show = [this](int wins, engine::Point place) {
        MyNumber* label = MyNumber::create(wins, kScoreSize);
        label->setPosition(place);
        addChild(label, kScoreZ);
    };
    show(leftWins, {240, 360});
    show(rightWins, {640, 360});
}

void SimulatorFightController::setUILayout() {
    FightController::setUILayout();
    if (!simulator_start_direct) return;
    getPrepareUI()->setVisible(false);
    getSelfPortrait()->setVisible(false);
    getEnemyPortrait()->setVisible(false);
    // The scores are all there is to see here, so touches are held back as well.
    holdTouches();
}

void SimulatorFightController::hideAllUI() {
    FightController::hideAllUI();
    // The interface can be hidden before the start, when there is no button yet.
    if (m_simPlayButton) m_simPlayButton->setVisible(false);
}

void SimulatorFightController::requestWarStart() {
    // The lambda captures this and reads the member only when tapped; by then the assignment has
    // been made.
    m_simPlayButton = addIconButton(image_replay_speedup1, [this] { cycleSpeed(m_simPlayButton); });
    ScreenLayout::putRightBottom(m_simPlayButton, true, 10);
    m_simPlayButton->setPositionY(m_simPlayButton->getPosition().y + 90);
    startFight();
}

void SimulatorFightController::showWarResultDialog() {
    if (auto* dialog = openDialog<WarResultDialog>(getResultData()))
        dialog->setFinishCallbcak({this, &SimulatorFightController::resultQuit});
}

void SimulatorFightController::leaveBattle() {
    SceneManager::sharedManager().goBackMainScene(SceneManager::kCommon);
}
