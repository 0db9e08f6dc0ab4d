#pragma once

#include "Classes/camp/ui/store/AchieveBoard.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

using AchieveList = ListOf<AchieveBoard, TaskData::Achievement>;

/// The player's achievements, those that he can claim first.
class AchieveDiag : public CloseButtonDialog {
public:
    [[nodiscard]] static AchieveDiag* create() { return engine::make<AchieveDiag>(); }
    bool init();
    void refresh() override;

    [[nodiscard]] static bool isClaimable(const TaskData::Achievement& achievement);
    /// For its rows.
    void claim(const AchieveDatasubSet& achievement);

    void toFadeOut() override;

private:
    void getRewardNetCallback(NetResponse* reply);

    AchieveList* m_list = nullptr;
    int m_claimedGoal = -1;  ///< with the reply its kind has gone on to the next one
};
