/*
 * Tests the way from an item, class or hero to its picture, and from the picture to a sprite on
 * the stage. The fixture reads the sample package from the build folder through the game's
 * decoder. The tests look up icons by number, make sprites with and without a loaded atlas, mark
 * an icon as pieces, and step a sequence by hand to see its order of frames.
 */
#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "Classes/utils/render/CCSequenSprite.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/data/Files.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

namespace {

/// The pictures of the sample package.
class ResourceDataHelperTest : public testing::Test {
protected:
    ResourceDataHelperTest() {
        engine::Files::setPackagePath(engine::buildFolder() + "/package/");
        engine::Files::setDecoder(&MyTeaDecoder::_instance);
    }

    static std::string iconOf(int id) {
        const ImageData* icon = ResourceDataHelper::getItemUIImageData(id);
        // No icon becomes an empty name, so the table can list missing pictures beside the others.
        return icon ? icon->name : "";
    }

    engine::TestStage stage;
};

TEST_F(ResourceDataHelperTest, FindsTheIconOfWhateverCanBeOwned) {
    const struct {
        int id;
        const char* icon;
    } kCases[] = {
        {20, "ui_button_pikeman_none"},
        {21, "ui_button_pikeman_none"},  // nobody has drawn him yet
        {550, "ui_button_hero_magister_none"},
        {1002, "ui_item_1002"},
        {11000, "ui_item_11000"},
        {18999, ""},
        {19000, "ui_item_19999"},
        {10112, "ui_item_10110"},  // a totem of the third level
        {200060, "ui_item_10003"},
        {123456789, ""},
    };
    for (const auto& each : kCases)
        EXPECT_EQ(iconOf(each.id), each.icon) << each.id;
    bool isClass = false;
    (void)ResourceDataHelper::getItemUIImageData(20, &isClass);
    EXPECT_TRUE(isClass);
    // A class without a picture gives null, and so does a null class, so callers have to check
    // before they use the result.
    EXPECT_EQ(ResourceDataHelper::getUnitClassImageData(&ClassType::coin), nullptr);
    EXPECT_EQ(ResourceDataHelper::createUnitClassSprite(nullptr), nullptr);

    // Level 0 already shows the first portrait.
    EXPECT_EQ(ResourceDataHelper::getHeroHeadImageData(&GlobalType::hero_magister, 0),
              &image_head_hero_magister_1);
    EXPECT_EQ(ResourceDataHelper::getHeroHeadImageData(&GlobalType::hero_orc, 0), nullptr);

    ResourceDataHelper::loadSpellImage();
    ResourceDataHelper::loadRewardImage();
    EXPECT_EQ(ResourceDataHelper::s_itemUIImage.at(1500), &image_ui_item_1500);
    EXPECT_EQ(ResourceDataHelper::s_itemUIImage.size(), 7u) << "there are no pictures of rewards";
}

TEST_F(ResourceDataHelperTest, ShowsAPictureWhetherOrNotItsAtlasIsLoaded) {
    const engine::Size size(image_ui_item_1002.w, image_ui_item_1002.h);
    // This sprite has to be made before the atlas is added below, since it stands for the case
    // without one.
    const engine::Sprite* fromFile = ResourceDataHelper::createSpirte(image_ui_item_1002);
    EXPECT_EQ(ResourceDataHelper::getSpriteFrame(image_ui_item_1002), nullptr);
    EXPECT_EQ(fromFile->getContentSize(), size);

    const std::string atlas = image_ui_item_1002.parent->name;
    ASSERT_TRUE(engine::SpriteFrameCache::shared().add("image/" + atlas + ".plist"));
    // A height of 0 means no scaling at all: the width of 100 is ignored too, and the scale stays
    // 1.
    const engine::Sprite* fromFrame = ResourceDataHelper::createSpirte(image_ui_item_1002, nullptr, 100, 0);
    EXPECT_EQ(fromFrame->getTextureRect(), fromFile->getTextureRect());
    EXPECT_EQ(fromFrame->getScaleX(), 1);
    // With both sizes given, width and height are scaled separately, so the picture may be
    // stretched.
    const engine::Sprite* scaled = ResourceDataHelper::createSpirte(image_ui_item_1002, nullptr, 100, 50);
    EXPECT_FLOAT_EQ(scaled->getBoundingBox().size.width, 100);
    EXPECT_FLOAT_EQ(scaled->getBoundingBox().size.height, 50);
}

TEST_F(ResourceDataHelperTest, MarksThePiecesOfAnItem) {
    engine::Sprite* icon = ResourceDataHelper::getItemUISprite(1002);
    stage.scene()->addChild(icon);
    ResourceDataHelper::setItemUISprite(icon, 200060);
    ASSERT_EQ(icon->getChildren().size(), 1u);
    // The box of a child is in the coordinates of its parent, so it can be compared with the
    // icon's size: the badge touches the right and upper edges.
    const engine::Rect badge = icon->getChildren()[0]->getBoundingBox();
    EXPECT_FLOAT_EQ(badge.origin.x + badge.size.width, icon->getContentSize().width);
    EXPECT_FLOAT_EQ(badge.origin.y + badge.size.height, icon->getContentSize().height);

    // An unknown number changes nothing, so the badge of the item before stays.
    ResourceDataHelper::setItemUISprite(icon, 123456789);
    EXPECT_EQ(icon->getChildren().size(), 1u) << "there is no such icon";
    // A whole item takes the badge away again, which lets one sprite be used for different items.
    ResourceDataHelper::setItemUISprite(icon, 1002);
    EXPECT_TRUE(icon->getChildren().empty());
}

TEST_F(ResourceDataHelperTest, PlaysTheFramesOfASequence) {
    const SequenceImageData& sequence = image_fire_seq5_no;
    CCSequenSprite* fire = ResourceDataHelper::createSequenSprite(sequence);
    // Notes the number of the frame on show, then moves on by 0.15 seconds. The first digit is
    // thus the frame before any time has passed.
    const auto shown = [&](int frames) {
        std::string order;
        for (int i = 0; i < frames; ++i) {
            for (std::size_t n = 0; n < sequence.frames.size(); ++n)
                if (fire->getTextureRect() == sequence.frames[n]) order += std::to_string(n);
            fire->update(0.15f);
        }
        return order;
    };
    ASSERT_EQ(sequence.frames.size(), 5u);
    fire->active(true);
    EXPECT_TRUE(fire->isPlaying());
    // Without a loop the last frame stays on show and playing ends.
    EXPECT_EQ(shown(7), "0123444");
    EXPECT_FALSE(fire->isPlaying());
    fire->setLoop(true);
    fire->active(true);
    EXPECT_EQ(shown(7), "0123401");
    fire->setReverse(true);
    fire->active(true);
    EXPECT_EQ(shown(7), "4321043");
    fire->setChangeTime(0.2f);
    fire->active(true);
    // Time beyond a change is dropped. After two steps 0.30 exceeds 0.2 and frame 3 appears; the
    // third step starts again from 0 and reaches only 0.15. Had 0.10 been carried over, frame 2
    // would already show.
    EXPECT_EQ(shown(4), "4433");
    fire->active(false);
    // The fourth step above has moved on to frame 2, and stopping holds the sprite there.
    EXPECT_EQ(shown(3), "222");
    fire->displayInitialFrame(false);
    // The argument decides which end is shown, not the reverse setting, which is still on.
    EXPECT_EQ(shown(1), "0");

    // A sequence without frames must get through every call without reaching into its empty list.
    CCSequenSprite* empty = engine::make<CCSequenSprite>();
    empty->active(true);
    empty->update(1);
    empty->displayInitialFrame(true);
    EXPECT_EQ(empty->getTexture(), nullptr);
}

}  // namespace
