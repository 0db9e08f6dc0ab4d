#pragma once

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/WornUIGroup.h"

/// The left half of a page of skills or totems: three slots, and below them the board of the focused one.
class WornOutline : public MyWidgetLayer {
public:
    bool init(WornUIGroup* group, MyItemUIBoard* board) {
        setRootLayout("skill_outline");
        UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board, {43, 45, 1, 1});
        m_group = put("edit_group", group);
        m_group->setMyUIBoard(put("itemboard", board, Align::Center, 1));
        return true;
    }

    [[nodiscard]] WornUIGroup* getEditGroup() const { return m_group; }

private:
    WornUIGroup* m_group = nullptr;
};
