#pragma once

#include "Classes/camp/buildings/CampBuilding.h"
#include "Classes/ui/TouchHold.h"
#include "guidance/TaskGuideManager.h"

class CampLayer;

/// Shows the way to where a task is done, when the player asks for it in the camp.
class CampGuide : public engine::Node {
public:
    bool init(CampLayer* camp);
    void onExit() override;

private:
    void showTaskGuide();
    void scrollTo(CampBuilding::CampBuildingType type, float seconds, void (CampGuide::*onArrival)());
    void showGoToBuildingGuide(CampBuilding::CampBuildingType type, float seconds);
    void showTouchBuildingGuide();
    void showDefenceLayout();
    void showTouchBtnGuide(engine::Node* button, TaskGuideManager::Arrival arrival);
    void showTouchAvatarGuide();

    CampLayer* m_camp = nullptr;
    CampBuilding* m_destination = nullptr;  // of the last scroll
    TouchHold m_touches;                    // off while the camp scrolls
};
