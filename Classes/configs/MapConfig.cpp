/*
 * Builds a set together with its joints and finds a joint in it by linear search. The set is const
 * once create returns it, so pointers to its joints hold for as long as the set lives.
 */
#include "Classes/configs/MapConfig.h"

#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>

std::shared_ptr<const MapConfig> MapConfig::create(const Json::Value& row) {
    auto set = std::make_shared<MapConfig>();
    set->m_name = JsonUtil::GetWithDefault<std::string>(row, SPara::kName, "");
    // The joint keeps only a weak pointer to the set, so the two do not keep each other alive.
    for (const Json::Value& joint : JsonUtil::member(row, "j_l"))
        set->m_joints.emplace_back(set).fromJson(joint);
    return set;
}

const MapJointConfig* MapConfig::getJoint(int jointId) const {
    const auto found = std::find_if(m_joints.begin(), m_joints.end(), [jointId](const MapJointConfig& joint) {
        return joint.getId() == jointId;
    });
    return found == m_joints.end() ? nullptr : &*found;
}

std::string MapConfig::getTmxFileName(int jointId) const {
    const MapJointConfig* joint = getJoint(jointId);
    return joint ? joint->getMapFile() : "";
}
