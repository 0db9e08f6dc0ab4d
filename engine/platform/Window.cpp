/*
 * Opens an SDL window with its OpenGL ES 2 context, stopping at the first step that fails;
 * `isOpen` then tells whether there is a context to draw with. SDL is global, and the destructor
 * shuts all of it down, so one window should live at a time.
 */
#include "engine/platform/Window.h"

#include "engine/base/Log.h"

#include <SDL.h>
#include <string_view>

namespace engine {

Window::Window(const char* title, int width, int height, bool offScreen) {
    // SDL picks its driver during `SDL_Init`, so the hint must come first.
    if (offScreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_Init(SDL_INIT_VIDEO) == 0) {
        // SDL falls back to this when the display that the environment names is not there.
        if (!offScreen && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen") {
            Log::line("no screen: the display does not answer");
            return;
        }
        // These must be set before the window is created, as its pixel format depends on them.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
        m_window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                    SDL_WINDOW_OPENGL | (offScreen ? 0 : SDL_WINDOW_RESIZABLE));
    }
    if (m_window) m_context = SDL_GL_CreateContext(m_window);
    if (!m_context) {
        Log::line("no screen: %s", SDL_GetError());
        return;
    }
    SDL_GL_SetSwapInterval(0);  // whoever runs the frames keeps the time
}

Window::~Window() {
    if (m_context) SDL_GL_DeleteContext(m_context);
    if (m_window) SDL_DestroyWindow(m_window);
    SDL_Quit();
}

void Window::present() {
    SDL_GL_SwapWindow(m_window);
}

}  // namespace engine
