#pragma once

#include "Classes/camp/ui/store/DailyTasksBoard.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

class ScoreBar;

using DailyTasksList = ListOf<DailyTasksBoard, DailyTaskConfig::TaskItem>;

/// The day's tasks, the points that they have brought, and the chests that the points open.
class DailyTaskDiag : public CloseButtonDialog {
public:
    [[nodiscard]] static DailyTaskDiag* create() { return engine::make<DailyTaskDiag>(); }
    bool init();
    void refresh() override;
    void toFadeOut() override;

private:
    void addChests();
    void treasureboxProcess();
    void touchChest(int index);
    void getrewardNetCallBack(NetResponse* reply);

    std::vector<CCScaleButton*> m_chests;  ///< no more than the layout has room for
    ScoreBar* m_score = nullptr;
    DailyTasksList* m_list = nullptr;
    int m_claimedChest = 0;
};
