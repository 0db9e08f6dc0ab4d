/*
 * Turns what is done in a battle into rows of integers and back, and carries it out. `check` and
 * `load` look up a row's first number in one table, which gives the length it needs and the class
 * to create; `initiate` then reads the fields in the order in which `getData` writes them. The
 * battle calls `execute` after its armies and entities have moved, so inputs find hero, units or
 * potion as they are then and do nothing when these are gone.
 */
#include "Classes/war/BattleInput.h"

#include "Classes/war/BattleManager.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellHelper.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>
#include <cmath>

namespace {

// Every row begins with kind, tick and side.
constexpr std::size_t kFirst = 3;

// Gives the constructors of different classes one signature, so that the table can hold them as
// plain function pointers.
template <class Input>
std::shared_ptr<BattleInput> create() {
    return std::make_shared<Input>();
}

struct Form {
    int id;
    std::size_t numbers;  ///< that follow the first three
    std::shared_ptr<BattleInput> (*create)();
};

// Both retreat kinds make the same class. Its constructor sets 30, but `initiate` puts row[0]
// back, so a row with 99 still gives 99 in `getData`.
constexpr Form kForms[] = {
    {BattleInput::kHeroSpell, 3, create<HeroSpellInput>},
    {BattleInput::kUseHeroItem, 1, create<UseHeroItemInput>},
    {BattleInput::kPickItem, 1, create<PickItemInput>},
    {BattleInput::kIceFrozenClick, 2, create<IceFrozenClickInput>},
    {BattleInput::kRetreat, 0, create<RetreatInput>},
    {BattleInput::kRetreatOld, 0, create<RetreatInput>},
};

/// Null for a kind that does not exist.
const Form* formOf(const std::vector<int>& row) {
    const auto* found = std::find_if(std::begin(kForms), std::end(kForms),
                                     [&row](const Form& form) { return !row.empty() && form.id == row[0]; });
    return found == std::end(kForms) ? nullptr : found;
}

}  // namespace

std::string BattleInput::check(const std::vector<int>& row) {
    const Form* form = formOf(row);
    if (!form) return row.empty() ? "an empty row" : "";
    // Longer rows pass. A spell needs 3 + 3 = 6 numbers, a retreat 3. This must stand before the
    // coordinates are read at indexes 4 and 5.
    if (row.size() < kFirst + form->numbers) return "a row too short";
    const bool isNowhere =
        form->id == kHeroSpell && !(std::isfinite(UnitHelper::intBitsToFloat(row[kFirst + 1])) &&
                                    std::isfinite(UnitHelper::intBitsToFloat(row[kFirst + 2])));
    return isNowhere ? "a spell cast nowhere" : "";
}

std::shared_ptr<BattleInput> BattleInput::load(const std::vector<int>& row) {
    const Form* form = formOf(row);
    // Looks at kind and length again, as `initiate` indexes without asking; the coordinates are
    // tested in `check` alone.
    if (!form || row.size() < kFirst + form->numbers) return nullptr;
    auto input = form->create();
    input->initiate(row);
    return input;
}

std::vector<int> BattleInput::getData() const {
    return {m_kind, m_tick, m_isLeft ? 1 : 0};
}

void BattleInput::initiate(const std::vector<int>& row) {
    m_kind = row[0];
    m_tick = row[1];
    m_isLeft = row[2] == 1;
}

Hero* BattleInput::getHero(BattleManager* battle) const {
    Hero* hero = m_isLeft ? battle->getLogicLeftHero() : battle->getLogicRightHero();
    // A hero that is not in the battle counts as none.
    return hero && hero->isInBattle() ? hero : nullptr;
}

// --- Spells ---

HeroSpellInput::HeroSpellInput(bool isLeft, int spellId, float x, float y)
    : BattleInput(kHeroSpell, isLeft), m_spellId(spellId), m_point{x, y} {}

