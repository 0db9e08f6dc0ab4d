/*
 * Answers questions about a joint by asking the sets in list order. Names and descriptions come
 * from localized text arrays instead, so they do not depend on initFromJson. What getJoint returns
 * belongs to its set, which initFromJson may destroy, so the methods here read it at once and hand
 * out copies or a shared set.
 */
#include "Classes/configs/MapConfigs.h"

#include "Classes/utils/CCLocalizedString.h"

namespace {

// An array may be shorter than expected: one that holds only a name gives an empty description.
std::string textAt(const std::string& list, std::size_t index) {
    const std::vector<std::string> texts = LOC_STR_ARRAY(list);
    return index < texts.size() ? texts[index] : "";
}

}  // namespace

void MapConfigs::initFromJson(const Json::Value& list) {
    m_sets.clear();
    for (const Json::Value& row : list)
        m_sets.push_back(MapConfig::create(row));
}

const MapJointConfig* MapConfigs::getJoint(int jointId) const {
    for (const auto& set : m_sets) {
        if (const MapJointConfig* joint = set->getJoint(jointId)) return joint;
    }
    return nullptr;
}

int MapConfigs::getMapSetIdByMapId(int jointId) const {
    for (std::size_t i = 0; i < m_sets.size(); ++i) {
        if (m_sets[i]->getJoint(jointId)) return static_cast<int>(i);
    }
    return 0;
}

int MapConfigs::getMapOpenLevel(int jointId) const {
    const MapJointConfig* joint = getJoint(jointId);
    return joint ? joint->getOpenLevel() : -1;
}

engine::Point MapConfigs::getJointPosition(int jointId) const {
    const MapJointConfig* joint = getJoint(jointId);
    if (!joint) return {};
    return {static_cast<float>(joint->getX()), static_cast<float>(joint->getY())};
}

std::string MapConfigs::getTmxFileName(int jointId) const {
    for (const auto& set : m_sets) {
        // A set whose joint has no file is passed over. If sets 0 and 2 both have joint 7 and only
        // set 2 names a file, that file is returned, although getMapSetIdByMapId(7) is 0.
        if (std::string file = set->getTmxFileName(jointId); !file.empty()) return file;
    }
    return "";
}

std::shared_ptr<const MapConfig> MapConfigs::getMapConfigsBySetId(unsigned setId) const {
    // A negative number converted to unsigned becomes huge, so it gives null too.
    return setId < m_sets.size() ? m_sets[setId] : nullptr;
}

std::shared_ptr<const MapConfig> MapConfigs::getMapConfigsByMapId(int jointId) const {
    const MapJointConfig* joint = getJoint(jointId);
    return joint ? joint->getMapConfig() : nullptr;
}

std::string MapConfigs::getMapName(int jointId) {
    return textAt("array_map_" + std::to_string(jointId), 0);
}

std::string MapConfigs::getMapDesc(int jointId) {
    return textAt("array_map_" + std::to_string(jointId), 1);
}

std::string MapConfigs::getMapConfigsNameBySetId(int setId) {
    return textAt("array_map_s_" + std::to_string(setId), 0);
}
