#pragma once

#include <set>

class SuggestionDialog;

/// One kind of advice: when it applies, and the dialog that gives it.
///
/// It looks at the player afresh in every `check`, and keeps of him only the ids of what it has advised.
class Suggestion {
public:
    virtual ~Suggestion() = default;

    /// The dialog for what the last `check` has found; null when it cannot be made.
    [[nodiscard]] virtual SuggestionDialog* createUI() = 0;
    /// Whether the advice applies now.
    virtual bool check() = 0;
    /// Opens the dialog. Most kinds then mark what it has shown, so as not to say that again.
    virtual void show();
    /// Forgets all marks: a player has logged in.
    virtual void reset();

    /// It has lost its turn to another kind, and waits until no new one applies.
    [[nodiscard]] bool getDelayShow() const { return m_delayShow; }
    void setDelayShow(bool delayed) { m_delayShow = delayed; }

protected:
    /// By the id of a look or a class; without one, the advice as a whole.
    void markShown(int id = 0) { m_shown.insert(id); }
    [[nodiscard]] bool wasShown(int id = 0) const { return m_shown.contains(id); }

private:
    std::set<int> m_shown;
    bool m_delayShow = false;
};
