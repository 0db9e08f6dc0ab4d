/*
 * Finds the units that a spell reaches and the places where it does most. Target lists are
 * gathered by `collect`, which walks the rows of one army and applies a test of range;
 * `getSpellTargets` chooses that test by launch code. To aim without a player's point, `HitMap`
 * adds up the weight of the living units around each cell and ranks the cells.
 * `getSpellTargetForEnemyAI` picks an aim and reduces it to a point, from which `getAim` works out
 * the aim again, so the two must treat launch codes alike.
 */
#include "Classes/war/SpellHelper.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/war/BattleRandom.h"
#include "Classes/war/Hero.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>
#include <array>

namespace {

// Launch codes that mean more than tap, drag or passive.
constexpr int kAtCaster = 0;
// Tapped, but strikes up to three places that the hit map chooses; the point given to `getAim` is
// ignored.
constexpr int kSeveralPoints = 1;
constexpr int kSingleUnit = 2;
// Reaches enemies in front of the caster and needs no point.
constexpr int kAhead = 3;
// Dragged to a place, but aimed at the units around it, which are settled when the cast is made.
constexpr int kDragToUnits = 10;

constexpr int kNaturalCure = 1701;
constexpr int kShout = 1600;

UnitArmy* sideOf(const Unit* caster, bool forSelf) {
    return forSelf ? caster->getArmy() : caster->getEnemyArmy();
}

/// The living units of that side that pass, row by row. Walls are never reached, nor one's own helpers.
template <class Condition>
std::vector<Unit*> collect(const Unit* caster, bool forSelf, Condition isReached) {
    // The order of the list matters, not just its content: `nearestOf` settles ties by it, and the
    // dice in `getSpellTargetForEnemyAI` choose an index in it. Walking the rows otherwise would
    // change who is hit.
    std::vector<Unit*> targets;
    const UnitArmy* army = sideOf(caster, forSelf);
    if (!army) return targets;
    for (const CompactArray<Unit>& row : army->getRows()) {
        for (Unit* unit : row) {
            const bool isTarget = UnitHelper::isTargetValid(caster, unit) && !unit->isWall() &&
                                  !(forSelf && unit->isSummoned());
            if (isTarget && isReached(unit)) targets.push_back(unit);
        }
    }
    return targets;
}

/// How much harm, or good, a spell does at each place of the field, in cells of half a unit.
class HitMap {
public:
    struct Place {
        float weight;
        int index;  ///< of the cell, row by row

        // Undoes `y * kSize + x`; the division drops the remainder on purpose. Index 130 is column
        // 2 of row 2, the point (1, 1).
        [[nodiscard]] SpellPoint point() const {
            return {static_cast<float>(index % kSize) * 0.5f, static_cast<float>(index / kSize) * 0.5f};
        }
    };

    // Every cell of a square around the unit gets its full weight, with no falling off towards the
    // edge. A cell's sum thus estimates what a cast there would reach; the exact test is left to
    // `getSpellTargets`.
    void add(const Unit* unit, float range, float weight) {
        const auto [left, right] = cells(unit->getX(), range);
        const auto [bottom, top] = cells(unit->getY(), range);
        for (int y = bottom; y <= top; ++y) {
            for (int x = left; x <= right; ++x)
                m_weights[static_cast<std::size_t>(y * kSize + x)] += weight;
        }
    }

    /// The places worth a cast, best first; of equal ones the lowest, then the leftmost.
    [[nodiscard]] std::vector<Place> rank() const {
        std::vector<Place> places;
        for (int i = 0; i < kSize * kSize; ++i) {
            // Cells that no unit reaches, or only units of weight 0, are left out, so an empty
            // list means that a cast is not worth it.
            const float weight = m_weights[static_cast<std::size_t>(i)];
            if (weight >= 0.01f) places.push_back({weight, i});
        }
        // Must be stable: the places were added by rising index, and equal weights keep that
        // order. With a plain sort the aim among equal places could differ from one standard
        // library to another.
        std::stable_sort(places.begin(), places.end(),
                         [](const Place& a, const Place& b) { return a.weight > b.weight; });
        return places;
    }

private:
    /// From the lower left corner of the field to far beyond the upper right one.
    static constexpr int kSize = 64;

