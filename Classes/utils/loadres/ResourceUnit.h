#pragma once

#include "engine/base/Callback.h"

#include <atomic>
#include <string>

/// One thing that can be loaded and let go of again: a picture, an atlas, a sound, a map, all skeletons.
///
/// Main thread only. Where a unit reads on a thread of its own, that thread holds it.
class ResourceUnit : public engine::Object {
public:
    using Loaded = engine::Callback<void(ResourceUnit*)>;

    /// Names the unit within its group: the path of its file, where it has one.
    [[nodiscard]] virtual std::string uniqName() const = 0;
    /// How long it takes to load, compared with other units.
    [[nodiscard]] float getCost() const { return m_cost; }

    /// Loads it before it returns. What is missing or broken is named in the log and stays away.
    void load();
    /// Loads it beside the game. The callback comes once, in a later frame, also when something is missing or
    /// broken. While a load is on its way, a new caller takes the place of the old one.
    void asyncLoadStart(const Loaded& loaded);
    /// Lets go of what was loaded; of what is still on its way, as soon as it is there.
    void resycle();

    /// Returns when no unit reads on a thread any more: the program must not end before.
    static void waitForThreads();

protected:
    explicit ResourceUnit(float cost = 1) : m_cost(cost) {}

    /// Loads on the calling thread, which need not be the main one.
    virtual void read() = 0;
    /// On the main thread, after `read`.
    virtual void takeOver() {}
    virtual void letGo() = 0;
    /// Begins to load beside the game, and sees to it that `finish` is called in a later frame.
    virtual void startLoading() { startThread(); }

    void startThread();
    void finish();
    [[nodiscard]] bool isUnwanted() const { return m_isUnwanted; }

    float m_cost;

private:
    Loaded m_loaded;
    bool m_isLoading = false;
    bool m_isUnwanted = false;
    std::atomic<bool> m_isReading{false};
};
