/*
 * Opens the list of ruby sources in both languages, checks that the last one comes into view only
 * by scrolling, and closes it.
 */
#include "Classes/ui/Openers.h"
#include "tests/ScreenTest.h"

namespace {

class RubySourceDiagTest : public ScreenTest {};

TEST_F(RubySourceDiagTest, ListsAllSourcesAndCloses) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        openRubySourceDiag();
        settle();
        play("shows str_ruby_source; shows str_ruby_source_0; picture " + language);
        EXPECT_FALSE(shows("str_ruby_source_9"));

        play("drag 480,130 to 480,500; shows str_ruby_source_9; tap closeBtn");
        EXPECT_FALSE(shows("str_ruby_source"));
    }
}

}  // namespace
