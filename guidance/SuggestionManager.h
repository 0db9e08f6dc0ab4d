#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <vector>

class Suggestion;

/// Decides when the landlady advises the player, and what: once on his first way into the camp, and then
/// every five minutes of one scene, if he is not busy just then. Main thread only.
class SuggestionManager : public engine::Object {
public:
    /// For games that a script plays, whose taps a dialog out of the blue would swallow.
    static inline bool s_isMuted = false;

    [[nodiscard]] static SuggestionManager& shareInstance();

    /// At the title screen: the next visit to the camp is the first after a login.
    static void initData();
    /// The camp calls the one before it is built, the other after that.
    void initListeners();
    void checkLoginEvents();

    /// No time counts while advice is on the screen; both begin the wait anew.
    void pauseTimer();
    void resumeTimer();

    /// How many dialogs are open.
    [[nodiscard]] int getDialogNum() const { return m_dialogNum; }
    void update(float seconds) override;

private:
    using Suggestions = std::vector<std::unique_ptr<Suggestion>>;

    SuggestionManager();
    ~SuggestionManager() override;

    void checkByTimer();
    void checkByAction();
    /// Whether the player may be disturbed. If not, the wait begins anew.
    bool innerCmmonCheck();
    /// Shows the advice whose turn it is; false when none applies.
    bool innerActionCheck();
    void resetState();

    void onEnterNewScene(engine::Object*);
    void onDialogOpened(engine::Object*);
    void onDialogClosed(engine::Object*);
    void onSyncData(engine::Object*);

    /// The advice of the login is still to come.
    static inline bool _isFirstLogin = false;
    /// Seconds of the present wait.
    static inline float _delayDuration = 0;

    // Each in the order of precedence
    Suggestions m_loginSuggestions;
    Suggestions m_actionSuggestions;
    int m_dialogNum = 0;
};
