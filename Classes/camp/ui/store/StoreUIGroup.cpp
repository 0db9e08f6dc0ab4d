#include "Classes/camp/ui/store/StoreUIGroup.h"

#include "Classes/camp/ui/store/StoreItemUI.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>

bool StoreUIGroup::init(engine::Size size, int rows, int columns, bool sellsSkills) {
    setIsSkillUI(sellsSkills);
    return MyItemUIGroup::init(size, rows, columns);
}

void StoreUIGroup::setData(std::shared_ptr<BattleItems> items, bool copy) {
    m_focusRequest = SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kCurMaterialID);
    MyItemUIGroup::setData(std::move(items), copy);
    showFocus();
}

void StoreUIGroup::reloadData() {
    reloadUIData();
    showFocus();
}

void StoreUIGroup::showFocus() {
    int index = std::max(getActiveIndex(), 0);
    if (m_focusRequest > 0) {
        const auto wanted = std::ranges::find(getItems(), m_focusRequest, &BattleItem::getLookID);
        index = wanted == getItems().end() ? 0 : static_cast<int>(wanted - getItems().begin());
        goToIndex(index);
    }
    setActiveUIByIndex(index);
}

engine::Node* StoreUIGroup::createCellView(unsigned /*index*/, unsigned /*column*/) {
    return StoreItemUI::create(this);
}

void StoreUIGroup::decorate(MyItemUI& slot) {
    static_cast<StoreItemUI&>(slot).showAvailability();
}

bool StoreUIGroup::gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                          engine::Event* event, int index) {
    if (index < getDataSize()) m_focusRequest = 0;
    return MyItemUIGroup::gridViewCellTouchBegan(grid, cell, touch, event, index);
}
