#pragma once

#include "Classes/camp/ui/items/DepotPage.h"

class WornUIGroup;

/// The bag's page of skills: the hero's three slots, beside those that he has not placed or not yet learnt.
class DepotSkillLayer : public DepotPage {
public:
    bool init();
    void updateData() override;

private:
    WornUIGroup* m_placed = nullptr;
    MyLabel* m_storeHint = nullptr;
};
