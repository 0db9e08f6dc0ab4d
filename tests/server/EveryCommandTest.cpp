/*
 * Runs the requests in `kErrands` one after another as a day in the veteran's life, and tries
 * spoilt variants of each body at the point where the proper one is due. `fillIn` turns an
 * errand's text into JSON that fits the player at that moment, `spoil` makes the broken variants,
 * and `attempt` plays a body without touching `m_player`. The state after the proper request then
 * becomes the start for the next errand, so the order of the table matters. A second test compares
 * the table with the handlers that the server knows.
 */
#include "Classes/configs/TaskKind.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Dice.h"
#include "server/rules/Camp.h"
#include "server/rules/Progress.h"
#include "server/Turn.h"
#include "tests/server/ServerTest.h"

namespace {

/// A request that is accepted at its place in the veteran's day. In the body, `?` stands for the first id
/// that is accepted; `START`, `END`, `REPORT`, `LETTER`, `LOOK`, `SKILL` and `UNION` are filled in too.
struct Errand {
    // Looked up first among the open commands and then among those that need a turn. A command may
    // stand in the table more than once, as `kLeaveUnion` does: once to leave the first union and
    // once to free the player for founding his own.
    int command;
    // Not valid JSON while words are left in it. `UNION`, `START` and `END` stand for whole
    // members including their names, so they are written without a key; the other words stand for
    // a value.
    const char* body = "{}";
    /// He is not where it could be; its body is spoilt all the same.
    bool isRefused = false;
};

/// Every request that the game sends.
constexpr Errand kErrands[] = {
    // Login and account
    {Requests::kCheckVersion, R"({"client_v": "1.0", "tp": 0})"},
    {Requests::kAuthenticate, R"({"t": 1, "name": "nobody", "time": 1, "other": "", "skey": "00"})", true},
    {Requests::kRecoverPassword, R"({"email": "a@example.org"})", true},
    {Requests::kCheckResources, R"({"v": 0, "cl_v": "1.0"})"},
    {Requests::kFetchResource, R"({"name": "a", "start": 0, "len": 10})", true},
    {Requests::kLogIn, R"({"conf_vers": {"a": 1}, "lan": "en"})"},
    {Requests::kHeartBeat},
    {Requests::kFetchUserData, R"({"keys": ["base"], "synct": "0"})"},
    {Requests::kFetchConfiguration, R"({"name": "a"})", true},
    {Requests::kReportPayState, R"({"key": "payinit"})"},
    {Requests::kListDrops, R"({"herot": 3, "level": 4, "md5": ""})"},
    {Requests::kChooseHero, R"({"t": 3, "name": "Ada"})", true},
    {Requests::kSetCheckpoint, R"({"v": 10000})"},
    {Requests::kListNotices, R"({"lan": "en", "ver": 0})"},
    {Requests::kBindAccount, R"({"pass": "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "email": "a@example.org"})"},
    {Requests::kChangePassword,
     R"({"oldpass": "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "newpass": "bbbbbbbbbbbbbbbbbbbbbbbbbbbbbbbb"})"},
    {Requests::kReportLowMemory},
    {Requests::kReportShared},
    {Requests::kSetMotto, R"({"v": "Onwards"})"},
    {Requests::kSetFace, R"({"v": 2})"},
    // Store and rewards
    {Requests::kClaimLoginReward},
    {Requests::kClaimAchievement, R"({"t": 0})"},
    {Requests::kOpenDailyChest, R"({"idx": 0})"},
    {Requests::kRedeemCode, R"({"code": "WELCOME"})"},
    {Requests::kListPrizes},
    {Requests::kDrawPrize, R"({"fresh": false})"},
    {Requests::kBuyRoom},
    {Requests::kBuyEnergy, R"({"t": "coin"})"},
    {Requests::kBuyCoins},
    {Requests::kBuyItems, R"({"id": 10000, "count": 2, "t": "coin"})"},
    {Requests::kSellItems, R"({"id": 10000, "count": 2})"},
    {Requests::kListPacks},
    {Requests::kBuyPack, R"({"id": "march"})"},
    {Requests::kUseItem, R"({"id": 19001})"},
    {Requests::kListEquipment, R"({"herot": 3})"},
    {Requests::kBuyEquipment, R"({"id": LOOK})"},
    {Requests::kTopUp, R"({"data": "zeus60", "sign": ""})"},
    // Camp
    {Requests::kRecruit, R"({"units": [{"id": "20", "count": 2}], "t": "coin", "new_tut": 10000})"},
    {Requests::kSpeedUpRecruiting, R"({"t": 1})"},
    {Requests::kEmptyMine},
    {Requests::kUpgradeUnit, R"({"id": 20, "t": "zeus"})"},
    {Requests::kSpeedUpUpgrade, R"({"t": 0})"},
    {Requests::kStudyInCamp, R"({"name": "wall", "t": "zeus"})"},
    {Requests::kSpeedUpCampStudy, R"({"t": 0, "name": "wall"})"},
    {Requests::kPutOutFire, R"({"name": "lab", "t": "coin"})"},
    {Requests::kStudyForArmy, R"({"id": 1})"},
    {Requests::kSpeedUpArmyStudy, R"({"t": 0})"},
    {Requests::kSetGuard, R"({"form": [[20, 1, 0]]})"},
    {Requests::kSaveFormation, R"({"idx": 1, "name": "Line", "v": [[20, 1, 0]]})"},
    // Items
    {Requests::kSetTotem, R"({"idx": 1, "id": 10100})"},
    {Requests::kRemoveTotem, R"({"idx": 1, "id": 10100})"},
    {Requests::kLearnSkill, R"({"id": SKILL, "t": "coin"})"},
    {Requests::kPlaceSkill, R"({"idx": 2, "id": SKILL})"},
    {Requests::kSellSkill, R"({"id": ?})"},
    {Requests::kForge, R"({"id": LOOK, "t": "coin"})"},
    {Requests::kTakeApart, R"({"id": ?})"},
    {Requests::kInfuse, R"({"id": ?, "v": [11012, 30]})"},
    {Requests::kStrengthen, R"({"id": ?, "t": "coin"})"},
    {Requests::kPutOn, R"({"id": ?, "loc": "weapon"})"},
    {Requests::kTakeOff, R"({"loc": "weapon"})"},
    // Maps
    {Requests::kEnterMap, R"({"t": 0, "id": 21})"},
    {Requests::kPickUp, R"({"id": ?})"},
    {Requests::kShowMapEnemy, R"({"t": "pve", "id": ?})"},
    {Requests::kStartMapFight, R"({"t": "pve", "id": ?, START})"},
    {Requests::kEndMapFight, "{END}"},
    {Requests::kThrowLever, R"({"t": "pve", "id": ?})"},
    {Requests::kOpenDoor, R"({"t": "pve", "id": 2})", true},
    {Requests::kLeaveMap, R"({"t": "pve", "id": 2})"},
    {Requests::kOpenBox, R"({"t": "pve", "id": ?})"},
    {Requests::kListVisited},
    {Requests::kLightTeleporter, R"({"id": ?})"},
    {Requests::kSweep, R"({"id": ?})"},
    {Requests::kBuyMapFights, R"({"id": ?})"},
    {Requests::kClaimClearing, "{}", true},
    {Requests::kClaimStars, "{}", true},
    // The mystery land, tasks and the boss
    {Requests::kDescribeNode, R"({"id": 2})"},
    {Requests::kShowMysteryEnemy},
    {Requests::kStartMysteryFight, "{START}"},
    {Requests::kEndMysteryFight, "{END}"},
    {Requests::kClaimTreasure},
    {Requests::kBuyMysteryFights, "{}", true},
    {Requests::kRestartMystery},
    {Requests::kShowTaskEnemy, R"({"id": ?})"},
    {Requests::kStartTaskFight, R"({"id": ?, START})"},
    {Requests::kEndTaskFight, "{END}"},
    {Requests::kWinDrill, R"({"id": ?})"},
    {Requests::kClaimTask, R"({"id": ?})"},
    {Requests::kDescribeBoss},
    {Requests::kShowBoss},
    {Requests::kStartBossFight, "{START}"},
    {Requests::kEndBossFight, R"({"hurt": 9999999.5, END})"},
    {Requests::kListBossAwards, R"({"lan": "en"})"},
    // The arena
    {Requests::kListRanking},
    {Requests::kDescribeHero, R"({"pear_uid": 5})"},
    {Requests::kListRankAwards, R"({"lan": "en", "herot": 3})"},
    {Requests::kListRivals, R"({"fresh": true})"},
    {Requests::kShowRival, R"({"t": 0, "pear_uid": 5})"},
    {Requests::kStartRivalFight, R"({"pear_uid": 5, "srcid": "", START})"},
    {Requests::kEndRivalFight, R"({"pear_uid": 5, END})"},
    {Requests::kShowRobber, R"({"srcid": REPORT})"},
    {Requests::kFetchReplay, R"({"id": REPORT})"},
    // Friends
    {Requests::kClaimLetter, R"({"id": LETTER})"},
    {Requests::kDeleteLetter, R"({"id": LETTER})"},
    {Requests::kAcceptFriendship, R"({"pear_uid": 4})"},
    {Requests::kRejectFriendship, R"({"pear_uid": 4})", true},
    {Requests::kEndFriendship, R"({"pear_uid": 4})"},
    {Requests::kAskForFriendship, R"({"pear_uid": 4})"},
    {Requests::kRecommendFriends},
    {Requests::kShowFriend, R"({"pear_uid": 2})"},
    {Requests::kSearchPlayer, R"({"name": "Rowan"})"},
    {Requests::kTellFriends, R"({"pear_uid": [2], "t": 1, "content": "Hello"})"},
    {Requests::kVisit, R"({"pear_uid": 2})"},
    {Requests::kPutOutFriendsFire, R"({"pear_uid": 2, "name": "smith"})"},
    {Requests::kCheerOn, R"({"pear_uid": 2})"},
    {Requests::kEmptyFriendsMine, R"({"pear_uid": 2})"},
    {Requests::kOpenFriendsChest, R"({"pear_uid": 2})"},
    {Requests::kLendHand, R"({"pear_uid": 2, "name": "lab"})"},
    // Unions
    {Requests::kLeaveUnion, "{UNION}"},
    {Requests::kRecommendUnions},
    {Requests::kSearchUnion, R"({"name": "Fernwatch"})"},
    {Requests::kApplyToUnion, R"({"aid": 1})"},
    {Requests::kFetchUnion, R"({UNION, "mmid": 0})"},
    {Requests::kDonate, R"({UNION, "id": 11000})"},
    {Requests::kHelpMember, R"({UNION, "pear_uid": 2})"},
    {Requests::kTellUnion, R"({UNION, "t": 2, "content": {"sd": 1}})"},
    {Requests::kListUnionAwards, R"({"lan": "en", "herot": 3})"},
    {Requests::kLeaveUnion, "{UNION}"},
    {Requests::kFoundUnion, R"({"name": "Thistle", "logo": 1})"},
    {Requests::kAcceptMember, R"({UNION, "pear_uid": 4})"},
    {Requests::kRejectMember, R"({UNION, "pear_uid": 5})"},
    {Requests::kAppoint, R"({UNION, "pear_uid": 4, "flag": 1})"},
    {Requests::kExpelMember, R"({UNION, "pear_uid": 4})"},
};

