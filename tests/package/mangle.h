/*
 * Damages a JSON tree in place, for feeding readers with values of the wrong type or size. The
 * choices come from the caller's generator, so the same seed gives the same damage.
 */
#pragma once

#include <json/value.h>
#include <random>

/// Puts something else in the place of about one value in `rarity`.
inline void mangle(Json::Value& value, std::mt19937& random, unsigned rarity) {
    static const Json::Value kOddities[] = {Json::Value(),
                                            -1,
                                            0,
                                            2147483647,
                                            4e9,
                                            -1e300,
                                            0.5,
                                            "text",
                                            "",
                                            "hp",
                                            true,
                                            Json::arrayValue,
                                            Json::objectValue,
                                            1000000000};
    // The rarity must not be zero, and 1 replaces the root at once. A replaced value is not walked
    // into, so the oddities arrive as listed.
    if (random() % rarity == 0) {
        value = kOddities[random() % std::size(kOddities)];
        return;
    }
    for (Json::Value& member : value)
        mangle(member, random, rarity);
}
