#pragma once

#include "Classes/map/layer/MapGoal.h"
#include "Classes/ui/CloseButtonDialog.h"

class MapTasksAwardList;

/// Shows the goal of the current map, and hands out its reward once it is reached.
class MapTasksDiag : public CloseButtonDialog {
public:
    bool init();
    void refresh() override;
    void toNormal() override;

private:
    void addSection(const std::string& name, const std::string& titleKey);
    void addTarget();
    void addTask(const TaskConfig& task);
    void initMapClaimMapTaskTutoData();

    /// Asks first when the coins would not fit into the storehouse.
    void getReward();
    void getRewardConfirm(int button, void*);
    void getRewardNetCallback(NetResponse* reply);
    void onNotRewarded(NetResponse* reply);
    void updateMapPveData() const;

    MapGoal m_goal;
    MapTasksAwardList* m_awards = nullptr;
    RectTextButton* m_claim = nullptr;  // hidden while the goal is not reached
};
