#pragma once

#include "skeleton/AnimItem.h"

#include <optional>
#include <vector>

class ClassType;

/// The figure of a soldier or a hero outside a battle. It looks to the right at first.
class CampUnit : public AnimItem {
public:
    static constexpr char kStand[] = "stand";
    static constexpr char kWalk[] = "walk";
    static constexpr char kCool[] = "cool";
    static constexpr char kAttack[] = "attack_1";
    static constexpr char kClick[] = "clickon";
    static constexpr char kPlay[] = "play";

    /// Null for a class that has no skeleton, and for none.
    [[nodiscard]] static engine::Ref<CampUnit> create(ClassType* type);

    [[nodiscard]] ClassType* getClassType() const { return m_type; }
    /// Whether it knows a way to pass the time.
    [[nodiscard]] bool hasCool() const { return hasAnimation(kCool); }
    /// Puts these looks on a hero, in place of what he wore. Soldiers stay as they are.
    void dress(const std::vector<int>& equipmentIds);

    void updateOrientation(bool left);
    [[nodiscard]] bool getOrieLeft() const;

private:
    CampUnit(ClassType* type, Skeleton* skeleton) : AnimItem(skeleton), m_type(type) {}

    ClassType* m_type;
    std::optional<std::vector<int>> m_looks;
};
