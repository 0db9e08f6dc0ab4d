#pragma once

#include "Classes/configs/LevelConfig.h"

#include <memory>
#include <string>
#include <vector>

class ClassType;
class PropConfig;

namespace Json {
class Value;
}

/// The shop's items and the player's levels, and what coin and zeus are worth to each other.
class ItemConfigs {
public:
    [[nodiscard]] static ItemConfigs* sharedConfigs();

    /// In the order in which the shop shows them.
    [[nodiscard]] const std::vector<std::shared_ptr<const PropConfig>>& getPropConfigs() const {
        return m_props;
    }
    /// Null when the shop does not know the item.
    [[nodiscard]] std::shared_ptr<const PropConfig> getPropConfig(int id) const;
    /// The row of a player's level, counted from 0. Null past the last: the server may be ahead of the file.
    [[nodiscard]] const LevelConfig* getLevelConfig(int level) const;

    /// The localized name of a resource or unit class; empty for null.
    [[nodiscard]] static std::string getName(const ClassType* type);
    /// Rounds up; at least 1.
    [[nodiscard]] static int convertToZeus(int coin);
    /// At least 1.
    [[nodiscard]] static int convertToCoin(float zeus, bool roundUp);

    /// Each takes the file's list of rows and replaces the table.
    void loadPropConfigs(const Json::Value& rows);
    void loadLevelConfigs(const Json::Value& rows);

private:
    std::vector<std::shared_ptr<const PropConfig>> m_props;
    std::vector<LevelConfig> m_levels;
};
