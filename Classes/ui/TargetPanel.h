#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/ui/MyWidgetLayer.h"

#include <vector>

class TargetPair;
class TaskConfig;

/// Says in one line what a task asks for, and how far the player is with it. A line that is too long for the
/// panel is made smaller.
class TargetPanel : public MyWidgetLayer {
public:
    [[nodiscard]] static TargetPanel* create(engine::Size size) { return engine::make<TargetPanel>(size); }
    bool init(engine::Size size);

    /// As the task's row has them: its targets, its type, what it is about and how many of that, and its id.
    void setData(const std::vector<Reward>& targets, int type, int param, int count, int taskId);
    void setData(const TaskConfig& task);
    /// How much of the panel the line takes.
    [[nodiscard]] float getLineWidth() const { return m_lineWidth; }

private:
    void showLine(const std::vector<TargetPair*>& pairs);

    float m_lineWidth = 0;
};
