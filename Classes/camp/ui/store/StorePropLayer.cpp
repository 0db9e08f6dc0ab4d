/*
 * Offers the props that may be sold to this hero. refresh builds the whole list anew from the
 * configuration, sorts it and hands it to the grid, so the page is empty until its first refresh.
 */
#include "Classes/camp/ui/store/StorePropLayer.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/TotemItem.h"
#include "Classes/data/UserAccount.h"

namespace {

constexpr int kEveryHero = -1;

// A prop must be marked for sale and have a known type that is neither a basic material nor a
// collection piece. Books face one more test.
bool isOffered(const PropConfig& prop, int heroType) {
    const ClassType* type = ClassType::Get(prop.getID());
    if (!prop.getCanSell() || !type || type->isBasicMater() || type->isCollection()) return false;
    const auto book = SpellConfig::_bookTypes.find(prop.getID());
    // A prop missing from _bookTypes is no book and passes. A book for hero type 2 is offered to
    // that hero alone, while one marked -1 is offered to all.
    return book == SpellConfig::_bookTypes.end() || book->second == kEveryHero || book->second == heroType;
}

std::shared_ptr<BattleItem> makeWare(int id) {
    const bool isTotem = ClassType::isTotem(id);
    // Totems need their own class, and the type has to be chosen before initiate is called on the
    // ware.
    std::shared_ptr<BattleItem> ware =
        isTotem ? std::make_shared<TotemItem>() : std::make_shared<BattleItem>();
    ware->initiate(id, isTotem ? 0 : -1);
    return ware;
}

}  // namespace

void StorePropLayer::refresh() {
    const int heroType = DataManager::SharedManager().getUserAccount().getHerotype();
    auto wares = std::make_shared<BattleItems>();
    for (const auto& prop : ItemConfigs::sharedConfigs()->getPropConfigs()) {
        if (isOffered(*prop, heroType)) wares->push_back(makeWare(prop->getID()));
    }
    FinanceData::sort(*wares, false);
    getGrid()->setData(std::move(wares), false);
}
