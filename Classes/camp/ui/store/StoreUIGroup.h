#pragma once

#include "Classes/ui/slots/MyItemUIGroup.h"

/// The grid of a page of the store. One of its wares has the focus from the start.
class StoreUIGroup : public MyItemUIGroup {
public:
    [[nodiscard]] static StoreUIGroup* create(engine::Size size, int rows, int columns, bool sellsSkills) {
        return engine::make<StoreUIGroup>(size, rows, columns, sellsSkills);
    }
    bool init(engine::Size size, int rows, int columns, bool sellsSkills);

    /// Also takes `MyProtocal::kCurMaterialID` from the board, and then begins with that ware.
    void setData(std::shared_ptr<BattleItems> items, bool copy) override;
    /// Until the next reload.
    void clearFocusMark() {
        MyItemUIGroupBase::setActiveUI(nullptr);
        expectFocus();
    }

    engine::Node* createCellView(unsigned index, unsigned column) override;

private:
    void decorate(MyItemUI& slot) override;
};