    // First and last cell within range, both included. Middle 5.2 and range 2 span 3.2 to 7.2: 7.4
    // and 14.4 are cut to cells 7 and 14, the points 3.5 and 7. The 1 added makes the cut round
    // upwards at the lower end. Clamping keeps the index inside the array.
    [[nodiscard]] static std::pair<int, int> cells(float middle, float range) {
        const auto cell = [](float value) {
            return static_cast<int>(std::clamp(value, 0.0f, static_cast<float>(kSize - 1)));
        };
        return {cell(2 * middle - 2 * range + 1), cell(2 * middle + 2 * range)};
    }

    // The braces set all sums to 0; `add` only ever adds to them.
    std::array<float, kSize * kSize> m_weights{};
};

// How much a unit counts for the aim, by its size first. A hero of 1 by 2 cells weighs 2, times 3
// for a control spell is 6, and while attacking 7.2.
float weightOf(const Unit* unit, const SpellConfig& spell) {
    const UnitInfo& info = *unit->getUnitInfo();
    auto weight = static_cast<float>(info.getWidth() * info.getHeight());
    if (unit->isHero()) weight *= spell.isControl() ? 3.0f : 1.5f;
    if (unit->getState() == Unit::kAttack) weight *= 1.2f;
    if (spell.isDrag() && spell.isForSelf()) {
        const float life = unit->getCurrentData().hp / unit->getMaxData().hp;
        // Favours the weak: at 0.3 of its life a unit counts 1.2 times, at 0.4 only 1.1 times. At
        // a tenth or less it gets no such bonus.
        if (life > 0.1f && life < 0.5f) weight *= 1.5f - life;
        // Units with nearly full life do not attract the cure. If all are that healthy the map
        // stays empty and the hero keeps the spell.
        if (spell.getId() == kNaturalCure && life >= 0.99f) weight = 0;
    }
    return weight;
}

/// Of equally near ones the first; none of none.
std::vector<Unit*> nearestOf(const std::vector<Unit*>& units, SpellPoint point) {
    // `std::ranges::min` must not be given an empty range.
    if (units.empty()) return {};
    return {std::ranges::min(units, {}, [point](const Unit* unit) {
        // The square of the distance is enough to compare by, so no root is taken.
        const SpellPoint way = SpellPoint{unit->getX(), unit->getY()} - point;
        return way.x * way.x + way.y * way.y;
    })};
}

}  // namespace

std::vector<Unit*> SpellHelper::getRoundTargets(Unit* caster, float range, bool forSelf) {
    return collect(caster, forSelf,
                   [=](const Unit* unit) { return UnitHelper::isTargetInRange(caster, unit, range); });
}

std::vector<Unit*> SpellHelper::getRangeTargets(Unit* caster, float x, float y, float range, bool forSelf) {
    return collect(caster, forSelf,
                   [=](const Unit* unit) { return UnitHelper::isTargetInRange(unit, x, y, range); });
}

// Looks at the enemy's side whatever the spell's config says. A unit exactly at `range` is not
// reached.
std::vector<Unit*> SpellHelper::getFrontTargets(Unit* caster, float range) {
    return collect(caster, false, [=](const Unit* unit) {
        return UnitHelper::isYIntersect(caster, unit) && UnitHelper::GetDistanceX(caster, unit) < range;
    });
}

std::vector<Unit*> SpellHelper::getSpellTargets(Unit* caster, int spellId, int level, float x, float y) {
    const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(spellId);
    if (!spell) return {};
    const float range = spell->getRange(level);
    if (spell->getLaunchCode() == kAhead) return getFrontTargets(caster, range);
    if (spellId == kShout) return getRoundTargets(caster, range, spell->isForSelf());
    // Whatever point came in is replaced, so callers may pass anything for such a tap. Spells with
    // several points keep theirs, since each strike has its own place.
    if (spell->isTap() && spell->getLaunchCode() != kSeveralPoints) {
        x = caster->getX();
        y = caster->getY();
    }
    return getRangeTargets(caster, x, y, range, spell->isForSelf());
}

