/*
 * Keeps posted work in one list behind a mutex until the main thread runs it.
 */
#include "engine/base/MainQueue.h"

#include <mutex>
#include <unistd.h>
#include <utility>
#include <vector>

namespace engine {
namespace {

struct Queue {
    std::mutex mutex;
    std::vector<std::function<void()>> work;
};

Queue& queue() {
    // Never destroyed: other threads may still post while the program ends.
    static Queue& only = *new Queue;
    return only;
}

}  // namespace

void MainQueue::post(std::function<void()> work) {
    const std::scoped_lock lock(queue().mutex);
    queue().work.push_back(std::move(work));
}

void MainQueue::run() {
    std::vector<std::function<void()>> work;
    {
        const std::scoped_lock lock(queue().mutex);
        // Swapped out, so that the work runs without the lock and may post more, which waits for
        // the next run.
        work.swap(queue().work);
    }
    for (auto& each : work)
        each();
}

bool MainQueue::isMainThread() {
    // On Linux the first thread's id equals the process id. Asked once per thread, then
    // remembered.
    thread_local const bool isMain = gettid() == getpid();
    return isMain;
}

}  // namespace engine