// The search goes on behind the inserted text, so a replacement that contains the word itself
// isn't replaced again and the loop ends.
void replaceAll(std::string& text, const std::string& word, const std::string& by) {
    for (std::size_t at = text.find(word); at != std::string::npos; at = text.find(word, at + by.size()))
        text.replace(at, word.size(), by);
}

/// The value with one of its parts, or all of it, replaced by nonsense, in every way.
std::vector<Json::Value> spoil(const Json::Value& value) {
    // Nine values: wrong types, a negative number, both ends of the 32-bit range, a number far
    // beyond it, and empty containers.
    static const Json::Value kNonsense =
        JsonUtil::GetJsonFromString(R"([null, true, "x", -1, 2147483647, -2147483648, 1e30, [[]], {}])");
    // First the whole value is replaced, then each part in turn, however deep. That makes nine
    // results for each value in the tree: `{"id": 20, "t": "zeus"}` has three, the object and its
    // two members, and so gives 27. A plain number or string has no parts and ends the recursion.
    std::vector<Json::Value> spoilt(kNonsense.begin(), kNonsense.end());
    for (auto part = value.begin(); part != value.end(); ++part) {
        for (const Json::Value& bad : spoil(*part)) {
            // Starts from an untouched copy, so a result holds one piece of nonsense and the rest
            // stays valid. That way a refusal can't hide behind a second broken field. The
            // reference is used before the next `emplace_back`, which could move the elements.
            Json::Value& whole = spoilt.emplace_back(value);
            (value.isArray() ? whole[part.index()] : whole[part.name()]) = bad;
        }
    }
    return spoilt;
}

