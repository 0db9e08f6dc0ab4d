/*
 * Plays the passage between two waves and then starts the next one. At the start it sorts the
 * figures: living units of the player walk to their places on the next field, all others fade, and
 * the next wave's units march in. Each update moves them, and once the last survivor has arrived
 * the scene slides half a screen to the left. After the slide the survivors become the army of a
 * copied record, which goes onto the board for the new scene to take. The figures are moved
 * directly here, so the army's own fight has to stay paused.
 */
#include "Classes/war/ui/FightRoundSwitcher.h"

#include "Classes/configs/ClassConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/MyScene.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/HitHp.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

#include <algorithm>
#include <cmath>

namespace {

float getScreenWidth() {
    return static_cast<float>(WarHelper::kScreenWidth);
}

/// Where a unit will stand on the next field, which lies half a screen further.
float getNextX(const UnitInfo& unit, bool isLeft) {
    const float x = UnitHelper::leftGridToBattleX(unit.getColumn(), unit.getWidth(), isLeft);
    // The half screen added here is what slide() takes away again, so that a figure ends where the
    // next scene will put it.
    return WarHelper::battleEngineXToScreenX(x) +
           WarHelper::getUnitScreenOffsetX(unit.getUnitType(), isLeft) + getScreenWidth() / 2;
}

/// A skeleton with the animation that it shows, if it has that.
class Walker {
public:
    explicit Walker(Skeleton* skeleton) : m_skeleton(skeleton) {}
    Skeleton* operator->() const { return m_skeleton; }

    void play(const char* animation, bool loop = true) {
        m_player = m_skeleton->createAnimationPlayer(animation, loop);
        // Without such an animation the figure still moves and fades, only unanimated.
        if (!m_player) return;
        m_player->reset(false);
        m_player->play();
    }
    void animate(float dt) const {
        if (m_player) m_player->update(dt);
    }
    /// Goes up to `way` towards x; true when it is there, and stands.
    bool walk(float x, float way) {
        // With x at 130, a figure at 100 and steps of 12, it goes to 112, then 124, then 130. The
        // last rest of 6 is within a step, so it lands on x without overshooting and the call
        // returns true.
        const float rest = x - m_skeleton->getPosition().x;
        m_skeleton->setPositionX(x - rest + std::clamp(rest, -way, way));
        if (std::abs(rest) > way) return false;
        play(SkeletonFactory::kStandAni);
        return true;
    }

private:
    engine::Ref<Skeleton> m_skeleton;
    AnimationPlayer* m_player = nullptr;
};

}  // namespace

/// A survivor on his way to his old place on the next field.
class SelfSkeleton {
public:
    explicit SelfSkeleton(const RenderUnit& view)
        : m_figure(view.getSkeleton()), m_targetX(getNextX(*view.getUnitInfo(), true)) {
        const ClassLevelConfig* config = view.getUnitInfo()->getClassLevelConfig();
        // Grid cells per second from the unit's class. One cell stands in for a missing or zero
        // value, as the pace is a divisor below.
        const float pace = WarHelper::kGridSize * (config && config->mspd > 0 ? config->mspd : 1);
        const float way = m_targetX - m_figure->getPosition().x;
        // Fast enough to arrive within kLongestWalk. With a pace of 100, a way of 600 needs 300 a
        // second, and the animation runs at its limit of 1.5; a way of 100 keeps the pace of 100
        // and takes one second.
        m_speed = std::max(pace, std::abs(way) / kLongestWalk);
        m_animationRate = std::min(m_speed / pace, kFastestAnimation);
        // Faces the way he walks, which may be backwards; on arrival he is turned to the right
        // again.
        m_figure->setFlipX(way >= 0);
        m_figure.play(SkeletonFactory::kWalkAni);
    }

    /// True once he has arrived.
    bool update(float dt) {
        // The faster rate belongs to the walk; standing is played at normal speed.
        m_figure.animate(m_hasArrived ? dt : dt * m_animationRate);
        if (!m_hasArrived && m_figure.walk(m_targetX, dt * m_speed)) {
            m_hasArrived = true;
            m_figure->setFlipX(true);
        }
        return m_hasArrived;
    }

private:
    static constexpr float kLongestWalk = 2;  // seconds
    static constexpr float kFastestAnimation = 1.5f;

    Walker m_figure;
    float m_targetX;
    float m_speed;
    float m_animationRate;
    bool m_hasArrived = false;
};

/// One who leaves the field, or one of the next wave who comes to it.
class EnemySkeleton {
public:
    /// Falls and fades. Who has fallen already only fades.
    explicit EnemySkeleton(RenderUnit& view) : m_figure(view.getSkeleton()), m_role(kDying) {
        if (view.isAlive()) {
            view.setAttachColorType(RenderUnitHelper::kNormal);
            m_figure->setSpBoneColorEnable(true);
            m_figure.play(SkeletonFactory::kDie1Ani, false);
        } else {
            // Goes on from the opacity already reached: at 0.4 there are 0.4 seconds left, and the
            // figure does not flash up again.
            m_timeLeft = kFadeTime * m_figure->getColor().a;
        }
    }

