#pragma once

#include "Classes/ui/slots/MyItemUIGroup.h"

/// The hero's own skills, or those for everybody. It takes the focus from its partner, with which it shares
/// a board.
class UnitlabSkillUIGroup : public MyItemUIGroup {
public:
    enum Kind { kProprietary, kPublic };

    bool init(engine::Size viewSize, Kind kind);

    void updateData() override;
    void setActiveUI(MyItemUI* slot) override;
    engine::Node* createCellView(unsigned index, unsigned column) override;

private:
    void decorate(MyItemUI& slot) override;

    Kind m_kind = kProprietary;
};
