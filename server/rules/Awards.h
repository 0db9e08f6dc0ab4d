#pragma once

#include "server/JsonFields.h"

/// A row of a table of awards.
struct Award {
    const char* description;  ///< in English
    Rewards rewards;
};

/// As the client reads such tables; `language` is its "lan".
[[nodiscard]] Json::Value describeAwards(const std::string& language, const std::vector<Award>& awards);
