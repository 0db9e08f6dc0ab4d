/*
 * Joins the grid of equipment in the bag to the outline of worn pieces and the board of details.
 * `updateData` refills the outline's group before the grid.
 */
#include "Classes/camp/ui/items/DepotEquipLayer.h"

#include "Classes/camp/ui/items/DepotItemUIBoard.h"
#include "Classes/camp/ui/items/EquipOutline.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

void DepotEquipUIGroup::updateData() {
    const std::shared_ptr<BattleItems> pieces = DataManager::SharedManager().getFinanceData().getAllEquips();
    // Sorts in place, through the very pointer that the grid receives next.
    FinanceData::sort(*pieces, false);
    setData(pieces, true);
    // Posted after `setData`, so that a listener finds the grid already filled.
    EventUtil::postEvent(MyProtocal::kDepotEquipUpdata);
}

bool DepotEquipLayer::init() {
    m_grid = addGrid<DepotEquipUIGroup>();
    m_outline = addOutline(engine::make<EquipOutline>());
    // The board takes the outline as its argument, so the outline is made first.
    m_board = addBoard(engine::make<DepotItemUIBoard>(m_outline));
    m_outline->getEditGroup()->setMyUIBoard(m_board);
    return true;
}

void DepotEquipLayer::updateData() {
    m_outline->getEditGroup()->refill();  // without a focus until one is touched
    m_grid->updateData();
}
