/*
 * Answers questions about units: how far apart they are, whom they can reach, what a blow costs,
 * which spells and suits are active and what is dropped. It keeps no state and leaves the units as
 * they are, but target lists and drops draw from the battle's random numbers, so when and how
 * often they are called matters. Most distances are gaps between the edges of bodies, with 0 for
 * touching and a negative value for overlap.
 */
#include "Classes/war/UnitHelper.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/SetBonusConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/BattleRandom.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <map>

namespace {

// Distance between edges along one axis: middles 3 apart with half sizes adding up to 1 leave 2,
// whatever the direction. An overlap smaller than kMinOffset counts as touching, which absorbs
// rounding errors.
float gap(float distance, float halfSizes) {
    const float result = std::fabs(distance) - halfSizes;
    return result > -UnitHelper::kMinOffset && result <= 0 ? 0 : result;
}

// Compares the middles; one at the same x is ahead for both sides.
bool isAhead(const Unit* unit, const Unit* target) {
    const float distance = target->getX() - unit->getX();
    return unit->isLeft() ? distance >= 0 : distance <= 0;
}

/// The sign of a factor that is better (1) or worse (-1) than an even match.
int advantage(float factor) {
    return factor > 1 ? 1 : factor < 1 ? -1 : 0;
}

// A flat list of id and count in ascending order of id: two units of class 7 and one of class 3
// give 3, 1, 7, 2.
std::vector<int> countClasses(const std::vector<Unit*>& units) {
    std::map<int, int> counts;
    for (const Unit* unit : units)
        ++counts[unit->getClassType()->id];
    std::vector<int> list;
    for (const auto& [id, count] : counts)
        list.insert(list.end(), {id, count});
    return list;
}

}  // namespace

// --- Geometry ---

float UnitHelper::GetDistanceX(const Unit* a, const Unit* b) {
    return gap(b->getX() - a->getX(), a->getHalfWidth() + b->getHalfWidth());
}

float UnitHelper::GetDistanceY(const Unit* a, const Unit* b) {
    return gap(b->getY() - a->getY(), a->getHalfHeight() + b->getHalfHeight());
}

float UnitHelper::GetDistance(const Unit* unit, float x, float y) {
    const float dx = std::fabs(x - unit->getX()) - unit->getHalfWidth();
    const float dy = std::fabs(y - unit->getY()) - unit->getHalfHeight();
    return length(std::max(dx, 0.0f), std::max(dy, 0.0f));
}

float UnitHelper::length(float dx, float dy) {
    return std::sqrt(dx * dx + dy * dy);
}

// Says nothing about sides: a friend is valid too.
bool UnitHelper::isTargetValid(const Unit* unit, const Unit* target) {
    return target != unit && target->isAlive();
}

// Each axis is compared on its own, so the reach is a box around the body, not a circle, and
// covers both directions.
bool UnitHelper::isTargetInRange(const Unit* unit, const Unit* target, float range) {
    return isTargetValid(unit, target) && GetDistanceX(unit, target) <= range &&
           GetDistanceY(unit, target) <= range;
}

// Measured from the middle of the unit, without its size, and the limit itself is already outside.
bool UnitHelper::isTargetInRange(const Unit* unit, float x, float y, float range) {
    return std::fabs(unit->getX() - x) < range && std::fabs(unit->getY() - y) < range;
}

bool UnitHelper::isTargetInAttackRange(const Unit* unit, const Unit* target) {
    if (!isTargetValid(unit, target) || !isAhead(unit, target)) return false;
    // Bodies that only touch the edge of the attack band are out of reach.
    if (unit->getAttackTop() <= target->getBottom() || unit->getAttackBottom() >= target->getTop()) {
        return false;
    }
    const float distance = unit->isLeft() ? target->getLeft() - unit->getRight()  //
                                          : unit->getLeft() - target->getRight();
    // An overlapping target gives a negative distance and is refused. With the right edge at 2 and
    // the target's left edge at 4, a range of 3 reaches it and a range of 2 does not.
    return distance >= 0 && distance < unit->getRangeX();
}

// Tests the attack area instead of the distance ahead, so overlapping bodies can be hit. Touching
// is enough vertically, but not horizontally.
bool UnitHelper::isInAttackRange(const Unit* unit, const Unit* target) {
    return isTargetValid(unit, target) && isAhead(unit, target) &&
           unit->getAttackMinX() < target->getRight() && unit->getAttackMaxX() > target->getLeft() &&
           unit->getAttackTop() >= target->getBottom() && unit->getAttackBottom() <= target->getTop();
}

