#pragma once

#include "server/player/Records.h"

// What the server keeps of a player beside the sections. None of it reaches the client in this form.

/// How somebody logs in.
struct Credentials {
    std::string name{};
    bool isDevice = false;      ///< the name alone opens it: his device or platform made it
    std::string passwordHex{};  ///< the MD5 digest; empty without a password

    void fields(auto& field) {
        field("name", name);
        field("device", isDevice);
        field("passwd", passwordHex);
    }
};

struct GiftPack {
    int id = 0;  ///< 19000 to 19999
    std::string name{};
    Rewards contents{};
    int count = 0;

    void fields(auto& field) {
        field("id", id);
        field("name", name);
        field("rew", contents);
        field("count", count);
    }
};

struct PlayerBag {
    std::map<int, int> items{};         ///< counts above 0 by id
    std::vector<PieceRecord> pieces{};  ///< those that are not worn
    std::vector<GiftPack> gifts{};

    void fields(auto& field) {
        field("items", items);
        field("pieces", pieces);
        field("gifts", gifts);
    }
};

/// The one fight that has begun and not ended.
struct OpenFight {
    int kind = 0;           ///< a `FightKind`
    int target = 0;         ///< the object, task, node or rival
    int map = -1;           ///< where the object stands
    bool isElite = false;   ///< that map
    Seconds start = 0;      ///< when it was paid for
    std::string avenges{};  ///< the replay id of a lost defence
    Rows attackers{};       ///< both armies, as the start brought them
    Rows defenders{};

    void fields(auto& field) {
        field("kind", kind);
        field("target", target);
        field("map", map);
        field("elite", isElite);
        field("start", start);
        field("avenges", avenges);
        field("attackers", attackers);
        field("defenders", defenders);
    }
};

/// What the player has done on one map in one mode.
struct MapState {
    std::map<int, int> objects{};  ///< stars of creeps, else 0 or 1; missing ones are as the map begins
    bool isEndRewardTaken = false;
    bool isStarRewardTaken = false;

    void fields(auto& field) {
        field("objects", objects);
        field("isEndRewardTaken", isEndRewardTaken);
        field("isStarRewardTaken", isStarRewardTaken);
    }
};

struct UnionEvent {
    int id = 0;
    std::string kind{};
    Seconds time = 0;
    int from = 0;  ///< a uid
    Json::Value info{};

    void fields(auto& field) {
        field("id", id);
        field("t", kind);
        field("time", time);
        field("from", from);
        field("info", info);
    }
};

struct UnionMessage {
    int id = 0;
    int uid = 0;
    Seconds time = 0;
    int kind = 0;  ///< as in a `ChatLine`, like the content
    std::string content{};

    void fields(auto& field) {
        field("id", id);
        field("uid", uid);
        field("time", time);
        field("t", kind);
        field("content", content);
    }
};

struct UnionDonation {
    int item = 0;
    int count = 0;
    int reputation = 0;
    bool isGiven = false;

    void fields(auto& field) {
        field("id", item);
        field("count", count);
        field("v", reputation);
        field("flag", isGiven);
    }
};

struct UnionHelp {
    Seconds end = 0;
    int from = 0;  ///< a uid

    void fields(auto& field) {
        field("tend", end);
        field("from", from);
    }
};

/// The player's union; its people are he and neighbours, by their uids.
struct PlayerUnion {
    int id = 0;
    std::string name{};
    int logo = 0;
    int leader = 0;
    std::set<int> deputies{};
    std::set<int> members{};               ///< all of them
    std::map<int, Seconds> applicants{};   ///< and since when
    std::vector<UnionEvent> events{};      ///< the oldest first
    std::vector<UnionMessage> messages{};  ///< the oldest first
    std::vector<UnionDonation> donations{};
    std::vector<UnionHelp> helps{};

    void fields(auto& field) {
        field("id", id);
        field("name", name);
        field("logo", logo);
        field("leader", leader);
        field("deputies", deputies);
        field("members", members);
        field("applicants", applicants);
        field("events", events);
        field("messages", messages);
        field("donations", donations);
        field("helps", helps);
    }
};

/// All that the day's change forgets.
struct TodaysMarks {
    std::map<int, std::set<std::string>>
        favours{};  ///< what was done at each friend's: "coin", "chest", "eng", ...
    std::map<int, std::map<int, int>> mapFights{};  ///< by map and object
    std::map<int, std::map<int, int>> eliteMapFights{};
    std::set<int> rivalsBeaten{};
    std::map<std::string, int> packsBought{};
    std::set<int> donated{};  ///< materials, to any union
    bool hasHelpedUnion = false;
    int bossFights = 0;
    bool wasVip = false;  ///< at any time

    void fields(auto& field) {
        field("favours", favours);
        field("mapFights", mapFights);
        field("eliteMapFights", eliteMapFights);
        field("rivalsBeaten", rivalsBeaten);
        field("packsBought", packsBought);
        field("donated", donated);
        field("hasHelpedUnion", hasHelpedUnion);
        field("bossFights", bossFights);
        field("wasVip", wasVip);
    }
};

struct BossState {
    int wounds = 0;          ///< life that he has lost
    std::string champion{};  ///< who felled him last

    void fields(auto& field) {
        field("wounds", wounds);
        field("champion", champion);
    }
};

/// The request that reached the tutorial's checkpoint, and its reply: a client that has not heard the reply
/// sends it again.
struct LastLesson {
    std::string request{};
    Json::Value reply{};

    void fields(auto& field) {
        field("request", request);
        field("reply", reply);
    }
};

struct HiddenState {
    std::string language{};  ///< "lan" of his last login
    Seconds nextDay = 0;
    int lastId = 0;            ///< of letters, reports and the like
    double minedFraction = 0;  ///< of the next coin
    std::set<int> claimedTasks{};
    std::set<std::string> redeemedCodes{};
    std::map<std::string, int> orders{};  ///< by the signature of their receipt
    std::map<int, MapState> maps{};
    std::map<int, MapState> eliteMaps{};
    std::optional<OpenFight> fight{};
    std::map<std::string, Json::Value> replays{};    ///< of the reports, by id
    std::map<std::string, Rewards> letterRewards{};  ///< by the letter's id
    std::optional<PlayerUnion> alliance{};
    BossState boss{};
    TodaysMarks today{};
    LastLesson lastLesson{};
    bool hasGraduated = false;  ///< the end of the tutorial has had its effects

    void fields(auto& field) {
        field("language", language);
        field("nextDay", nextDay);
        field("lastId", lastId);
        field("minedFraction", minedFraction);
        field("claimedTasks", claimedTasks);
        field("redeemedCodes", redeemedCodes);
        field("orders", orders);
        field("maps", maps);
        field("eliteMaps", eliteMaps);
        field("fight", fight);
        field("replays", replays);
        field("letterRewards", letterRewards);
        field("alliance", alliance);
        field("boss", boss);
        field("today", today);
        field("lastLesson", lastLesson);
        field("hasGraduated", hasGraduated);
    }
};
