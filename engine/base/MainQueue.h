#pragma once

#include <functional>

namespace engine {

/// Work that other threads hand to the main one.
class MainQueue {
public:
    /// From any thread; runs in the next frame, in order of posting.
    static void post(std::function<void()> work);

    /// Runs what has been posted before this call. The director does so once a frame.
    static void run();

    /// The main thread is the one that started the program.
    [[nodiscard]] static bool isMainThread();
};

}  // namespace engine
