#pragma once

#include "Classes/configs/MapJointConfig.h"

#include <vector>

/// One set of maps: a page of the world map.
class MapConfig {
public:
    [[nodiscard]] static std::shared_ptr<const MapConfig> create(const Json::Value& row);

    [[nodiscard]] const std::string& getName() const { return m_name; }
    [[nodiscard]] const std::vector<MapJointConfig>& getJoints() const { return m_joints; }
    /// The first joint with this id, or null.
    [[nodiscard]] const MapJointConfig* getJoint(int jointId) const;
    /// The map's own file; empty when the set has no such joint.
    [[nodiscard]] std::string getTmxFileName(int jointId) const;

private:
    std::string m_name;
    std::vector<MapJointConfig> m_joints;
};
