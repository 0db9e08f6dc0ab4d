#include "engine/platform/DesktopPlatform.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/platform/AlertBox.h"

#include <SDL.h>

namespace engine {

void DesktopPlatform::showMessageBox(const std::string& text, const std::string& title) {
    MainQueue::post([text, title] {
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), text.c_str(), nullptr);
    });
}

void DesktopPlatform::showAlertBox(AlertBox& box) {
    MainQueue::post([held = Ref(&box)] {
        const SDL_MessageBoxButtonData buttons[] = {
            {SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, 0, held->getNegative().c_str()},
            {SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, held->getPositive().c_str()},
        };
        SDL_MessageBoxData data{};
        data.title = held->getTitle().c_str();
        data.message = held->getText().c_str();
        data.numbuttons = 2;
        data.buttons = buttons;
        int button = 0;
        SDL_ShowMessageBox(&data, &button);
        held->answer(button);
    });
}

void DesktopPlatform::openAddress(const std::string& address) {
    if (SDL_OpenURL(address.c_str()) != 0) Log::line("%s: %s", address.c_str(), SDL_GetError());
}

}  // namespace engine
