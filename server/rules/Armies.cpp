#include "server/rules/Armies.h"

#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipConfig.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/configs/WallConfig.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Camp.h"

#include <algorithm>
#include <array>
#include <ranges>
#include <span>

namespace {

constexpr int kColumns = 7;
/// In the order of filling: from the middle outwards.
constexpr std::array kRows{2, 3, 1, 4, 0, 5};
constexpr std::array kHeroTypes{3, 4, 5};
constexpr int kMostClasses = 3;
/// As much as a field full of the first classes. Only players bring more, with the later ones.
constexpr int kMostRoom = 60;
/// The story's chiefs cannot be recruited, but stand for as much as the greatest soldiers.
constexpr int kRoomOfChief = 12;

/// The cells of one side of the battlefield.
class Field {
public:
    /// Takes the foremost place where the unit fits; returns its rear column and its lowest row.
    std::optional<std::pair<int, int>> take(int unit) {
        const UnitConfig& size =
            found(BattleConfigs::sharedConfigs()->getUnitConfig(found(ClassType::Get(unit)).toUnitType()));
        const int width = std::max(size.width, 1);
        const int height = std::max(size.height, 1);
        for (int column = 0; column + width <= kColumns; ++column) {
            for (const int row : kRows) {
                if (row + height <= std::ssize(kRows) && cover(column, width, ((1U << height) - 1) << row))
                    return std::pair(column + width - 1, row);
            }
        }
        return std::nullopt;
    }

private:
    bool cover(int column, int width, unsigned rows) {
        const std::span columns(m_taken.begin() + column, static_cast<std::size_t>(width));
        if (std::ranges::any_of(columns, [rows](unsigned taken) { return (taken & rows) != 0; }))
            return false;
        for (unsigned& taken : columns)
            taken |= rows;
        return true;
    }

    /// A bit for each row.
    std::array<unsigned, kColumns> m_taken{};
};

/// The highest level up to this one that the class has.
int existingLevel(int unit, int level) {
    while (level > 0 && !BattleConfigs::sharedConfigs()->getClassLevelConfig(ClassType::Get(unit), level))
        --level;
    return level;
}

/// The laboratory opens late and raises one class at a time, so soldiers lag far behind their player. An army
/// of more than his strength would not fit on the field, and has better soldiers too.
int soldierLevel(const ArmyRecipe& recipe) {
    return std::max(recipe.level - ParamsConfig::lab_open_lv, 0) / 2 +
           std::max(recipe.percent - 100, 0) * recipe.level / 60;
}

/// What follows the place in a hero's row, but for potions: those are only for whom a player leads.
void appendOutfit(std::vector<int>& row, const FlatCounts& skills, const std::vector<PieceRecord>& pieces) {
    row.push_back(-1);
    for (const auto& [skill, level] : skills)
        row.insert(row.end(), {skill, level});
    row.insert(row.end(), {-1, 0, 0, static_cast<int>(pieces.size())});
    for (const PieceRecord& piece : pieces) {
        EquipConfig config;
        config.fromJson(toJson(piece));
        row.push_back(piece.slot);
        config.writeToReplay(row);
    }
    row.push_back(-1);
}

/// The suit that a rival is shown in. Its pieces have no abilities.
std::vector<PieceRecord> suitOf(int heroType, int level) {
    std::vector<PieceRecord> suit;
    for (const int id : heroLooks(heroType, level)) {
        const EquipLooksConfig& look = found(BattleConfigs::sharedConfigs()->getEquipLookConfig(id));
        suit.push_back({.look = id, .slot = look.slot->id, .level = look.level});
    }
    return suit;
}

Rewards drawSoldiers(const ArmyRecipe& recipe, int heroType, int level, Dice& dice) {
    const auto roomOf = [level](int unit) {
        const RecruitLevelConfig* row = recruitRow(unit, existingLevel(unit, level));
        return row ? std::max(row->population, 1) : kRoomOfChief;
    };
    std::vector<int> open = recipe.classes;
    if (open.empty()) {
        open = unitClasses(heroType);
        const int barracks = BarrackConfig::sharedConfigs()->getBarrackLvByHeroLv(heroType, recipe.level);
        open.resize(std::min(open.size(), static_cast<std::size_t>(barracks) + 1));
    }

    Rewards soldiers = recipe.core;
    const int playersRoom = std::min(4 + 3 * recipe.level, kMostRoom);
    int room = std::min(playersRoom * recipe.percent / 100, kMostRoom);
    for (const Reward& core : recipe.core)
        room -= roomOf(core.getType()) * core.getCount();
    for (int shares = kMostClasses; shares > 0; --shares) {
        const int unit = dice.pick(open);
        const int count = std::max(room / shares / roomOf(unit), soldiers.empty() ? 1 : 0);
        if (count > 0) soldiers.emplace_back(unit, count);
        room -= count * roomOf(unit);
    }
    // The front fills first, so those who shoot come last.
    const auto reach = [](const Reward& unit) {
        return found(BattleConfigs::sharedConfigs()->getClassLevelConfig(ClassType::Get(unit.getType()), 0))
            .rangeX;
    };
    std::ranges::stable_sort(soldiers.begin() + std::ssize(recipe.core), soldiers.end(), {}, reach);
    return soldiers;
}

}  // namespace

