/*
 * Builds the packaged skeletons on a test stage and inspects what they show: bones and attachments
 * in the data, frames in the loaded atlases, and corners of the quads that the recorder receives.
 * The fixture creates a figure, hangs it on the scene and samples its animations by their share of
 * the whole length. The frame cache and the resource loader are shared, so a test loads the
 * atlases it needs before asking for frames. The last test plays whatever the reader accepts from
 * damaged copies of the files.
 */
#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "engine/base/Log.h"
#include "engine/draw/Recorder.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonReader.h"
#include "skeleton/UnitSkeletonFactory.h"
#include "tests/package/mangle.h"
#include "tests/skeleton/PackageStage.h"

#include <algorithm>
#include <fstream>
#include <gtest/gtest.h>
#include <regex>
#include <set>

namespace {

class PackagedSkeletons : public testing::Test {
protected:
    /// Dressed as in a battle, on the stage.
    Skeleton* add(ClassType* type) {
        // Both ways of creating a figure get false for the side, so the fixture shows units as the
        // other side wears them.
        Skeleton* skeleton =
            type->isHero() ? UnitSkeletonFactory::sharedManager()->createHeroSkeleton(type, false, nullptr)
                           : stage.skeletons.createSkeletonByType(type, false, nullptr);
        if (skeleton) stage.scene()->addChild(skeleton);
        return skeleton;
    }
    /// The corners of all that is drawn at a share of the animation.
    std::vector<engine::Point> draw(AnimationPlayer& player, float share) {
        // Starting over on each call makes the share count from the beginning, not from where an
        // earlier call stopped. A share of 0.55 in an animation of 2 seconds updates it by 1.1
        // seconds.
        player.reset(false);
        player.play();
        player.update(share * player.getDuration());
        stage.step(0);
        std::vector<engine::Point> corners;
        // Each quad gives two opposite corners, in the order of drawing, so two results of equal
        // size can be compared index by index.
        for (const engine::Recorder::Call& call : stage.recorder().getCalls()) {
            for (const engine::Quad& quad : call.quads) {
                corners.push_back({quad.topLeft.x, quad.topLeft.y});
                corners.push_back({quad.bottomRight.x, quad.bottomRight.y});
            }
        }
        return corners;
    }

