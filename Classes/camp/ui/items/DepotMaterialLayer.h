/*
 * Shows the materials from the finance data in a grid with a board of details, and has no group of
 * worn items to link.
 */
#pragma once

#include "Classes/camp/ui/items/DepotPage.h"
#include "Classes/camp/ui/items/DepotPropUIBoard.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"

class DepotMaterialUIGroup : public DepotUIGroup {
public:
    void updateData() override {
        setData(DataManager::SharedManager().getFinanceData().getAllMaters(), true);
    }
};

/// The bag's page of materials.
class DepotMaterialLayer : public DepotPage {
public:
    bool init() {
        // Asks for the focus on the first material, so the board has something to describe.
        addGrid<DepotMaterialUIGroup>()->setFocusesFirst(true);
        addBoard(engine::make<DepotPropUIBoard>());
        return true;
    }
};
