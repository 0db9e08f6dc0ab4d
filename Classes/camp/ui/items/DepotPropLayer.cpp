/*
 * Fills the bag's grid with the player's props from the finance data, and lets a caller focus the
 * first gift or totem by type, while the page pairs that grid with one board for the focused item.
 */
#include "Classes/camp/ui/items/DepotPropLayer.h"

#include "Classes/camp/ui/items/DepotPropUIBoard.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/slots/ItemKind.h"

#include <algorithm>

void DepotPropUIGroup::updateData() {
    setData(DataManager::SharedManager().getFinanceData().getAllProps(), true);
}

void DepotPropUIGroup::setActiveUIByType(int type) {
    if (type != kGifts && type != kTotems) return;
    updateData();  // the page may have been opened just now
    const ItemKind kind = type == kGifts ? ItemKind::Gift : ItemKind::Totem;
    const auto first =
        std::ranges::find_if(getItems(), [kind](const auto& item) { return kindOf(*item) == kind; });
    // The distance from the start is the slot's index, so a first totem after four other items
    // focuses slot 4.
    if (first != getItems().end()) setActiveUIByIndex(static_cast<int>(first - getItems().begin()));
}

bool DepotPropLayer::init() {
    m_grid = addGrid<DepotPropUIGroup>();
    m_grid->setFocusesFirst(true);
    addBoard(engine::make<DepotPropUIBoard>());
    return true;
}
