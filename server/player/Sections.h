#pragma once

#include "server/player/Records.h"

// The sections of a player's data that the client gets as they stand here. Levels count from 0.

/// The technologies of the camp, by the names of their `TechType`.
struct CampTechs {
    std::map<std::string, int> levels{};
    std::string studied{};  ///< empty when no study runs
    Seconds end = 0;

    void fields(auto& field) {
        field("l", levels);
        field("upg", studied);
        field("tend", end);
    }
};

struct BaseSection {
    int uid = 0;
    std::string name{};
    std::optional<int> heroType{};  ///< none until the hero is chosen
    int level = 0;
    int exp = 0;  ///< since the very start
    int icon = 0;
    std::string motto{};
    std::string email{};
    bool hasOwnPassword = false;
    int checkpoint = 0;
    int medals = 0;
    int mostMedals = 0;
    bool hasLoginReward = false;
    int loginDays = 0;
    Rewards loginRewards{};
    Seconds vipEnd = 0;
    Seconds shieldEnd = 0;
    bool hasPaid = false;
    int zeusBought = 0;
    int unionId = 0;  ///< 0 for none
    int reputation = 0;
    int unionLevel = 0;
    std::set<std::string> burning{};  ///< the keys of buildings
    CampTechs techs{};

    void fields(auto& field) {
        field("uid", uid);
        field("name", name);
        field("herot", heroType);
        field("level", level);
        field("exp", exp);
        field("icon", icon);
        field("sign", motto);
        field("email", email);
        field("p_set", hasOwnPassword);
        field("tutoria", checkpoint);
        field("metal", medals);
        field("metal_max", mostMedals);
        field("login_rew", hasLoginReward);
        field("keep_login", loginDays);
        field("log_rew", loginRewards);
        field("vip_tend", vipEnd);
        field("pvp_shield", shieldEnd);
        field("paid", hasPaid);
        field("pay_m0", zeusBought);
        field("aid", unionId);
        field("rep", reputation);
        field("alv", unionLevel);
        field("worn", burning);
        field("tech", techs);
    }
};

struct LearntSkills {
    std::map<int, int> levels{};

    void fields(auto& field) { field("v", levels); }
};

struct ArenaRecord {
    int fights = 0;
    int wins = 0;

    void fields(auto& field) {
        field("pvp_num", fights);
        field("pvp_win", wins);
        field("pvp_at_win_week", wins);  // there are no seasons here
    }
};

struct ArenaRefreshes {
    int free = 0;  ///< left today

    void fields(auto& field) { field("n", free); }
};

struct MysteryProgress {
    std::vector<int> passed{};  ///< nodes
    int failures = 0;
    int restarts = 0;    ///< left today
    Rewards treasure{};  ///< of the next node

    void fields(auto& field) {
        field("l", passed);
        field("failed", failures);
        field("retry_n", restarts);
        field("rew", treasure);
    }
};

struct HeroSection {
    int type = 0;
    int energy = 0;
    Seconds energyTime = 0;   ///< since when the next point grows
    int energyPurchases = 0;  ///< today
    LearntSkills skills{};
    std::vector<int> skillSlots{};              ///< 0 for an empty one
    std::map<std::string, PieceRecord> worn{};  ///< by slot, such as "weapon" or "decorate1"
    ArenaRecord arena{};
    ArenaRefreshes arenaRefreshes{};
    MysteryProgress mystery{};

    void fields(auto& field) {
        field("t", type);
        field("eng", energy);
        field("eng_t", energyTime);
        field("eng_exp_n", energyPurchases);
        field("skills", skills);
        field("skill", skillSlots);
        field("equip", worn);
        field("stat", arena);
        field("pvp", arenaRefreshes);
        field("wonder", mystery);
    }
};

struct RecruitOrder {
    int unit = 0;
    int count = 0;
    int secondsEach = 0;
    std::optional<int> coinsEach{};  ///< as paid; none in older files

    void fields(auto& field) {
        field("id", unit);
        field("count", count);
        field("tused1", secondsEach);
        field("coin", coinsEach);
    }
};

struct RecruitQueue {
    Seconds start = 0;  ///< of the unit that is worked on; 0 when there is none
    std::vector<RecruitOrder> orders{};

    void fields(auto& field) {
        field("tstart", start);
        field("units", orders);
    }
};

