#pragma once

#include "Classes/camp/ui/army/UnitTechItem.h"
#include "Classes/ui/controls/ListOf.h"

/// The laboratory's page of technologies, which opens at a certain level.
class UnitlabTechLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;

private:
    using UnitTechList = ListOf<UnitTechItem, ArmTechType*>;

    MyLabel* m_closed = nullptr;
    UnitTechList* m_list = nullptr;
};
