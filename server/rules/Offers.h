#pragma once

#include "server/JsonFields.h"

// What the store sells beside the tables' goods.

/// Zeus for money.
struct TopUp {
    const char* product;
    int zeus;
    int bonus;
    double dollars;
    bool isHot = false;
};

/// Goods for zeus, a few times a day.
struct StorePack {
    std::string id;
    std::string name;
    int zeus;
    int quality;
    int dailyLimit;
    Rewards contents;
};

/// Null when there is none.
[[nodiscard]] const TopUp* findTopUp(const std::string& product);
/// The top-ups and the ways to pay, for the login.
[[nodiscard]] Json::Value describeTopUps();
[[nodiscard]] const std::vector<StorePack>& storePacks();
