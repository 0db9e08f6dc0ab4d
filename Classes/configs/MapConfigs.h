#pragma once

#include "Classes/configs/MapConfig.h"
#include "Classes/utils/Singleton.h"
#include "engine/base/Geometry.h"

/// The world map: sets of joints, named by their place in the list. The one instance is
/// `Singleton<MapConfigs>::sharedInstance()`.
///
/// Where several joints have the same id, the first set answers. Who holds a set may keep it, even when the
/// file is replaced.
class MapConfigs {
public:
    /// Replaces all sets.
    void initFromJson(const Json::Value& list);

    [[nodiscard]] unsigned getMapSetCount() const { return static_cast<unsigned>(m_sets.size()); }
    /// 0 also when no set has the joint.
    [[nodiscard]] int getMapSetIdByMapId(int jointId) const;
    /// The player's level that opens a joint; -1 when there is none.
    [[nodiscard]] int getMapOpenLevel(int jointId) const;
    /// On the world map; (0, 0) when there is none.
    [[nodiscard]] engine::Point getJointPosition(int jointId) const;
    /// The map's own file, from the first set that has one for the joint; else empty.
    [[nodiscard]] std::string getTmxFileName(int jointId) const;
    /// Null when there is no such set.
    [[nodiscard]] std::shared_ptr<const MapConfig> getMapConfigsBySetId(unsigned setId) const;
    [[nodiscard]] std::shared_ptr<const MapConfig> getMapConfigsByMapId(int jointId) const;

    // In the player's language; empty when there is no text. They need no sets.

    [[nodiscard]] static std::string getMapName(int jointId);
    [[nodiscard]] static std::string getMapDesc(int jointId);
    [[nodiscard]] static std::string getMapConfigsNameBySetId(int setId);

private:
    [[nodiscard]] const MapJointConfig* getJoint(int jointId) const;

    std::vector<std::shared_ptr<const MapConfig>> m_sets;
};
