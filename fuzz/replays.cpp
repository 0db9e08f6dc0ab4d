// Recorded fights as other players send them: whatever passes the check must run, and the recording of that
// run must be the same fight again.

#include "Classes/war/BattleManager.h"
#include "Classes/war/ReplayData.h"
#include "engine/base/Log.h"
#include "tests/Classes/war/BattleTables.h"

#include <cstdint>
#include <cstdlib>

namespace {

/// One of everything, so that small documents reach all of it.
struct Tables : BattleTables {
    // Changes the tables that the battle code reads, so it must run before the first fight. The
    // log is silenced as well, since odd documents would fill it.
    Tables() {
        engine::Log::setSink([](const std::string& /*line*/) {});
        for (GlobalType* kind : *GlobalType::s_enums) {
            // This kind keeps the values that it has in the tables.
            if (kind == &GlobalType::armywall) continue;
            change(*kind, "mspd", 2);
            change(*kind, "hp", 60);
            change(*kind, "r_odd", 0.5);
        }
        change(GlobalType::hackbuteer, "rg_x", 5);
        change(GlobalType::copter, "rg_x", 8);
        change(GlobalType::rams, "rg_x", 8);
        loadSpells(R"([
            {"t": 1000, "lt": 11, "v": [{"rg_x": 1, "v": 9}]},
            {"t": 1001, "lt": 10, "ctrl": true, "v": [{"rg_x": 2, "v": 9, "dura": 1}]},
            {"t": 1002, "lt": 1, "v": [{"rg_x": 1, "v": 9}]},
            {"t": 1003, "lt": 0, "v": [{"v": 1}]},
            {"t": 1010, "lt": 20, "v": [{"v": 0.1}]},
            {"t": 1023, "lt": 1, "v": [{"rg_x": 1, "v": 9}]},
            {"t": 1100, "lt": 11, "v": [{"rg_x": 2, "v": 9}]},
            {"t": 1101, "lt": 3, "v": [{"rg_x": 5, "v": 9}]},
            {"t": 1102, "lt": 0, "v": [{"rg_x": 2, "v": 9}]},
            {"t": 1500, "lt": 3, "v": [{"rg_x": 3, "v": 1, "attach": 3, "dura": 3}]},
            {"t": 1501, "lt": 11, "v": [{"rg_x": 1, "v": 9}]},
            {"t": 1502, "lt": 3, "v": [{"rg_x": 6, "v": 1}]},
            {"t": 1600, "lt": 0, "forself": true, "v": [{"rg_x": 3, "v": 9, "dura": 1}]},
            {"t": 1601, "lt": 2, "ak_timing": 1.5, "v": [{"rg_x": 3, "attach": 9, "dura": 1}]},
            {"t": 1602, "lt": 0, "forself": true, "v": [{"v": 0.5, "dura": 3}]},
            {"t": 1700, "lt": 10, "ctrl": true, "v": [{"rg_x": 2, "v": 5, "dura": 1}]},
            {"t": 1701, "lt": 10, "forself": true, "v": [{"rg_x": 2, "v": 0.3}]},
            {"t": 1702, "lt": 10, "ctrl": true, "v": [{"rg_x": 2, "v": 5, "dura": 1, "attach": 0.1}]}])");
    }
};

/// Ten seconds of the fight; returns where its generator stands then.
int play(const Json::Value& document, Json::Value& recording) {
    // The battle is made anew for each call, so that nothing of the first run reaches the second
    // except the recording.
    auto replay = std::make_shared<ReplayData>();
    replay->fromJson(document);
    BattleManager battle(nullptr);
    battle.prepareReplay(replay, false);
    battle.startFight();
    for (int tick = 0; tick < 500; ++tick)
        battle.update(BattleManager::kTick);
    recording = battle.getReplayJson();
    // Compared between the runs: a random number drawn more or less in one of them would show here
    // even where the recordings look alike.
    return battle.getRandom().random_seed();
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    // Built at the first input and kept for all later ones, because the tables are shared by the
    // whole program.
    static const Tables tables;
    Json::Value document;
    // With -1 libFuzzer leaves the input out of its corpus.
    if (!JsonUtil::parse({reinterpret_cast<const char*>(data), size}, document))
        return -1;  // not worth keeping
    // Comes before the check on purpose of coverage: reading must survive even a document that the
    // check then refuses.
    ReplayData().fromJson(document);
    // The check returns what is wrong as a text; empty means that the document may be played.
    if (!ReplayData::check(document).empty()) return 0;

    Json::Value recording;
    Json::Value again;
    const int end = play(document, recording);
    // The order matters: the recording must pass the check before it is played, and `again` is
    // filled by that second run before it is compared. The recording is compared with its own
    // replay rather than with the input, which may hold more than a fight writes down.
    if (!ReplayData::check(recording).empty() || play(recording, again) != end || again != recording)
        std::abort();
    return 0;
}
