#include "Classes/ui/MyMessageBox.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>
#include <vector>

namespace {

class Asker : public engine::Layer {
public:
    Asker() {
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    void answered(int button, void* data) {
        EXPECT_EQ(data, this);
        EXPECT_FALSE(MyMessageBox::getInstance()->isShown());
        answers.push_back(button);
    }
    bool ccTouchBegan(engine::Touch*, engine::Event*) override {
        ++touches;
        return true;
    }

    std::vector<int> answers;
    int touches = 0;
};

TEST(MyMessageBox, TellsOnceWhatThePlayerHasAnswered) {
    engine::TestStage stage;
    auto* asker = engine::make<Asker>();
    stage.scene()->addChild(asker);
    const auto ask = [asker] {
        MyMessageBox::getInstance()->showConfirm("Notice", "Leave?", asker, &Asker::answered, asker);
    };
    const engine::Point ok(360, 220), cancel(600, 220);

    ask();
    stage.stepFrames();
    ask();
    stage.tap(480, 600);
    EXPECT_EQ(asker->touches, 0) << "what lies beneath has to wait";
    stage.tap(ok.x, ok.y);
    stage.tap(ok.x, ok.y);
    EXPECT_EQ(asker->answers, std::vector<int>{0});

    ask();
    stage.stepFrames();
    stage.tap(cancel.x, cancel.y);
    stage.stepFrames();
    EXPECT_EQ(asker->answers, (std::vector<int>{0, 1}));
}

}  // namespace
