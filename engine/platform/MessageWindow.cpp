/*
 * Shows a small dialog in an SDL window of its own and holds up the caller until it is answered.
 * The constructor notes the current GL context, lays out text and buttons in one transparent
 * picture and opens the window. Then ask runs its own event loop, in which show paints and
 * readAnswer turns an event into a button's index. Events that concern the game are set aside
 * meanwhile; the destructor puts them back into SDL's queue and makes the game's context current
 * again.
 */
#include "engine/platform/MessageWindow.h"

#include "engine/base/Log.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"
#include "engine/text/TextSource.h"

#include <algorithm>
#include <cmath>
#include <SDL.h>
#include <string_view>

namespace engine {
namespace {

constexpr float kFontSize = 20;
constexpr int kTextWidth = 440;
constexpr int kMargin = 24;
constexpr int kFrame = 2;
constexpr int kButtonWidth = 160;
constexpr int kButtonHeight = 44;

constexpr SDL_Color kPaper{240, 232, 214, 255};
constexpr SDL_Color kButton{205, 186, 150, 255};
constexpr SDL_Color kInk{50, 40, 28, 255};

// Rounded up to whole pixels, like the line height, so the layout never reserves too little.
int widthOf(const std::string& line) {
    return static_cast<int>(std::ceil(TextSource::get().widthOf(line, kFontSize)));
}

int lineHeight() {
    return static_cast<int>(std::ceil(TextSource::get().lineHeight(kFontSize)));
}

void fill(SDL_Surface* surface, const SDL_Rect* area, SDL_Color color) {
    SDL_FillRect(surface, area, SDL_MapRGB(surface->format, color.r, color.g, color.b));
}

/// Of what happens meanwhile, the game hears only what concerns its own window.
int isForGame(void* ownWindow, SDL_Event* event) {
    const bool isOwn = event->window.windowID == *static_cast<std::uint32_t*>(ownWindow);
    // Serves as an SDL event filter too, where 1 keeps an event and 0 drops it. Keys and clicks
    // made during the dialog are dropped, so they do not reach the game afterwards.
    return event->type == SDL_QUIT || (event->type == SDL_WINDOWEVENT && !isOwn) ? 1 : 0;
}

class MessageWindow {
public:
    MessageWindow(const std::string& title, const std::string& text, const std::vector<std::string>& buttons);
    ~MessageWindow();
    MessageWindow(const MessageWindow&) = delete;

    int ask();

private:
    void write(const std::string& line, int left, int top);
    void show();
    /// -1 for none.
    [[nodiscard]] int readAnswer(const SDL_Event& event) const;

    std::vector<SDL_Rect> m_buttons;
    Image m_texts;  ///< in white on nothing
    // Held until the destructor; put back earlier, they would be read by the loop in ask again and
    // again.
    std::vector<SDL_Event> m_forGame;
    // Null when it could not be opened.
    SDL_Window* m_window;
    // Drawing into another window can take the game's context away.
    SDL_Window* m_gameWindow;
    SDL_GLContext m_gameContext;
};

MessageWindow::MessageWindow(const std::string& title, const std::string& text,
                             const std::vector<std::string>& buttons)
    : m_gameWindow(SDL_GL_GetCurrentWindow()), m_gameContext(SDL_GL_GetCurrentContext()) {
    const std::vector<std::string> lines = breakLines(
        text, kTextWidth, [](const std::string& line) { return TextSource::get().widthOf(line, kFontSize); });
    // With three lines of 24 pixels the buttons start at 48 + 72 = 120, and the picture is 488
    // wide and 120 + 44 + 24 = 188 high.
    const int buttonTop = 2 * kMargin + static_cast<int>(lines.size()) * lineHeight();
    m_texts.width = kTextWidth + 2 * kMargin;
    m_texts.height = buttonTop + kButtonHeight + kMargin;
    m_texts.pixels.resize(std::size_t{4} * static_cast<std::size_t>(m_texts.width * m_texts.height));

    int top = kMargin;
    for (const std::string& line : lines) {
        write(line, (m_texts.width - widthOf(line)) / 2, top);
        top += lineHeight();
    }
    const int count = static_cast<int>(buttons.size());
    // Each button counts with a gap behind it, and the last gap is given back. Two buttons start
    // at (488 - 368 + 24) / 2 = 72 and at 256, and end at 416, which leaves 72 on the right as
    // well.
    int left = (m_texts.width - count * (kButtonWidth + kMargin) + kMargin) / 2;
    for (const std::string& button : buttons) {
        m_buttons.push_back({left, buttonTop, kButtonWidth, kButtonHeight});
        write(button, left + (kButtonWidth - widthOf(button)) / 2,
              buttonTop + (kButtonHeight - lineHeight()) / 2);
        left += kButtonWidth + kMargin;
    }

    // Wayland needs the graphics card for it, and shows no window in which nothing has been drawn.
    const char* system = SDL_GetCurrentVideoDriver();
    const bool isWayland = system && std::string_view(system) == "wayland";
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, isWayland ? "1" : "0");
    m_window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, m_texts.width,
                                m_texts.height, SDL_WINDOW_ALWAYS_ON_TOP);
    // The question then stands in the log, and ask returns 0 at once.
    if (!m_window) Log::line("%s: %s (%s)", title.c_str(), text.c_str(), SDL_GetError());
}

