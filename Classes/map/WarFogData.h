#pragma once

#include "Classes/map/BitArray.h"
#include "Classes/map/DataSubject.h"
#include "Classes/map/IntPoint.h"
#include "engine/base/Geometry.h"

#include <memory>
#include <string>

class MapGeo;

/// Which tiles of a map the hero has uncovered, kept in a file for each player and map. An elite map has one
/// of its own.
///
/// There are two sets of them: the shown one is what the player sees; the working one takes what a walk is
/// going to uncover, and is what the file keeps. Everything happens in blocks of 2 x 2 tiles, whose lower
/// left tile has even coordinates, because that is what the views draw. Main thread only.
class WarFogData : public DataSubject {
public:
    /// Corners of a block, as flags.
    enum Corner { kLowerLeft = 1, kLowerRight = 2, kUpperRight = 4, kUpperLeft = 8 };

    /// Everything is covered but what the player's file knows.
    WarFogData(int mapId, bool isElite, unsigned uid, std::shared_ptr<const MapGeo> geo);

    /// `shown` chooses the set. Tiles outside the map are covered for ever.
    [[nodiscard]] bool getFlag(int x, int y, bool shown) const;
    void setFlag(int x, int y, bool shown);
    /// The corners that the player sees of the block with this lower left tile.
    [[nodiscard]] int getClearCorners(IntPoint block) const;
    [[nodiscard]] bool isInFog(engine::Point point) const;
    /// Uncovers all tiles whose centre lies nearer to the point than `radius`, and the tiles of other blocks
    /// that touch them: their blocks draw the common corner.
    void spread(engine::Point point, float radius, bool shown);
    /// The working set becomes the same as the shown one.
    void syncData() { m_working = m_shown; }

    /// The block that has changed last in the shown set, for `onDataChange`: its lower left tile, and the
    /// corners that are uncovered now.
    [[nodiscard]] IntPoint getChangedBlock() const { return m_changedBlock; }
    [[nodiscard]] int getChangedCorners() const { return m_changedCorners; }

    /// Writes the working set.
    bool toFile() const;
    /// The device knew nothing of this map: the server has to tell what has been explored.
    [[nodiscard]] bool hasNoCache() const { return m_hasNoCache; }

private:
    bool fromFile();
    void setExploredFog(IntPoint block, int corners, bool shown);

    std::string m_path;
    std::shared_ptr<const MapGeo> m_geo;
    BitArray m_shown;
    BitArray m_working;
    bool m_hasNoCache;
    IntPoint m_changedBlock;
    int m_changedCorners = 0;
};
