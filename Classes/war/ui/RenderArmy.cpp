/*
 * Owns a battle and mirrors it on the stage. The battle reports through the `onBattle_` methods,
 * which make or drop the views of units and walls, hand the totems their data and start effects.
 * `beginBattle` replaces whatever was there, units are then placed, and `startFight` sets the
 * battle going; from then on `update` moves the battle first and its pictures after it. The
 * current army and battle are also held in static pointers of `WarHelper`, which have to change
 * hands whenever another army takes over.
 */
#include "Classes/war/ui/RenderArmy.h"

#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/RenderTotem.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/RenderWall.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarInfoBox.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitCreator.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "guidance/Tutorial.h"
#include "skeleton/SpineBatch.h"

namespace {

/// Two full grids and what can be summoned; whoever comes after that fights unseen.
constexpr std::size_t kMaxViews = 106;
/// After a hitch the fight goes on where it was, instead of jumping ahead.
constexpr float kLongestFrame = 0.1f;
constexpr int kShakeEvent = 1;

/// The hero whom the first lesson lends to the player, or null.
std::shared_ptr<HeroInfo> createTutorialHero(ClassType* type) {
    // The loan holds only while the lesson is shown and stands at this step. He is handed out as a
    // copy, so that setting him up for a battle does not write into the shared configuration.
    if (!Tutorial::isShown() || !Tutorial::isAt({&TutorialCheckPoint::drag_hero})) return nullptr;
    const auto lent = BattleConfigs::sharedConfigs()->tutorialFormation->getHeroInfo(type->toUnitType());
    return lent ? std::make_shared<HeroInfo>(*lent) : nullptr;
}

// Ordinary units need just their level. A lent hero is returned as the configuration has him,
// without the player's spells, potions, equipment or icon; the player's own hero gets all of
// these.
std::shared_ptr<UnitInfo> createOwnUnit(ClassType* type, int column, int row) {
    const DataManager& player = DataManager::SharedManager();
    const int level = player.getArmyData().getUnitLevel(type);
    if (!type->isHero()) return UnitInfo::create(type, level, column, row);
    if (auto lent = createTutorialHero(type)) return lent;

    auto hero = HeroInfo::create(type, level, column, row);
    const std::vector<int> slots = player.getHeroData().getSpellReplayData();
    std::vector<int> spells;
    // The list is flat, two numbers to a slot, the second being the spell. {0, 1101, 1, -1, 2,
    // 1600} becomes {0, 1101, 2, 1600}. A single number left at the end is ignored.
    for (std::size_t i = 0; i + 1 < slots.size(); i += 2) {
        // A recording with a spell that is not learnt would be refused.
        if (slots[i + 1] >= 0) spells.insert(spells.end(), {slots[i], slots[i + 1]});
    }
    hero->setSpells(std::move(spells));
    hero->setItemCounts(player.getPropCount(ClassType::heroitem_red.id),
                        player.getPropCount(ClassType::heroitem_blue.id));
    hero->setEquipData(player.getHeroData().getEquipReplayData());
    hero->setIconIndex(player.getIconIndex());
    return hero;
}

// The cast is unchecked and relies on `onBattle_AddUnit`, which makes a `RenderHero` for a `Hero`.
// A null view stays null.
RenderHero* getView(Hero* hero) {
    return static_cast<RenderHero*>(RenderUnitHelper::getRenderUnitFromUnit(hero));
}

}  // namespace

RenderArmy* RenderArmy::create(WarController* controller) {
    return engine::make<RenderArmy>(controller);
}

RenderArmy::RenderArmy()
    : m_effects(engine::make<WarEffectManager>()),
      m_leftTotem(std::make_unique<RenderTotem>(true)),
      m_rightTotem(std::make_unique<RenderTotem>(false)) {}

RenderArmy::~RenderArmy() {
    // Has to be done by hand: members are destroyed in reverse order of declaration, so the
    // effects would otherwise outlive the views and the battle they refer to.
    clearUntiArray();
    if (WarHelper::_renderArmy == this) WarHelper::_renderArmy = nullptr;
}

bool RenderArmy::init(WarController* controller) {
    m_controller = controller;
    m_batch = new SpineBatch(180);
    // One level below `kBarsZ`, which keeps the figures under the health bars.
    addChild(m_batch, 1);
    WarHelper::_renderArmy = this;
    // This army has no battle yet, and the helper must not pair it with the battle of an earlier
    // one.
    WarHelper::_battleManager = nullptr;
    return true;
}