// Columns count away from the middle on both sides, and the record's column is the rearmost cell
// of the body. Column 3 with width 2 covers x 3 to 5 on the left and 10 to 12 on the right,
// mirrored around 7.5. The left side needs no width, as its rear edge is already the left one.
float UnitHelper::leftGridToBattleLeft(int column, int width, bool isLeft) {
    return static_cast<float>(isLeft ? 7 - (column + 1) : column - width + 1 + 8);
}

float UnitHelper::leftGridToBattleX(int column, int width, bool isLeft) {
    return leftGridToBattleLeft(column, width, isLeft) + static_cast<float>(width) * 0.5f;
}

// The range runs from its column towards the front and from its row upward: column 4, row 1, width
// 2 and height 2 cover columns 3 to 4 and rows 1 to 2. One shared cell is enough.
bool UnitHelper::isUnitInGridRange(int column, int row, int width, int height, const Unit* unit,
                                   bool isLeft) {
    const UnitInfo& info = *unit->getUnitInfo();
    return unit->isLeft() == isLeft && info.getFarColumn() <= column &&
           info.getColumn() >= column - width + 1 && info.getRow() <= row + height - 1 &&
           info.getTopRow() >= row;
}

// Finds a unit only by its rearmost column and bottom row, not by other cells it covers.
Unit* UnitHelper::getUnitByLeftBottom(const UnitArmy* army, int column, int row) {
    if (row < 0 || row >= UnitArmy::kRows) return nullptr;
    for (Unit* unit : army->getRows()[row]) {
        if (unit->getUnitInfo()->getColumn() == column) return unit;
    }
    return nullptr;
}

// Meant for two units of the same side, whose columns count from the same edge.
bool UnitHelper::isInFrontSource(const Unit* u, const Unit* v) {
    return v->getUnitInfo()->getColumn() < u->getUnitInfo()->getColumn();
}

// Takes the first living unit behind that touches the target; with an attacker given, it must also
// be at the attacker's height.
Unit* UnitHelper::getNearestBackFriend(const Unit* target, const Unit* attacker) {
    for (Unit* back : target->getBackUnits()) {
        if (isTargetValid(target, back) && GetDistanceX(target, back) <= kMinOffset &&
            (!attacker || isYIntersect(attacker, back))) {
            return back;
        }
    }
    return nullptr;
}

// Speeds carry their direction as sign. Close behind a unit of speed 1, a speed of 2 drops to 1;
// behind one that stands or comes the other way it becomes 0. With room in between the speed
// stays.
float UnitHelper::getMoveSpeed(const Unit* unit, const Unit* front, float speed) {
    if (GetDistanceX(unit, front) > kMinOffset) return speed;
    const float ahead = front->getCurrentData().mspd;
    if (ahead * speed <= 0) return 0;
    return std::fabs(ahead) < std::fabs(speed) ? ahead : speed;
}

// --- Targets ---

Unit* UnitHelper::getNearestTarget(const Unit* unit, const UnitArmy::Rows& rows) {
    Unit* nearest = nullptr;
    // Starting from the sum of both ranges, a target has to be nearer than that to be taken at
    // all.
    float nearestSum = unit->getRangeX() + unit->getRangeY();
    for (const CompactArray<Unit>& row : rows) {
        for (Unit* target : row) {
            if (!isTargetInAttackRange(unit, target)) continue;
            const float dx = GetDistanceX(unit, target);
            float dy = GetDistanceY(unit, target);
            if (dy < 0) dy = -0.001f;  // straight ahead is nearer than just touching
            // At equal sums the target found first stays. With dx 2, one straight ahead counts
            // 1.999 and wins over one whose edge just touches, at 2.
            if (dx > unit->getRangeX() || dy > unit->getRangeY() || dx + dy >= nearestSum) continue;
            nearest = target;
            nearestSum = dx + dy;
        }
    }
    return nearest;
}