Rows makeArmy(const ArmyRecipe& recipe) {
    Dice dice(static_cast<std::uint64_t>(recipe.seed));
    const int heroType = recipe.heroType.value_or(dice.pick(kHeroTypes));
    const int level = soldierLevel(recipe);
    Rewards units = drawSoldiers(recipe, heroType, level, dice);
    if (recipe.heroType) units.emplace(units.begin(), heroClass(heroType), 1);

    Rows army = lineUp(units);
    for (std::vector<int>& row : army) {
        const bool isHero = row[0] == heroClass(heroType);
        row.insert(row.begin() + 1, existingLevel(row[0], isHero ? recipe.level : level));
        if (isHero) appendOutfit(row, heroSkills(heroType, recipe.level), suitOf(heroType, recipe.level));
    }
    // Players put off their walls.
    const WallConfig& walls = *WallConfig::sharedConfigs();
    const int life = found(walls.getInfoByWallLv(walls.getWallLvByHeroLv(recipe.level / 3))).v;
    army.push_back({ClassType::wall_none.id, std::max(life * recipe.percent / 100, 1)});
    return army;
}

FlatCounts heroSkills(int heroType, int level) {
    constexpr std::size_t kSlots = 3;
    BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    FlatCounts skills;
    for (const int id : tables.heroSpellIds[heroType]) {
        const int highest = found(tables.getSpellConfig(id)).getOpenLevel(level);
        if (highest >= 0 && skills.size() < kSlots) skills[id] = highest / 2;
    }
    return skills;
}

FlatCounts chosenSkills(const Player& player) {
    FlatCounts skills;
    for (const int skill : player.hero.skillSlots) {
        if (skill != 0) skills[skill] = player.hero.skills.levels.at(skill);
    }
    return skills;
}

std::vector<int> heroLooks(int heroType, int level) {
    GlobalType* hero = found(ClassType::getHeroClassType(heroType)).toUnitType();
    std::map<int, const EquipLooksConfig*> bySlot;
    for (const EquipLooksConfig* look : BattleConfigs::sharedConfigs()->getHeroEquips(hero)) {
        if (look->heroType != hero || !look->slot || look->level > level) continue;
        const EquipLooksConfig*& best = bySlot[look->slot->id];
        if (!best || look->level > best->level) best = look;
    }
    std::vector<int> looks;
    for (const auto& [slot, look] : bySlot)
        looks.push_back(look->id);
    return looks;
}

Rows guardArmy(const Player& player) {
    Rows army = player.army.guard;
    for (std::vector<int>& row : army) {
        if (row.at(0) == ClassType::wall_none.id) continue;
        row.insert(row.begin() + 1, existingLevel(row[0], unitLevel(player, row[0])));
        if (row[0] != heroClass(player.hero.type)) continue;
        const auto worn = std::views::values(player.hero.worn);
        appendOutfit(row, chosenSkills(player), {worn.begin(), worn.end()});
    }
    return army;
}

Rows lineUp(const Rewards& units) {
    Field field;
    Rows rows;
    for (const Reward& unit : units) {
        for (int i = 0; i < unit.getCount(); ++i) {
            if (const auto place = field.take(unit.getType()))
                rows.push_back({unit.getType(), place->first, place->second});
        }
    }
    return rows;
}
