/*
 * Plays through screens while one value in the server's replies has been replaced by an extreme
 * one. A filter in GameNet changes the parsed reply on its way to the game, guided by s_spoilt,
 * which names the command, the path and the new value. A test has to set s_spoilt before start(),
 * as the replies to the login are among those that get spoilt.
 */
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/SceneManager.h"
#include "net/GameNet.h"
#include "tests/ScreenTest.h"

namespace {

struct Spoilt {
    int command = 0;
    /// The names and indices that lead to the value, such as "l/0/lv"; "*" is every element.
    std::string path;
    Json::Value value;
};

/// Replies in which one value is beyond all reason.
class SpoiltRepliesTest : public ScreenTest {
protected:
    // GameNet outlives the test, so the destructor has to take the filter out again.
    SpoiltRepliesTest() { GameNet::instance().addRspFilter(spoilReply); }
    ~SpoiltRepliesTest() override {
        GameNet::instance().removeRspFilter(spoilReply);
        s_spoilt = {};
    }

    // Static, because the filter is a plain function and has no test object to ask.
    static inline Spoilt s_spoilt;

private:
    static void spoilReply(NetResponse* reply) {
        if (reply->command == s_spoilt.command) spoil(reply->json, s_spoilt.path);
    }
    static void spoil(Json::Value& json, const std::string& path) {
        if (path.empty()) {
            json = s_spoilt.value;
            return;
        }
        const std::size_t end = std::min(path.find('/'), path.size());
        const std::string rest = path.substr(std::min(end + 1, path.size()));
        for (auto part = json.begin(); part != json.end(); ++part) {
            const std::string name = json.isArray() ? std::to_string(part.index()) : part.name();
            // The walk goes on after a match, so "*" reaches every element. A path that fits
            // nothing changes nothing.
            if (path.starts_with('*') || path.substr(0, end) == name) spoil(*part, rest);
        }
    }
};

// The sanitizer ends the test at an overflow.
TEST_F(SpoiltRepliesTest, OverflowNothingOnTheScreens) {
    constexpr int kMost = std::numeric_limits<int>::max();
    constexpr int kLeast = std::numeric_limits<int>::min();
    const struct {
        Spoilt spoilt;
        const char* steps;
    } cases[] = {
        {{957, "members/l/*/icon", kMost}, "tap union"},
        {{344, "skills/1", kMost}, "tap hud_arena; tap ui_pvp_rank_btn; tap rank_top1"},
        {{819, "l/*/lv", kMost}, "tap shop"},
        {{303, "base/exp", kLeast}, "wait 1"},
        {{303, "hero/equip/*/exp", kLeast}, "tap forge; tap ui_strengthen_btn; tap ui_weared_equipment#1"},
        {{303, "finance/coin_ex", kLeast}, "tap coin_bg"},
        {{316, "loss/1", kMost},
         "tap hud_arena; tap str_challenge_player#1; wait 1; deploy; tap enter; fight; wait 1; "
         "tap ui_replenish_btn"},
    };
    for (const auto& [spoilt, steps] : cases) {
        SCOPED_TRACE(spoilt.path);
        // A new start for each case makes the client fetch everything again with the new spoilt
        // value.
        s_spoilt = spoilt;
        start();
        play(steps);
    }
}

TEST_F(SpoiltRepliesTest, DoNotKeepThePlayerFromHisNextLogin) {
    s_spoilt = {310, "md5", std::string(300, 'a')};
    start();
    // The first login has taken in the spoilt text of 300 letters; the second shows that whatever
    // was kept of it does no harm.
    restart();
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kCamp);
}

}  // namespace
