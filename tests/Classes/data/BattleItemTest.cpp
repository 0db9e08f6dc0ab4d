/*
 * Checks that a whole item takes its name from the string resources, that a piece is named after
 * the item it belongs to, and that an id without a string gives an empty name.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/data/BattleItem.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

TEST(BattleItem, NamesAPieceAfterItsItem) {
    constexpr int kPiece = 220000;
    // The item's id is derived from the piece's, so the string array below is named by whatever
    // the configuration yields.
    const int whole = ClassType::getItemIDByPiece(kPiece);
    const engine::TestFolder folder;
    folder.addToPackage("strings/string.xml", R"xml(<resources>
        <string name="piece_name">piece</string><string name="piece_name_tpl">$0 ($1)</string>
        <string name="piece_tpl">$0 make $1</string>
        <string-array name=")xml" + std::to_string(whole) +
                                                  R"("><item>Helmet</item></string-array></resources>)");
    CCLocalizedString::Instance()->init("en");

    const auto nameOf = [](int id) {
        BattleItem item;
        item.initiate(id, 1);
        return item.getItemName();
    };
    EXPECT_EQ(nameOf(whole), "Helmet");
    EXPECT_EQ(nameOf(kPiece), "Helmet (piece)");
    EXPECT_EQ(nameOf(7), "");
}
