/*
 * Decides by class what a unit's blow does. A table pairs each listed class with a function that
 * makes its action; the manager builds them all once and then finds them by class. Some actions
 * strike directly, some hand the blow to the battle's thrown manager, and some choose several
 * enemies first. Settings arrive later through load, and until then the actions that have them
 * work with zeros. Since the objects are shared between battles, targets, random numbers and
 * managers are all reached through the unit.
 */
#include "Classes/war/ClassActionManager.h"

#include "Classes/configs/AttackType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/war/BattleRandom.h"
#include "Classes/war/ClassAction.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/ThrownManager.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitHelper.h"

#include <algorithm>
#include <array>

namespace {

// The kind kBlow matters: it is the only one for which DamageOnceAction draws for a critical hit.
void strike(Unit* attacker, Unit* target, float damage) {
    attacker->getSkillManager().startDamageSingleAction(attacker, target, damage, SkillActionManager::kBlow,
                                                        0, 0);
}

/// The first enemy of each row that it reaches, nearest first. Good until the next call.
std::vector<Unit*>& nearestEnemies(Unit* attacker, int maxCount) {
    constexpr int kFirstOfEachRow = 3;
    // One list per thread, so battles on different threads do not disturb each other. A caller
    // that keeps the result past another call finds it cleared and refilled.
    static thread_local std::vector<Unit*> targets;  // kept for its memory only
    targets.clear();
    UnitHelper::getNearestTargets(attacker, attacker->getEnemyArmy()->getRows(), maxCount, targets,
                                  kFirstOfEachRow);
    return targets;
}

/// Most classes strike at whoever stands before them.
class StrikeAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void onUnitDoAttack(Unit* unit) override {
        strike(unit, unit->getTarget(), UnitHelper::getDamage(unit, unit->getTarget()));
    }
};

/// These can do nothing but stand there.
class IdleAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    // Having this action differs from having none: DamageOnceAction lets a target dodge only if it
    // has a class action.
    void onUnitDoAttack(Unit* /*unit*/) override {}
};

// One class serves all simple throwers, which differ only in the kind given at construction.
class ThrowAction : public ClassAction {
public:
    ThrowAction(ClassType* type, ThrownManager::Kind kind) : ClassAction(type), m_kind(kind) {}
    void onUnitDoAttack(Unit* unit) override {
        unit->getThrownManager().startThrownNone(m_kind, unit, unit->getTarget());
    }

private:
    ThrownManager::Kind m_kind;
};

/// Strikes too, and blocks some of the blows of one type.
class ShieldAction : public StrikeAction {
public:
    using StrikeAction::StrikeAction;
    // Until this has run, m_blocked is null and the unit blocks nothing, though it strikes as
    // usual.
    void init(const Json::Value& row) override {
        m_odds = floatOf(row, "odd");
        m_blocked = AttackType::Get(JsonUtil::asString(JsonUtil::member(row, "v")));
    }
    bool onTryBlock(Unit* attacker) override {
        // The order of the tests decides whether a number is drawn: a blow of another type ends
        // the expression before RandomBoolean and leaves the generator where it was. Moving the
        // draw forward would shift all later draws of the battle.
        return m_blocked && attacker->getCurrentData().attackType == m_blocked &&
               attacker->getBattleRandom().RandomBoolean(m_odds);
    }

private:
    float m_odds = 0;
    AttackType* m_blocked = nullptr;
};

/// Its pike also reaches whoever stands right behind the target.
class PikemanStingAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void init(const Json::Value& row) override { m_factor = floatOf(row, "v"); }
    // The damage is worked out once, against the front target, and the unit behind gets a share of
    // that same number. With a damage of 40 and a factor of 0.5, the second strike carries 20,
    // whatever the stats of the one behind.
    void onUnitDoAttack(Unit* unit) override {
        const float damage = UnitHelper::getDamage(unit, unit->getTarget());
        strike(unit, unit->getTarget(), damage);
        Unit* back = UnitHelper::getNearestBackFriend(unit->getTarget(), unit);
        // There may be nobody behind, or somebody too far back; then only the first strike is
        // made.
        if (back && UnitHelper::isInAttackRange(unit, back)) strike(unit, back, damage * m_factor);
    }

private:
    float m_factor = 0;
};

