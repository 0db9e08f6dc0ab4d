#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class EnemyItemData;

/// Shows who holds a node of the mystery land and, unless he is beaten, starts the fight.
class MysteryEnemyStatDialog : public CloseButtonDialog {
public:
    bool init(int nodeId, const EnemyItemData& enemy);
    void refresh() override;

private:
    void addRound(const std::string& text);
    void toChallenge();
    void challengeNetCallback(NetResponse* reply);

    int m_nodeId = 0;
    RectTextButton* m_challenge = nullptr;
    MyLabel* m_done = nullptr;
};
