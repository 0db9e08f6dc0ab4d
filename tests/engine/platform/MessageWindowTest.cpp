/*
 * Queues a resize and a key press before opening a message window, then checks that the key chose
 * the button and the resize is still queued.
 */
#include "engine/platform/MessageWindow.h"

#include <gtest/gtest.h>
#include <SDL.h>

namespace {

TEST(MessageWindow, IsAnsweredByKeysAndLeavesTheGameItsOwnEvents) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    ASSERT_EQ(SDL_Init(SDL_INIT_VIDEO), 0) << SDL_GetError();
    // Escape picks the first button and Return the last.
    for (const auto& [key, answer] : {std::pair{SDLK_ESCAPE, 0}, {SDLK_RETURN, 1}}) {
        SDL_Event resized{};
        resized.type = SDL_WINDOWEVENT;
        resized.window.event = SDL_WINDOWEVENT_SIZE_CHANGED;
        resized.window.data1 = 77;
        SDL_PushEvent(&resized);
        SDL_Event pressed{};
        pressed.type = SDL_KEYDOWN;
        pressed.key.keysym.sym = key;
        SDL_PushEvent(&pressed);
        EXPECT_EQ(engine::askInWindow("提示", "要现在就走吗？", {"否", "是"}), answer);

        // Room for two events, so a key press left behind would be counted. Taking them out also
        // empties the queue for the second round.
        SDL_Event left[2];
        ASSERT_EQ(SDL_PeepEvents(left, 2, SDL_GETEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT), 1);
        EXPECT_EQ(left[0].window.data1, 77);
    }
    SDL_Quit();
}

}  // namespace
