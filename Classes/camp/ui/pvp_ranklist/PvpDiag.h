#pragma once

#include "Classes/ui/TabbedDialog.h"

class PvPRankLayer;
class PvpChallengeLaye;

/// The arena. Whoever opens it has fetched `PvpChallengeData` and `PvPRankListData`.
class PvpDiag : public TabbedDialog {
public:
    [[nodiscard]] static PvpDiag* create() { return engine::make<PvpDiag>(); }
    bool init();

    void toNormal() override;

private:
    /// Takes rules and awards away, and shows the button for those of the open tab.
    void showLists();
    void showRules();
    void initClickChallengeBtnTutoData();

    PvpChallengeLaye* m_challenges = nullptr;
    PvPRankLayer* m_ranking = nullptr;
    CCScaleButton* m_rulesButton = nullptr;
    CCScaleButton* m_awardsButton = nullptr;
};
