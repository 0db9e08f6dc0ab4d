#pragma once

/// Decides when the camp advises the player.
class SuggestionManager {
public:
    /// At the title screen: the next visit to the camp is the first after a login, and advises at once.
    static void initData() {
        s_isFirstLogin = true;
        s_showDelay = 0;
    }
    /// The camp calls the one before it is built, the other after that. There is no advice yet.
    static void initListeners() {}
    static void checkLoginEvents() {}

    static inline bool s_isFirstLogin = false;
    /// Seconds.
    static inline float s_showDelay = 0;
};
