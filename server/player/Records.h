#pragma once

#include "server/JsonFields.h"

#include <cstdint>
#include <set>

// The small records that a player's data and the replies are made of, in the shapes that the client reads.

/// A second of the server's clock, or a number of seconds.
using Seconds = std::int64_t;
/// Armies and formations: a row of numbers for each unit.
using Rows = std::vector<std::vector<int>>;

/// A piece of equipment.
struct PieceRecord {
    int look = 0;
    int id = 0;  ///< unique among the player's pieces
    int quality = 0;
    int slot = 0;   ///< the id of a `HeroItemUIType`
    int level = 0;  ///< the player's level that it takes
    int coin = 0;   ///< what it is worth
    int exp = 0;    ///< towards the next quality
    std::map<std::string, double> abilities{};

    void fields(auto& field) {
        field("id", look);
        field("propid", id);
        field("qual", quality);
        field("e_t", slot);
        field("lv", level);
        field("coin", coin);
        field("exp", exp);
        field("v", abilities);
    }
};

/// Somebody as others see him.
struct UserRecord {
    int uid = 0;
    std::string name{};
    int level = 0;
    int heroType = 0;
    int icon = 0;
    int medals = 0;
    std::string motto{};
    int kind = 0;  ///< 2 is the service account
    bool isOnline = false;
    Seconds vipEnd = 0;
    Seconds shieldEnd = 0;
    int unionId = 0;
    int reputation = 0;
    int unionLevel = 0;
    bool isBurning = false;

    void fields(auto& field) {
        field("uid", uid);
        field("name", name);
        field("level", level);
        field("herot", heroType);
        field("icon", icon);
        field("metal", medals);
        field("sign", motto);
        field("t", kind);
        field("ol", isOnline);
        field("vip_tend", vipEnd);
        field("pvp_shield", shieldEnd);
        field("aid", unionId);
        field("rep", reputation);
        field("alv", unionLevel);
        field("bldbr", isBurning);
    }
};

struct TaskRecord {
    int id = 0;
    int type = 0;
    bool isDone = false;
    std::map<int, int> counts{};  ///< by what is counted; under 0 when that is one thing

    void fields(auto& field) {
        field("id", id);
        field("t", type);
        field("done", isDone);
        field("cur", counts);
    }
};

/// The goal of one kind that the player works at.
struct AchievementRecord {
    int id = 0;  ///< -1 after the last
    int kind = 0;
    bool isDone = false;
    int count = 0;
    int goal = 0;

    void fields(auto& field) {
        field("id", id);
        field("t", kind);
        field("done", isDone);
        field("cur", count);
        field("max", goal);
    }
};

/// A wish for friendship, or the receipt for one.
struct FriendMail {
    std::string kind{};  ///< "req", "acc" or "rej"
    UserRecord from{};
    Seconds time = 0;
    int commonFriends = 0;

    void fields(auto& field) {
        field("t", kind);
        field("from", from);
        field("time", time);
        field("cf", commonFriends);
    }
};

/// The report of a fight between the player and a rival.
struct FightReport {
    bool isWon = false;  ///< by the player
    UserRecord rival{};
    int stars = 0;
    std::string replayId{};
    Rewards loot{};
    int avenged = 0;  ///< 1 or 0
    Seconds time = 0;

    void fields(auto& field) {
        field("win", isWon);
        field("from", rival);
        field("rate", stars);
        field("replay", replayId);
        field("rob", loot);
        field("flag", avenged);
        field("time", time);
    }
};

struct Letter {
    std::string id{};
    int kind = 0;  ///< 3 brings a reward
    std::string title{};
    std::string content{};
    Seconds time = 0;
    int popsUp = 0;  ///< 1 or 0

    void fields(auto& field) {
        field("id", id);
        field("t", kind);
        field("title", title);
        field("content", content);
        field("time", time);
        field("popup", popsUp);
    }
};
