/*
 * Checks how texts and lists are found in the XML files of a language. Each test first writes its
 * files into the package of its own test folder, then calls init, and only then asks for keys,
 * whose str_ or array_ prefix is not part of the names in the XML.
 */
#include "Classes/utils/CCLocalizedString.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

class CCLocalizedStringTest : public testing::Test {
protected:
    void write(const char* file, const char* elements) {
        m_folder.addToPackage(std::string("strings/") + file,
                              "<resources>" + std::string(elements) + "</resources>");
    }

    const engine::TestFolder m_folder;
};

}  // namespace

TEST_F(CCLocalizedStringTest, ShowsTheKeyOfAMissingText) {
    // The raw string holds a backslash and an n, yet a real line break is expected, so reading
    // also resolves escapes.
    write("string.xml", R"(<string name="ok">Yes &amp; no\nmaybe</string><string name="empty"></string>)");
    CCLocalizedString::Instance()->init("en");
    EXPECT_EQ(LOC_STR("str_ok"), "Yes & no\nmaybe");
    EXPECT_EQ(LOC_STR("str_empty"), "str_empty");
    EXPECT_EQ(LOC_STR("str_missing"), "str_missing");

    CCLocalizedString::Instance()->init("fr");  // there is no such file
    EXPECT_EQ(LOC_STR("str_ok"), "str_ok");
}

TEST_F(CCLocalizedStringTest, ReadsListsUpToTheFirstGap) {
    write("string.xml",
          R"(<string-array name="tips"> <item>a</item> <item>b</item> <item></item> <item>d</item>
                           </string-array><string-array name="other"><item>x</item></string-array>)");
    CCLocalizedString::Instance()->init("en");
    // The empty third item ends the list, so d is dropped.
    EXPECT_EQ(LOC_STR_ARRAY("array_tips"), (std::vector<std::string>{"a", "b"}));
    EXPECT_EQ(LOC_STR_ARRAY("array_other"), (std::vector<std::string>{"x"}));
    EXPECT_TRUE(LOC_STR_ARRAY("array_none").empty());
}

TEST_F(CCLocalizedStringTest, HasBothChineseScriptsForTaiwan) {
    write("string_tw.xml", R"(<string name="war">戰</string>)");
    write("string_cn.xml", R"(<string name="war">战</string>)");
    CCLocalizedString::Instance()->init("tw");
    EXPECT_EQ(LOC_STR("str_war"), "戰");
    // After init with tw the cn text must be at hand as well.
    EXPECT_EQ(CCLocalizedString::Instance()->getLocalString("cn", "str_war"), "战");
}
