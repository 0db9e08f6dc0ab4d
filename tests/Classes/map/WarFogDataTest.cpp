/*
 * Checks the fog on a grid of 7 by 5 tiles, ten units each, drawn as rows of text. The data holds
 * two states for a tile, uncovered and shown as uncovered; the last argument of spread tells
 * whether the views see the change at once. Files go to a test folder, and a new object for the
 * same map reads back what an earlier one has stored.
 */
#include "Classes/map/MapGeo.h"
#include "Classes/map/WarFogData.h"
#include "Classes/utils/FileUtil.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>
#include <limits>
#include <string>
#include <vector>

namespace {

class WarFogDataTest : public testing::Test {
protected:
    // Above 2147483647, the most that a signed 32-bit number holds, so a signed conversion on the
    // way to the path would miss the file.
    static constexpr unsigned kUid = 4000000000;

    std::string getFile() const { return FileUtil::getWritablePath() + "data/4000000000/map_pve_fog_1000"; }
    std::shared_ptr<WarFogData> makeFog() { return std::make_shared<WarFogData>(1000, false, kUid, m_geo); }
    /// The rows from the top, "." uncovered.
    std::vector<std::string> draw(const WarFogData& fog, bool shown = true) const {
        std::vector<std::string> rows;
        // Row 0 is the lowest on the map, so counting down makes the text look like the map.
        for (int y = m_geo->getRows() - 1; y >= 0; --y) {
            std::string& row = rows.emplace_back();
            for (int x = 0; x < m_geo->getColumns(); ++x)
                row += fog.getFlag(x, y, shown) ? '.' : '#';
        }
        return rows;
    }

    engine::TestFolder m_folder;
    std::shared_ptr<const MapGeo> m_geo =
        std::make_shared<MapGeo>(engine::Size{7, 5}, engine::Size{10, 10}, engine::Size{70, 50});
};

TEST_F(WarFogDataTest, LiftsAroundTheHeroWithTheCornersOfTouchingBlocks) {
    const auto fog = makeFog();
    // The radius reaches only the centre of tile 2, 2. Blocks are two by two tiles from even
    // numbers, so this tile is the lower left corner of its block, and the corners of the three
    // blocks that meet it at 20, 20 are lifted too.
    fog->spread({25, 25}, 5, true);
    EXPECT_EQ(draw(*fog), (std::vector<std::string>{"#######", "#######", "#..####", "#..####", "#######"}));
    EXPECT_TRUE(fog->isInFog({35, 25}));
    EXPECT_FALSE(fog->isInFog({15, 15}));
    EXPECT_TRUE(fog->isInFog({-1, std::numeric_limits<float>::infinity()}));

    // The last column and the highest row have only half of their blocks.
    fog->spread({65, 45}, 10.5f, true);
    EXPECT_EQ(draw(*fog), (std::vector<std::string>{"#####..", "#####..", "#..####", "#..####", "#######"}));

    fog->spread({30, 30}, std::numeric_limits<float>::infinity(), true);
    EXPECT_EQ(draw(*fog), std::vector<std::string>(5, "......."));
}

TEST_F(WarFogDataTest, ShowsNothingBetweenTileCentres) {
    const auto fog = makeFog();
    // The point is where four tiles meet, and their centres are about 7.07 away, so even 7 reaches
    // none. Zero, negative and NaN radii must uncover nothing either.
    for (const float radius : {7.f, 0.f, -5.f, std::numeric_limits<float>::quiet_NaN()})
        fog->spread({20, 20}, radius, true);
    EXPECT_EQ(draw(*fog), std::vector<std::string>(5, "#######"));
}

TEST_F(WarFogDataTest, TellsTheViewsWhichBlocksToDrawAnew) {
    class View : public DataObserver {
    public:
        explicit View(WarFogData& fog) : m_fog(fog) { fog.addObserver(this); }
        void onDataChange(DataSubject*) override {
            blocks.push_back(
                {m_fog.getChangedBlock().x, m_fog.getChangedBlock().y, m_fog.getChangedCorners()});
            // Leaves the list while it is being told. The view that was added after it must still
            // hear of all four blocks.
            if (isLeaving) m_fog.removeObserver(this);
        }
        std::vector<std::vector<int>> blocks;
        bool isLeaving = false;

    private:
        WarFogData& m_fog;
    };
    const auto fog = makeFog();
    View leaving(*fog);
    leaving.isLeaving = true;
    View view(*fog);
    fog->spread({25, 25}, 5, false);
    EXPECT_TRUE(view.blocks.empty()) << "nobody sees what a walk would uncover";
    // The tiles are already uncovered but not yet shown, so this call reports them. The repetition
    // changes nothing and must add no further blocks.
    fog->spread({25, 25}, 5, true);
    fog->spread({25, 25}, 5, true);
    EXPECT_EQ(view.blocks, (std::vector<std::vector<int>>{
                               {2, 2, WarFogData::kLowerLeft},
                               {0, 2, WarFogData::kLowerRight},
                               {0, 0, WarFogData::kUpperRight},
                               {2, 0, WarFogData::kUpperLeft},
                           }));
    EXPECT_EQ(leaving.blocks.size(), 1U);
}

TEST_F(WarFogDataTest, KeepsWhatAWalkUncoversForTheNextVisit) {
    const auto fog = makeFog();
    EXPECT_TRUE(fog->hasNoCache());
    fog->spread({5, 5}, 6, true);
    fog->syncData();
    // Uncovered without being shown, so the two drawings differ. The file keeps this state as
    // well, and the next object shows it from the start.
    fog->spread({45, 45}, 6, false);
    EXPECT_NE(draw(*fog), draw(*fog, false));
    EXPECT_TRUE(fog->toFile());

    const auto next = makeFog();
    EXPECT_FALSE(next->hasNoCache());
    EXPECT_EQ(draw(*next), draw(*fog, false));
    EXPECT_EQ(draw(*next, false), draw(*fog, false));

    // A failed writing must leave the earlier file readable, or the player would lose what he has
    // explored.
    FileUtil::failOperation(2);
    EXPECT_FALSE(fog->toFile());
    EXPECT_FALSE(makeFog()->hasNoCache());
}

TEST_F(WarFogDataTest, StartsAnewWithTheFileOfAnotherMap) {
    FileUtil::creatDirectory("data/4000000000/");
    struct Case {
        std::size_t length;
        bool isRead;
    };
    // One character for each of the 35 tiles is the least that is read. 45 characters still pass,
    // while 34 and 46 make the fog start covered.
    for (const auto& [length, isRead] :
         {Case{0, false}, Case{34, false}, Case{35, true}, Case{45, true}, Case{46, false}}) {
        FileUtil::writeStringToFile(getFile(), std::string(length, '1'));
        const auto fog = makeFog();
        EXPECT_EQ(fog->hasNoCache(), !isRead) << length;
        EXPECT_EQ(fog->getFlag(6, 4, true), isRead) << length;
    }
}

}  // namespace
