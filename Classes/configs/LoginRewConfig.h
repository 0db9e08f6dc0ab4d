#pragma once

#include <json/value.h>
#include <vector>

/// What players get for the days on which they have logged in. No file fills it yet.
class LoginRewConfig {
public:
    struct ConfItem {
        int type = 0;
        int num = 0;
    };

    static LoginRewConfig _instance;

    /// Takes over the rows {"t", "num"}, one a day.
    void fromJson(const Json::Value& list);

    /// The last row for all later days; null without rows.
    [[nodiscard]] const ConfItem* getByLoginDays(int days) const;

private:
    std::vector<ConfItem> m_days;
};
