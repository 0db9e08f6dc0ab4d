#pragma once

#include "skeleton/AnimItem.h"

#include <vector>

/// Plays the short effects of one camp, and lets each go when it has finished.
class AnimEffectManager {
public:
    AnimEffectManager() = default;
    AnimEffectManager(const AnimEffectManager&) = delete;
    ~AnimEffectManager() { clear(); }

    /// One more than a hundred is finished at once.
    void addAnimItem(AnimItem* item);
    void updateItems(float seconds);
    /// Finishes them all.
    void clear();

private:
    std::vector<engine::Ref<AnimItem>> m_items;
};