    PackageStage stage;
};

TEST_F(PackagedSkeletons, HaveTheBonesThatAreAskedForByNumber) {
    struct Asked {
        const ResourceData& file;
        // Both ends belong to the range; equal numbers ask for a single bone.
        int firstBone, lastBone;
        // The least number of attachments that each bone in the range must have; more are
        // accepted.
        unsigned pictures;
    };
    const Asked rows[] = {
        {spine_ui_button, 3, 3, 1},                // the picture on the button
        {spine_transition_battle_round, 3, 3, 3},  // the number of the round
        {spine_war_effect_manga, 1, 1, 4},
        {spine_war_effect_herothink, 2, 2, 3},  // potions and spell
        {spine_war_effect_rbget, 3, 3, 2},      // red and blue
        {spine_war_effect_rbball, 2, 12, 2},
        {spine_war_effect_wall, 1, 3, 5},
    };
    for (const Asked& row : rows) {
        const SkeletonData* data = stage.skeletons.getSkeletonData(row.file);
        ASSERT_NE(data, nullptr) << row.file.name;
        // The loop below indexes up to lastBone itself, so a range that ends at 12 needs at least
        // 13 bones.
        ASSERT_GT(data->bones.size(), static_cast<std::size_t>(row.lastBone)) << row.file.name;
        for (int i = row.firstBone; i <= row.lastBone; ++i) {
            EXPECT_GE(data->bones[i].attachments.size(), row.pictures) << row.file.name << ' ' << i;
        }
    }
}

TEST_F(PackagedSkeletons, AreWholeInEachSceneThatShowsThem) {
    struct Scene {
        const char* group;                 ///< beside "common"
        std::vector<std::string> atlases;  ///< that the scene adds to it
        const char* skeletons;             ///< a pattern
    };
    // Each row is checked with only "common", its group and its own atlases loaded by this test. A
    // negative lookahead keeps names out of a row: camp_(?!fire|torch|tent_).* passes over any
    // name that begins with camp_fire.
    const Scene scenes[] = {
        {"common",
         {},
         "camp_landlady|tuto_click|ui_button|map_screenswitch|transition_(door|airship.*|common)"},
        {"common", {}, "war_hero_.*|war_unit_(?!rams|scorpion|.*slime).*|war_totem|war_effect_dropSmoke"},
        {"common", {}, "ui_skill_.*|war_effect_sword_rise"},  // the depot
        {"login", {}, "login_.*"},
        {"story", {}, "story_.*"},
        {"camp", {}, "camp_(?!fire|torch|tent_).*|chat_.*|ui_chest_reward|map_effect_teleport|map_mini"},
        {"camp", {"face_hero_soulblade"}, "ui_head_hero_soulblade"},
        {"camp", {"face_hero_orcthunder"}, "ui_head_hero_orcthunder"},
        {"camp", {"face_hero_magister"}, "ui_head_hero_magister"},
        {"map", {}, "map_(?!tree).*|unit_.*"},
        {"map", {"map_elements_snowfield"}, "map1_.*"},
        {"map", {"map_elements_basement"}, "map2_.*"},
        {"map", {"map_elements_forest"}, "map3_.*"},
        {"war", {}, "war_effect_(?!rams).*|ui_(button_click|itemready|chest_reward|spell_drag)"},
        {"war", {"face_witch"}, "transition_battle_round|ui_head_witch|unit_.*"},
        {"war", {"war_unit_rams", "war_effect_rams"}, "war_.*_rams.*"},
        {"mystery", {}, "mystery_.*"},
    };
    std::vector<ResourceData*> files;
    ResourceData::GetResourceDataByType(files, ResourceData::kSpine);
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    engine::SpriteFrameCache& frames = engine::SpriteFrameCache::shared();
    // The common group stays loaded through all rows, because the other groups are checked on top
    // of it. It is released only after the loop.
    ASSERT_TRUE(loader.loadGroup("common"));
    for (const auto& [group, atlases, skeletons] : scenes) {
        SCOPED_TRACE(group);
        // For the rows that name "common" this asks for a group that is already loaded, and that
        // must succeed too.
        EXPECT_TRUE(loader.loadGroup(group));
        for (const std::string& atlas : atlases)
            EXPECT_TRUE(frames.add("image/" + atlas + ".plist"));
        const std::regex pattern(skeletons);
        int shown = 0;
        for (const ResourceData* file : files) {
            // The pattern has to match the whole name: unit_.* takes unit_x but not war_unit_x.
            if (!std::regex_match(std::string(file->name), pattern)) continue;
            ++shown;
            for (const auto& bone : stage.skeletons.getSkeletonData(*file)->bones) {
                for (const AttachmentData& picture : bone.attachments)
                    EXPECT_TRUE(frames.get(picture.frame)) << file->name << " lacks " << picture.frame;
            }
        }
        // A pattern that fits no file would otherwise pass without checking a single frame.
        EXPECT_GT(shown, 0) << skeletons;
        // The extra atlases leave before the next row, so that a frame from one scene cannot hide
        // its absence in another.
        for (const std::string& atlas : atlases)
            frames.remove("image/" + atlas + ".plist");
        if (std::string_view(group) != "common") loader.unloadGroup(group);
    }
    loader.unloadGroup("common");
}

TEST_F(PackagedSkeletons, LetEveryKindOfUnitMoveInAFigureOfItsOwn) {
    for (const char* atlas :
         {"war_unit", "war_unit_creeps", "war_unit_rams", "war_hero_magister", "war_hero_orcthunder",
          "war_hero_soulblade", "war_effect", "war_effect_sprite"}) {
        ASSERT_TRUE(engine::SpriteFrameCache::shared().add(std::string("image/") + atlas + ".plist"));
    }
    // Maps the frame names of a figure, joined into one string, to the first unit that showed
    // them.
    std::map<std::string, std::string> figures;
    for (ClassType* type : *ClassType::s_enums) {
        if (!type->isUnit()) continue;
        SCOPED_TRACE(type->name);
        Skeleton* skeleton = add(type);
        ASSERT_NE(skeleton, nullptr);
        for (const char* name : {"stand", "walk", "attack_1", "lighthurt", "heavyhurt", "stun", "death_1",
                                 "zp", "stand_1", "zp_1"}) {
            SCOPED_TRACE(name);
            AnimationPlayer* player = skeleton->createAnimationPlayer(name, false);
            ASSERT_NE(player, nullptr);
            // The same animation is sampled at its start and a little past its middle; the
            // distance between matching corners shows whether anything moves.
            const std::vector<engine::Point> before = draw(*player, 0);
            const std::vector<engine::Point> later = draw(*player, 0.55F);
            ASSERT_FALSE(before.empty());
            // The loop below reads both lists by one index, so their sizes must agree before it
            // starts.
            ASSERT_EQ(before.size(), later.size());
            float farthest = 0;
            for (std::size_t i = 0; i < before.size(); ++i)
                farthest = std::max(farthest, before[i].distance(later[i]));
            // One corner that moves by more than 1 is enough; the rest of the figure may stand
            // still.
            EXPECT_GT(farthest, 1);
        }
        std::string pictures;
        for (const Bone& bone : skeleton->getBones()) {
            // Frames are gathered in bone order after the last animation has played, and bones
            // that are switched off do not count. Two units differ as soon as one enabled bone
            // shows another frame.
            if (bone.getEnable()) pictures += bone.getFrameName() + ' ';
        }
        const auto [other, added] = figures.emplace(pictures, type->name);
        // emplace adds nothing when the key is there already, so a second unit with the same
        // frames fails and names the first.
        EXPECT_TRUE(added) << "looks like " << other->second;
        // The figure leaves the scene before the next unit is added; otherwise its quads would mix
        // with those of the next one.
        skeleton->removeFromParent();
    }
}

TEST_F(PackagedSkeletons, TellTheSidesOfABattleApart) {
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    const std::set<const ClassType*> neverBoth{&ClassType::rams_none,        &ClassType::witch_none,
                                               &ClassType::barrel_none,      &ClassType::rock_none,
                                               &ClassType::hero_undead_none, &ClassType::hero_elf_none};
    for (ClassType* type : *ClassType::s_enums) {
        if (!type->isUnit() || neverBoth.contains(type)) continue;
        // Indexed by isOwn: 0 holds the frames of the other side, 1 those of the own side.
        std::set<std::string> coloured[2];
        for (const bool isOwn : {false, true}) {
            Skeleton* skeleton = type->isHero() ? dresser.createHeroSkeleton(type, isOwn, nullptr)
                                                : stage.skeletons.createSkeletonByType(type, isOwn, nullptr);
            ASSERT_NE(skeleton, nullptr) << type->name;
            // The banner goes up before the frames are read, so whatever it changes on the bones
            // is part of the comparison.
            if (type->isHero()) dresser.raiseBanner(*skeleton);
            for (const Bone& bone : skeleton->getBones()) {
                // Only enabled bones with a mark in their setup are compared; the sides may share
                // all other frames.
                if (bone.getEnable() && bone.getSetup().mark) coloured[isOwn].insert(bone.getFrameName());
            }
        }
        // With no marked frame on the own side, the loop below would have nothing to compare and
        // would pass.
        EXPECT_FALSE(coloured[true].empty()) << type->name;
        for (const std::string& picture : coloured[true])
            EXPECT_FALSE(coloured[false].contains(picture)) << type->name << " wears " << picture;
    }
}

TEST_F(PackagedSkeletons, ShowHeroesWholeAndAnewInAllThatTheyCanWear) {
    const UnitSkeletonFactory& wardrobe = *UnitSkeletonFactory::sharedManager();
    for (ClassType* type : {&ClassType::hero_soulblade_none, &ClassType::hero_orcthunder_none,
                            &ClassType::hero_magister_none}) {
        SCOPED_TRACE(type->name);
        GlobalType* hero = type->toUnitType();
        Skeleton& figure = *add(type);
        std::vector<const Bone*> parts;
        for (const Bone& bone : figure.getBones()) {
            const BoneData& setup = bone.getSetup();
            // Collects the bones that must show something in every outfit: skin slots that have
            // attachments, except the ring. The pointers lead into the figure's own list of bones
            // and are read again after each change of clothes, so dressing must keep that list in
            // place.
            if (setup.skinSlot && !setup.attachments.empty() && setup.name != "skin_ring")
                parts.push_back(&bone);
        }
        ASSERT_GE(parts.size(), 9U);
        std::map<std::string, std::string> outfits;
        // Called after each change of clothes. It requires a frame on each collected part and a
        // combination of frames that no earlier outfit of this hero had.
        const auto expectNewOutfit = [&](const std::string& name) {
            std::string pictures;
            for (const Bone& bone : figure.getBones())
                pictures += bone.getEnable() ? bone.getFrameName() + ' ' : "";
            for (const Bone* part : parts)
                EXPECT_TRUE(part->getEnable() && !part->getFrameName().empty())
                    << name << " lacks " << part->getSetup().name;
            const auto [other, added] = outfits.emplace(pictures, name);
            EXPECT_TRUE(added) << name << " looks like " << other->second;
        };
        for (int suit = 0; suit <= 9; ++suit) {
            wardrobe.initiateHeroSkeleton(figure, hero, suit);
            expectNewOutfit("suit " + std::to_string(suit));
        }
        for (const EquipLooksConfig* look : BattleConfigs::sharedConfigs()->getHeroEquips(hero)) {
            // The list holds a single ID, so each piece of equipment is judged without any other
            // piece chosen beside it.
            wardrobe.initiateHeroSkeleton(figure, hero, std::vector<int>{look->id});
            expectNewOutfit(std::to_string(look->id));
        }
        // The suits give at most 10 different outfits, so at least 41 must come from single pieces
        // of equipment.
        EXPECT_GT(outfits.size(), 50U);
    }
}

TEST_F(PackagedSkeletons, HaveAHeadForEachFaceThatAPlayerCanChoose) {
    for (const ResourceData* file :
         {&spine_ui_head_hero_soulblade, &spine_ui_head_hero_orcthunder, &spine_ui_head_hero_magister}) {
        const SkeletonData& data = *stage.skeletons.getSkeletonData(*file);
        std::set<std::string> heads;
        // at() throws on an index outside the list, so a wrong bone index ends the test instead of
        // reading past the bones. The set drops repeated frames, which means that six different
        // heads are needed.
        for (const AttachmentData& picture : data.bones.at(data.findBoneIndex("skin_head")).attachments)
            heads.insert(picture.frame);
        EXPECT_EQ(heads.size(), 6U) << file->name;
    }
}

TEST_F(PackagedSkeletons, DoNoHarmWhenTheirFilesAreMangled) {
    // Log lines are swallowed here, because messages about damaged files are no failure in this
    // test.
    engine::Log::setSink([](const std::string&) {});
    // The fixed seed gives the same sequence of random numbers on each run.
    std::mt19937 random(7);
    int played = 0;
    for (const ResourceData* file : {&spine_war_unit_pikeman, &spine_war_hero_magister, &spine_ui_button}) {
        const Json::Value sound = JsonUtil::GetJsonFromString(engine::Files::readText(file->loadPath));
        for (int i = 0; i < 60; ++i) {
            // Each round damages a fresh copy, so damage from earlier rounds does not pile up.
            Json::Value document = sound;
            for (Json::Value& member : document)
                mangle(member, random, 3000);
            const std::string path = stage.writable() / "mangled.json";
            std::ofstream(path) << JsonUtil::toCompactText(document);
            const std::unique_ptr<SkeletonData> data = SkeletonReader::load(path);
            // Refusing a damaged file is a valid outcome; only accepted files are played.
            if (!data) continue;
            // The skeleton is built on data.get(), so the data must outlive it. Locals are
            // destroyed in reverse order: the scope, declared after the data, ends first.
            const engine::AutoreleaseScope scope;
            Skeleton* skeleton = new Skeleton(data.get());
            skeleton->activeAllBones(true);
            skeleton->setOwnDraw();
            for (const auto& [name, animation] : data->animations) {
                AnimationPlayer* player = skeleton->createAnimationPlayer(name, true);
                player->reset(i % 2 == 0);
                player->play();
                // Four steps of 0.3 advance the animation by 1.2 in all before it is drawn once.
                for (int step = 0; step < 4; ++step)
                    player->update(0.3F);
                skeleton->visit(stage.recorder());
            }
            ++played;
        }
    }
    engine::Log::setSink(nullptr);
    // Of the 180 damaged files at least 21 must be accepted, or the playing code would hardly be
    // exercised.
    EXPECT_GT(played, 20);
}

}  // namespace
