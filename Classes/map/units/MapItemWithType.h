#pragma once

#include "Classes/map/IntPoint.h"
#include "Classes/map/units/MapEntity.h"
#include "Classes/utils/ObjectCounter.h"

class MapGround;
class MapItemType;

/// An object of a map's file. It is made while the current ground loads, and stands at its rectangle's
/// middle.
class MapItemWithType : public MapEntity, public ObjectCounter<MapItemWithType, 10000> {
public:
    /// What is `updatable` gets the ground's `update` while it is in the window.
    bool init(const MapItemType& type, const engine::Rect& rect, int id, bool updatable);
    /// Leaves the map at the end of the ground's frame.
    void finish() override;

    /// Its number in the file, by which the server knows it.
    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] const MapItemType* getItemType() const { return m_type; }
    /// What `MapPvEData` knows to have happened to it.
    [[nodiscard]] int getUnitState() const;
    [[nodiscard]] bool isUpdatable() const { return m_isUpdatable; }

    // --- Its place ---
    /// The tile that it stands on.
    [[nodiscard]] IntPoint getVPos() const;
    /// The tile that the hero goes to.
    [[nodiscard]] virtual IntPoint getStopPosition() const { return getVPos(); }
    [[nodiscard]] engine::Rect getBoundRect() const;
    /// In its own space.
    [[nodiscard]] engine::Point getInnerMidPoint() const;
    /// Where it touches the ground: what stands below is drawn in front of it.
    [[nodiscard]] virtual float getLandY() const;
    [[nodiscard]] engine::Point getLandPosition() const { return {getPositionX(), getLandY()}; }

    // --- Its explanation ---
    /// Whether its kind has any.
    [[nodiscard]] bool getNeedGuide() const;
    /// True while it is still TO BE explained.
    [[nodiscard]] virtual bool isItemGuided() const;
    /// Which of its kind's explanations suits it now, and what the key of those lines ends with.
    [[nodiscard]] virtual int getRecordPos() const { return 0; }
    [[nodiscard]] virtual std::string getSpliceKey() const { return ""; }
    /// Whether one of them makes the others needless.
    [[nodiscard]] virtual bool isExplainedOnce() const { return false; }

protected:
    [[nodiscard]] static MapGround& ground();

private:
    const MapItemType* m_type = nullptr;
    int m_id = 0;
    bool m_isUpdatable = false;
};