void UnitHelper::getNearestTargets(const Unit* unit, const UnitArmy::Rows& rows, int maxCount,
                                   std::vector<Unit*>& out, int mode) {
    // Sorted by distance, nearest first. It has room for every place of an army, and each unit is
    // added at most once, so it cannot overflow.
    std::array<std::pair<float, Unit*>, UnitArmy::kRows * UnitArmy::kRowCapacity> found;
    auto end = found.begin();
    const auto placeOf = [&](float distance) {
        return std::lower_bound(found.begin(), end, distance,
                                [](const auto& entry, float value) { return entry.first < value; });
    };
    const auto add = [&](Unit* target) {
        float distance = GetDistanceX(unit, target);
        auto place = placeOf(distance);
        if (place != end && place->first == distance) {
            // The order needs distinct distances, so a newcomer at an equal one is moved slightly
            // further away. A number is drawn only in that case. Should the new distance be taken
            // as well, the newcomer replaces the entry there.
            distance += unit->getBattleRandom().Random(0.01f, 0.1f);
            place = placeOf(distance);
            if (place != end && place->first == distance) {
                place->second = target;
                return;
            }
        }
        // Makes room by shifting the further entries one place; at the end there is nothing to
        // shift.
        std::move_backward(place, end, end + 1);
        *place = {distance, target};
        ++end;
    };
    // Front units can belong to either side, and only one of the target's own side shields it.
    const auto isBlocked = [](const Unit* target) {
        const auto& front = target->getFrontUnits();
        return std::any_of(front.begin(), front.end(),
                           [target](const Unit* other) { return other->isLeft() == target->isLeft(); });
    };

    for (const CompactArray<Unit>& row : rows) {
        for (Unit* target : row) {
            const bool ownWall = target->isWall() && target->isLeft() == unit->isLeft();
            if (ownWall || !isTargetInAttackRange(unit, target)) continue;
            // Mode 1 keeps targets at the unit's own height. Mode 3 lets the first reachable
            // target of each row decide: it is taken, or the whole row is given up when a friend
            // shields it.
            if (mode == 1 && !isYIntersect(unit, target)) continue;
            if (mode == 3 && isBlocked(target)) break;
            add(target);
            if (mode == 3) break;
        }
    }
    const auto count = std::min<std::ptrdiff_t>(maxCount, end - found.begin());
    // Appends to the list, whose earlier entries stay.
    std::for_each_n(found.begin(), count, [&out](const auto& entry) { out.push_back(entry.second); });
}

// --- Damage ---

float UnitHelper::getDamage(AttackType* attackType, float attack, DefenceType* defenceType, float defence,
                            bool heroVsHero) {
    const float factor =
        defenceType ? BattleConfigs::sharedConfigs()->getAttackToDefenceData(attackType, defenceType) : 1;
    // Between heroes defence is subtracted: 100 against 40 with factor 1.5 gives 90. Otherwise it
    // only dampens the blow, so 100 against 100 with factor 1 gives 50.
    const float damage = heroVsHero ? (attack - defence) * factor  //
                                    : attack * attack * factor / (attack + defence);
    // Every blow costs at least something when defence outweighs it. With attack and defence both
    // 0 the division gives no number, which fails the comparison and also ends as 1.
    return damage > 0 ? damage : 1;
}

float UnitHelper::getDamage(const Unit* attacker, const Unit* target) {
    const UnitBattleData& from = attacker->getCurrentData();
    const UnitBattleData& to = target->getCurrentData();
    const ClassType* type = target->getClassType();
    // Walls, barrels and rocks are hit with factor 1 whatever the attack type, but their defence
    // value still counts.
    const bool isObject =
        target->isWall() || type == &ClassType::barrel_none || type == &ClassType::rock_none;
    const bool heroVsHero = attacker->getClassType()->isHero() && type->isHero();
    return getDamage(from.attackType, from.at, isObject ? nullptr : to.defenceType, to.ar, heroVsHero);
}

// From -2 to 2, positive when a has the better match. If a hits b with factor 1.5 and b hits a
// with 0.8, the result is 1 - (-1) = 2. A class without configuration counts as even.
int UnitHelper::getClassRestriction(ClassType* a, ClassType* b) {
    const BattleConfigs& configs = *BattleConfigs::sharedConfigs();
    const ClassConfig* configA = configs.getClassConfig(a);
    const ClassConfig* configB = configs.getClassConfig(b);
    if (!configA || !configB) return 0;
    return advantage(configs.getAttackToDefenceData(configA->attackType, configB->defenceType)) -
           advantage(configs.getAttackToDefenceData(configB->attackType, configA->defenceType));
}

// --- Kinds ---

bool UnitHelper::isShooter(const Unit* unit) {
    const ClassType* type = unit->getClassType();
    return type == &ClassType::hackbuteer_none || type == &ClassType::hackbuteer_sting;
}

bool UnitHelper::isBoomer(const Unit* unit) {
    return unit->getUnitInfo()->getUnitType() == &GlobalType::goblin;
}

bool UnitHelper::isLongAttack(const Unit* unit) {
    const ClassLevelConfig* level = unit->getClassLevelConfig();
    return level && level->rangeX > 1;
}

// A unit cannot be hurt while it casts a spell.
bool UnitHelper::isUnitHurtAble(const Unit* unit) {
    return unit->isAlive() && unit->getState() != Unit::kSpell;
}

bool UnitHelper::isUnitCountToDead(const Unit* unit) {
    return unit->isUnit();
}

// --- Heroes ---

