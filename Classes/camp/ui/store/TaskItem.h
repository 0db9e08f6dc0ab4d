#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class TaskConfig;

/// A task in the list: its title, and a seal when it is done.
class TaskItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "taskItem";

    bool init();
    void setData(const TaskConfig* task);
    void setSelected(bool selected);

private:
    MyLabel* m_title = nullptr;
    engine::Node* m_selectedBack = nullptr;
    engine::Node* m_plainBack = nullptr;
};
