/*
 * Times two things: one posted event going out to 100 listeners, and 10000 entities passing
 * through an EntityManager. Each benchmark builds its listeners or its pool before the timed loop,
 * so only posting or cycling is measured. Within the pool's loop an entity is constructed only
 * when fetchEntity has none to give.
 */
#include "Classes/utils/EntityManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

#include <benchmark/benchmark.h>
#include <vector>

namespace {

class Listener : public engine::Object {
public:
    void onSync(engine::Object*) { ++m_calls; }

private:
    int m_calls = 0;
};

void eventTo100Listeners(benchmark::State& state) {
    std::vector<engine::Ref<Listener>> listeners;
    for (int i = 0; i < 100; ++i) {
        listeners.push_back(engine::Ref<Listener>::adopt(new Listener));
        EventUtil::addListener(listeners.back().get(), &Listener::onSync, MyProtocal::Msg_SyncData);
    }
    for (auto _ : state)
        EventUtil::postEvent(MyProtocal::Msg_SyncData);
    // The listeners are taken off while the vector still holds them, so that EventUtil keeps no
    // registration for an object about to go.
    for (const auto& listener : listeners)
        EventUtil::removeListener(listener, MyProtocal::Msg_SyncData);
}
BENCHMARK(eventTo100Listeners);

class Spark : public Entity {
public:
    static constexpr int kEffectID = 1;
    Spark() { id = kEffectID; }
};

/// All are taken from the pool, run for a frame and go back.
void pool10000Entities(benchmark::State& state) {
    constexpr int kCount = 10000;
    EntityManager pool(kCount, kCount);
    for (auto _ : state) {
        for (int i = 0; i < kCount; ++i) {
            Spark* spark = pool.fetchEntity<Spark>(Spark::kEffectID);
            if (!spark) spark = new Spark;
            spark->start();
            pool.addEntityToActive(spark);
            // Finished before its first update, so the single updateEntities call below can return
            // all of them for the next iteration.
            spark->finish();
        }
        pool.updateEntities(0.02f);
    }
    state.SetItemsProcessed(state.iterations() * kCount);
}
BENCHMARK(pool10000Entities)->Unit(benchmark::kMicrosecond);

}  // namespace
