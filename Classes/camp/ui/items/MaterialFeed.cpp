/*
 * Keeps the books while materials move between the bag's stacks and a few grids. `m_bag` holds the
 * counts as they were at the start and `m_stacks` what is left of them, index for index;
 * `takeBack` relies on that pairing. A successful `add` takes one from a stack and puts one into a
 * grid, and `setStacks` replays the old choice through `add`, so the same limits hold for it.
 */
#include "Classes/camp/ui/items/MaterialFeed.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/slots/ItemKind.h"

#include <algorithm>
#include <cstdint>

namespace {

/// One chosen material first, then those that give the least experience.
struct SortMyMaterExp {
    int firstId;

    // False sorts before true, so the chosen id comes first whatever it is worth; the experience
    // decides among the rest.
    bool operator()(const stMaterial& a, const stMaterial& b) const {
        return std::pair(a.id != firstId, Prices::expOfMaterial(a.id)) <
               std::pair(b.id != firstId, Prices::expOfMaterial(b.id));
    }
};

}  // namespace

// `m_bag` is declared before `m_stacks`, so the copy is made before the vector is moved away.
MaterialFeed::MaterialFeed(std::vector<stMaterial> stacks, int expWanted)
    : m_bag(stacks), m_stacks(std::move(stacks)), m_expWanted(std::max(expWanted, 0)) {}

std::vector<stMaterial> MaterialFeed::stacksInBag(int firstId) {
    std::vector<stMaterial> stacks;
    const auto bag = DataManager::SharedManager().getFinanceData().getAllBags();
    for (const auto& item : *bag) {
        // Pieces of a material count as well, but the stack keeps the id of the piece.
        if (isMaterial(ClassType::getItemIDByPiece(item->getLookID())))
            stacks.push_back({item->getLookID(), item->getCount()});
    }
    std::ranges::stable_sort(stacks, SortMyMaterExp{firstId});
    return stacks;
}

MaterialFeed::Outcome MaterialFeed::add(std::size_t stack) {
    if (stack >= m_stacks.size() || m_stacks[stack].count <= 0) return Outcome::NoneLeft;
    const int id = m_stacks[stack].id;
    const bool allInUse = m_grids.size() == kGrids;
    if (allInUse && std::ranges::count(m_grids, id, &stMaterial::id) == 0) return Outcome::TooManyKinds;
    // Tested before the new one is counted, so the last may overshoot: with 100 wanted and 30
    // apiece, the fourth is taken at 90 and the fifth refused.
    if (getExp() >= m_expWanted) return Outcome::Full;

    // A grid at its limit is passed over, so one material can spread over several grids.
    const auto grid = std::ranges::find_if(m_grids, [id](const stMaterial& chosen) {
        return chosen.id == id && chosen.count < ParamsConfig::grid_mater_max;
    });
    if (grid != m_grids.end()) {
        ++grid->count;
    } else if (allInUse) {
        return Outcome::Full;
    } else {
        m_grids.push_back({id, 1});
    }
    --m_stacks[stack].count;
    return Outcome::Added;
}

void MaterialFeed::takeBack(std::size_t grid) {
    if (grid >= m_grids.size()) return;
    for (std::size_t i = 0; i < m_stacks.size(); ++i) {
        // A stack that still has its full count gave nothing. With two stacks of one id, 5 of 5
        // and 2 of 3, the second gets it back.
        if (m_stacks[i].id != m_grids[grid].id || m_stacks[i].count == m_bag[i].count) continue;
        ++m_stacks[i].count;
        break;
    }
    if (--m_grids[grid].count == 0) m_grids.erase(m_grids.begin() + static_cast<std::ptrdiff_t>(grid));
}

void MaterialFeed::setStacks(std::vector<stMaterial> stacks) {
    if (stacks == m_bag) return;
    const std::vector<stMaterial> chosen = std::move(m_grids);
    *this = {std::move(stacks), m_expWanted};
    for (const stMaterial& grid : chosen) {
        const auto isMore = [&grid](const stMaterial& stack) {
            return stack.id == grid.id && stack.count > 0;
        };
        // Once no stack has any left, the search yields the end index and `add` does nothing: of 5
        // chosen with 3 remaining, 3 return.
        for (int i = 0; i < grid.count; ++i)
            add(static_cast<std::size_t>(std::ranges::find_if(m_stacks, isMore) - m_stacks.begin()));
    }
}

int MaterialFeed::getExp() const {
    std::int64_t exp = 0;
    // Summed in 64 bits, since a product could overflow an int; the cap then makes the cast fit.
    for (const stMaterial& grid : m_grids)
        exp += std::int64_t{Prices::expOfMaterial(grid.id)} * grid.count;
    return static_cast<int>(std::min<std::int64_t>(exp, m_expWanted));
}
