#pragma once

#include "Classes/utils/MyTransitionScene.h"

/// Announces the next round of a battle, whose resources are there already.
class BattleSwitchTransition : public MyTransitionScene {
public:
    BattleSwitchTransition(MyScene* newScene, int roundIndex);
    static void showSwitchScene(MyScene* newScene, int roundIndex);

    void update(float seconds) override;

protected:
    void toHideOldState() override;
    void toShowNewState() override;

private:
    int m_roundIndex;
    AnimationPlayer* m_player = nullptr;
};
