#pragma once

#include "Classes/map/layer/MapGoal.h"
#include "Classes/ui/CloseButtonDialog.h"

/// Shows the goal of the current map as it was at opening, and hands out its reward once it is reached.
class MapTasksDiag : public CloseButtonDialog {
public:
    bool init();
    /// Null while the goal is not reached.
    [[nodiscard]] RectTextButton* getClaimBtn() const { return m_claim; }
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
    void updateMapPveData() const;

    MapGoal m_goal;
    RectTextButton* m_claim = nullptr;
};
