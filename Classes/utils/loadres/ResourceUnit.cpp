/*
 * Loads one resource at once with `load`, or beside the game from `asyncLoadStart` through
 * `startLoading` to `finish`, where the result is taken over or, after `resycle`, let go. The
 * callback and the plain flags belong to the main thread; with a reading thread it shares the
 * atomics `m_isReading` and `g_threads`.
 */
#include "Classes/utils/loadres/ResourceUnit.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"

#include <system_error>
#include <thread>
#include <utility>

namespace {

std::atomic<int> g_threads{0};

}  // namespace

void ResourceUnit::load() {
    // Waits out a read on a thread, so that two reads of one unit do not overlap.
    m_isReading.wait(true);
    m_isUnwanted = false;
    read();
    takeOver();
}

void ResourceUnit::asyncLoadStart(const Loaded& loaded) {
    m_loaded = loaded;
    m_isUnwanted = false;
    if (!std::exchange(m_isLoading, true)) startLoading();
}

void ResourceUnit::resycle() {
    m_isUnwanted = m_isLoading;
    if (!m_isLoading) letGo();
}

void ResourceUnit::startThread() {
    m_isReading = true;
    ++g_threads;
    auto work = [unit = engine::Ref<ResourceUnit>(this)]() mutable {
        {
            const engine::AutoreleaseScope scope;
            unit->read();
        }
        unit->m_isReading = false;
        unit->m_isReading.notify_all();
        // The last reference goes with it: units end on the main thread.
        engine::MainQueue::post([unit = std::move(unit)] { unit->finish(); });
        // Lowered after the post, so when `waitForThreads` returns, each `finish` is already in
        // the queue.
        --g_threads;
        g_threads.notify_all();
    };
    try {
        std::thread(work).detach();
    } catch (const std::system_error& error) {
        engine::Log::line("no thread to read %s, the game waits for it: %s", uniqName().c_str(),
                          error.what());
        // `std::thread` was given a copy, so `work` still holds its unit and can run here.
        work();
    }
}

void ResourceUnit::finish() {
    m_isLoading = false;
    if (std::exchange(m_isUnwanted, false)) {
        letGo();
    } else {
        takeOver();
    }
    // Emptied before the call, since the callback may start a new load of this unit.
    std::exchange(m_loaded, {})(this);
}

void ResourceUnit::waitForThreads() {
    while (const int running = g_threads)
        g_threads.wait(running);
}