MessageWindow::~MessageWindow() {
    if (!m_window) return;
    // Read while the window exists, since the filter needs the number after it is gone. Filtering
    // after the destruction also catches the events that this itself causes.
    std::uint32_t own = SDL_GetWindowID(m_window);
    SDL_DestroyWindow(m_window);
    SDL_FilterEvents(isForGame, &own);
    for (SDL_Event& event : m_forGame)
        SDL_PushEvent(&event);
    if (m_gameContext) SDL_GL_MakeCurrent(m_gameWindow, m_gameContext);
}

void MessageWindow::write(const std::string& line, int left, int top) {
    TextSource::get().draw(line, kFontSize, m_texts, left, top);
}

int MessageWindow::ask() {
    if (!m_window) return 0;
    show();
    // Wayland has no windows that are always on top, but leaves this one above the game when that is touched.
    if (m_gameWindow) SDL_SetWindowModalFor(m_window, m_gameWindow);
    int answer = -1;
    std::uint32_t own = SDL_GetWindowID(m_window);
    // Should waiting fail, the answer is still -1 and becomes 0 below, the first button.
    for (SDL_Event event; answer < 0 && SDL_WaitEvent(&event);) {
        answer = readAnswer(event);
        // SDL_QUIT is both: it answers with 0 and is kept, so the game hears of it as well.
        if (isForGame(&own, &event)) {
            m_forGame.push_back(event);
        } else if (event.type == SDL_WINDOWEVENT) {
            show();  // Wayland shows a title bar that has changed only with the next picture below it
        }
    }
    return std::max(answer, 0);
}

void MessageWindow::show() {
    SDL_Surface* surface = SDL_GetWindowSurface(m_window);
    // Wraps the pixels without copying them; freeing this surface leaves them alone. The window's
    // surface belongs to the window and is not freed.
    SDL_Surface* texts = SDL_CreateRGBSurfaceWithFormatFrom(
        m_texts.pixels.data(), m_texts.width, m_texts.height, 32, 4 * m_texts.width, SDL_PIXELFORMAT_RGBA32);
    if (surface && texts) {
        const SDL_Rect inside{kFrame, kFrame, m_texts.width - 2 * kFrame, m_texts.height - 2 * kFrame};
        // Ink over everything, then paper 2 pixels further in, leaves the frame.
        fill(surface, nullptr, kInk);
        fill(surface, &inside, kPaper);
        for (const SDL_Rect& button : m_buttons)
            fill(surface, &button, kButton);
        // Multiplies the white of the letters into ink and leaves their transparency as it is.
        SDL_SetSurfaceColorMod(texts, kInk.r, kInk.g, kInk.b);
        SDL_BlitSurface(texts, nullptr, surface, nullptr);
        SDL_UpdateWindowSurface(m_window);
    }
    SDL_FreeSurface(texts);
}

int MessageWindow::readAnswer(const SDL_Event& event) const {
    const std::uint32_t own = SDL_GetWindowID(m_window);
    if (event.type == SDL_QUIT) return 0;
    if (event.type == SDL_WINDOWEVENT && event.window.windowID == own)
        return event.window.event == SDL_WINDOWEVENT_CLOSE ? 0 : -1;
    if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_ESCAPE) return 0;
    // Return chooses the last button: index 1 of two, 0 of one.
    if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_RETURN)
        return static_cast<int>(m_buttons.size()) - 1;
    // The release counts, not the press, and only over this window. Beside the buttons it gives
    // -1, so the dialog stays open.
    if (event.type != SDL_MOUSEBUTTONUP || event.button.windowID != own) return -1;
    const SDL_Point place{event.button.x, event.button.y};
    const auto pressed = std::ranges::find_if(
        m_buttons, [&place](const SDL_Rect& button) { return SDL_PointInRect(&place, &button); });
    return pressed == m_buttons.end() ? -1 : static_cast<int>(pressed - m_buttons.begin());
}

}  // namespace

int askInWindow(const std::string& title, const std::string& text, const std::vector<std::string>& buttons) {
    // The temporary is destroyed before the caller goes on, so by then the window is gone and the
    // game has its events and context back.
    return MessageWindow(title, text, buttons).ask();
}

}  // namespace engine
