/*
 * Fills the page at once with the materials that the hero's class can use, in the order of the
 * configuration. Each ware carries nothing but a look id. A later refresh reloads the slots
 * without choosing the materials again.
 */
#include "Classes/camp/ui/store/StoreMaterialLayer.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"

namespace {

std::shared_ptr<BattleItems> materialsOf(const ClassType* hero) {
    auto materials = std::make_shared<BattleItems>();
    for (const int id : MaterConfig::sharedConfigs()->getIds()) {
        // An account without a hero class gets an empty page.
        if (hero && BattleConfigs::sharedConfigs()->isHeroMaters(hero->toUnitType(), id))
            materials->emplace_back(std::make_shared<BattleItem>())->setLookID(id);
    }
    return materials;
}

}  // namespace

bool StoreMaterialLayer::init() {
    StorePage::init(0, false);
    getGrid()->setData(materialsOf(DataManager::SharedManager().getUserAccount().getHeroClassType()), false);
    return true;
}
