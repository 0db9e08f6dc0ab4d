#pragma once

#include "Classes/camp/ui/items/DepotPage.h"

/// The props, totems and gift packs in the bag.
class DepotPropUIGroup : public DepotUIGroup {
public:
    enum Type { kGifts = 1, kTotems = 2 };

    void updateData() override;
    /// Focuses the first item of that type, if there is one.
    void setActiveUIByType(int type);
};

/// The bag's page of props.
class DepotPropLayer : public DepotPage {
public:
    bool init();
    [[nodiscard]] DepotPropUIGroup* getPropGroup() const { return m_grid; }

private:
    DepotPropUIGroup* m_grid = nullptr;
};
