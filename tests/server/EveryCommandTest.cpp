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
    int command;
    const char* body = "{}";
    /// He is not where it could be; its body is spoilt all the same.
    bool isRefused = false;
};

/// Every request that the game sends.
constexpr Errand kErrands[] = {
    // Login and account
    {101, R"({"client_v": "1.0", "tp": 0})"},
    {102, R"({"t": 1, "name": "nobody", "time": 1, "other": "", "skey": "00"})", true},
    {103, R"({"email": "a@example.org"})", true},
    {104, R"({"v": 0, "cl_v": "1.0"})"},
    {105, R"({"name": "a", "start": 0, "len": 10})", true},
    {201, R"({"conf_vers": {"a": 1}, "lan": "en"})"},
    {301},
    {303, R"({"keys": ["base"], "synct": "0"})"},
    {304, R"({"name": "a"})", true},
    {305, R"({"key": "payinit"})"},
    {310, R"({"herot": 3, "level": 4, "md5": ""})"},
    {319, R"({"t": 3, "name": "Ada"})", true},
    {335, R"({"v": 10000})"},
    {336, R"({"lan": "en", "ver": 0})"},
    {338, R"({"pass": "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "email": "a@example.org"})"},
    {337,
     R"({"oldpass": "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "newpass": "bbbbbbbbbbbbbbbbbbbbbbbbbbbbbbbb"})"},
    {339},
    {350},
    {329, R"({"v": "Onwards"})"},
    {330, R"({"v": 2})"},
    // Store and rewards
    {333},
    {343, R"({"t": 0})"},
    {349, R"({"idx": 0})"},
    {357, R"({"code": "WELCOME"})"},
    {365},
    {366, R"({"fresh": false})"},
    {340},
    {341, R"({"t": "coin"})"},
    {359},
    {802, R"({"id": 10000, "count": 2, "t": "coin"})"},
    {803, R"({"id": 10000, "count": 2})"},
    {813},
    {814, R"({"id": "march"})"},
    {815, R"({"id": 19001})"},
    {819, R"({"herot": 3})"},
    {820, R"({"id": LOOK})"},
    {999, R"({"data": "zeus60", "sign": ""})"},
    // Camp
    {311, R"({"units": [{"id": "20", "count": 2}], "t": "coin", "new_tut": 10000})"},
    {322, R"({"t": 1})"},
    {312},
    {321, R"({"id": 20, "t": "zeus"})"},
    {332, R"({"t": 0})"},
    {347, R"({"name": "wall", "t": "zeus"})"},
    {348, R"({"t": 0, "name": "wall"})"},
    {362, R"({"name": "lab", "t": "coin"})"},
    {372, R"({"id": 1})"},
    {373, R"({"t": 0})"},
    {313, R"({"form": [[20, 1, 0]]})"},
    {323, R"({"idx": 1, "name": "Line", "v": [[20, 1, 0]]})"},
    // Items
    {324, R"({"idx": 1, "id": 10100})"},
    {325, R"({"idx": 1, "id": 10100})"},
    {326, R"({"id": SKILL, "t": "coin"})"},
    {327, R"({"idx": 2, "id": SKILL})"},
    {331, R"({"id": ?})"},
    {351, R"({"id": LOOK, "t": "coin"})"},
    {352, R"({"id": ?})"},
    {370, R"({"id": ?, "v": [11012, 30]})"},
    {371, R"({"id": ?, "t": "coin"})"},
    {806, R"({"id": ?, "loc": "weapon"})"},
    {807, R"({"loc": "weapon"})"},
    // Maps
    {320, R"({"t": 0, "id": 21})"},
    {603, R"({"id": ?})"},
    {604, R"({"t": "pve", "id": ?})"},
    {605, R"({"t": "pve", "id": ?, START})"},
    {606, "{END}"},
    {608, R"({"t": "pve", "id": ?})"},
    {610, R"({"t": "pve", "id": 2})", true},
    {611, R"({"t": "pve", "id": 2})"},
    {612, R"({"t": "pve", "id": ?})"},
    {614},
    {616, R"({"id": ?})"},
    {620, R"({"id": ?})"},
    {617, R"({"id": ?})"},
    {618, "{}", true},
    {619, "{}", true},
    // The mystery land, tasks and the boss
    {703, R"({"id": 2})"},
    {704},
    {705, "{START}"},
    {706, "{END}"},
    {702},
    {707, "{}", true},
    {701},
    {902, R"({"id": ?})"},
    {903, R"({"id": ?, START})"},
    {904, "{END}"},
    {342, R"({"id": ?})"},
    {901, R"({"id": ?})"},
    {345},
    {905},
    {906, "{START}"},
    {907, R"({"hurt": 9999999.5, END})"},
    {908, R"({"lan": "en"})"},
    // The arena
    {328},
    {344, R"({"pear_uid": 5})"},
    {358, R"({"lan": "en", "herot": 3})"},
    {360, R"({"fresh": true})"},
    {361, R"({"t": 0, "pear_uid": 5})"},
    {315, R"({"pear_uid": 5, "srcid": "", START})"},
    {316, R"({"pear_uid": 5, END})"},
    {317, R"({"srcid": REPORT})"},
    {318, R"({"id": REPORT})"},
    // Friends
    {816, R"({"id": LETTER})"},
    {355, R"({"id": LETTER})"},
    {502, R"({"pear_uid": 4})"},
    {503, R"({"pear_uid": 4})", true},
    {504, R"({"pear_uid": 4})"},
    {501, R"({"pear_uid": 4})"},
    {506},
    {507, R"({"pear_uid": 2})"},
    {509, R"({"name": "Rowan"})"},
    {510, R"({"pear_uid": [2], "t": 1, "content": "Hello"})"},
    {512, R"({"pear_uid": 2})"},
    {363, R"({"pear_uid": 2, "name": "smith"})"},
    {511, R"({"pear_uid": 2})"},
    {515, R"({"pear_uid": 2})"},
    {516, R"({"pear_uid": 2})"},
    {517, R"({"pear_uid": 2, "name": "lab"})"},
    // Unions
    {958, "{UNION}"},
    {952},
    {956, R"({"name": "Fernwatch"})"},
    {953, R"({"aid": 1})"},
    {957, R"({UNION, "mmid": 0})"},
    {960, R"({UNION, "id": 11000})"},
    {961, R"({UNION, "pear_uid": 2})"},
    {962, R"({UNION, "t": 2, "content": {"sd": 1}})"},
    {963, R"({"lan": "en", "herot": 3})"},
    {958, "{UNION}"},
    {951, R"({"name": "Thistle", "logo": 1})"},
    {954, R"({UNION, "pear_uid": 4})"},
    {955, R"({UNION, "pear_uid": 5})"},
    {964, R"({UNION, "pear_uid": 4, "flag": 1})"},
    {959, R"({UNION, "pear_uid": 4})"},
};

