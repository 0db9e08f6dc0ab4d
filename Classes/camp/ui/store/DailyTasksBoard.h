#pragma once

#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/ui/MyWidgetLayer.h"

/// One of the day's tasks: how often the player has done it, and the points that this has brought.
class DailyTasksBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "daily_task";

    bool init();
    void setData(const DailyTaskConfig::TaskItem& task);

private:
    MyLabel* m_name = nullptr;
    MyLabel* m_content = nullptr;
    MyLabel* m_completion = nullptr;
    engine::Node* m_checkMark = nullptr;
    MyLabel* m_points = nullptr;
};
