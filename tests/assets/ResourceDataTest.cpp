/*
 * Checks the catalogue of the game's resources: its order, the searches by name, type and path,
 * and the geometry of pictures and frames inside their atlases. Entries are compared by address
 * with the catalogue's own objects, so a search must return the very entry and not one that looks
 * like it. The last test adds entries of its own, which stay registered after it has ended.
 */
#include "assets/catalogue.h"

#include <gtest/gtest.h>

namespace {

// A null type searches all types.
ResourceData* find(const char* name, const char* type = nullptr) {
    return ResourceData::GetResourceDataByNameAndType(name, type);
}

TEST(ResourceData, ListsThePackageInItsFixedOrder) {
    const auto& all = ResourceData::resources();
    EXPECT_EQ(all.front(), &image_font_cn_hd);
    EXPECT_EQ(all.back(), &xml_string_tw);

    std::vector<ResourceData*> skeletons;
    ResourceData::GetResourceDataByType(skeletons, ResourceData::kSpine);
    // The type is given once as the constant and once as text, and both have to lead to the same
    // number of entries.
    ASSERT_EQ(skeletons.size(), ResourceData::resourceNumOfType("spine"));
    EXPECT_EQ(skeletons.front(), &spine_camp_accelerate);
    EXPECT_EQ(skeletons.back(), &spine_welcome_back_moving);
}

TEST(ResourceData, FindsEveryEntryByTypeAndName) {
    for (ResourceData* entry : ResourceData::resources()) {
        // As addresses are compared, this would also fail if two entries shared both type and
        // name, since only one of them can be found.
        EXPECT_EQ(find(entry->name.c_str(), entry->type), entry) << entry->type << ' ' << entry->name;
    }
}

TEST(ResourceData, WithoutATypeTheLastTypeOfTheAlphabetWins) {
    // The name exists as image, plist and sound, and sound is the last of these in the alphabet.
    EXPECT_EQ(find("camp_back"), &sound_camp_back);
    EXPECT_EQ(find("camp_back", "image"), &image_camp_back);
    EXPECT_EQ(find("camp_back", "plist"), &plist_camp_back);
    EXPECT_EQ(find("war_unit_rams"), &spine_war_unit_rams);
    EXPECT_EQ(find("ui_atlas0"), &plist_ui_atlas0);
    EXPECT_EQ(find("font_cn_hd"), &image_font_cn_hd);
}

TEST(ResourceData, FindsNothingForUnknownOrMissingNames) {
    EXPECT_EQ(find(nullptr), nullptr);
    EXPECT_EQ(find("nobody"), nullptr);
    EXPECT_EQ(find("camp_back", "nothing"), nullptr);
    EXPECT_EQ(find("ui_translucent", "image"), nullptr);  // its name ends in a blank
    EXPECT_EQ(find("ui_translucent ", "image"), &image_ui_translucent);
}

TEST(ResourceData, FindsFilesByTheirExactPath) {
    EXPECT_EQ(ResourceData::GetResourceDataByRelativePath("configs/spell.conf"), &conf_spell);
    EXPECT_EQ(ResourceData::GetResourceDataByRelativePath("spell.conf"), nullptr);
    // An empty path is not refused. Pictures inside an atlas have one, as a test below checks, so
    // the search finds an entry.
    EXPECT_EQ(ResourceData::GetResourceDataByRelativePath(""), &image_back_1);
}

TEST(ResourceData, TakesNamesOutOfPaths) {
    EXPECT_EQ(ResourceData::ExtractNameFromPath("maps/maplevel1000.tmx"), "maplevel1000");
    EXPECT_EQ(ResourceData::ExtractNameFromPath("index.dat"), "index");
    // A dot in a folder's name cuts nothing off; only the part behind the last slash counts.
    EXPECT_EQ(ResourceData::ExtractNameFromPath("a.b/plain"), "plain");
    EXPECT_EQ(ResourceData::ExtractNameSuffixFromPath("configs/spell.conf"), "spell.conf");
    EXPECT_EQ(ResourceData::ExtractNameSuffixFromPath("spell.conf"), "spell.conf");
}

TEST(ImageData, PicturesLieApartInsideTheirAtlas) {
    std::map<const ImageData*, std::vector<const ImageData*>> atlases;
    for (ResourceData* entry : ResourceData::resources()) {
        const auto* image = dynamic_cast<const ImageData*>(entry);
        // Leaves out other resources and pictures that are files of their own.
        if (!image || !image->parent) continue;
        EXPECT_TRUE(image->relativePath.empty()) << image->name;
        EXPECT_TRUE(image->x >= 0 && image->y >= 0 && image->w > 0 && image->h > 0 &&
                    image->x + image->w <= image->parent->w && image->y + image->h <= image->parent->h)
            << image->name;
        for (const ImageData* other : atlases[image->parent]) {
            // Two pictures are apart if one ends where the other begins or earlier, on either
            // axis. Edges may touch: one from x 0 with width 90 and one from x 90 are apart.
            EXPECT_TRUE(image->x + image->w <= other->x || other->x + other->w <= image->x ||
                        image->y + image->h <= other->y || other->y + other->h <= image->y)
                << image->name << " covers " << other->name;
        }
        // Added only after the comparison, or the picture would be found to cover itself; this way
        // each pair is compared once.
        atlases[image->parent].push_back(image);
    }
    // Without a single atlas the checks above would pass without having looked at anything.
    EXPECT_FALSE(atlases.empty());
    for (const auto& [atlas, images] : atlases)
        EXPECT_NE(find(atlas->name.c_str(), "plist"), nullptr) << atlas->name;
}

TEST(SequenceImageData, CutsItsFramesRowByRow) {
    EXPECT_EQ(image_fire_seq9_no.frames.size(), 9u);
    // Three frames to a row: frame 4 is in column 1 of row 1, hence x = 1 * 90 and y = 1 * 109.
    EXPECT_EQ(image_fire_seq9_no.frames[4], engine::Rect(90, 109, 90, 109));
    ASSERT_EQ(image_fire_seq5_no.frames.size(), 5u);  // of six cells
    // Frame 3 opens the second row. Its place is counted in the atlas, where the sequence begins
    // at y 329, so one row of 55 is added to that.
    EXPECT_EQ(image_fire_seq5_no.frames[3], engine::Rect(0, 329 + 55, 84, 55));
    EXPECT_EQ(image_fire_seq5_no.parent, &image_war_effect_sprite);
}

TEST(ResourceData, ALaterEntryTakesTheNameOver) {
    // Constructing an entry registers it, so both are static and the catalogue never refers to an
    // object that has gone.
    static const ResourceData first("a/twice.txt", "txt");
    static const ResourceData second("b/twice.txt", "txt");
    EXPECT_EQ(find("twice", "txt"), &second);
    // Only the name is taken over; by its path the earlier entry can still be found.
    EXPECT_EQ(ResourceData::GetResourceDataByRelativePath("a/twice.txt"), &first);
}

}  // namespace
