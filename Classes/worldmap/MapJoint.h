#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <vector>

class FlagWithStars;
class MapJointConfig;
class MapJointView;
class MapType;

/// The place of one map on its page of the world map, which owns it. The joints of a page form a tree.
class MapJoint : public engine::Object {
public:
    [[nodiscard]] static MapJoint* create(MapJointView* view, const MapJointConfig& row) {
        return engine::make<MapJoint>(view, row);
    }
    bool init(MapJointView* view, const MapJointConfig& row);

    [[nodiscard]] int getId() const { return m_id; }
    /// Null for one that the root does not lead to.
    [[nodiscard]] FlagWithStars* getFlag() const { return m_flag; }

    void addChildNode(MapJoint* child) { m_children.push_back(child); }
    /// Puts its flag on the page, and those of all that follow it.
    void drawJoint();

    /// Whether a point of the world lies on its flag.
    [[nodiscard]] bool hitTest(engine::Point point) const;
    /// Describes the map, or tells why it is closed.
    void onClick() const;

private:
    void showMapDetail() const;

    MapJointView* m_view = nullptr;
    int m_id = 0;
    engine::Point m_position;
    std::vector<MapJoint*> m_children;
    FlagWithStars* m_flag = nullptr;
};
