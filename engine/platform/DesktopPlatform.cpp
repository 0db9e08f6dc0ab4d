/*
 * Posts its dialogs to the main queue, where askInWindow holds up the game until the player has
 * answered.
 */
#include "engine/platform/DesktopPlatform.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/platform/AlertBox.h"
#include "engine/platform/MessageWindow.h"

#include <SDL.h>

namespace engine {

void DesktopPlatform::showMessageBox(const std::string& text, const std::string& title) {
    MainQueue::post([text, title] { askInWindow(title, text, {"OK"}); });
}

void DesktopPlatform::showAlertBox(AlertBox& box) {
    MainQueue::post([held = Ref(&box)] {
        // The negative button comes first, so its index is 0, which closing the window gives too;
        // the positive one is 1.
        held->answer(
            askInWindow(held->getTitle(), held->getText(), {held->getNegative(), held->getPositive()}));
    });
}

void DesktopPlatform::openAddress(const std::string& address) {
    if (SDL_OpenURL(address.c_str()) != 0) Log::line("%s: %s", address.c_str(), SDL_GetError());
}

}  // namespace engine
