/*
 * Checks the registry that members of a BetterEnum enter when they are constructed, and the
 * lookups and map order built on their ids. Two small enums defined here give control over ids and
 * order, and a few real ones confirm the same lookups.
 */
#include "Classes/configs/BetterEnum.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/TechType.h"

#include <gtest/gtest.h>

namespace {

class NoMembers : public BetterEnum<NoMembers> {
public:
    using BetterEnum::BetterEnum;
};

class Season : public BetterEnum<Season> {
public:
    using BetterEnum::BetterEnum;
    static Season winter, spring, none, summer;
};
// The order of these definitions decides the ids, since a member without one takes the last id
// plus one: 7 gives 8 for spring, and -1 gives 0 for summer. Moving a line changes the numbers.
Season Season::winter{"winter", 7};
Season Season::spring{"spring"};
Season Season::none{"none", -1};
Season Season::summer{"summer"};

}  // namespace

TEST(BetterEnum, FindsNothingInARegistryWithoutMembers) {
    EXPECT_EQ(NoMembers::Get(0), nullptr);
    EXPECT_EQ(NoMembers::Get("spring"), nullptr);
}

TEST(BetterEnum, NumbersAMemberAfterTheOneBefore) {
    EXPECT_EQ(Season::spring.id, 8);
    EXPECT_EQ(Season::summer.id, 0);
    EXPECT_EQ(*Season::s_enums,
              (std::vector<Season*>{&Season::winter, &Season::spring, &Season::none, &Season::summer}));
}

TEST(BetterEnum, FindsMembersByIdAndExactName) {
    EXPECT_EQ(Season::Get(-1), &Season::none);
    EXPECT_EQ(Season::Get("spring"), &Season::spring);
    EXPECT_EQ(Season::Get("Spring"), nullptr);
    EXPECT_EQ(TechType::Get(0), &TechType::arms);
    // The same id means one thing as an item and another as an object on a map.
    EXPECT_EQ(ClassType::Get(14507), &ClassType::collection_crystal_nucleus);
    EXPECT_EQ(MapItemType::Get(14507), &MapItemType::pickup_collection_crystal_nucleus);
}

TEST(BetterEnum, OrdersMapsByIdWithNullFirst) {
    // By id the keys run null, -1, 7, 8, which gives 3, 2, 4, 1. Comparing the pointers themselves
    // would make the order depend on addresses.
    EnumMap<Season, int> map{{&Season::spring, 1}, {&Season::none, 2}, {nullptr, 3}, {&Season::winter, 4}};
    std::vector<int> values;
    for (const auto& [season, value] : map)
        values.push_back(value);
    EXPECT_EQ(values, (std::vector<int>{3, 2, 4, 1}));
}