void replaceAll(std::string& text, const std::string& word, const std::string& by) {
    for (std::size_t at = text.find(word); at != std::string::npos; at = text.find(word, at + by.size()))
        text.replace(at, word.size(), by);
}

/// The value with one of its parts, or all of it, replaced by nonsense, in every way.
std::vector<Json::Value> spoil(const Json::Value& value) {
    static const Json::Value kNonsense =
        JsonUtil::GetJsonFromString(R"([null, true, "x", -1, 2147483647, -2147483648, 1e30, [[]], {}])");
    std::vector<Json::Value> spoilt(kNonsense.begin(), kNonsense.end());
    for (auto part = value.begin(); part != value.end(); ++part) {
        for (const Json::Value& bad : spoil(*part)) {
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
        if (const OpenCommand* command = findOpenCommand(number)) {
            try {
                command->handle(open);
                return {m_player, true};
            } catch (const Refusal&) {
                return {m_player, false};
            }
        }
        Turn turn(m_player, m_player.now);
        Dice dice(1);
        Request request{open, turn.getPlayer(), dice};
        const bool isAccepted = !turn.play(*findCommand(number), request, body).error;
        return {std::move(turn.getPlayer()), isAccepted};
    }

    Json::Value fillIn(const Errand& errand) {
        std::string text = errand.body;
        replaceAll(text, "START",
                   R"("replay": {"la": [[20, 2, 1, 0], [600, 100]], "ra": [[10, 0, 1, 0], [600, 100]]})");
        replaceAll(
            text, "END",
            R"("win": true, "replay": {"sd": 1, "v": 2, "input": [[10, 5, 1, 1]]}, "loss": {"self": [], "pear": [[10, 0, 1]]})");
        replaceAll(text, "REPORT", '"' + m_player.mail.defences.at(0).replayId + '"');
        replaceAll(text, "LETTER", '"' + player().mail.letters.at(0).id + '"');
        replaceAll(text, "LOOK", std::to_string(player().hero.worn.at("cloth").look));
        replaceAll(text, "SKILL", std::to_string(m_player.hero.skillSlots.at(0)));
        replaceAll(text, "UNION", R"("aid": )" + std::to_string(m_player.base.unionId));
        if (text.find('?') == std::string::npos) return JsonUtil::GetJsonFromString(text);

        replaceAll(text, "?", "0");
        Json::Value body = JsonUtil::GetJsonFromString(text);
        for (const int id : candidateIds()) {
            body["id"] = id;
            if (attempt(errand.command, body).second) break;
        }
        return body;
    }

    /// Of pieces, skills, tasks and the objects of a map.
    std::vector<int> candidateIds() const {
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

    Player m_player;
};

TEST_F(EveryCommand, OfTheGameHasAHandler) {
    std::set<int> sent;
    for (const Errand& errand : kErrands)
        sent.insert(errand.command);
    EXPECT_EQ(sent.size(), 131U);
    for (int number = 0; number < 1000; ++number)
        EXPECT_EQ(findCommand(number) || findOpenCommand(number), sent.contains(number)) << number;
}

TEST_F(EveryCommand, RefusesNonsenseWithoutATraceOrTakesItWithoutHarm) {
    start("veteran");
    change([](Player& each) {
        each.base.burning = {"lab"};
        each.tasks.open.push_back({.id = 6, .type = static_cast<int>(TaskKind::Fight)});
        for (const Deed deed : {Deed::WinFight, Deed::WinOnMap, Deed::Help, Deed::Forge})
            report(each, deed, 10);
    });
    m_player = player();
    for (const Errand& errand : kErrands) {
        m_player = Turn(m_player, m_player.now).getPlayer();
        const Json::Value before = toJson(m_player);
        const Json::Value body = fillIn(errand);
        auto [next, isAccepted] = attempt(errand.command, body);
        EXPECT_NE(isAccepted, errand.isRefused) << errand.command << toFrameText(body);

        for (const Json::Value& bad : spoil(body)) {
            // What is no object reaches no handler.
            if (!bad.isObject() && !bad.isNull()) continue;
            SCOPED_TRACE(std::to_string(errand.command) + toFrameText(bad));
            const auto [after, isTaken] = attempt(errand.command, bad);
            if (!isTaken) {
                EXPECT_TRUE(toJson(after) == before);
                continue;
            }
            EXPECT_LE(after.finance.zeus, std::max(m_player.finance.zeus, next.finance.zeus));
            EXPECT_LE(after.finance.coin, coinLimit(after));
            EXPECT_LE(population(after), populationLimit(after));
            EXPECT_GE(
                std::min({after.finance.coin, after.finance.zeus, after.finance.ruby, after.hero.energy}), 0);
        }
        m_player = std::move(next);
    }
}

}  // namespace
