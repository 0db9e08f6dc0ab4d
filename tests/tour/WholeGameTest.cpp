/*
 * Plays the game through the driver. Each errand file becomes a test of its own, registered before
 * main() runs, and must end in the player's own camp with no dialog open. A further test checks
 * the steps that ask about the server or change its player.
 */
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "driver/Driver.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"
#include "tests/tour/Errands.h"

namespace {

class ErrandTest : public ScreenTest {
public:
    explicit ErrandTest(std::filesystem::path file) : m_file(std::move(file)) {}

    void TestBody() override {
        start();
        for (const Step& step : Step::read(m_file))
            driver().play(step);
        ASSERT_NE(CampScene::current(), nullptr);
        const CampLayer& camp = *CampScene::current()->getCampLayer();
        EXPECT_FALSE(camp.getCampForeground()->getIsVisitFriend());
        EXPECT_FALSE(camp.existDialog());
    }

private:
    std::filesystem::path m_file;
};

// A suite for each, because suites are what runs side by side.
const bool kAreErrandsRegistered = [] {
    for (const std::filesystem::path& file : listErrands()) {
        // The lambda copies the path because it runs long after the loop has ended. Passing the
        // errand as the source file makes reports point to it.
        testing::RegisterTest(("WholeGame_" + file.stem().string()).c_str(), "LeadsBackToTheCamp", nullptr,
                              nullptr, file.c_str(), 1, [file] { return new ErrandTest(file); });
    }
    return true;
}();

using WholeGameSteps = ScreenTest;

TEST_F(WholeGameSteps, TellWhatTheServerHasDoneAndChangeThePlayerThere) {
    const auto fails = [this](const char* step) {
        EXPECT_THROW(driver().play(Step::parse(step).front()), StepError) << step;
    };
    start();
    refuse(Requests::kEmptyMine);
    play("tap gold_mine; tap ok");
    fails("served 312");
    mendServer();
    play("tap gold_mine; served 312");
    // The step before has used up the one served request, so asking again must fail.
    fails("served 312");

    play("set finance.zeus to 4321; shows 4321");
    // A misspelt name, a wrong type and a path that leads beyond a number are refused, and the
    // value stays 4321.
    fails("set finance.zues to 1");
    fails("set finance.zeus to [1]");
    fails("set finance.zeus.more to 1");
    EXPECT_EQ(player().finance.zeus, 4321);
    play("become veteran; lacks 4321; tap gold_mine; served 312");
}

}  // namespace
