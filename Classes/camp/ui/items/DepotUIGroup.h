#pragma once

#include "Classes/ui/slots/MyItemUIGroup.h"

/// A slot of the bag: it shows how many there are.
class DepotItemUI : public MyItemUI {
public:
    bool init(MyItemUIGroupBase* group) override {
        setShowCount(true);
        return MyItemUI::init(group);
    }
};

/// What the grids of the bag share: three columns, and at least three rows. A subclass says in `updateData`
/// what it lists.
class DepotUIGroup : public MyItemUIGroup {
public:
    bool init(engine::Size viewSize) { return MyItemUIGroup::init(viewSize, 3, 3); }
    engine::Node* createCellView(unsigned /*index*/, unsigned /*column*/) override {
        return engine::make<DepotItemUI>(this);
    }
};
