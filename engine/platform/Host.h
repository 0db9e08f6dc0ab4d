#pragma once

#include "engine/platform/Application.h"

#include <memory>
#include <string>

namespace engine {

/// Runs an application on the desktop: window, frames, input, sound. One in a process.
///
/// Minimising the window sends the application to the background, where it gets no frames. In a window of
/// another size the picture keeps its shape. The mouse is one finger; with Ctrl, a second one mirrors it
/// around the middle of the screen.
class Host {
public:
    struct Options {
        std::string title;
        int width = 960;  ///< of the screen, in pixels
        int height = 640;
        /// Without a window nothing sleeps, and the screen's pixels are drawn only when they are asked for
        /// (`GlRenderer::setDrawsScreen`).
        bool window = true;
        /// When nobody is there it is silent, and native dialogs go to the log.
        bool attended = true;
        /// For `KeyStore`.
        std::string keyFile;
    };

    /// Launches the application and runs frames until the director ends. Returns the program's exit status.
    static int run(std::unique_ptr<Application> application, const Options& options);

    // --- For whoever has work between the frames ---
    explicit Host(const Options& options);
    /// The running scene exits, and the application is destroyed.
    ~Host();
    Host(const Host&) = delete;

    /// False without a screen, and when the application does not start.
    [[nodiscard]] bool launch(std::unique_ptr<Application> application);
    /// Takes the input, runs a frame and shows it. In a window it returns when the next one is due.
    void frame(float seconds);
    /// The seconds that the next frame should take: those since the last call, or without a window exactly
    /// the frame interval.
    [[nodiscard]] float takeFrameTime();

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace engine
