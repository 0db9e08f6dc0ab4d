#pragma once

#include "Classes/ui/Handler.h"
#include "engine/base/Object.h"

#include <deque>
#include <string>
#include <vector>

class HeroUpgradeDialog;
class Notice;

/// Tells the player news: what has come about beside what he was just doing. A new level has its dialog; all
/// else is a toast.
///
/// News waits until nothing would cover or cut it off: no scene changes, touches are delivered, no message
/// box is open, no other notice is shown; a new level also until he types no more and no lesson points at
/// anything, and a toast until he has left the result of a fight. So it comes after all that the same reply
/// has opened, and lies in front of it. What is taken away before it could be read is told again, if need be
/// in the next scene.
///
/// What answers a tap should not wait: that is a `ToastBox`. Main thread only.
class Herald : public engine::Object {
public:
    [[nodiscard]] static Herald& instance();

    /// From now on it hears by itself of new levels and finished tasks. A second call changes nothing.
    void listen();
    /// Shows the text for so many seconds, the second half of which it fades.
    void tell(const std::string& text, float seconds = kToastSeconds);

    /// Whether a new level is being told, or waits for that.
    [[nodiscard]] bool hasLevel() const { return m_hasLevel; }
    /// Calls it when the player has closed the dialog of his new level, or at once when there is none.
    void afterLevel(Handler handler);
    /// He has closed it.
    void levelRead();

    /// Drops all that waits. Happens by itself on the login screen, where the player may change.
    void forget();

private:
    struct Toast {
        std::string text;
        float seconds;
    };
    static constexpr float kToastSeconds = 4;

    void onLevel(engine::Object*);
    void onTaskDone(engine::Object*);
    void initCloseDialogTutoData(engine::Object*);

    /// Looks from the next frame on whether its turn has come.
    void wait();
    void update(float seconds) override;
    void openLevel();
    void showToast();
    /// Null when there is none on the screen.
    [[nodiscard]] HeroUpgradeDialog* getDialog() const;

    std::deque<Toast> m_toasts;  // the first one stays until it has been read
    engine::WeakRef<Notice> m_shownToast;
    bool m_hasLevel = false;
    engine::WeakRef<HeroUpgradeDialog> m_dialog;
    std::vector<Handler> m_afterLevel;
};
