#pragma once

#include "Classes/camp/ui/items/DepotPage.h"

class DepotItemUIBoard;
class EquipOutline;

/// The equipment in the bag, by falling look.
class DepotEquipUIGroup : public DepotUIGroup {
public:
    void updateData() override;
};

/// The bag's page of equipment, beside the hero and what he wears.
class DepotEquipLayer : public DepotPage {
public:
    bool init();
    [[nodiscard]] DepotEquipUIGroup* getEquipGroup() const { return m_grid; }
    [[nodiscard]] DepotItemUIBoard* getDepotItemUIBoard() const { return m_board; }

private:
    void updateData() override;

    EquipOutline* m_outline = nullptr;
    DepotEquipUIGroup* m_grid = nullptr;
    DepotItemUIBoard* m_board = nullptr;
};
