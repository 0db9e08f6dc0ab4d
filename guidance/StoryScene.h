#pragma once

#include "Classes/utils/MyScene.h"

/// The story that new players are told.
class StoryScene : public MyScene {
public:
    StoryScene();
    void onEnter() override;
};