class EveryCommand : public ServerTest {
protected:
    /// Plays a request on a copy of `m_player`. Anything but a refusal that is thrown fails the test.
    std::pair<Player, bool> attempt(int number, const Json::Value& body) {
        const NetFrame frame{.command = static_cast<std::uint16_t>(number)};
        const OpenRequest open{*world, Body(body), frame};
        // Open commands work without a turn, straight on the world, and report a refusal by
        // throwing. The player handed back is therefore `m_player` as it was.
        if (const OpenCommand* command = findOpenCommand(number)) {
            try {
                command->handle(open);
                return {m_player, true};
            } catch (const Refusal&) {
                return {m_player, false};
            }
        }
        // The turn holds the player that the request works on, so `m_player` survives and many
        // bodies can be tried from the same state. Time stands still, as the turn is given the
        // player's own `now`.
        Turn turn(m_player, m_player.now);
        // The same start for each attempt, so a body that was accepted while `fillIn` searched for
        // an id is accepted again when the test plays it.
        Dice dice(1);
        Request request{open, turn.getPlayer(), dice};
        // `findCommand` must know the number here, since its result is dereferenced unchecked.
        // `OfTheGameHasAHandler` checks this for the numbers in the table.
        const bool isAccepted = !turn.play(*findCommand(number), request, body).error;
        return {std::move(turn.getPlayer()), isAccepted};
    }