// Only keeps the three settings of its row; startShootSting gets them with each shot and does the
// rest.
class ShooterStingAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void init(const Json::Value& row) override {
        m_length = intOf(row, "pos");
        m_factor = floatOf(row, "v");
        m_delay = floatOf(row, "delay");
    }
    void onUnitDoAttack(Unit* unit) override {
        unit->getThrownManager().startShootSting(unit, unit->getTarget(), m_length, m_factor, m_delay);
    }

private:
    int m_length = 0;
    float m_factor = 0;
    float m_delay = 0;
};

/// As many arrows as there are enemies in reach, all at the nearest.
class ShooterArrowAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void onUnitDoAttack(Unit* unit) override {
        // The search runs once and only its size is used. With two enemies found, two arrows fly
        // at the current target; with none found, nothing is thrown.
        for (std::size_t rest = nearestEnemies(unit, 3).size(); rest > 0; --rest)
            unit->getThrownManager().startThrownNone(ThrownManager::kShooterArrow, unit, unit->getTarget());
    }
};

/// The witch strikes many at once.
class ScorpionNoneAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void onUnitDoAttack(Unit* unit) override {
        // The damage is worked out anew for each target. Nothing called in this loop may lead back
        // to nearestEnemies on this thread, since that would clear the list being walked.
        for (Unit* target : nearestEnemies(unit, 6))
            strike(unit, target, UnitHelper::getDamage(unit, target));
    }
};

/// The ram throws its claws at three enemies, also at those out of reach when too few are near.
class RamsNoneAction : public ClassAction {
public:
    using ClassAction::ClassAction;
    void onUnitDoAttack(Unit* unit) override {
        // This is the shared list itself and not a copy; both branches below change it in place
        // before the throws.
        std::vector<Unit*>& targets = nearestEnemies(unit, 6);
        if (targets.size() >= kClaws) {
            pickMRandomly(unit->getBattleRandom(), targets);
        } else {
            addRandomly(unit->getBattleRandom(), unit->getEnemyArmy()->getLivingUnits(), targets);
        }
        for (Unit* target : targets)
            unit->getThrownManager().startThrownNone(ThrownManager::kRamsNone, unit, target);
    }

private:
    static constexpr std::size_t kClaws = 3;

    // A partial shuffle: each round swaps a random one of the remaining targets into place i, so
    // no target can be picked twice. With five targets the three draws choose among 5, 4 and 3.
    static void pickMRandomly(BattleRandom& random, std::vector<Unit*>& targets) {
        for (std::size_t i = 0; i < kClaws; ++i) {
            // The index counts from i on, which is why i is added again in the swap. With exactly
            // three targets the last round has one choice but still costs a draw.
            const int pick = random.RandomIndex(static_cast<int>(targets.size() - i));
            std::swap(targets[i], targets[i + static_cast<std::size_t>(pick)]);
        }
        targets.resize(kClaws);
    }

    /// A unit that is drawn again costs a draw and adds nothing.
    static void addRandomly(BattleRandom& random, const std::vector<Unit*>& units,
                            std::vector<Unit*>& targets) {
        // Those already near keep their places and only the free ones are filled. The limit falls
        // with the number of living enemies: with two left the loop stops at two, where a fixed
        // three would keep it running forever. With none left it draws nothing.
        while (targets.size() < std::min(kClaws, units.size())) {
            Unit* unit = units[static_cast<std::size_t>(random.RandomIndex(static_cast<int>(units.size())))];
            if (std::find(targets.begin(), targets.end(), unit) == targets.end()) targets.push_back(unit);
        }
    }
};

// Gives all action classes the same plain function signature, so that the table can hold them as
// pointers.
template <class Action>
std::unique_ptr<ClassAction> create(ClassType* type) {
    return std::make_unique<Action>(type);
}

// The kind is a template argument because a plain function pointer has no place to carry it.
template <ThrownManager::Kind kind>
std::unique_ptr<ClassAction> createThrow(ClassType* type) {
    return std::make_unique<ThrowAction>(type, kind);
}

// The type serves twice: as the key in the manager's map and as the argument of create.
struct Row {
    ClassType* type;
    std::unique_ptr<ClassAction> (*create)(ClassType* type);
};

