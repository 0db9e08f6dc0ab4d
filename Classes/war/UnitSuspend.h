#pragma once

/// What keeps a unit from acting: a kind and its seconds, and a short stagger that may lie over it.
class UnitSuspend {
public:
    /// A higher kind outranks a lower one.
    enum Kind { kNone = 0, kStagger = 1, kStun = 2, kFreeze = 3, kPig = 4, kSheep = 5, kThunder = 6 };

    /// False when what already holds the unit is at least as strong.
    bool toSupendState(int kind, float seconds);
    /// False when the unit is free again and must decide what to do.
    bool update(float dt);
    void weakenSuspend() { m_mainTime -= 0.2f; }
    void reset() { *this = {}; }

    /// What is to be seen: the stagger while it lasts.
    [[nodiscard]] int getCurrentSuspendState() const {
        return m_secondaryKind ? m_secondaryKind : m_mainKind;
    }
    [[nodiscard]] int getMainSuspendState() const { return m_mainKind; }

private:
    int m_mainKind = kNone;
    float m_mainTime = 0;
    int m_secondaryKind = kNone;
    float m_secondaryTime = 0;
};
