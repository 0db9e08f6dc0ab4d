/*
 * Measures the frames it is given and keeps the slowest together with the step that was under way,
 * then reports both with the memory in use at that moment.
 */
#include "driver/Meter.h"

#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <cstdio>
#include <ctime>
#include <fstream>
#include <malloc.h>
#include <unistd.h>
#include <utility>

namespace {

constexpr double kMegabyte = 1024 * 1024;

double threadMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

double residentMegabytes() {
    double allPages = 0;
    double residentPages = 0;
    // The first two numbers of this file are the total and the resident size, both in pages. A
    // failed read leaves 0.
    std::ifstream("/proc/self/statm") >> allPages >> residentPages;
    return residentPages * static_cast<double>(sysconf(_SC_PAGESIZE)) / kMegabyte;
}

/// What is in use, without what the allocator keeps for later.
double heapMegabytes() {
    const struct mallinfo2 heap = mallinfo2();
    // Large blocks that the allocator maps on their own are not part of uordblks, so hblkhd is
    // added.
    return static_cast<double>(heap.uordblks + heap.hblkhd) / kMegabyte;
}

/// Null in a transition.
const engine::Scene* findStandingScene() {
    const engine::Scene* scene = engine::Director::shared().getRunningScene();
    return scene && !scene->isTransition() ? scene : nullptr;
}

}  // namespace

void Meter::timeFrame(const std::function<void()>& frame) {
    const engine::Scene* scene = findStandingScene();
    const double start = threadMilliseconds();
    frame();
    const double taken = threadMilliseconds() - start;
    // A frame counts only if the same scene stood before and after it, which leaves out those that
    // open a scene or touch a transition. The old pointer is just compared, since the frame may
    // have destroyed its scene.
    if (!scene || scene != findStandingScene() || taken <= m_slowestMilliseconds) return;
    m_slowestMilliseconds = taken;
    m_slowestStep = m_step;
}

std::string Meter::takeReport() {
    char figures[96];
    std::snprintf(figures, sizeof figures, "slowest_ms=%.1f resident_mb=%.1f heap_mb=%.2f at ",
                  std::exchange(m_slowestMilliseconds, 0), residentMegabytes(), heapMegabytes());
    // The step is appended outside the buffer, so its length does not matter.
    return figures + std::exchange(m_slowestStep, "") + "\n";
}
