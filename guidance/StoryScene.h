#pragma once

#include "Classes/utils/MyScene.h"

/// The story that new players are told before their first fight.
class StoryScene : public MyScene {
public:
    StoryScene();
    void onEnter() override;
    void onEnterTransitionDidFinish() override;
};
