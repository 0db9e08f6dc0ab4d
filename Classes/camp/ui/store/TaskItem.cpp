/*
 * One row of the task list. init() builds the backgrounds, the title and the seal once; setData()
 * and setSelected() then only change text and visibility.
 */
#include "Classes/camp/ui/store/TaskItem.h"

#include "assets/catalogue.h"
#include "Classes/configs/TaskConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"

bool TaskItem::init() {
    MyWidgetLayer::init(kLayout);
    m_selectedBack = setBackground("selected", image_ui_savelineup_board);
    setBackground("selection", image_ui_sel);
    m_plainBack = setBackground("plain", image_ui_gray_board);
    addPicture("mission_reel", image_mission_reel);
    setBackground("title_back", image_ui_forge_showbaord);
    m_title = addText("titleText", "", 20, Align::Left);
    m_title->setColor(Colors::kInk);
    addPicture("Sealingpaint", image_mission_Sealingpaint);
    return true;
}

void TaskItem::setData(const TaskConfig* task) {
    const std::vector<std::string> texts = LOC_STR_ARRAY("array_task" + std::to_string(task->getID()));
    // Task 7 takes its title from entry 0 of "array_task7"; entry 1 is the description that
    // TasksDialog shows.
    m_title->setString(texts.empty() ? "" : texts[0]);
    // Set both ways on each call, since the list reuses its rows: the seal of a done task would
    // otherwise stay on an open one.
    widget("Sealingpaint")->setVisible(DataManager::SharedManager().getTaskData().isDone(task->getID()));
}

void TaskItem::setSelected(bool selected) {
    m_selectedBack->setVisible(selected);
    m_plainBack->setVisible(!selected);
    widget("selection")->setVisible(selected);
}