bool UnitHelper::canHeroLaunchSpell(const Hero* hero, const SpellLauncher* launcher) {
    // Passive spells are not launched by the hero, and others must be ready first.
    if (launcher->isPassive() || launcher->getState() != SpellLauncher::kReady) return false;
    const Unit::State state = hero->getState();
    if (state == Unit::kDead || state == Unit::kSpell || state == Unit::kSuspended) return false;
    // The thunder's last resort.
    constexpr int kDesperateSpell = 1602;
    if (launcher->getSpellID() == kDesperateSpell &&
        hero->getUnitInfo()->getUnitType() == &GlobalType::hero_orcthunder) {
        // Allowed only at 30 percent of life or less, so at 30 of 100 but not at 31.
        return hero->getCurrentData().hp / hero->getMaxData().hp <= 0.3f;
    }
    return true;
}

// Mana that just covers the cost is enough.
bool UnitHelper::canHeroLaunchSpellByMP(const Hero* hero, const SpellLauncher* launcher) {
    return canHeroLaunchSpell(hero, launcher) &&
           hero->getCurrentData().mp >= static_cast<float>(launcher->getCostMp());
}

// A suit is exactly five pieces of one group. Decorations and unknown ids are skipped, so five
// pieces of group 7 and a decoration give 7, while four pieces or a piece of another group give
// -1.
int UnitHelper::getActiveEquipGroup(const std::vector<int>& lookIds) {
    constexpr int kNone = -1;
    constexpr int kSuitSize = 5;
    int group = kNone;
    int count = 0;
    for (const int id : lookIds) {
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(id);
        if (!look || look->slot == &HeroItemUIType::el_decorate) continue;
        if (count > 0 && look->group != group) return kNone;
        group = look->group;
        ++count;
    }
    return count == kSuitSize ? group : kNone;
}

std::vector<const Ability*> UnitHelper::getSetBonusAbilities(GlobalType* heroType,
                                                             const std::vector<int>& lookIds) {
    std::vector<const Ability*> abilities;
    const int group = getActiveEquipGroup(lookIds);
    if (group < 0) return abilities;
    for (const SetBonusConfig* bonus : BattleConfigs::sharedConfigs()->getSetBonusConfigs(heroType, group)) {
        // The pointers lead into the shared configurations; the caller does not own them.
        abilities.push_back(&bonus->ability);
    }
    return abilities;
}

// --- Drops and counts ---

int UnitHelper::createRedBlueItem(const Unit* unit) {
    constexpr int kNothing = -1;
    constexpr int kRedPotion = 1;
    constexpr int kBluePotion = 11;
    const UnitConfig* config = unit->getUnitInfo()->getUnitConfig();
    if (unit->isLeft() || !config) return kNothing;
    BattleRandom& random = unit->getBattleRandom();
    // Both draws are made before either result is used, so a red potion does not save the draw for
    // the blue one. Only when both succeed does a third draw choose between them.
    const bool red = random.RandomBoolean(config->redOdds);
    const bool blue = random.RandomBoolean(config->blueOdds);
    if (red && blue) return random.RandomBoolean() ? kRedPotion : kBluePotion;
    return red ? kRedPotion : blue ? kBluePotion : kNothing;
}

std::vector<int> UnitHelper::getAliveDatasInUnitArmy(const UnitArmy* army) {
    return countClasses(army->getLivingUnits());
}

std::vector<int> UnitHelper::getDeadDatasInUnitArmy(const UnitArmy* army) {
    return countClasses(army->getDeadUnits());
}

// One entry per class with id, level and count, in ascending order of id. The level is that of the
// last one to die, so {7, 3, 2} means two dead of class 7, the later at level 3.
std::vector<std::vector<int>> UnitHelper::getDeadDatasInUnitArmy2(const UnitArmy* army) {
    std::map<int, std::vector<int>> rows;
    for (const Unit* unit : army->getDeadUnits()) {
        const int id = unit->getClassType()->id;
        std::vector<int>& row = rows.try_emplace(id, std::vector<int>{id, 0, 0}).first->second;
        row[1] = unit->getUnitInfo()->getLevel();
        ++row[2];
    }
    std::vector<std::vector<int>> list;
    for (auto& [id, row] : rows)
        list.push_back(std::move(row));
    const Unit* wall = army->getWall();
    // A fallen wall comes last and has only its id, so readers must check the length before taking
    // level and count.
    if (wall && !wall->isAlive()) list.push_back({wall->getClassType()->id});
    return list;
}

// The bits of the float as they are, not its rounded value: 1.0 gives 0x3f800000. All kinds of NaN
// are turned into a single pattern, so that they compare equal as integers.
int UnitHelper::floatToIntBits(float value) {
    return std::isnan(value) ? 0x7fc00000 : std::bit_cast<int>(value);
}

// The way back; every number returns with exactly the bits it had.
float UnitHelper::intBitsToFloat(int bits) {
    return std::bit_cast<float>(bits);
}
