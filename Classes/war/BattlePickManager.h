#pragma once

#include "Classes/war/BattleEntityManager.h"

class Unit;

/// The potions lying on the field, 64 at most. They are numbered from 0 in order of dropping.
class BattlePickManager : public BattleEntityManager {
public:
    explicit BattlePickManager(BattleManager& battle);

    /// A dying unit may drop one while the left hero lives.
    void startRedBlueItem(Unit* dying);
    /// Nothing when no such potion lies there.
    void pickUpItem(int index);

    [[nodiscard]] int takeNextIndex() { return m_nextIndex++; }

private:
    int m_nextIndex = 0;
};
