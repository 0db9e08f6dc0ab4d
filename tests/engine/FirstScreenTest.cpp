// The first screen of the layer's manual: it must compile, and do what it says.

#include "engine/testing/TestStage.h"

#include <FirstScreen.h>
#include <gtest/gtest.h>

namespace {

using namespace engine;

TEST(FirstScreen, GreetsWhereTheScreenIsTouched) {
    TestStage stage;
    FirstScreen* screen = make<FirstScreen>();
    stage.scene()->addChild(screen);
    stage.step(0);
    stage.tap(100, 200);
    stage.step(0.1f, 4);
    EXPECT_EQ(screen->getChildren().at(0)->getPosition(), (Point{100, 200}));
}

}  // namespace
