#pragma once

#include <json/forwards.h>
#include <string>
#include <vector>

/// One row of a table of awards: the world boss's, the arena's or the unions'.
struct stReward {
    /// Reads a list of {"desc", "rew"}; anything else has no rows.
    [[nodiscard]] static std::vector<stReward> listFromJson(const Json::Value& list);

    std::string desc;      ///< who gets it, such as a range of ranks
    std::vector<int> rew;  ///< whole pairs of item id and count
};
