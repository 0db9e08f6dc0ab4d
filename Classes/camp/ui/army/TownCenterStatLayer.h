#pragma once

#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class attrLayer;
class ClassType;
class LevelUI;
class MyScrollView;
class TownCenterStatCell;
class UnitShow;

/// The town center's page of the army: every class that the player has or can have, and all about one of
/// them.
class TownCenterStatLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;

private:
    using WarriorList = ListOf<TownCenterStatCell, ClassType*>;

    void addPortrait();
    void addDetails();
    void addGrid();
    void choose(ClassType* const& type);
    void updateWarriorInfo(ClassType* type);

    MyLabel* m_guard = nullptr;
    WarriorList* m_grid = nullptr;
    UnitShow* m_figure = nullptr;
    MyLabel* m_name = nullptr;
    LevelUI* m_level = nullptr;
    MyScrollView* m_scroll = nullptr;
    MyLabel* m_description = nullptr;
    attrLayer* m_attributes = nullptr;
};
