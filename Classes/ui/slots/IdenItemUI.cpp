/*
 * Treats a slot as empty once its count is zero, and gives it an action object that leaves out the
 * quality frame.
 */
#include "Classes/ui/slots/IdenItemUI.h"

#include "Classes/data/BattleItem.h"
#include "Classes/ui/slots/EquipItemUIEx.h"

namespace {

/// Does not give the quality away.
class IdenItemUIEx : public EquipItemUIEx {
public:
    // Goes past EquipItemUIEx, whose version adds the frame.
    void refreshData() override { MyItemUIEx::refreshData(); }
};

}  // namespace

bool IdenItemUI::isEmpty() const {
    return MyItemUI::isEmpty() || getDataContext()->getCount() == 0;
}

MyItemUIEx* IdenItemUI::createItemUIEx() {
    MyItemUIEx* action = engine::make<IdenItemUIEx>(this);
    action->setZeroShownEnable(false);
    return action;
}
