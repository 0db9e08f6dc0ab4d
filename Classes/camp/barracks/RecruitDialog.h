#pragma once

#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

class CallingUnitExData;
class ClassType;
class RecruitedBoard;
class RecruitItemUIBoard;
class WarriorsCallingList;
class WarriorsCostGrid;
class WarriorTime;

/// The barracks: their queue, the classes that they offer, and the soldiers in the camp.
///
/// Taps change the queue in `CallingUnitManager` only. The button sends the changes; closing drops them.
class RecruitDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static RecruitDialog* create() { return engine::make<RecruitDialog>(); }
    bool init();
    void refresh() override { updateCallingList(); }

    void recruitUnit(const ClassType* type);
    void cancelUnit(const ClassType* type);
    /// The room that is left once the changes have been sent.
    [[nodiscard]] static int getRemainingPopulation();

    void onExit() override;

private:
    using RecruitedList = ListOf<RecruitedBoard, ClassType*>;

    void addQueue();
    void addOffer();
    void addRecruited();

    void updateCallingList();
    void onQueueTapped(const std::shared_ptr<CallingUnitExData>& units);
    void helpCallback();
    void onHideRelation();

    void listenToTutorial();
    void initAddSoldiersTutoData();
    void initAddNewSoldiersTutoData();
    void initRecruitTutoData();
    void initRecruitBoostTutoData();
    void initRecruitCloseTutoData();
    void pointAtClass(unsigned index);

    WarriorTime* m_time = nullptr;
    WarriorsCallingList* m_queue = nullptr;
    MyLabel* m_room = nullptr;
    WarriorsCostGrid* m_offer = nullptr;
    RecruitedList* m_recruited = nullptr;
    RecruitItemUIBoard* m_action = nullptr;
    MyLabel* m_guard = nullptr;
    MyLabel* m_speed = nullptr;
};
