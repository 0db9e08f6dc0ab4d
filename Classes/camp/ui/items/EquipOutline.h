#pragma once

#include "Classes/camp/ui/items/EquipEditUIGroup.h"

class UnitShow;

/// The left half of the equipment's page: the hero amid what he wears, and his four main stats.
class EquipOutline : public MyWidgetLayer {
public:
    bool init();
    /// The stats that the hero has now, and what he wears.
    void refresh() override;

    [[nodiscard]] EquipEditUIGroup* getEditGroup() const { return m_group; }
    [[nodiscard]] UnitShow* getUnitShow() const { return m_figure; }
    [[nodiscard]] CCScaleButton* getTouchInfoBtn() const { return m_infoButton; }

private:
    void addFigure();
    void addStats();
    void showAttributes();

    EquipEditUIGroup* m_group = nullptr;
    UnitShow* m_figure = nullptr;
    CCScaleButton* m_infoButton = nullptr;
    std::vector<MyNumber*> m_stats;
};
