#pragma once

#include "Classes/war/ui/DrillFightController.h"

/// The drill of a task within the tutorial, which leads every touch. The win carries the stage's checkpoint
/// to the server; after a defeat the stage begins anew.
class TaskNewTutoFightcontroller : public DrillFightController {
public:
    void update(float dt) override;

protected:
    void initMsgListener() override;
    [[nodiscard]] const UnitTaskFormationConfig& getFormations() const override;
    void showFightingUILayout() override;
    Json::Value packageWarEnd() override;
    void requestWarEnd() override;
    /// Only a login can tell whether the server has the checkpoint.
    void errEndFightCallback() override { logOut(); }

private:
    void logOut();

    void setDragSoldiersTutoData();
    void setDragHeroTutoData();
    void setWarStartTutoData();
    void onStartTapped(engine::Object*);
};