    Json::Value fillIn(const Errand& errand) {
        std::string text = errand.body;
        // Plain text replacement, before any parsing. With a union id of 1, for instance,
        // `{UNION}` becomes `{"aid": 1}`.
        replaceAll(text, "START",
                   R"("replay": {"la": [[20, 2, 1, 0], [600, 100]], "ra": [[10, 0, 1, 0], [600, 100]]})");
        replaceAll(
            text, "END",
            R"("win": true, "replay": {"sd": 1, "v": 2, "input": [[10, 5, 1, 1]]}, "loss": {"self": [], "pear": [[10, 0, 1]]})");
        // These arguments are worked out for each errand, even if its body lacks the word. `at`
        // throws when nothing is there, so the player needs a defence report and a first skill
        // slot throughout the day.
        replaceAll(text, "REPORT", '"' + m_player.mail.defences.at(0).replayId + '"');
        // The letter and the cloth's look come from `player()` and not from `m_player`. Deleting
        // the letter or swapping the cloth during the day therefore doesn't make `at` throw in
        // later errands.
        replaceAll(text, "LETTER", '"' + player().mail.letters.at(0).id + '"');
        replaceAll(text, "LOOK", std::to_string(player().hero.worn.at("cloth").look));
        replaceAll(text, "SKILL", std::to_string(m_player.hero.skillSlots.at(0)));
        replaceAll(text, "UNION", R"("aid": )" + std::to_string(m_player.base.unionId));
        if (text.find('?') == std::string::npos) return JsonUtil::GetJsonFromString(text);

        // Any number will do to make the text parse. The loop below sets just the member `id`, so
        // `?` has to stand there.
        replaceAll(text, "?", "0");
        Json::Value body = JsonUtil::GetJsonFromString(text);
        for (const int id : candidateIds()) {
            body["id"] = id;
            // Stops at the first id that works and leaves it in the body. If none does, the last
            // candidate, 49, stays in, and the test then reports the errand as wrongly refused.
            if (attempt(errand.command, body).second) break;
        }
        return body;
    }

