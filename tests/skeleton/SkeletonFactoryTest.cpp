/*
 * Checks how resources, unit kinds and names lead to skeletons in the sample package, and how a
 * hero's figure changes with the equipment it wears. One plain test makes the first use of the
 * factory from several threads at once, without a stage. The others go through a fixture that
 * borrows the factory from PackageStage, which has set the package path and loaded the tables by
 * then. Dressed figures are compared by way of looks(), which reduces a skeleton to a map from
 * bone name to picture name.
 */
#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/war/ui/MangoOddData.h"
#include "engine/testing/TestFolder.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/SpineBatch.h"
#include "skeleton/UnitSkeletonFactory.h"
#include "tests/skeleton/PackageStage.h"

#include <future>
#include <gtest/gtest.h>

namespace {

class SkeletonFactoryTest : public testing::Test {
protected:
    /// What a skeleton shows, bone by bone.
    static std::map<std::string, std::string> looks(Skeleton* skeleton) {
        // Bones that are disabled or have no picture are left out, so contains() tells whether a
        // bone shows something, and at() throws for one that does not.
        std::map<std::string, std::string> shown;
        for (const Bone& bone : skeleton->getBones()) {
            if (bone.getEnable() && !bone.getFrameName().empty()) {
                shown[bone.getSetup().name] = bone.getFrameName();
            }
        }
        return shown;
    }

