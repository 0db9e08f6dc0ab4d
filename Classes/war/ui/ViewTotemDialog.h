#pragma once

#include "Classes/war/ui/WarInfoBox.h"

class BonusInfo;
class BonusSet;

/// What the totems of one side give.
class ViewTotemDialog : public WarInfoBox {
public:
    /// Without a parent it goes to the scene.
    static void show(const BonusSet& totems, engine::Node* parent);
    bool init(const BonusSet& totems);

private:
    /// Raises `y` to the next row.
    void addItem(const BonusInfo& totem, float& y);
};
