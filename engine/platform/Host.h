#pragma once

#include "engine/platform/Application.h"

#include <functional>
#include <map>
#include <memory>
#include <string>

namespace engine {

class InputQueue;

/// Runs an application on the desktop: window, frames, input, sound.
class Host {
public:
    struct Options {
        std::string title;
        int width = 960;  ///< of the screen, in pixels
        int height = 640;
        /// Without a window the same is drawn off-screen, and each frame takes exactly the frame interval for
        /// the game.
        bool window = true;
        /// Ends after this many frames; 0 runs until the game or the player ends it. With a number, as
        /// without a window, nobody is thought to be there: it is silent, and native dialogs go to the log.
        int frames = 0;
        /// Where to save what the last frame shows, as PNG.
        std::string picture;
        /// Input before the frame of this number, counted from 1.
        std::multimap<int, std::function<void(InputQueue&)>> input;
        /// For `KeyStore`.
        std::string keyFile;
    };

    /// Launches the application and runs frames until the director ends. Minimising the window sends the
    /// application to the background, where it gets no frames. At the end the running scene exits and the
    /// application is destroyed. Returns the program's exit status: 0 when all went well.
    static int run(std::unique_ptr<Application> application, const Options& options);
};

}  // namespace engine
