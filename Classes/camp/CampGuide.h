#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

class CampLayer;

/// Shows the way to where a task is done, when the player asks for it in the camp.
class CampGuide : public engine::Node {
public:
    bool init(CampLayer* camp);

private:
    void showTaskGuide();
    void showGoToBuildingGuide(CampBuilding::CampBuildingType type, float seconds);
    void showTouchBuildingGuide();
    void showDefenceLayout();
    /// `opensLastScreen`: the screen behind the button leads no farther.
    void showTouchBtnGuide(engine::Node* button, bool opensLastScreen = false);
    void showTouchAvatarGuide();

    /// The guidance ends with the touch that is asked for now, or with the dialog that it opens.
    void endWithTouch();
    void endWithDialog();
    void onLastScreen(engine::Object* /*sender*/) { m_isOnLastScreen = true; }

    CampLayer* m_camp = nullptr;
    CampBuilding* m_destination = nullptr;  // of the last scroll
    bool m_isOnLastScreen = false;
};
