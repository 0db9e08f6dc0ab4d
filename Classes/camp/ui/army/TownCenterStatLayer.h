#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class attrLayer;
class ClassType;
class LevelUI;
class MyScrollView;
class UnitShow;

/// The town center's page of the army: every class that the player has or can have, and all about one of
/// them.
class TownCenterStatLayer : public MyWidgetLayer {
public:
    bool init();

private:
    void addPortrait();
    void addDetails();
    void addGrid();
    void updateWarriorInfo(ClassType* const& type);

    UnitShow* m_figure = nullptr;
    MyLabel* m_name = nullptr;
    LevelUI* m_level = nullptr;
    MyScrollView* m_scroll = nullptr;
    MyLabel* m_description = nullptr;
    attrLayer* m_attributes = nullptr;
};
