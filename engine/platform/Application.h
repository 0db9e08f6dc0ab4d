#pragma once

namespace engine {

/// The game as the host sees it; subclassed once.
class Application {
public:
    virtual ~Application() = default;
    /// Everything is ready for the first scene. False ends the program.
    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;
};

}  // namespace engine
