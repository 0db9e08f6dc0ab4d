#pragma once

#include "Classes/worldmap/MapJoint.h"
#include "engine/stage/Layer.h"

#include <vector>

/// One page of the world map: the picture of a set, and a flag for each of its maps. It gets its touches from
/// the `WorldMapLayer`.
class MapJointView : public engine::Layer {
public:
    [[nodiscard]] static MapJointView* create(int set, const MapType* mode) {
        return engine::make<MapJointView>(set, mode);
    }
    bool init(int set, const MapType* mode);

    [[nodiscard]] int getMapSetId() const { return m_set; }
    [[nodiscard]] const MapType* getMapType() const { return m_mode; }
    /// In the order of the table.
    [[nodiscard]] const std::vector<engine::Ref<MapJoint>>& getJoints() const { return m_joints; }
    /// The first with this id, or null.
    [[nodiscard]] MapJoint* getMapJointById(int id) const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void initBackground();
    /// Returns the root, or null.
    MapJoint* createMapJoints();

    int m_set = 0;
    const MapType* m_mode = nullptr;
    std::vector<engine::Ref<MapJoint>> m_joints;
    MapJoint* m_touched = nullptr;
};
