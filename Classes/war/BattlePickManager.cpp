/*
 * Drops potions while the left hero lives and takes them up by number. A drop also needs a
 * configuration for its type and room among the active; a potion object from the pool is used
 * again when there is one.
 */
#include "Classes/war/BattlePickManager.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/war/BattleListener.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/RedBluePickItem.h"
#include "Classes/war/UnitHelper.h"

BattlePickManager::BattlePickManager(BattleManager& battle) : BattleEntityManager(battle, 64, 32) {}

void BattlePickManager::startRedBlueItem(Unit* dying) {
    const Hero* hero = getBattle().getLogicLeftHero();
    if (!hero || !hero->isAlive()) return;
    const int type = UnitHelper::createRedBlueItem(dying);
    const HeroRedBlueConfig* config = BattleConfigs::sharedConfigs()->getRedBlueConfig(type);
    if (!config || !hasRoom()) return;

    auto* potion = fetchEntity<RedBluePickItem>(RedBluePickItem::kItemID);
    // A new one gets its id and battle just once, before its first start; `fetchEntity` asks for
    // that same id.
    if (!potion) {
        potion = new RedBluePickItem;
        potion->id = RedBluePickItem::kItemID;
        potion->setBattleManager(&getBattle());
    }
    potion->start(*config, dying);
    addEntityToActive(potion);
    if (BattleListener* listener = getBattle().getListener()) listener->onBattle_AddPickItem(potion);
}

void BattlePickManager::pickUpItem(int index) {
    for (Entity* entity : m_active) {
        auto* potion = static_cast<RedBluePickItem*>(entity);
        // Being active is not enough: a potion that is not lying is passed over.
        if (potion->getIndex() != index || !potion->isLying()) continue;
        potion->execute();
        return;
    }
}
