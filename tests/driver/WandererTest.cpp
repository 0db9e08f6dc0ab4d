/*
 * Lets the driver's "wander COUNT SEED" step touch the game at random and checks both sides of it:
 * the game survives for a novice and on a faulty server, and the step fails with a useful text
 * when something is wrong. Failures are compared as text, which outcomeOf returns for good and bad
 * ends alike.
 */
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/TouchHold.h"
#include "driver/Driver.h"
#include "engine/base/Log.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "server/LocalServer.h"
#include "tests/ScreenTest.h"

#include <gmock/gmock.h>

namespace {

using testing::AllOf;
using testing::HasSubstr;

/// A board whose close button does nothing.
class Trap : public CloseButtonDialog {
public:
    bool init() { return CloseButtonDialog::init("ui_ruby_source.json"); }
    void closeCallback(engine::Object*) override {}
};

class WandererTest : public ScreenTest {
protected:
    /// What the step prints, or why it fails.
    std::string outcomeOf(const std::string& step) {
        try {
            // Only the first step is played, so the text must hold a single one.
            return driver().play(Step::parse(step).front());
        } catch (const StepError& error) {
            return error.what();
        }
    }

    /// Nothing there lets go of the touches or leads on by itself.
    void enterEmptyScene() {
        engine::Director::shared().replace(engine::make<engine::Scene>());
        driver().frames(2);
    }
};

TEST_F(WandererTest, BreaksNothingForTheNovice) {
    start({.player = "novice"});
    play("wander 100 1");
}

TEST_F(WandererTest, BreaksNothingForTheVeteranOnAFaultyServer) {
    start();
    server().setMishaps(Mishaps(2));
    play("wander 150 2");
}

TEST_F(WandererTest, PlaysTheSameFromTheSameSeed) {
    // Server mishaps and touches both draw on fixed seeds, and each run begins with a fresh start.
    // The list added to the report compares the final screens too.
    const auto wander = [this] {
        start();
        server().setMishaps(Mishaps(3));
        const std::string report = outcomeOf("wander 30 3");
        return report + outcomeOf("list");
    };
    const std::string first = wander();
    EXPECT_THAT(first, HasSubstr("touches: 30"));
    EXPECT_EQ(wander(), first);
}

TEST_F(WandererTest, TellsOfAnAssertionAndOfTouchesThatStayOff) {
    start();
    // Logged before the wandering begins, and still enough to make it fail.
    engine::Log::assertion("out of order", "here", "test", 1);
    EXPECT_THAT(outcomeOf("wander 5 1"), HasSubstr("out of order"));

    TouchHold hold;
    enterEmptyScene();
    // Taken after the scene is replaced, so that nothing gives the touches back and the step must
    // notice that they stay off.
    hold.hold();
    EXPECT_THAT(outcomeOf("wander 500 1"),
                AllOf(HasSubstr("takes no touches"), HasSubstr(": tap "), HasSubstr("On the screen")));
}

TEST_F(WandererTest, NoticesADialogWithoutAWayOut) {
    start();
    enterEmptyScene();
    show(engine::make<Trap>());
    // The many touches leave time to see that the dialog stays; the text has to name its class.
    EXPECT_THAT(outcomeOf("wander 2000 1"), AllOf(HasSubstr("nothing has led on"), HasSubstr("in Trap")));
}

}  // namespace
