/*
 * Keeps at most a hundred running effects, and ends each the same way, through retire, whether it
 * has finished, found no room or is cleared.
 */
#include "Classes/camp/AnimEffectManager.h"

namespace {

constexpr std::size_t kCapacity = 100;

void retire(AnimItem& item) {
    item.finish();
    item.setAnimDelegate(nullptr);
}

}  // namespace

void AnimEffectManager::addAnimItem(AnimItem* item) {
    if (m_items.size() < kCapacity) {
        m_items.emplace_back(item);
    } else {
        retire(*item);
    }
}

void AnimEffectManager::updateItems(float seconds) {
    // The loop walks a copy: its references keep an erased item alive, and an update may add
    // effects meanwhile.
    for (AnimItem* item : std::vector(m_items)) {
        if (item->getIsFinished()) {
            retire(*item);
            std::erase_if(m_items, [item](const AnimItem* each) { return each == item; });
        } else {
            item->update(seconds);
        }
    }
}

void AnimEffectManager::clear() {
    for (AnimItem* item : m_items)
        retire(*item);
    m_items.clear();
}