// --- Beginning and leaving ---

void RenderArmy::beginBattle(Phase phase) {
    // The old battle is gone before the new one is made. Speed, the choice between bars and
    // numbers, and hidden walls are not reset here and carry over to the next battle.
    clearUntiArray();
    m_phase = phase;
    m_isPaused = false;
    m_battle = std::make_unique<BattleManager>(this);
    m_battle->setBgSkin("common");
    WarHelper::_renderArmy = this;
    WarHelper::_battleManager = m_battle.get();
}

void RenderArmy::preapreSetLayout() {
    beginBattle(kLayout);
    m_battle->prepareFight();
}

void RenderArmy::prepareForFight() {
    beginBattle(kPrepared);
    m_battle->prepareFight();
    ArmyData& own = DataManager::SharedManager().getArmyData();
    for (const ArmTechType* tech : *ArmTechType::s_enums) {
        // Technologies at level 0 get no entry. The right army is left as it is, since these are
        // the player's own.
        const int level = own.getTechLevel(tech);
        if (level > 0) m_battle->getLeftArmy()->getArmTechs().getLevels()[tech->id] = level;
    }
}

void RenderArmy::prepareForReplay(const std::shared_ptr<ReplayData>& replay, bool swapped) {
    beginBattle(kPrepared);
    // Replaces the skin from `beginBattle`, and does so before the armies come, because walls go
    // by it.
    m_battle->setBgSkin(replay->getBgSkin());
    m_battle->prepareReplay(replay, swapped);
}

void RenderArmy::clearUntiArray() {
    // Effects let go of views and of what flies in the battle, views of their units.
    m_effects->clear();
    m_views.clear();
    m_leftWall.reset();
    m_rightWall.reset();
    m_leftTotem->setData(nullptr);
    m_rightTotem->setData(nullptr);
    // Another army may have begun its battle in the meantime, and then the pointer is no longer
    // ours to clear.
    if (WarHelper::_battleManager == m_battle.get()) WarHelper::_battleManager = nullptr;
    m_battle.reset();
}

// --- Placing ---

Unit* RenderArmy::addUnitByInput(int column, int row, bool isLeft, ClassType* type) {
    auto unit = UnitCreator::createUnit(createOwnUnit(type, column, row), isLeft, *m_battle);
    // No view is made here; that is the work of `onBattle_AddUnit`.
    return m_battle->getArmy(isLeft)->addUnit(std::move(unit));
}

void RenderArmy::removeUnitByInput(RenderUnit* view) {
    view->getLogicUnit()->removeFromBattle();
}

void RenderArmy::createWall(int life, bool isLeft) {
    m_battle->getArmy(isLeft)->addUnit(UnitCreator::createWall(life, isLeft, *m_battle));
}

void RenderArmy::hideWalls() {
    // Kept as a flag as well, because a wall may join later and `onBattle_AddUnit` then asks for
    // it.
    m_showsWalls = false;
    for (RenderWall* wall : {getLeftWall(), getRightWall()}) {
        if (wall) wall->setVisible(false);
    }
}

// --- Running ---

void RenderArmy::startFight() {
    WarInfoBox::hide();  // it covers the middle, where the armies meet
    m_phase = kFighting;
    m_battle->startFight();
    m_effects->onWarStart();
}

void RenderArmy::endFight() {
    // Only touches end here. `update` doesn't look at this phase, so battle, views and effects
    // keep running until they are paused or cleared.
    m_phase = kEnded;
    clearTouchItems();
    m_effects->clearTouchItems();
}

bool RenderArmy::isWarReplay() const {
    return m_battle && m_battle->isReplay();
}

void RenderArmy::update(float dt) {
    // While two scenes are on stage, the field belongs to the later one.
    if (m_isPaused || !m_battle || WarHelper::_renderArmy != this) return;
    // The limit applies before the speed: a frame of 0.25 s at speed 2 counts as 0.1 * 2 = 0.2 s.
    dt = std::min(dt, kLongestFrame) * m_updateSpeed;
    // The battle goes first, so the views show the state of this very frame. It may also add or
    // remove units, which changes `m_views`; that must not happen while the loop below walks
    // through the list.
    m_battle->update(dt);
    for (const auto& view : m_views)
        view->update(dt);
    for (RenderWall* wall : {getLeftWall(), getRightWall()}) {
        if (wall) wall->update(dt);
    }
    m_effects->updateEntities(dt);
    m_leftTotem->update(dt);
    m_rightTotem->update(dt);
}

