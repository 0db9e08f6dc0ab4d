#include "Classes/camp/ui/store/ActivityItem.h"

#include "assets/catalogue.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ActivityData.h"
#include "Classes/data/DataManager.h"

bool ActivityItem::init() {
    MyWidgetLayer::init(kLayout);
    m_selectedBack = setBackground("selected", image_ui_savelineup_board, {40, 40, 1, 1});
    setBackground("selection", image_ui_sel, {55, 54, 1, 1});
    m_plainBack = setBackground("plain", image_ui_gray_board, {40, 40, 1, 1});
    setBackground("name_back", image_ui_forge_showbaord, {60, 30, 1, 1});
    m_name = addText("activity_name", "", 24, Align::Center);
    m_name->setColor({81, 40, 0});
    UIHelper::addSubscriptWithNum(widget("unread"), 1);
    return true;
}

void ActivityItem::setData(const std::shared_ptr<const ActivityData>& activity) {
    m_name->setString(activity->getTitle());
    // The list's own record keeps the mark that it had when the dialog opened.
    const auto present = DataManager::SharedManager().getActivitiesData().getActivity(activity->getID());
    widget("unread")->setVisible(present && !present->getisRead());
}

void ActivityItem::setSelected(bool selected) {
    m_selectedBack->setVisible(selected);
    m_plainBack->setVisible(!selected);
    widget("selection")->setVisible(selected);
    if (selected) widget("unread")->setVisible(false);
}