    // Must stay above factory: members are initialised in the order of their declaration, and
    // factory is bound to a member of stage.
    PackageStage stage;
    const SkeletonFactory& factory = stage.skeletons;
};

// In a process of its own, as the test runner starts it, this is the first use.
TEST(SkeletonFactory, IsThereForAllThreadsThatComeAtOnce) {
    const engine::TestFolder folder;
    // No PackageStage does this here, so the path and the decoder must be set before the first
    // call of sharedManager().
    engine::Files::setPackagePath(engine::buildFolder() + "/package");
    engine::Files::setDecoder(&MyTeaDecoder::_instance);
    const auto find = [] {
        return SkeletonFactory::sharedManager()->getSkeletonData(spine_war_unit_pikeman);
    };
    std::vector<std::future<const SkeletonData*>> answers;
    // With std::launch::async each search runs on a thread of its own. The default policy could
    // put it off until get(), and then nothing would overlap.
    for (int i = 0; i < 3; ++i)
        answers.push_back(std::async(std::launch::async, find));
    const SkeletonData* pikeman = find();
    ASSERT_NE(pikeman, nullptr);
    // The same address for all four callers shows that the data was not read once per thread.
    for (auto& answer : answers)
        EXPECT_EQ(answer.get(), pikeman);
    EXPECT_GE(MangoOddData::getMangoIndex(1), 0);
    engine::Files::setDecoder(nullptr);
}

TEST_F(SkeletonFactoryTest, ReadsEverySkeleton) {
    std::vector<ResourceData*> files;
    ResourceData::GetResourceDataByType(files, ResourceData::kSpine);
    // Pins the size of the catalogue, so the number has to change along with its skeleton files.
    EXPECT_EQ(files.size(), 213U);
    for (const ResourceData* file : files)
        EXPECT_NE(factory.getSkeletonData(*file), nullptr) << file->name;
    EXPECT_EQ(factory.getSkeletonData(image_ui_lock), nullptr);
}

TEST_F(SkeletonFactoryTest, KnowsTheFigureOfEachUnitKind) {
    // Compares addresses: the unit kind and its resource must lead to the same data, not just to
    // equal data.
    EXPECT_EQ(factory.getSkeletonData(&GlobalType::hero_orc), factory.getSkeletonData(spine_war_hero_orc));
    EXPECT_EQ(factory.getSkeletonData(&GlobalType::witch), factory.getSkeletonData(spine_war_unit_witch));
    EXPECT_EQ(factory.getSkeletonData(&GlobalType::hero_none), nullptr);
    for (ClassType* type : *ClassType::s_enums) {
        if (!type->isUnit()) continue;
        SCOPED_TRACE(type->name);
        Skeleton* skeleton = factory.createSkeletonByType(type, false, nullptr);
        ASSERT_NE(skeleton, nullptr);
        // Heroes may come out bare, as this call hands over no equipment. Other units must show at
        // least one picture.
        EXPECT_TRUE(type->isHero() || !looks(skeleton).empty());
    }
    EXPECT_EQ(factory.createSkeletonByType(&ClassType::coin, false, nullptr), nullptr);
    EXPECT_EQ(factory.createSkeletonByType(nullptr, false, nullptr), nullptr);

    auto* shared = new SpineBatch(180);
    EXPECT_EQ(factory.createSkeletonByType(&ClassType::pikeman_none, false, shared)->getSpineBatch(), shared);
}

TEST_F(SkeletonFactoryTest, MakesSkeletonsByName) {
    Skeleton* wall = factory.createSkeleton("war_unit_wall");
    ASSERT_NE(wall, nullptr);
    EXPECT_TRUE(wall->getActiveAll());
    EXPECT_EQ(factory.createSkeleton("ui_lock"), nullptr);

    EXPECT_EQ(factory.createAvatarSkeleton(&GlobalType::hero_elf, true), nullptr);
    EXPECT_EQ(factory.createAvatarSkeleton(&GlobalType::witch, true), nullptr)
        << "she has a head, but is no hero";
    // The flag runs opposite to getFlipX(): true gives the figure as drawn, false the mirrored
    // one.
    EXPECT_FALSE(factory.createAvatarSkeleton(&GlobalType::hero_magister, true)->getFlipX());
    EXPECT_TRUE(factory.createAvatarSkeleton(&GlobalType::hero_magister, false)->getFlipX());

    Skeleton* skeleton = nullptr;
    AnimationPlayer* player = nullptr;
    factory.createSkeletonAndAnimation(spine_war_effect_manga, skeleton, player, true);
    ASSERT_NE(player, nullptr);
    EXPECT_FALSE(player->isPlaying());
    EXPECT_FALSE(player->getLoop());
    // Both variables still hold the results of the call before, so the nulls below prove that a
    // failed call clears them.
    factory.createSkeletonAndAnimation(image_ui_lock, skeleton, player, true);
    EXPECT_EQ(skeleton, nullptr);
    EXPECT_EQ(player, nullptr);
}

TEST_F(SkeletonFactoryTest, DressesHeroesInWhatTheyWear) {
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    GlobalType* hero = &GlobalType::hero_orcthunder;
    // Takes the id from the tables, so the test names suits and slots instead of fixed ids. As the
    // lambda returns a value it cannot use ASSERT; it reports the failure and goes on with 0.
    const auto lookOf = [&](int suit, const HeroItemUIType& slot) {
        for (const EquipLooksConfig* look : tables.getHeroSuitEquips(hero, suit)) {
            if (look->slot == &slot) return look->id;
        }
        ADD_FAILURE() << "no look for " << slot.name << " in suit " << suit;
        return 0;
    };
    // Makes a new figure each time, so nothing worn in an earlier call can show up in a later one.
    const auto dress = [&](const std::vector<int>& worn) {
        return looks(dresser.createHeroSkeleton(&ClassType::hero_orcthunder_none, false, worn, nullptr));
    };
    const int sword = lookOf(2, HeroItemUIType::el_weapon);
    const int otherSword = lookOf(3, HeroItemUIType::el_weapon);
    const int helmet = lookOf(2, HeroItemUIType::el_helmet);

    const auto basic = dress({});
    const auto armed = dress({sword, 123456789});
    EXPECT_NE(armed.at("skin_weapon"), basic.at("skin_weapon"));
    EXPECT_EQ(armed.at("skin_body"), basic.at("skin_body"));
    EXPECT_FALSE(armed.contains("skin_ring")) << "a decoration that nobody wears";

    Skeleton* skeleton = factory.createSkeletonByType(&ClassType::hero_orcthunder_none, false, nullptr);
    // The last argument is a weapon that goes before the one in the list: the figure shows
    // otherSword, not sword, and keeps the helmet.
    dresser.initiateHeroSkeleton(*skeleton, hero, {sword, helmet}, otherSword);
    const auto instead = looks(skeleton);
    EXPECT_EQ(instead.at("skin_weapon"), dress({otherSword}).at("skin_weapon"));
    EXPECT_EQ(instead.at("skin_head"), dress({helmet}).at("skin_head"));
    // The same figure is dressed again, now without a sword in the list. Equal looks show that the
    // list's sword had left no trace.
    dresser.initiateHeroSkeleton(*skeleton, hero, {helmet}, otherSword);
    EXPECT_EQ(looks(skeleton), instead);
}

TEST_F(SkeletonFactoryTest, DecoratesEveryCriticalHit) {
    EXPECT_GE(MangoOddData::getMangoIndex(1), 0);
    EXPECT_EQ(MangoOddData::getMangoIndex(7), -1);
}

}  // namespace