    /// Of pieces, skills, tasks and the objects of a map.
    std::vector<int> candidateIds() const {
        // The order decides which id is taken when several would be accepted: pieces first, then
        // skills, open tasks and at last the objects 2 to 49.
        std::vector<int> ids;
        for (const PieceRecord& piece : m_player.bag.pieces)
            ids.push_back(piece.id);
        for (const auto& [skill, level] : m_player.hero.skills.levels)
            ids.push_back(skill);
        for (const TaskRecord& task : m_player.tasks.open)
            ids.push_back(task.id);
        for (int object = 2; object < 50; ++object)
            ids.push_back(object);
        return ids;
    }

    // The player as the errands so far have left him. It is kept apart from the world's own
    // record, which `player()` reads.
    Player m_player;
};

TEST_F(EveryCommand, OfTheGameHasAHandler) {
    std::set<int> sent;
    for (const Errand& errand : kErrands)
        sent.insert(errand.command);
    // A set, as a command that is listed twice counts once.
    EXPECT_EQ(sent.size(), 131U);
    // Works in both directions: a listed command without a handler fails, and so does a handler
    // below 1000 that no errand covers. A new command therefore needs a line in `kErrands` and a
    // new count above.
    for (int number = 0; number < 1000; ++number)
        EXPECT_EQ(findCommand(number) || findOpenCommand(number), sent.contains(number)) << number;
}

TEST_F(EveryCommand, RefusesNonsenseWithoutATraceOrTakesItWithoutHarm) {
    start("veteran");
    // Gives the day something to act on. `kPutOutFire` names the lab, so the lab has to burn, and
    // the errands about a task's fight need an open task of that kind. The deeds are reported
    // ahead, to count towards what is claimed later.
    change([](Player& each) {
        each.base.burning = {"lab"};
        each.tasks.open.push_back({.id = 6, .type = TaskKind::Fight});
        for (const Deed deed : {Deed::WinFight, Deed::WinOnMap, Deed::Help, Deed::Forge})
            report(each, deed, 10);
    });
    m_player = player();
    for (const Errand& errand : kErrands) {
        // Passes the player through a turn that plays nothing. Whatever opening a turn alters is
        // then already part of `before`, and a refused request can be compared with it exactly.
        m_player = Turn(m_player, m_player.now).getPlayer();
        const Json::Value before = toJson(m_player);
        const Json::Value body = fillIn(errand);
        auto [next, isAccepted] = attempt(errand.command, body);
        // The two flags must be opposites: an errand marked as refused has to fail, and any other
        // has to succeed.
        EXPECT_NE(isAccepted, errand.isRefused) << errand.command << toFrameText(body);

        // Of the nine values that replace the whole body, just null and `{}` pass the filter
        // below. A body with two plain members thus has 20 of its 27 variants played.
        for (const Json::Value& bad : spoil(body)) {
            // What is no object reaches no handler.
            if (!bad.isObject() && !bad.isNull()) continue;
            SCOPED_TRACE(std::to_string(errand.command) + toFrameText(bad));
            const auto [after, isTaken] = attempt(errand.command, bad);
            if (!isTaken) {
                // A refusal must leave no half-done work, such as a price paid before a later
                // check fails. The whole player is compared, not just his purse.
                EXPECT_TRUE(toJson(after) == before);
                continue;
            }
            // Accepted nonsense may not bring more zeus than he had or than the proper request
            // leaves him. If he has 100 and a proper purchase leaves 40, up to 100 passes; if a
            // proper top-up leaves 160, up to 160 does.
            EXPECT_LE(after.finance.zeus, std::max(m_player.finance.zeus, next.finance.zeus));
            EXPECT_LE(after.finance.coin, coinLimit(after));
            EXPECT_LE(population(after), populationLimit(after));
            // Catches a count or price of the wrong sign, or one that overflowed, which would push
            // a balance below zero.
            EXPECT_GE(
                std::min({after.finance.coin, after.finance.zeus, after.finance.ruby, after.hero.energy}), 0);
        }
        // Moved on only after the variants are through, since they all start from the same
        // `m_player`.
        m_player = std::move(next);
    }
}

}  // namespace
