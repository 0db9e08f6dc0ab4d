/*
 * Checks small picture widgets by the sprites and skeletons found under their nodes, not by their
 * own getters. A widget is usually given several values in a row, so that leftovers of the earlier
 * one would show up as a wrong picture or a wrong count. The scroll is instead stepped by hand,
 * and the phases it returns are recorded.
 */
#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/HeroAvatarUI.h"
#include "Classes/ui/MiniMapBack.h"
#include "Classes/ui/PlayerAvatar.h"
#include "Classes/ui/PumkinScore.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/Skeleton.h"
#include "tests/Classes/ui/PanelTest.h"

namespace {

using testing::ElementsAre;

class AvatarsTest : public PanelTest {
protected:
    // Texture and rectangle are both compared, because several images can share one texture and
    // differ only in their part of it.
    static bool shows(engine::Node* node, const ImageData& image) {
        return std::ranges::any_of(seen<engine::Sprite>(node), [&image](const engine::Sprite* sprite) {
            return sprite->getTexture() == ResourceDataHelper::getTexture2D(image) &&
                   sprite->getTextureRect() == ResourceDataHelper::getTextureRect(image);
        });
    }

    ClassType* const magister = &ClassType::hero_magister_none;
    // Built from magister, so it must stay declared after it: members are initialised in the order
    // of their declaration.
    const ImageData& head = *ResourceDataHelper::getHeroHeadImageData(magister->toUnitType(), 1);
};

TEST_F(AvatarsTest, APortraitChangesOnlyItsPictureAfterTheFirstTime) {
    ClassAvatar* avatar = ClassAvatar::create(ClassAvatar::kBig);
    avatar->setClassType(magister, 1, false, true);
    EXPECT_TRUE(shows(avatar, head));
    // The last flag goes from true to false, yet the vip image must still show, since calls after
    // the first change only the picture.
    avatar->setClassType(magister, 1, true, false);
    EXPECT_TRUE(shows(avatar, image_ui_admin) && !shows(avatar, head));
    EXPECT_TRUE(shows(avatar, image_ui_item_vip));
    avatar->setClassType(&ClassType::mage_none);
    EXPECT_TRUE(shows(avatar, image_ui_button_mage_none));
}

TEST_F(AvatarsTest, ABarePortraitFillsItsSizeWithThePictureAlone) {
    ClassAvatar* avatar = ClassAvatar::create(ClassAvatar::kBare, {50, 50});
    avatar->setClassType(magister, 1);
    const std::vector<engine::Sprite*> parts = seen<engine::Sprite>(avatar);
    // Asserted, because parts[0] is read below and an empty list would crash the run.
    ASSERT_EQ(parts.size(), 1U);
    EXPECT_TRUE(shows(avatar, head));
    EXPECT_FLOAT_EQ(parts[0]->getBoundingBox().size.width, 50);
}

TEST_F(AvatarsTest, AnUnknownHeroLeavesTheFrameEmpty) {
    ClassAvatar* avatar = ClassAvatar::create(ClassAvatar::kSmall);
    avatar->setClassType(nullptr, 1);
    avatar->setClassType(magister, 1);
    // The valid hero comes just before, so the frame has a head that the unknown level 99 must
    // take away.
    avatar->setClassType(magister, 99);
    EXPECT_FALSE(shows(avatar, head));

    PlayerAvatar* player = PlayerAvatar::create();
    player->setPlayerType(magister->toUnitType(), 1);
    EXPECT_TRUE(shows(player, head));
    player->setPlayerType(nullptr, 1);
    EXPECT_FALSE(shows(player, head));
}

TEST_F(AvatarsTest, ALivingHeadIsReplacedInItsWindow) {
    engine::Node* widget = showBox({100, 100});
    HeroAvatarUI* avatar = HeroAvatarUI::create();
    // No hero is set yet when the layout and the first update come; both must cope with that.
    avatar->setHeroType(nullptr, 0);
    avatar->setLayout(widget, image_ui_heroframe_clip);
    avatar->update(1);
    // 99 names no face of its own, but must still give a head.
    for (const int face : {2, 99}) {
        avatar->setHeroType(magister->toUnitType(), face);
        // Thirty steps of one second leave time for the change, after which exactly one skeleton
        // may remain: the old head must be gone.
        for (int second = 0; second < 30; ++second)
            avatar->update(1);
        EXPECT_EQ(seen<Skeleton>(widget).size(), 1u);
    }
}

TEST_F(AvatarsTest, AScoreShowsSoManyMarks) {
    PumkinScore* score = PumkinScore::create(2);
    EXPECT_EQ(seen<engine::Sprite>(score).size(), 3u + 2);
    // Three sprites are there without a score and the marks are added to them. Three is the most,
    // so 7 points give 3 + 3 = 6 sprites, as 3 points do.
    for (const auto& [points, marks] : {std::pair{0, 0u}, {3, 3u}, {7, 3u}}) {
        score->setScore(points);
        EXPECT_EQ(seen<engine::Sprite>(score).size(), 3 + marks);
    }
}

TEST_F(AvatarsTest, TheScrollTellsOfEachStepOnceHoweverLongTheFrames) {
    MiniMapBack* scroll = MiniMapBack::create(spine_map_mini);
    // A hundred frames make 3 seconds in the first round and 500 in the second. A frame of 5
    // seconds could jump over a step, but the step must still be told.
    for (const float frame : {0.03f, 5.0f}) {
        std::vector<int> steps;
        const auto run = [&] {
            for (int i = 0; i < 100; ++i) {
                const MiniMapBack::Phase phase = scroll->updateAni(frame);
                // These phases last for many calls; what remains are the steps that may be told
                // once per opening or closing.
                if (phase != MiniMapBack::kOpening && phase != MiniMapBack::kClosing &&
                    phase != MiniMapBack::kIdle)
                    steps.push_back(phase);
            }
        };
        scroll->showBorn();
        run();
        scroll->showDie();
        run();
        EXPECT_THAT(steps, ElementsAre(MiniMapBack::kAlmostOpen, MiniMapBack::kOpened, MiniMapBack::kClosed));
    }
}

}  // namespace