// Reads `result.byUnits`, so the caller must set it first: if set, the single best place and the
// units around it are wanted, else up to three places.
bool SpellHelper::getSpellTargetsByDenseExtent(Unit* caster, int spellId, int level, SpellAiResult& result) {
    const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(spellId);
    if (!spell || spell->isPassive()) return false;
    const UnitArmy* army = sideOf(caster, spell->isForSelf());
    if (!army || army->getLivingUnits().empty()) return false;
    const float range = spell->getRange(level);
    if (spell->getLaunchCode() == kAhead) {
        result.units = getFrontTargets(caster, range);
        return !result.units.empty();
    }

    HitMap map;
    for (const Unit* unit : army->getLivingUnits())
        map.add(unit, range, weightOf(unit, *spell));
    const std::vector<HitMap::Place> places = map.rank();
    if (places.empty()) return false;
    if (result.byUnits) {
        const SpellPoint best = places.front().point();
        result.points.push_back(best);
        // May find nobody although the place has weight, since the map only estimates by squares.
        // The caller has to look at `units` as well as at the answer.
        result.units = getSpellTargets(caster, spellId, level, best.x, best.y);
        return true;
    }
    // At least one cell from the point taken last: after (4, 4), the place (4.5, 4.5) is skipped
    // with a square of 0.5, while (5, 4) is taken with 1.
    const auto isApart = [&result](SpellPoint point) {
        if (result.points.empty()) return true;
        const SpellPoint way = point - result.points.back();
        return way.x * way.x + way.y * way.y >= 1;
    };
    for (const HitMap::Place& place : places) {
        if (isApart(place.point())) result.points.push_back(place.point());
        if (result.points.size() == 3) break;
    }
    return true;
}

SpellAiResult SpellHelper::getAim(Hero* hero, int spellId, int level, SpellPoint point) {
    SpellAiResult aim;
    const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(spellId);
    // An unknown spell counts as cast at the hero. That branch comes before `spell->isTap()`, so
    // the null pointer is never followed.
    const int code = spell ? spell->getLaunchCode() : kAtCaster;
    if (code == kSeveralPoints) {
        // With nobody to hit the aim stays empty, and a spell that strikes point by point then
        // strikes nowhere.
        getSpellTargetsByDenseExtent(hero, spellId, level, aim);
        return aim;
    }
    aim.points = {point};
    if (code == kAtCaster) {
        aim.units = {hero};
    } else if (code == kDragToUnits) {
        aim.units = getSpellTargets(hero, spellId, level, point.x, point.y);
    } else if (spell->isTap()) {
        // For a tap the list holds those in reach of the hero, not of the point; the point only
        // chooses among them.
        aim.units = nearestOf(getSpellTargets(hero, spellId, level, point.x, point.y), point);
    }
    // Other spells carry the point alone and look for their targets when they take effect.
    return aim;
}

bool SpellHelper::getSpellTargetForEnemyAI(Hero* hero, int spellId, int level, SpellAiResult& result) {
    const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(spellId);
    if (!spell || spell->isPassive()) return false;
    const int code = spell->getLaunchCode();
    const bool isNearby = code == kAtCaster || code == kSingleUnit || code == kAhead;
    // A walking hero holds back spells that work from where it stands.
    if (isNearby && hero->getState() == Unit::kMove) return false;

    if (spell->isDrag()) {
        result.byUnits = code == kDragToUnits;
        if (!getSpellTargetsByDenseExtent(hero, spellId, level, result)) return false;
        result.x = result.points.front().x;
        result.y = result.points.front().y;
        // A place is enough for a spell aimed at points; one aimed at units needs somebody there.
        return !result.byUnits || !result.units.empty();
    }

    result.x = hero->getX();
    result.y = hero->getY();
    if (code == kSeveralPoints) return getSpellTargetsByDenseExtent(hero, spellId, level, result);
    result.byUnits = true;
    const std::vector<Unit*> targets = getSpellTargets(hero, spellId, level, 0, 0);
    if (!targets.empty()) {
        // The player can let the left hero cast by itself or not, and no recording keeps that: only the
        // right one may touch the battle's dice.
        const auto count = static_cast<int>(targets.size());
        const int pick = hero->isLeft() ? 0 : hero->getBattleRandom().RandomIndex(count);
        result.units = {targets[static_cast<std::size_t>(pick)]};
    }
    // Replaces the pick only after the dice were rolled. Skipping the roll for these spells would
    // shift the later rolls of the battle.
    if (code == kAtCaster) result.units = {hero};
    if (result.units.empty()) return false;
    // An input carries no more than a point, by which `getAim` finds the unit again.
    result.x = result.units.front()->getX();
    result.y = result.units.front()->getY();
    return true;
}
