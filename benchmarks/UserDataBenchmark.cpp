/*
 * Times DataManager::syncData on a reply as large as a player's whole data and on one with hardly
 * more than a single value. Both go through mergeAndSave, which loads the configs and the player's
 * file and merges the whole data once before the clock starts. The timed merges therefore meet a
 * player who is already filled in.
 */
#include "Classes/configs/ConfigsLoader.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestFolder.h"

#include <benchmark/benchmark.h>

namespace {

/// What the server sends of a player who has played for months.
Json::Value makeUserData() {
    Json::Value data = JsonUtil::GetJsonFromString(R"({"time": "1700000000000",
        "base": {"uid": 7, "name": "Ann", "level": 40, "herot": 1, "tech": {"l": {"store": 9, "arms": 9}}},
        "hero": {"t": 1, "eng": 5, "skills": {"v": {"1600": 1, "1601": 2}}, "skill": [1600, 1601, 0]},
        "army": {"techs": {"l": [1, 2, 2, 4, 3, 5]}, "guard": [[510, 0, 3], [20, 1, 2], [600, 90]]}})");
    for (int i = 0; i < 300; ++i) {
        Json::Value& item = data["finance"]["bag"][i];
        // The first 200 ids are 22000 to 22199, the other 100 are 11200 to 11299.
        const int id = i < 200 ? 22000 + i : 11000 + i;
        // An item is an array of id, id, a number from 1 to 9, and the object appended next, which
        // is why item[3] can be extended below. For i = 10 it begins 22010, 22010, 2.
        item = JsonUtil::CreateArray(std::vector<int>{id, id, 1 + i % 9});
        item.append(
            JsonBuilder().set("id", id).set("lv", i % 50).set("qual", i % 4).set("coin", 100 * i).build());
        item[3]["v"]["hp"] = i;
        item[3]["v"]["at"] = i;
    }
    for (int i = 0; i < 100; ++i) {
        data["task"]["list"].append(JsonBuilder().set("id", i).set("t", 3).set("done", i < 90).build());
        data["task"]["achievement"].append(JsonBuilder().set("id", i).set("cur", i).set("max", 100).build());
        data["social"]["friends"].append(JsonBuilder()
                                             .set("uid", 1000 + i)
                                             .set("name", "a friend")
                                             .set("level", i)
                                             .set("herot", i % 6)
                                             .build());
    }
    for (int i = 0; i < 30; ++i) {
        data["army"]["av_camp"][std::to_string(10 + i)] = i;
        data["layout"]["v"].append(JsonBuilder().set("name", "a formation").build());
        // Assigning a Json::Value copies it, so each formation carries a guard list of its own.
        data["layout"]["v"][i]["v"] = data["army"]["guard"];
    }
    return data;
}

/// A reply of the server, until it is kept in the player's file.
void mergeAndSave(benchmark::State& state, const Json::Value& reply) {
    const engine::TestFolder folder;
    engine::Files::setPackagePath(engine::buildFolder() + "/package");
    // A temporary, built for what its constructor does. The package path is set before it.
    ConfigsLoader();
    DataManager& data = DataManager::SharedManager();
    // The same uid as in the data of makeUserData().
    SaveUserData::SharedUserData().load(7);
    data.syncData(makeUserData());
    for (auto _ : state)
        data.syncData(reply);
    // The DataManager is shared, so it is emptied for the benchmark that runs next.
    data.reset();
}

void mergeAllUserData(benchmark::State& state) {
    mergeAndSave(state, makeUserData());
}
BENCHMARK(mergeAllUserData)->Unit(benchmark::kMicrosecond);

// The time sent is one higher than in the full data merged before.
void mergeOneValue(benchmark::State& state) {
    mergeAndSave(state, JsonUtil::GetJsonFromString(R"({"finance": {"coin": 5}, "time": "1700000000001"})"));
}
BENCHMARK(mergeOneValue)->Unit(benchmark::kMicrosecond);

}  // namespace
