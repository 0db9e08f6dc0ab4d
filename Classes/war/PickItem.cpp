/*
 * Numbers an item when it starts, reports its taking to the listener and forgets that listener
 * when it ends.
 */
#include "Classes/war/PickItem.h"

#include "Classes/war/BattlePickManager.h"

void PickItem::start() {
    BattleEntity::start();
    m_index = m_picks->takeNextIndex();
}

void PickItem::finish() {
    BattleEntity::finish();
    m_pickListener = nullptr;
}

void PickItem::execute() {
    if (m_pickListener) m_pickListener->onItemExecuted();
}
