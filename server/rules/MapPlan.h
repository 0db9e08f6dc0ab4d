#pragma once

#include <map>
#include <string>
#include <vector>

class MapItemType;

struct MapObject {
    const MapItemType* type = nullptr;  ///< never null
    int item = 0;                       ///< the look that a pickup of equipment holds
};

/// What stands on a map before anybody has been there, as the map's file in the package tells it.
class MapPlan {
public:
    /// Each file is read once. Refuses a map that does not exist.
    [[nodiscard]] static const MapPlan& of(int map);

    /// By their numbers; without the decoration.
    [[nodiscard]] const std::map<int, MapObject>& getObjects() const { return m_objects; }
    /// The numbers of all objects of a type, rising.
    [[nodiscard]] std::vector<int> findAll(const MapItemType& type) const;
    /// The creep with the highest number; 0 on a map without creeps.
    [[nodiscard]] int getChief() const;
    /// The road block of each lever that has one: the nth belongs to the nth.
    [[nodiscard]] std::map<int, int> getLevers() const;
    /// Where each gate leads; they lead to each other in pairs.
    [[nodiscard]] std::map<int, int> getGates() const;
    /// The walkable tile in front of the camp, as "column,row"; rows count from below.
    [[nodiscard]] const std::string& getStart() const { return m_start; }

private:
    explicit MapPlan(const std::string& path);

    std::map<int, MapObject> m_objects;
    std::string m_start;
};