void RenderArmy::touchDown(const engine::Point& point) {
    if (isWarReplay()) return;
    TouchAbleManager::touchDown(point);
    m_effects->touchDown(point);
}

// --- Looks ---

void RenderArmy::setUnitsColorType(int type) {
    for (const auto& view : m_views)
        view->setExternalColor(type);
}

engine::Action* RenderArmy::createBattleShake(float strength) {
    using namespace engine;
    // The strength is a percentage of the screen: 5 gives a share of 0.05, so the picture grows by
    // 5% and swings by up to 5% of the width and height.
    const float share = strength / 100;
    const float x = share * static_cast<float>(WarHelper::kScreenWidth);
    const float y = share * static_cast<float>(WarHelper::kScreenHeight);
    // The relative moves add up to (-x/3, 5y/6), not to zero. The last step is therefore absolute
    // and brings the node back to the origin at scale 1, which must be its place of rest. The
    // whole takes about 0.3 s.
    return make<Sequence>(
        make<Together>(make<ScaleBy>(0.035f, 1 + share), make<MoveBy>(0.035f, Point{0, -y})),
        make<MoveBy>(0.06f, Point{0, y}), make<MoveBy>(0.06f, Point{-x, 0}),
        make<MoveBy>(0.07f, Point{2 * x / 3, y / 2}), make<MoveBy>(0.03f, Point{-x / 3, 0}),
        make<MoveBy>(0.03f, Point{x / 3, y / 3}),
        make<Together>(make<ScaleTo>(0.02f, 1.0f), make<MoveTo>(0.02f, Point{})));
}

RenderHero* RenderArmy::getSelfHero() const {
    return m_battle ? getView(m_battle->getLogicLeftHero()) : nullptr;
}

RenderHero* RenderArmy::getEnemyHero() const {
    return m_battle ? getView(m_battle->getLogicRightHero()) : nullptr;
}

// --- What the battle tells ---

void RenderArmy::onBattle_End(bool /*leftWins*/) {
    // The phase changes before the message goes out, so whoever hears it finds the fight already
    // ended.
    endFight();
    EventUtil::postEvent(MyProtocal::Msg_WarEnd);
}

void RenderArmy::onBattle_AddUnit(Unit* unit) {
    if (unit->isWall()) {
        // Walls are kept apart from `m_views`, one for each side; a second wall on the same side
        // takes the place of the first.
        auto& wall = unit->isLeft() ? m_leftWall : m_rightWall;
        wall = std::make_unique<RenderWall>(*unit, *this);
        wall->setVisible(m_showsWalls);
    } else if (auto* hero = dynamic_cast<Hero*>(unit)) {
        m_views.push_back(std::make_unique<RenderHero>(*this, *hero));  // however many: the HUD needs him
    } else if (m_views.size() < kMaxViews) {
        m_views.push_back(std::make_unique<RenderUnit>(*this, *unit));
    }
}

void RenderArmy::onBattle_RemoveUnit(Unit* unit) {
    auto& wall = unit->isLeft() ? m_leftWall : m_rightWall;
    // The side alone is not enough, since soldiers of that side come through here too. A unit that
    // never got a view matches nothing, and nothing happens.
    if (wall && wall->getLogicWall() == unit) wall.reset();
    std::erase_if(m_views, [unit](const auto& view) { return view->getLogicUnit() == unit; });
}

void RenderArmy::onBattle_TotemChanged(BonusSet* totems) {
    (totems->isLeft() ? m_leftTotem : m_rightTotem)->setData(totems);
}

void RenderArmy::onBattle_AddThrown(Thrown* thrown, int spellId) {
    m_effects->startThrownEfect(*thrown, spellId);
}

void RenderArmy::onBattle_AddPickItem(RedBluePickItem* item) {
    m_effects->startRedBluePickEffect(*item);
}

void RenderArmy::onBattle_RenderEvent(int event, float value) {
    // The parent is shaken, not this node, so what else lies in it moves along. Without a parent
    // the event is dropped.
    if (event == kShakeEvent && getParent()) getParent()->runAction(createBattleShake(value));
}
