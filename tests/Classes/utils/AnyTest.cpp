/*
 * Checks what an Any keeps of its value: the type, equality, independent copies and the forms in
 * which it can be read back. Texts of several kinds compare as one type, enumerations can also be
 * read as int, and a pointer to a fight as its base or its own class. Reading another type gives
 * an empty value instead of an error.
 */
#include "Classes/utils/Any.h"
#include "Classes/utils/HString.h"

#include <gtest/gtest.h>

namespace {

enum class Camp { own, friends };

// AnyPointer names the common form for pointers to this class and those derived from it, and the
// virtual destructor makes a checked cast down possible.
class Fight {
public:
    using AnyPointer = Fight;
    virtual ~Fight() = default;
};
class MapFight : public Fight {};
class TaskFight : public Fight {};

// Has no operator==, so an Any that holds one cannot compare contents.
struct Call {
    int parameter = 0;
};

TEST(Any, IsEqualToTheSameValueOfTheSameType) {
    EXPECT_EQ(Any(), Any());
    EXPECT_NE(Any(), Any(0));
    EXPECT_NE(Any(0), Any());
    EXPECT_EQ(Any(1), Any(1));
    EXPECT_NE(Any(1), Any(1.0f));
    EXPECT_NE(Any(1), Any(true));
    EXPECT_EQ(Any("text"), Any(std::string("text")));
    EXPECT_EQ(Any("text"), Any(HString("text")));
    EXPECT_NE(Any("text"), Any(std::string("text\0", 5)));
}

TEST(Any, WithoutAComparisonIsEqualToItselfOnly) {
    const Any call = Call{3};
    const Any copy = call;
    EXPECT_EQ(call, call);
    EXPECT_NE(call, copy);
    EXPECT_EQ(copy.value<Call>().parameter, 3);
}

TEST(Any, CopiesItsValue) {
    Any any = "first";
    const Any copy = any;
    // Assigns any to itself, which must not lose the text.
    any = *&any;
    EXPECT_EQ(any.value<std::string>(), "first");
    any = Any();
    EXPECT_EQ(any, Any());
    EXPECT_EQ(copy.value<std::string>(), "first");
}

TEST(Any, GivesEnumerationsAndFightsInTheFormThatReadersShare) {
    EXPECT_EQ(Any(Camp::friends).value<int>(), 1);
    EXPECT_EQ(Any(Camp::friends).value<Camp>(), Camp::friends);
    MapFight fight;
    const Any any = &fight;
    EXPECT_NE(any, Any(0));
    EXPECT_EQ(any.value<Fight*>(), &fight);
    EXPECT_EQ(any.value<MapFight*>(), &fight);
    EXPECT_EQ(any.value<TaskFight*>(), nullptr);
}

TEST(Any, GivesAnEmptyValueForAnotherType) {
    EXPECT_EQ(Any("text").value<int>(), 0);
    EXPECT_EQ(Any().value<std::string>(), "");
    EXPECT_EQ(Any(5).value<Fight*>(), nullptr);
}

}  // namespace
