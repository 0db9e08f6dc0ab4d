/*
 * Turns the player's equipment into plain WorkshopPiece values and tells what each needs to rise
 * in quality. collect() is the one gate into the lists: what passes it has both a look and a
 * quality, and the sorting and the cost lookups rely on that.
 */
#include "Classes/camp/ui/items/WorkshopPiece.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"

#include <algorithm>

namespace {

/// Leaves out what is no equipment, or of a look or quality that the game does not know.
void collect(std::vector<WorkshopPiece>& pieces, const BattleItem* item, bool isWorn) {
    // A null item also ends here, because a dynamic_cast of null gives null.
    const auto* piece = dynamic_cast<const HeroEquipItem*>(item);
    if (!piece || !piece->getQualityType()) return;
    const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(piece->getLookID());
    if (!look) return;
    pieces.push_back({.id = piece->getID(),
                      .look = look,
                      .quality = piece->getQualityType(),
                      .exp = piece->getDataConfig().getEquipConfig().getexp(),
                      .isWorn = isWorn});
}

void collectBag(std::vector<WorkshopPiece>& pieces) {
    const auto bag = DataManager::SharedManager().getFinanceData().getAllBags();
    for (const auto& item : *bag)
        collect(pieces, item.get(), false);
}

}  // namespace

bool WorkshopPiece::canRise() const {
    // The look is tested first, so an empty place stops before its null quality is read. Both
    // tables are read at the present quality, not the next, and both must have a row.
    return look && quality != &QualityType::qt_brilliant && rowAt(look->strengthenExps, quality->id) &&
           rowAt(look->stoneCounts, quality->id);
}

int WorkshopPiece::expToRise() const {
    return canRise() ? *rowAt(look->strengthenExps, quality->id) : 0;
}

int WorkshopPiece::stonesToRise() const {
    return canRise() ? *rowAt(look->stoneCounts, quality->id) : 0;
}

std::vector<WorkshopPiece> piecesInBag() {
    std::vector<WorkshopPiece> pieces;
    collectBag(pieces);
    return pieces;
}

std::vector<WorkshopPiece> piecesToStrengthen() {
    std::vector<WorkshopPiece> pieces;
    for (const auto& [slot, item] : DataManager::SharedManager().getHeroData().getActiveEquips())
        collect(pieces, item.get(), true);
    collectBag(pieces);
    std::ranges::stable_sort(pieces, {}, [](const WorkshopPiece& piece) {
        // False sorts before true, so the best quality goes last; the negated id puts higher ones
        // first, as -3 comes before -1. The stable sort keeps worn pieces, collected first, ahead
        // of the bag's.
        return std::pair(piece.quality == &QualityType::qt_brilliant, -piece.quality->id);
    });
    return pieces;
}

int indexOfPiece(const std::vector<WorkshopPiece>& pieces, int id) {
    // Empty places have id 0, so they are passed over even when 0 is looked for.
    const auto found =
        std::ranges::find_if(pieces, [id](const WorkshopPiece& piece) { return piece && piece.id == id; });
    return found == pieces.end() ? -1 : static_cast<int>(found - pieces.begin());
}
