#pragma once

#include "Classes/utils/loadres/ResourceUnit.h"

#include <map>
#include <string>
#include <vector>

/// The resources that a screen needs, loaded one after the other in the order in which they were added.
///
/// Units may come and go at any time, also while the group loads.
class ResourceGroup : public engine::Object {
public:
    /// False for null, and when the group has a unit of this name: that one stays.
    bool addUnit(ResourceUnit* unit);
    /// An unknown name does nothing. What the unit has loaded stays loaded.
    void removeUnit(const std::string& name);

    /// Loads everything before it returns.
    void syncLoad();
    /// Loads beside the game, from the first unit on.
    void asyncLoad();
    /// No further unit is loaded; the present one still comes to its end.
    void stopLoad() { m_isLoading = false; }
    /// True when no `asyncLoad` is under way.
    [[nodiscard]] bool isEnd() const { return !m_isLoading; }
    /// Lets go of what all units have loaded.
    void resycle();

    /// How much of `asyncLoad` is done, from 0 to 1, for a bar: call it once a frame. It is exact whenever a
    /// unit ends, and goes on at the speed so far in between.
    float loadingProcess(float seconds);
    [[nodiscard]] float getTotalCost() const { return m_totalCost; }
    /// What is being loaded; empty when nothing is.
    [[nodiscard]] std::string curUnitName() const { return isEnd() ? "" : m_names[m_index]; }

private:
    void startUnit();
    void unitLoaded(ResourceUnit* unit);
    [[nodiscard]] float currentCost() const { return m_units.at(m_names[m_index])->getCost(); }

    std::vector<std::string> m_names;  // in order of loading
    std::map<std::string, engine::Ref<ResourceUnit>> m_units;
    float m_totalCost = 0;

    bool m_isLoading = false;
    std::size_t m_index = 0;  // the unit that is being loaded
    float m_doneCost = 0;
    float m_shownCost = 0;
    float m_speed = 0;  // cost a second
    float m_elapsed = 0;
};
