/*
 * Turns the "pay" part of the login's reply into packs, ways to pay and a currency.
 * `NationDiamondPack::parse` has each row read by `DiamondPack::parse`, and fields that are
 * missing get defaults.
 */
#include "login/NationDiamondPack.h"

#include "Classes/configs/Currency.h"
#include "Classes/configs/Option.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>

void DiamondPack::parse(const Json::Value& json) {
    count = JsonUtil::GetWithDefault(json, "n", 0);
    freeCount = JsonUtil::GetWithDefault(json, "n_free", 0);
    money = static_cast<float>(JsonUtil::GetWithDefault(json, "mon", 0.0));
    secondMoney = static_cast<float>(JsonUtil::GetWithDefault(json, "mon2", 0.0));
    ext = JsonUtil::GetWithDefault<std::string>(json, "ext", "");
    isHot = JsonUtil::GetWithDefault(json, "ishot", false);
}

void NationDiamondPack::parse(const Json::Value& pay) {
    *this = {};
    // The members were set back to their defaults first, so parsing again replaces the packs
    // instead of adding to them.
    for (const Json::Value& row : JsonUtil::member(pay, "m_l")) {
        auto pack = std::make_shared<DiamondPack>();
        pack->parse(row);
        packs.push_back(std::move(pack));
    }
    for (const Json::Value& row : JsonUtil::member(pay, "p_l_ext")) {
        if (Option* option = Option::Get(JsonUtil::GetWithDefault<std::string>(row, "option", "")))
            ways.push_back({option, JsonUtil::GetWithDefault<std::string>(row, "cb_url", "")});
    }
    // A reply that names no currency means US dollars.
    currency = Currency::Get(JsonUtil::GetWithDefault(pay, "mt", Currency::usd.name));
    // Becomes 0 when the reply lacks it, so -1 remains only until something has been parsed.
    advertising = JsonUtil::GetWithDefault(pay, "adt", 0);
}

int NationDiamondPack::indexOf(const DiamondPack& pack) const {
    // Compares `count` alone. Among packs of 60, 300 and 980, one of 300 gives 1 and one of 500
    // gives 3, so check the result before using it as an index.
    return static_cast<int>(std::ranges::find(packs, pack.count, &DiamondPack::count) - packs.begin());
}
