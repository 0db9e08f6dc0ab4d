#pragma once

#include "Classes/data/BattleItem.h"

/// A totem. Its level is the last digit of its id; all levels of a totem look like the first.
class TotemItem : public BattleItem {
public:
    void initiate(int id, int count) override {
        BattleItem::initiate(id, count);
        setLevel(id % 10);
        setLookID(id - id % 10);
    }
};
