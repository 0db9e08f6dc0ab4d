#pragma once

struct SDL_Window;

namespace engine {

/// A window, or what stands for it off-screen, with its OpenGL ES 2 context, which is the current one from
/// then on.
class Window {
public:
    /// Off-screen it needs no display and nobody sees it. Sizes in pixels.
    Window(const char* title, int width, int height, bool offScreen);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    /// False when there is no display or no OpenGL; the log then says why.
    [[nodiscard]] bool isOpen() const { return m_context != nullptr; }
    /// Shows what has been drawn.
    void present();

private:
    SDL_Window* m_window = nullptr;
    void* m_context = nullptr;
};

}  // namespace engine
