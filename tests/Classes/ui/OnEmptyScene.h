#pragma once

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "tests/ScreenTest.h"

/// The whole game on a bare meadow: for what the camp has one of itself, or would react to.
class OnEmptyScene : public ScreenTest {
protected:
    void start(const Start& how = {}) {
        ScreenTest::start(how);
        auto* scene = engine::make<engine::Scene>();
        engine::Director::shared().replace(scene);
        settle();
        scene->addChild(UIHelper::createBackground(image_camp_grassland));
    }
};
