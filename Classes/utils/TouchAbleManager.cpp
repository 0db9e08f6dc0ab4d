/*
 * Keeps a list without duplicates and walks it by index for each tap. While it walks, removed
 * items leave empty places instead of moving the others up, so nobody is skipped or called twice.
 */
#include "Classes/utils/TouchAbleManager.h"

#include "Classes/utils/TouchAble.h"

#include <algorithm>

void TouchAbleManager::addTouchItem(TouchAble* item) {
    if (std::find(m_items.begin(), m_items.end(), item) == m_items.end()) m_items.add(item);
}

void TouchAbleManager::removeTouchItem(TouchAble* item) {
    const auto found = std::find(m_items.begin(), m_items.end(), item);
    if (found == m_items.end()) return;
    m_items.vacate(static_cast<int>(found - m_items.begin()));
    compact();
}

void TouchAbleManager::clearTouchItems() {
    for (int i = 0; i < m_items.getCount(); ++i)
        m_items.vacate(i);
    compact();
}

void TouchAbleManager::setTouchItemCount(int capacity) {
    m_items.setCapacity(capacity);
}

void TouchAbleManager::touchDown(const engine::Point& point) {
    m_isHandingOut = true;
    const int count = m_items.getCount();  // who asks meanwhile gets the next tap
    // The count is read anew each time, because a called item may shrink the list.
    for (int i = 0; i < std::min(count, m_items.getCount()); ++i) {
        TouchAble* item = m_items[i];
        // Removed by an item called earlier in this tap.
        if (!item) continue;
        item->touchDown(point);
        // The item may have removed itself and be gone, so its place is compared before `isActive`
        // is asked.
        if (i < m_items.getCount() && m_items[i] == item && !item->isActive()) m_items.vacate(i);
    }
    m_isHandingOut = false;
    m_items.compact();
}

void TouchAbleManager::compact() {
    if (!m_isHandingOut) m_items.compact();
}
