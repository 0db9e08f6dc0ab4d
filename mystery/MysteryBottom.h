#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The bar below the mystery land: how often the player may still fail, the rules, and starting over.
class MysteryBottom : public MyWidgetLayer {
public:
    bool init();
    void refresh() override { updateUI(); }

private:
    void updateUI();
    void showRule();
    void resetChallenge();
    void reqResetChallenge(int button, void*);
    void resetChallengeCallback(NetResponse* reply);

    MyLabel* m_chances = nullptr;
    RectTextButton* m_reset = nullptr;
};
