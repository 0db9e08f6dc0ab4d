/*
 * Checks the board on which one part of the program leaves a value for another under a key. A
 * second value replaces the first, and taking a value removes it.
 */
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"

#include <gtest/gtest.h>

namespace {

TEST(SharedMapManager, HandsValuesOnOnce) {
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kIndex, 1);
    board.putValue(MyProtocal::kIndex, 2);
    // getValue() leaves the 2 in place, so it can still be taken once. After that the default of
    // the type or the given one is returned.
    EXPECT_EQ(board.getValue(MyProtocal::kIndex, 9), Any(2));
    EXPECT_EQ(board.getAndRemoveValue<int>(MyProtocal::kIndex), 2);
    EXPECT_EQ(board.getAndRemoveValue<int>(MyProtocal::kIndex), 0);
    EXPECT_EQ(board.getAndRemoveValue(MyProtocal::kIndex, "none"), Any("none"));
    EXPECT_FALSE(board.getAndRemoveValue<bool>(MyProtocal::kPauseTuto));
}

TEST(SharedMapManager, TellsKeysApartByTheirAddress) {
    // An array of its own has an address of its own, so this key finds nothing.
    static constexpr char kCopy[] = "fight_data";
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kFightData, 1);
    EXPECT_EQ(board.getValue(kCopy, 0), Any(0));
    EXPECT_EQ(board.getValue(MyProtocal::kFightData, 0), Any(1));
}

}  // namespace
