/*
 * Draws a wall as one skeleton per grid row, though the battle knows it as a single unit with one
 * health value. The object is that unit's listener: damage shakes the segment in the attacker's
 * row, and death or defeat hides the wall behind explosions. update() carries the health over to
 * the pictures of all segments, so a hit in one row wears down the whole wall.
 */
#include "Classes/war/ui/RenderWall.h"

#include "assets/catalogue.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr const char* kSkins[] = {"forest", "snowfield", "basement", "common"};
constexpr float kCell = WarHelper::kGridSize;

int toGridRow(int row) {
    // A row outside the grid is moved to the nearest segment: -1 becomes 0, and kGridRows becomes
    // the last row.
    return std::clamp(row, 0, WarHelper::kGridRows - 1);
}

}  // namespace

RenderWall::WallSkeleton::WallSkeleton(bool isLeft, int row, const std::string& skin)
    : figure(spine_war_unit_wall, isLeft) {
    // A skin that the skeleton has no bones for falls back to the first one, "forest".
    const std::string shown = figure->findBone(skin + "_grass") ? skin : kSkins[0];
    for (const std::string other : kSkins) {
        // The skeleton carries the parts of several skins at once, so those of the others must be
        // switched off.
        figure.enableBone(other + "_grass", other == shown);
        figure.enableBone("wall_" + other, other == shown);
    }
    health = figure->findBone("wall_" + shown);

    const float x =
        isLeft ? WarHelper::kLeftWallOffset - 0.2f * kCell : WarHelper::kRightWallOffset + 0.1f * kCell;
    figure->setPosition({x, WarHelper::battleEngineYToScreenY(static_cast<float>(row) + 0.25f)});
    WarHelper::addSkeletonHS_Unit(figure.get(), row, 1);
    figure.play(SkeletonFactory::kBornAni);
}

RenderWall::RenderWall(Unit& wall, RenderArmy& army) : m_wall(wall), m_army(army) {
    // One segment for each row, in order, because rows are later used directly as indices after
    // toGridRow().
    for (int row = 0; row < WarHelper::kGridRows; ++row)
        m_segments.emplace_back(isBattleLeft(), row, wall.getBattle().getBgSkin());
    wall.setListener(this);
}

RenderWall::~RenderWall() {
    // The unit would otherwise go on reporting to a listener that no longer exists.
    m_wall.setListener(nullptr);
}

bool RenderWall::isBattleLeft() const {
    return WarHelper::isBattleLeftSide(isLeft());
}

int RenderWall::getHealthLevel() const {
    const float full = m_wall.getMaxData().hp;
    const float left = full > 0 ? std::clamp(m_wall.getCurrentData().hp / full, 0.0f, 1.0f) : 0;
    // Gives picture 0 at full health, 1 at half (0.5 * 3.99 = 1.995, cut to 1) and 3 at none. A
    // factor of 4 would reach 4 for a fallen wall.
    return static_cast<int>((1 - left) * 3.99f);
}

Skeleton* RenderWall::getSkeleton(int row) const {
    return m_segments[toGridRow(row)].figure.get();
}

void RenderWall::setVisible(bool visible) {
    for (WallSkeleton& segment : m_segments)
        segment.figure->setVisible(visible);
}

void RenderWall::update(float dt) {
    const int level = getHealthLevel();
    for (auto& [figure, health] : m_segments) {
        // The stand animation takes over once the one for building up has ended.
        if (!figure.update(dt) && figure.shows(SkeletonFactory::kBornAni))
            figure.play(SkeletonFactory::kStandAni);
        // A skin's wall bone may be absent, in which case the segment shows no damage.
        if (health) health->setAttachIndex(level);
    }
}

void RenderWall::showHurt(int row) {
    constexpr int kQuarterCell = WarHelper::kGridSize / 4;
    WarFigure& segment = m_segments[toGridRow(row)].figure;
    segment.play("behit");
    m_army.getEffects().startWallHitEffect(segment->getPosition() + engine::Point{0, kQuarterCell},
                                           isBattleLeft());
}

void RenderWall::showExplore() {
    setVisible(false);
    for (int i = 0; i < WarHelper::kGridRows; ++i) {
        // Rows are drawn at random, so one may burst twice and another not at all. The hidden
        // segments still give their positions.
        const engine::Point place = getSkeleton(randomIndex(WarHelper::kGridRows))->getPosition();
        // Later bursts tend to wait longer: the first 0.1 to 0.2, the fourth 0.7 to 1.1.
        const float delay = randomFloat(0.1f, 0.2f) + static_cast<float>(i) * randomFloat(0.2f, 0.3f);
        m_army.getEffects().startSingleSpineEffect(WarEffect::kWallExplode, place, delay);
        SoundManager::sharedManager()->playSoundEffect(sound_explo1);
    }
}

void RenderWall::onStateChange(Unit::State now, Unit::State /*before*/) {
    if (now == Unit::kDead || now == Unit::kLost) showExplore();
}

void RenderWall::onDamage(Unit* attacker, int amount, bool critical) {
    // The attacker must not be null: its top row decides which segment is hit and where the number
    // appears.
    const int row = attacker->getUnitInfo()->getTopRow();
    showHurt(row);
    if (!m_army.gethitHpFlag()) {
        m_army.getEffects().startDropHpEffect(getSkeleton(row)->getTopPoint(), -amount, critical);
    }
}

std::pair<float, float> RenderWall::getUnitEffectPoint(Unit* attacker) {
    // Aims at the segment in the attacker's own row, the same one that onDamage() shakes.
    const engine::Point point = getSkeleton(attacker->getUnitInfo()->getTopRow())->getEffectPoint();
    return {point.x, point.y};
}
