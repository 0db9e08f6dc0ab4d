#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ClassAvatar;
class ClassType;

/// The base of a list's cells that show a class of soldiers: its portrait, with a lock and a focus frame.
class UnitCell : public MyWidgetLayer {
public:
    /// Of the cells in the grids of the town center and the laboratory.
    static constexpr char kGridLayout[] = "warrior_stat_cell";

    /// The layout has the widgets "avatar" and "lock".
    bool init(const std::string& layout);
    void setSelected(bool selected) { m_focusFrame->setVisible(selected); }

protected:
    void showUnit(const ClassType* type, bool locked);
    /// On the portrait's upper edge.
    void showLevelOf(ClassType* type);

private:
    ClassAvatar* m_avatar = nullptr;
    engine::Node* m_focusFrame = nullptr;
};
