#pragma once

#include <json/value.h>
#include <vector>

/// The levels of unions, each with its one number.
class AllianceConfig {
public:
    [[nodiscard]] static AllianceConfig* sharedConfigs();

    /// Takes over the rows {"v"}.
    void fromJson(const Json::Value& rows);

    [[nodiscard]] const std::vector<int>& getLevels() const { return m_levels; }

private:
    std::vector<int> m_levels;
};
