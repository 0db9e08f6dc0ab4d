/*
 * Declares a page around one list of technology rows, which it hands out so that the dialog can
 * find their buttons.
 */
#pragma once

#include "Classes/camp/ui/army/TechnologyItem.h"
#include "Classes/ui/controls/ListOf.h"

using TechnologyList = ListOf<TechnologyItem, TechType*>;

/// The town center's page of technologies.
class TownCenterTechnologyLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;
    [[nodiscard]] TechnologyList* getTechList() const { return m_list; }

private:
    TechnologyList* m_list = nullptr;
};
