#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

class CampLayer;

/// Shows the way to where a task is done, when the player asks for it in the camp.
class CampGuide : public engine::Node {
public:
    /// The types of tasks that it knows a way for.
    enum TaskType {
        kRecruit = 2,
        kImproveUnit = 3,
        kAddFriend = 4,
        kVisitFriend = 5,
        kSetGuard = 6,
        kWearEquipment = 7,
        kSign = 9,
        kCollectOnMap = 12,
        kForge = 15,
        kSetTotem = 16,
        kStudy = 17,
        kCollectCoins = 18,
        kArena = 19,
        kJoinUnion = 20,
        kAskForFriendship = 21,
    };

    bool init(CampLayer* camp);

private:
    void showTaskGuide();
    void showGoToBuildingGuide(CampBuilding::CampBuildingType type, float seconds);
    void showTouchBuildingGuide();
    void showDefenceLayout();
    void showTouchBtnGuide(engine::Node* button);
    void showTouchAvatarGuide();

    CampLayer* m_camp = nullptr;
    CampBuilding* m_destination = nullptr;  // of the last scroll
};
