/*
 * Checks the built package against the code that uses it: atlas descriptions against the compiled
 * catalogue, item tables against texts and pictures, and number fonts against the characters they
 * must draw. Files are read from the build folder by the catalogue's relative paths, so the
 * package has to be built before these tests run. The item test also points engine::Files at the
 * package and loads one language after another into the shared CCLocalizedString.
 */
#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/data/Files.h"
#include "engine/data/PropertyList.h"
#include "engine/testing/Folders.h"
#include "engine/text/BitmapFont.h"

#include <gtest/gtest.h>
#include <set>
#include <string>

namespace {

// The build makes the package beside the programs.
std::string inPackage(const ResourceData& entry) {
    return engine::buildFolder() + "/package/" + entry.relativePath;
}

TEST(Package, AtlasDescriptionsAgreeWithTheCatalogue) {
    std::map<const ImageData*, engine::PropertyList> descriptions;
    for (const ResourceData* entry : ResourceData::resources()) {
        const auto* image = dynamic_cast<const ImageData*>(entry);
        if (!image || !image->parent) continue;
        // An empty description goes in only for the first image of an atlas, so each plist is read
        // once and later images reuse it.
        auto [found, added] = descriptions.try_emplace(image->parent);
        if (added) {
            const ResourceData* plist =
                ResourceData::GetResourceDataByNameAndType(image->parent->name.c_str(), "plist");
            ASSERT_NE(plist, nullptr) << image->parent->name;
            found->second = engine::PropertyList::read(inPackage(*plist));
        }
        const engine::PropertyList& frame = found->second.get("frames").get(image->name);
        EXPECT_EQ(std::to_string(image->x) + ' ' + std::to_string(image->y) + ' ' + std::to_string(image->w) +
                      ' ' + std::to_string(image->h),
                  frame.getText("x") + ' ' + frame.getText("y") + ' ' + frame.getText("w") + ' ' +
                      frame.getText("h"))
            << image->name;
    }
    // Without an image that has a parent, the loop would compare nothing and still pass.
    EXPECT_FALSE(descriptions.empty());
}

/// A packed table.
Json::Value readTable(const ResourceData& entry) {
    const std::string stored = engine::Files::readText(inPackage(entry));
    return JsonUtil::GetJsonFromString(engine::inflate(stored.data(), stored.size()));
}

TEST(Package, EverythingInTheBagHasANameAndAPicture) {
    std::set<int> items;
    const std::pair<const ResourceData&, const char*> tables[] = {
        {conf_equip, "equips_l"}, {conf_mater_rar, "mater_l"}, {conf_shop, "props_l"}};
    for (const auto& [file, list] : tables) {
        const Json::Value table = readTable(file);
        for (const Json::Value& row : JsonUtil::member(table, list)) {
            // The set holds what getItemIDByPiece returns, so a piece and its whole, or an item
            // listed in two tables, are checked once.
            items.insert(ClassType::getItemIDByPiece(JsonUtil::GetWithDefault(row, "id", 0)));
        }
    }
    items.erase(-1);  // what a hero wears without any item
    EXPECT_GT(items.size(), 100u);

    engine::Files::setPackagePath(engine::buildFolder() + "/package/");
    for (const char* language : {"en", "cn", "tw"}) {
        CCLocalizedString::Instance()->init(language);
        for (const int item : items) {
            EXPECT_EQ(LOC_STR_ARRAY("array_" + std::to_string(item)).size(), 2u) << language << ' ' << item;
        }
        for (const ClassType* type : *ClassType::s_enums) {
            // An ID of 199999 is still looked up, 200000 is not.
            if (type->id > 199999 || type == &ClassType::arm_tech)
                continue;  // pieces are named like the whole
            EXPECT_EQ(LOC_STR_ARRAY("array_" + std::to_string(type->id)).size(), 2u)
                << language << ' ' << type->name;
        }
    }
    for (const int item : items) {
        const ClassType* type = ClassType::Get(item);
        if (type && type->isTotem()) continue;  // all totems of a kind share one
        // An item 1234 needs an image called ui_item_1234 in the catalogue.
        EXPECT_NE(
            ResourceData::GetResourceDataByNameAndType(("ui_item_" + std::to_string(item)).c_str(), "image"),
            nullptr)
            << item;
    }
}

TEST(Package, NumberFontsHoldAllDigits) {
    for (const char* name : {"num_red0_hd", "num_red1_hd", "num_blue0_hd", "num_blue1_hd"}) {
        const engine::BitmapFont* font =
            engine::BitmapFont::load(inPackage(*ResourceData::GetResourceDataByNameAndType(name, "fnt")));
        ASSERT_NE(font, nullptr) << name;
        // Signs and separators are looked up as well as the ten digits.
        for (const char character : std::string("0123456789+-,.:/%")) {
            EXPECT_NE(font->get(character), nullptr) << name << ' ' << character;
        }
    }
}

}  // namespace
