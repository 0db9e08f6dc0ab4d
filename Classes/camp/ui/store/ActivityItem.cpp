/*
 * Draws one notice in the list: its title, a back that depends on the selection, and a badge while
 * it is unread. setData takes the badge's state from the shared activities data, and setSelected
 * hides the badge.
 */
#include "Classes/camp/ui/store/ActivityItem.h"

#include "assets/catalogue.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ActivityData.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Colors.h"

bool ActivityItem::init() {
    MyWidgetLayer::init(kLayout);
    m_selectedBack = setBackground("selected", image_ui_savelineup_board);
    setBackground("selection", image_ui_sel);
    m_plainBack = setBackground("plain", image_ui_gray_board);
    setBackground("name_back", image_ui_forge_showbaord);
    m_name = addText("activity_name", "", 24, Align::Center);
    m_name->setColor(Colors::kCaption);
    UIHelper::addSubscriptWithNum(widget("unread"), 1);
    return true;
}

void ActivityItem::setData(const std::shared_ptr<const ActivityData>& activity) {
    m_name->setString(activity->getTitle());
    // The list's own record keeps the mark that it had when the dialog opened.
    const auto present = DataManager::SharedManager().getActivitiesData().getActivity(activity->getID());
    // The lookup gives null for a notice that the data does not have, and then no badge is shown.
    widget("unread")->setVisible(present && !present->getisRead());
}

void ActivityItem::setSelected(bool selected) {
    m_selectedBack->setVisible(selected);
    m_plainBack->setVisible(!selected);
    widget("selection")->setVisible(selected);
    // Only hides the badge. Deselecting a row does not bring it back, so a notice that has just
    // been opened does not look unread again.
    if (selected) widget("unread")->setVisible(false);
}