    /// Marches in from the right.
    EnemySkeleton(const UnitInfo& unit, Skeleton* skeleton)
        : m_figure(skeleton), m_role(kMarching), m_targetX(getNextX(unit, false)) {
        skeleton->setScale(RenderUnitHelper::getSkeletonScale(unit.getUnitType()));
        // Starts 0.35 of a screen beyond the target. The march in update() covers this in
        // kMarchTime, so everyone of the wave keeps step and arrives after 4 seconds.
        skeleton->setPosition({m_targetX + kMarch * getScreenWidth(),
                               WarHelper::bottomGridToScreenCenterY(unit.getRow(), unit.getHeight()) +
                                   WarHelper::getUnitScreenOffsetY(unit.getUnitType())});
        WarHelper::addSkeletonHS_Unit(skeleton, unit.getRow(), unit.getHeight());
        m_figure.play(SkeletonFactory::kWalkAni);
    }

    void update(float dt) {
        if (!m_figure->isVisible()) return;
        m_figure.animate(dt);
        if (m_role == kDying) {
            m_timeLeft -= dt;
            // Of the 2 seconds of one who has just fallen, the first gives a value above 1, cut to
            // full opacity; the second fades from 1 to 0.
            m_figure->setColor(std::clamp(m_timeLeft / kFadeTime, 0.0f, 1.0f));
            m_figure->setVisible(m_timeLeft > 0);
        } else if (m_role == kMarching) {
            if (m_figure.walk(m_targetX, dt * kMarch * getScreenWidth() / kMarchTime)) m_role = kStanding;
        }
    }

private:
    enum Role { kDying, kMarching, kStanding };
    static constexpr float kMarch = 0.35f;  // of the screen's width
    static constexpr float kMarchTime = 4;
    static constexpr float kLyingTime = 1;
    static constexpr float kFadeTime = 1;

    Walker m_figure;
    Role m_role;
    float m_targetX = 0;
    float m_timeLeft = kLyingTime + kFadeTime;
};

// Defined here because the vectors' element classes are incomplete in the header.
FightRoundSwitcher::FightRoundSwitcher() = default;
FightRoundSwitcher::~FightRoundSwitcher() = default;

bool FightRoundSwitcher::init(RenderArmy* army, std::shared_ptr<FightInfoData> fight) {
    m_army = army;
    m_fight = std::move(fight);
    // Comes before the figures are taken over, so that the fight does not move them too.
    army->pauseFight(true);

    for (const auto& view : army->getRenderUnits()) {
        if (HitHp* bar = view->getHitHp()) bar->setVisible(false);
        // The player's own fallen go to the others and fade with the beaten enemies.
        if (view->isAlive() && view->isLeftLogic()) {
            m_own.emplace_back(*view);
        } else {
            m_others.emplace_back(*view);
        }
    }
    const auto& next = m_fight->_enemyLayouts[static_cast<std::size_t>(m_fight->_currentIndex) + 1];
    for (const auto& unit : next->getArmyInfo()->getUnits()) {
        // Walls do not march.
        if (unit->isWall()) continue;
        Skeleton* skeleton =
            UnitSkeletonFactory::sharedManager()->creatUnitSkeleton(*unit, false, army->getSpineBatch());
        if (skeleton) m_others.emplace_back(*unit, skeleton);
    }
    return true;
}

void FightRoundSwitcher::update(float dt) {
    for (EnemySkeleton& other : m_others)
        other.update(dt);
    bool haveArrived = true;
    // The &= calls update() for every survivor, even after one has turned out to be still on his
    // way; && would stop the rest. Without survivors the value stays true and the slide starts at
    // once.
    for (SelfSkeleton& own : m_own)
        haveArrived &= own.update(dt);
    if (haveArrived && !m_isSliding) slide();
}

void FightRoundSwitcher::slide() {
    using namespace engine;
    MyScene* scene = SceneManager::sharedManager().getCurrentScene();
    // m_isSliding is still false here, so the next update tries again.
    if (!scene) return;  // something else is about to be shown
    // Figures are still updated during the slide; this flag keeps them from starting a second one.
    m_isSliding = true;
    Action* move = make<MoveBy>(1.0f, Point{-getScreenWidth() / 2, 0});
    scene->runAction(make<Sequence>(make<Ease>(move, Ease::Curve::InOut, 3.0f),
                                    make<Call>(this, &FightRoundSwitcher::changeScene)));
}

void FightRoundSwitcher::changeScene() {
    if (!SceneManager::sharedManager().getCurrentScene()) return;  // the player has left meanwhile
    // The record's units never change in a fight: whoever lives begins the next one whole.
    auto survivors = std::make_shared<ArmyInfo>();
    for (const Unit* unit : m_army->getBattleManager()->getLeftArmy()->getLivingUnits()) {
        // Summoned units last for one wave only and are not taken along.
        if (unit->isAlive() && !unit->isSummoned()) survivors->addUnitInfo(unit->getUnitInfo());
    }
    auto next = m_fight->copyForNextWave(std::make_shared<BattleLayout>(std::move(survivors)));

    SharedMapManager& board = SharedMapManager::sharedManager();
    // The index has to be read before release(), which empties the pointer. The board then holds a
    // raw pointer, and the next FightScene takes ownership of it.
    board.putValue(MyProtocal::kIndex, next->_currentIndex);
    board.putValue(MyProtocal::kFightData, next.release());
    SceneManager::sharedManager().runScene(SceneManager::kFight, SceneManager::kBattleSwitch);
}
