/*
 * Loads units one after another: `startUnit` starts the one at `m_index`, and its end comes back
 * to `unitLoaded`, which counts its cost and starts the next. `m_names` holds the order and
 * `m_units` the units; both must have the same names. While `m_isLoading` is set, `m_index` must
 * be a valid place in `m_names`.
 */
#include "Classes/utils/loadres/ResourceGroup.h"

#include <algorithm>

bool ResourceGroup::addUnit(ResourceUnit* unit) {
    if (!unit) return false;
    const std::string name = unit->uniqName();
    if (!m_units.emplace(name, unit).second) return false;
    m_names.push_back(name);
    m_totalCost += unit->getCost();
    return true;
}

void ResourceGroup::removeUnit(const std::string& name) {
    const auto found = m_units.find(name);
    if (found == m_units.end()) return;
    // Read before the erase, which may destroy the unit.
    const float cost = found->second->getCost();
    m_units.erase(found);
    m_totalCost -= cost;
    const auto place = std::find(m_names.begin(), m_names.end(), name);
    const auto index = static_cast<std::size_t>(place - m_names.begin());
    m_names.erase(place);
    if (!m_isLoading) return;
    // With A, B and C and B loading, `m_index` is 1. Removing A moves B to 0 and takes A's cost
    // from the part done; removing B puts C at 1, where it is started.
    if (index < m_index) {
        --m_index;
        m_doneCost -= cost;
    } else if (index == m_index) {
        startUnit();
    }
}

void ResourceGroup::syncLoad() {
    for (const std::string& name : m_names)
        m_units[name]->load();
}

void ResourceGroup::asyncLoad() {
    m_index = 0;
    m_doneCost = m_shownCost = m_speed = m_elapsed = 0;
    startUnit();
}

void ResourceGroup::startUnit() {
    // Past the last unit, or in an empty group, this ends the load.
    m_isLoading = m_index < m_names.size();
    if (m_isLoading) m_units[m_names[m_index]]->asyncLoadStart({this, &ResourceGroup::unitLoaded});
}

void ResourceGroup::unitLoaded(ResourceUnit* unit) {
    // A load that was stopped, or a unit that was removed, may still come to its end.
    if (isEnd() || m_units[m_names[m_index]] != unit) return;
    m_doneCost += unit->getCost();
    ++m_index;
    m_shownCost = m_doneCost;
    m_speed = m_elapsed > 0 ? m_doneCost / m_elapsed : 0;
    startUnit();
}

void ResourceGroup::resycle() {
    for (const auto& [name, unit] : m_units)
        unit->resycle();
}

float ResourceGroup::loadingProcess(float seconds) {
    if (isEnd() || m_totalCost <= 0) return 1;
    m_elapsed += seconds;
    // After a cost of 100 in 2 seconds the speed is 50, so a frame of 0.1 seconds adds 5, but the
    // bar waits at the end of the present unit.
    m_shownCost = std::min(m_shownCost + seconds * m_speed, m_doneCost + currentCost());
    return std::clamp(m_shownCost / m_totalCost, 0.0f, 1.0f);
}
