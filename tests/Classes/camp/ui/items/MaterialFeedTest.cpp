/*
 * Tests how units of material are moved from the stacks of the bag into the grids that feed a
 * piece, without any screen. add takes the index of a stack and takeBack that of a grid, and each
 * test follows units both ways or up to a limit.
 */
#include "Classes/camp/ui/items/MaterialFeed.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "tests/package/PackagedTables.h"

namespace {

using Outcome = MaterialFeed::Outcome;
using Materials = std::vector<stMaterial>;

// More experience than these tests offer, so that Full never gets in the way.
constexpr int kPlenty = 1'000'000;

class MaterialFeedTest : public PackagedTables {};

TEST_F(MaterialFeedTest, TakesTheUnitThatFillsThePieceAndNoMore) {
    // If a unit gives 10, 11 are wanted: the first leaves 1 open, the second fills it, and the
    // surplus of 9 is not counted.
    const int wanted = Prices::expOfMaterial(11002) + 1;
    MaterialFeed feed({{11002, 5}, {}}, wanted);
    EXPECT_EQ(feed.add(1), Outcome::NoneLeft);
    EXPECT_EQ(feed.add(0), Outcome::Added);
    EXPECT_EQ(feed.add(0), Outcome::Added);
    EXPECT_EQ(feed.add(0), Outcome::Full);
    EXPECT_EQ(feed.getExp(), wanted);
    EXPECT_EQ(feed.getStacks()[0].count, 3);
}

TEST_F(MaterialFeedTest, HoldsFourKindsAndClosesTheGapOfOneTakenBack) {
    MaterialFeed feed({{11001, 1}, {11002, 1}, {11003, 2}, {11004, 1}, {11005, 1}}, kPlenty);
    for (const std::size_t stack : {0U, 1U, 2U, 3U, 2U})
        EXPECT_EQ(feed.add(stack), Outcome::Added);
    EXPECT_EQ(feed.add(4), Outcome::TooManyKinds);
    EXPECT_EQ(feed.add(0), Outcome::NoneLeft);

    // Grid 1 empties and the later ones move up, so grid 3 no longer exists and the next call
    // changes nothing.
    feed.takeBack(1);
    feed.takeBack(3);
    EXPECT_EQ(feed.getGrids(), (Materials{{11001, 1}, {11003, 2}, {11004, 1}}));
    EXPECT_EQ(feed.getStacks()[1].count, 1);
}

TEST_F(MaterialFeedTest, SpillsIntoAnotherGridAndReturnsEachUnitToItsStack) {
    const int most = ParamsConfig::grid_mater_max;
    const Materials bag{{11002, 1}, {11002, most + 1}};
    MaterialFeed feed(bag, kPlenty);
    for (int i = 0; i <= most; ++i)
        feed.add(1);
    EXPECT_EQ(feed.getGrids(), (Materials{{11002, most}, {11002, 1}}));
    // Grid 0 is enough for all: when it is empty the second takes its place. Both stacks have the
    // same id, so the final comparison shows that units return to the stack they came from.
    for (int i = 0; i <= most; ++i)
        feed.takeBack(0);
    EXPECT_EQ(feed.getStacks(), bag);
    EXPECT_EQ(feed.getExp(), 0);
}

}  // namespace
