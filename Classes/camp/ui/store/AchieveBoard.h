#pragma once

#include "Classes/data/TaskData.h"
#include "Classes/ui/MyWidgetLayer.h"

class AchieveDiag;
class MultiProgress;
class Reward;
class RewardPanel;

/// One kind of achievement: how far its present goal is, the button that claims it, or that none is left.
class AchieveBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "achieve_board";

    /// What a goal gives; nothing for one that the table lacks.
    [[nodiscard]] static std::vector<Reward> rewardsOf(int goalId);

    bool init(AchieveDiag* dialog);
    void setData(const TaskData::Achievement& achievement);

private:
    void addProgressBar();

    TaskData::Achievement m_achievement;
    MyLabel* m_name = nullptr;
    MyLabel* m_content = nullptr;
    MultiProgress* m_progress = nullptr;
    MyLabel* m_count = nullptr;
    RewardPanel* m_rewards = nullptr;
};
