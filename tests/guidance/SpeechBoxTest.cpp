/*
 * Puts the speech box and the hero avatar on the screen and checks where things land and which
 * skeleton is used. The first test logs in on three screen setups and lets the box speak for each
 * name in the role list. The second builds avatars straight from a role name, without a box.
 */
#include "Classes/utils/CCLocalizedString.h"
#include "guidance/CustomHeroAvatar.h"
#include "guidance/SpeechBox.h"
#include "guidance/TaskGuideLayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "tests/guidance/Classroom.h"
#include "tests/ScreenTest.h"

namespace {

class SpeechBoxTest : public ScreenTest {};

// The fixture fails for a face whose pictures are not loaded.
TEST_F(SpeechBoxTest, ShowsEverySpeakerInAnySceneWithHisLineInsideTheBox) {
    const Start screens[] = {{}, {.language = "cn", .width = 1136}, {.width = 1024, .height = 768}};
    for (const Start& screen : screens) {
        start(screen);
        Classroom::open(SceneManager::kMystery);
        settle();
        auto* box = show(engine::make<SpeechBox>(true));
        const std::string text = LOC_STR("str_tutorial_35_1_lady");
        for (const std::string role : TaskGuideLayer::roleNameList) {
            box->show({role, text});
            play("wait 0.1; picture " + std::to_string(screen.width) + role);
            // The width check keeps an absent text from passing. Equal heights mean that the panel
            // does not cut the line off above or below.
            const engine::Rect line = rectOf(text);
            EXPECT_GT(line.size.width, 0) << role;
            EXPECT_EQ(line.intersection(rectOf("mission_show")).size.height, line.size.height) << role;
            EXPECT_FALSE(line.intersects(rectOf("tutorial_hero_frame"))) << role;
        }
    }
}

TEST_F(SpeechBoxTest, SelfIsThePlayersHeroAndAStrangerHasNoPicture) {
    start({.player = "novice:magister"});
    const auto create = [](const char* role) {
        return CustomHeroAvatar::create(role, &image_tutorial_hero_frame, &image_tutorial_hero_frame_clip);
    };
    // Compares addresses, so self must use the very data that the factory holds for the magister.
    EXPECT_EQ(&create("self")->getSkeleton()->getData(),
              SkeletonFactory::sharedManager()->getSkeletonData(spine_ui_head_hero_magister));
    EXPECT_FALSE(show(create("stranger"))->getSkeleton());
    // An unknown role still yields an avatar, but an empty name yields null.
    EXPECT_FALSE(create(""));
}

}  // namespace
