/*
 * A grid of store wares that can open on a requested one. setData() fills the grid through the
 * base class, then scrolls to the ware whose look id was left in the shared map and gives it the
 * focus.
 */
#include "Classes/camp/ui/store/StoreUIGroup.h"

#include "Classes/camp/ui/store/StoreItemUI.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>

bool StoreUIGroup::init(engine::Size size, int rows, int columns, bool sellsSkills) {
    setIsSkillUI(sellsSkills);
    setFocusesFirst(true);
    return MyItemUIGroup::init(size, rows, columns);
}

void StoreUIGroup::setData(std::shared_ptr<BattleItems> items, bool copy) {
    // Removed as it is read, so a request counts for one call only, even if its ware is not here.
    // 0 means no request.
    const int wanted = SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kCurMaterialID);
    MyItemUIGroup::setData(std::move(items), copy);
    const auto ware = std::ranges::find(getItems(), wanted, &BattleItem::getLookID);
    if (wanted == 0 || ware == getItems().end()) return;
    const int index = static_cast<int>(ware - getItems().begin());
    goToIndex(index);
    setActiveUIByIndex(index);
}

engine::Node* StoreUIGroup::createCellView(unsigned /*index*/, unsigned /*column*/) {
    return StoreItemUI::create(this);
}

void StoreUIGroup::decorate(MyItemUI& slot) {
    // The cast holds because createCellView() makes nothing but StoreItemUI.
    static_cast<StoreItemUI&>(slot).showAvailability();
}
