/*
 * Draws one row of the daily tasks. init builds the parts, and setData fills them from two
 * sources: the task's configuration gives the texts, limit and score, and the player's task data
 * gives how often it was done.
 */
#include "Classes/camp/ui/store/DailyTasksBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

bool DailyTasksBoard::init() {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board, {45, 40, 1, 1});
    m_name = addLabel("name", "", 20, Align::Left);
    m_name->setColor(Colors::kInk);
    setBackground("content", image_ui_forge_showbaord);
    m_content = addText("contentText", "", 20, Align::Left);
    m_completion = addLabel("completion", "", 20);
    m_completion->setColor(Colors::kInk);
    m_checkMark = addPicture("completion", image_ui_button_confirm);
    m_points = put("integration", MyLabel::create("", 20, true));
    return true;
}

void DailyTasksBoard::setData(const DailyTaskConfig::TaskItem& task) {
    const std::vector<std::string> texts = LOC_STR_ARRAY("array_daily_task_" + std::to_string(task.id));
    m_name->setString(texts.empty() ? "" : texts[0]);
    // With the text "Win a fight" and a score of 5 the label reads "Win a fight (+5)". Without a
    // second text it is cleared.
    m_content->setString(texts.size() > 1 ? HString::format("%s (+%d)", texts[1], task.score)
                                          : std::string());

    const int times = DataManager::SharedManager().getTaskData().getDailyCount(task.id);
    m_completion->setString(HString::format("%d/%d", times, task.maxNum));
    // Count and check mark share one widget, so the two conditions are exact opposites: at 2 of 3
    // the count shows, at 3 of 3 the mark.
    m_completion->setVisible(times < task.maxNum);
    m_checkMark->setVisible(times >= task.maxNum);
    // The points earned so far: 3 times at 5 points gives "+15". The count is widened first, so
    // the product is computed in 64 bits.
    m_points->setString("+" + std::to_string(std::int64_t{times} * task.score));
}
