#include "Classes/data/SharedMapManager.h"

SharedMapManager& SharedMapManager::sharedManager() {
    // Never destroyed: screens clean up after themselves until the very end.
    static auto* const manager = new SharedMapManager;
    return *manager;
}

Any SharedMapManager::getValue(const char* key, const Any& fallback) const {
    const auto found = m_values.find(key);
    return found == m_values.end() ? fallback : found->second;
}

Any SharedMapManager::getAndRemoveValue(const char* key, const Any& fallback) {
    const auto taken = m_values.extract(key);
    return taken ? std::move(taken.mapped()) : fallback;
}

void SharedMapManager::clear() {
    // A value may be the last to hold a screen, which looks at the board as it goes.
    decltype(m_values) gone;
    gone.swap(m_values);
}
