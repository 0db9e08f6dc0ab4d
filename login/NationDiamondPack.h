#pragma once

#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

class Currency;
class Option;

/// Diamonds that can be bought for money.
struct DiamondPack {
    void parse(const Json::Value& json);

    int count = 0;
    /// Given on top of `count`.
    int freeCount = 0;
    /// In the configured currency.
    float money = 0;
    float secondMoney = 0;
    /// The store's own word for the pack.
    std::string ext;
    /// Recommended.
    bool isHot = false;
};

/// What can be bought in this edition of the game, and how it is paid.
struct NationDiamondPack {
    struct Way {
        Option* option = nullptr;
        /// Where the provider reports a payment.
        std::string callbackUrl;
    };

    /// Takes the "pay" of the login's reply. Ways to pay that this client does not know are left out.
    void parse(const Json::Value& pay);
    /// Of the first pack with as many diamonds; the number of packs when there is none.
    [[nodiscard]] int indexOf(const DiamondPack& pack) const;

    std::vector<std::shared_ptr<const DiamondPack>> packs;
    std::vector<Way> ways;
    /// Null for one that this client does not know.
    Currency* currency = nullptr;
    int advertising = -1;
};
