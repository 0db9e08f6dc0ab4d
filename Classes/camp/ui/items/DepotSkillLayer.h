#pragma once

#include "Classes/camp/ui/items/DepotPage.h"

/// The bag's page of skills: the hero's three slots, beside those that he has not placed or not yet learnt.
class DepotSkillLayer : public DepotPage {
public:
    bool init();

private:
    void updateData() override;

    MyLabel* m_storeHint = nullptr;
};