// A class takes part only through a row here. If a class had two rows, the later action would
// replace the earlier one.
constexpr Row kActions[] = {
    {&ClassType::hero_orc_none, create<StrikeAction>},
    {&ClassType::hero_undead_none, create<StrikeAction>},
    {&ClassType::hero_elf_none, create<StrikeAction>},
    {&ClassType::hero_soulblade_none, create<StrikeAction>},
    {&ClassType::hero_magister_none, createThrow<ThrownManager::kMagisterNone>},
    {&ClassType::hero_orcthunder_none, create<StrikeAction>},
    {&ClassType::orge_none, create<StrikeAction>},
    {&ClassType::orge_shield, create<ShieldAction>},
    {&ClassType::orge_steal, create<StrikeAction>},
    {&ClassType::pikeman_none, create<StrikeAction>},
    {&ClassType::pikeman_shield, create<ShieldAction>},
    {&ClassType::pikeman_sting, create<PikemanStingAction>},
    {&ClassType::hackbuteer_none, createThrow<ThrownManager::kShooterNone>},
    {&ClassType::hackbuteer_sting, create<ShooterStingAction>},
    {&ClassType::hackbuteer_arrow, create<ShooterArrowAction>},
    {&ClassType::mage_none, createThrow<ThrownManager::kMageNone>},
    {&ClassType::mage_heal, create<StrikeAction>},
    {&ClassType::mage_speed, create<StrikeAction>},
    {&ClassType::goblin_none, createThrow<ThrownManager::kGoblinNone>},
    {&ClassType::goblin_multi, create<IdleAction>},
    {&ClassType::goblin_crazy, create<IdleAction>},
    {&ClassType::knight_none, create<StrikeAction>},
    {&ClassType::knight_shield, create<StrikeAction>},
    {&ClassType::knight_dizzy, create<StrikeAction>},
    {&ClassType::copter_none, createThrow<ThrownManager::kCoperNone>},
    {&ClassType::copter_none1, createThrow<ThrownManager::kCoperNone>},
    {&ClassType::copter_none2, createThrow<ThrownManager::kCoperNone>},
    {&ClassType::ents_none, createThrow<ThrownManager::kEntsNone>},
    {&ClassType::ents_none1, createThrow<ThrownManager::kEntsNone>},
    {&ClassType::ents_none2, createThrow<ThrownManager::kEntsNone>},
    {&ClassType::viking_none, create<StrikeAction>},
    {&ClassType::viking_none1, create<StrikeAction>},
    {&ClassType::viking_none2, create<StrikeAction>},
    {&ClassType::lycan_none, create<StrikeAction>},
    {&ClassType::medusa_none, createThrow<ThrownManager::kMedusaNone>},
    {&ClassType::zombie_none, create<StrikeAction>},
    {&ClassType::zombie_spike, create<StrikeAction>},
    {&ClassType::oric_none, create<StrikeAction>},
    {&ClassType::oric_fire, create<StrikeAction>},
    {&ClassType::oric_ice, create<StrikeAction>},
    {&ClassType::robber_none, create<StrikeAction>},
    {&ClassType::skullshoot_none, createThrow<ThrownManager::kSkullshootNone>},
    {&ClassType::witch_none, create<ScorpionNoneAction>},
    {&ClassType::rams_none, create<RamsNoneAction>},
};

}  // namespace

ClassActionManager* ClassActionManager::sharedManager() {
    // Built on the first call; the language guarantees that this happens once even if several
    // threads call together.
    static ClassActionManager manager;
    return &manager;
}

ClassActionManager::ClassActionManager() {
    for (const Row& row : kActions)
        m_actions[row.type] = row.create(row.type);
}

// Defined here because destroying the map needs the full ClassAction, which the header only
// declares.
ClassActionManager::~ClassActionManager() = default;

ClassAction* ClassActionManager::getActionByClassType(ClassType* type) const {
    const auto found = m_actions.find(type);
    return found == m_actions.end() ? nullptr : found->second.get();
}

void ClassActionManager::load(const Json::Value& rows) {
    for (const Json::Value& row : rows) {
        ClassType* type = ClassType::Get(JsonUtil::asString(JsonUtil::member(row, "t")));
        // Settings are written into the existing actions, so pointers handed out earlier stay good
        // on a second load. An action whose row is absent this time keeps its former settings.
        if (ClassAction* action = getActionByClassType(type)) action->init(row);
    }
}
