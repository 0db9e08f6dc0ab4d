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