struct UnitUpgrade {
    int unit = 0;  ///< 0 when none runs
    Seconds end = 0;

    void fields(auto& field) {
        field("v", unit);
        field("tend", end);
    }
};

/// The technologies of the laboratory, by the ids of their `ArmTechType`.
struct ArmyTechs {
    FlatCounts levels{};
    int studied = 0;  ///< 0 when no study runs
    Seconds end = 0;

    void fields(auto& field) {
        field("l", levels);
        field("upg", studied);
        field("tend", end);
    }
};

struct ArmySection {
    std::map<int, int> unitLevels{};  ///< every class of the hero
    std::map<int, int> reserve{};     ///< soldiers by class, without the guard
    Rows guard{};                     ///< [class, column, row], and the wall as [600, life]
    bool isGuardWeak = false;
    std::vector<int> totems{};  ///< 0 for an empty slot
    int roomPurchases = 0;
    RecruitQueue recruiting{};
    UnitUpgrade upgrade{};
    ArmyTechs techs{};

    void fields(auto& field) {
        field("armtypes", unitLevels);
        field("av_camp", reserve);
        field("guard", guard);
        field("gdweak", isGuardWeak);
        field("totem", totems);
        field("pop_lv", roomPurchases);
        field("recr", recruiting);
        field("upg", upgrade);
        field("techs", techs);
    }
};

/// The client's section has the `PlayerBag` too.
struct FinanceSection {
    int coin = 0;
    int zeus = 0;
    int ruby = 0;
    int mined = 0;          ///< coins that wait in the mine
    int coinPurchases = 0;  ///< today

    void fields(auto& field) {
        field("coin", coin);
        field("zeus", zeus);
        field("ruby", ruby);
        field("pkcoin", mined);
        field("coin_ex", coinPurchases);
    }
};

struct DailyTasks {
    std::map<int, int> counts{};
    std::vector<int> boxes{};  ///< 1 for each that is emptied

    void fields(auto& field) {
        field("v", counts);
        field("rew", boxes);
    }
};

/// The client gets the tasks of maps in a list of their own.
struct TaskSection {
    std::vector<TaskRecord> open{};
    std::vector<AchievementRecord> achievements{};
    DailyTasks daily{};

    void fields(auto& field) {
        field("list", open);
        field("achievement", achievements);
        field("daily", daily);
    }
};

struct CurrentMap {
    int id = -1;

    void fields(auto& field) { field("id", id); }
};

/// The maps of one mode.
struct MapList {
    CurrentMap current{};
    std::set<int> open{};
    std::set<int> done{};
    std::set<int> unseen{};

    void fields(auto& field) {
        field("cur", current);
        field("open", open);
        field("done", done);
        field("new", unseen);
    }
};

struct MapsSection {
    int mode = 0;  ///< of the current map: 0 normal, 1 elite
    MapList normal{};
    MapList elite{};

    void fields(auto& field) {
        field("cur_t", mode);
        field("pve", normal);
        field("pve_x", elite);
    }
};

/// The client gets each friend as a `UserRecord`, and the other neighbours as recommended.
struct SocialSection {
    std::set<int> friends{};
    std::set<int> unionsAsked{};

    void fields(auto& field) {
        field("friends", friends);
        field("allia_apply", unionsAsked);
    }
};

/// Reports and letters have the newest first; `rules/Mail.h` keeps them few.
struct MailSection {
    std::vector<FriendMail> social{};
    std::vector<FightReport> attacks{};
    std::vector<FightReport> defences{};
    std::vector<Letter> letters{};

    void fields(auto& field) {
        field("social", social);
        field("at", attacks);
        field("df", defences);
        field("public", letters);
    }
};

struct SavedFormation {
    std::string name{};
    Rows rows{};  ///< [class, column, row]

    void fields(auto& field) {
        field("name", name);
        field("v", rows);
    }
};

struct LayoutSection {
    std::vector<SavedFormation> slots{};

    void fields(auto& field) { field("v", slots); }
};

struct CampSection {
    std::set<int> visited{};      ///< friends, today
    std::set<int> firesPutOut{};  ///< at these friends', today
    Seconds nextFreeDraw = 0;

    void fields(auto& field) {
        field("visited", visited);
        field("bld_fixed", firesPutOut);
        field("lott_next", nextFreeDraw);
    }
};