void HeroSpellInput::execute(BattleManager* battle) {
    Hero* hero = getHero(battle);
    SpellLauncher* launcher = hero ? hero->getHeroSpell(m_spellId) : nullptr;
    // The spell was ready when it was posted; another tap may have come first.
    if (!launcher || !UnitHelper::canHeroLaunchSpellByMP(hero, launcher)) return;

    SpellAiResult aim = SpellHelper::getAim(hero, m_spellId, launcher->getSpellLevel(), m_point);
    // Aiming moves the targets into the launcher, so it must come before the launch.
    launcher->aim(std::move(aim.points), std::move(aim.units));
    launcher->launchSpell();
}

std::vector<int> HeroSpellInput::getData() const {
    std::vector<int> row = BattleInput::getData();
    // Keeps the row all integers; `initiate` turns the two back with `intBitsToFloat`, in the same
    // order.
    row.insert(row.end(),
               {m_spellId, UnitHelper::floatToIntBits(m_point.x), UnitHelper::floatToIntBits(m_point.y)});
    return row;
}

void HeroSpellInput::initiate(const std::vector<int>& row) {
    BattleInput::initiate(row);
    m_spellId = row[kFirst];
    m_point = {UnitHelper::intBitsToFloat(row[kFirst + 1]), UnitHelper::intBitsToFloat(row[kFirst + 2])};
}

// --- Potions ---

UseHeroItemInput::UseHeroItemInput(bool isLeft, bool isHp)
    : BattleInput(kUseHeroItem, isLeft), m_isHp(isHp) {}

void UseHeroItemInput::execute(BattleManager* battle) {
    if (Hero* hero = getHero(battle)) hero->getItem(m_isHp).execute();
}

std::vector<int> UseHeroItemInput::getData() const {
    std::vector<int> row = BattleInput::getData();
    row.push_back(m_isHp ? 1 : 0);
    return row;
}

void UseHeroItemInput::initiate(const std::vector<int>& row) {
    BattleInput::initiate(row);
    m_isHp = row[kFirst] == 1;
}

PickItemInput::PickItemInput(int itemId) : BattleInput(kPickItem), m_itemId(itemId) {}

void PickItemInput::execute(BattleManager* battle) {
    // The side plays no part: the number alone finds the potion.
    battle->getPickManager().pickUpItem(m_itemId);
}

std::vector<int> PickItemInput::getData() const {
    std::vector<int> row = BattleInput::getData();
    row.push_back(m_itemId);
    return row;
}

void PickItemInput::initiate(const std::vector<int>& row) {
    BattleInput::initiate(row);
    m_itemId = row[kFirst];
}

// --- The rest ---

IceFrozenClickInput::IceFrozenClickInput(int column, int row)
    : BattleInput(kIceFrozenClick), m_column(column), m_row(row) {}

void IceFrozenClickInput::execute(BattleManager* battle) {
    // The row is an index: -1, the default, would become a huge one after the cast. A wrong column
    // needs no test, since it matches no unit.
    if (m_row < 0 || m_row >= UnitArmy::kRows) return;
    // Summoned helpers share their cells with others, the lowest one with the wall.
    for (Unit* unit : battle->getLeftArmy()->getRows()[static_cast<std::size_t>(m_row)]) {
        // An unfrozen unit in the cell does not end the search, as a frozen one may follow; one
        // tap weakens one unit at most.
        const bool isFrozen = unit->getSuspend().getMainSuspendState() == UnitSuspend::kFreeze;
        if (!isFrozen || unit->getUnitInfo()->getColumn() != m_column) continue;
        unit->weakenSuspend();
        return;
    }
}

std::vector<int> IceFrozenClickInput::getData() const {
    std::vector<int> row = BattleInput::getData();
    row.insert(row.end(), {m_column, m_row});
    return row;
}

void IceFrozenClickInput::initiate(const std::vector<int>& row) {
    BattleInput::initiate(row);
    m_column = row[kFirst];
    m_row = row[kFirst + 1];
}

void RetreatInput::execute(BattleManager* battle) {
    // The left army loses whatever side the row names; nothing happens unless the fight is
    // running.
    battle->retreatWar();
}
