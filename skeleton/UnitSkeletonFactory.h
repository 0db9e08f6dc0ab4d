#pragma once

#include <set>
#include <vector>

class ClassType;
class GlobalType;
class HeroItemUIType;
class Skeleton;
class SpineBatch;
class UnitInfo;
struct EquipLooksConfig;

/// Dresses heroes in the looks of their equipment.
///
/// What makes a skeleton answers null when the class has none. Without a batch it has its own.
class UnitSkeletonFactory {
public:
    [[nodiscard]] static UnitSkeletonFactory* sharedManager();

    Skeleton* createOwnSkeleton(bool flipX, SpineBatch* batch) const;
    /// A hero in suit 2.
    Skeleton* createHeroSkeleton(ClassType* classType, bool flipX, SpineBatch* batch) const;
    /// A hero in what he wears.
    Skeleton* createHeroSkeleton(ClassType* classType, bool flipX, const std::vector<int>& equipmentIds,
                                 SpineBatch* batch) const;
    /// Whoever stands in an army.
    Skeleton* creatUnitSkeleton(const UnitInfo& unit, bool flipX, SpineBatch* batch) const;

    /// In a battle both sides may have the same hero: shows the banner that tells whose he is.
    void raiseBanner(Skeleton& hero) const;

    // These undress the hero first. What the equipment leaves bare gets the basic looks of suit 0.

    void initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType, int suit) const;
    void initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType,
                              const std::vector<int>& equipmentIds) const;
    /// Shows `lookId` in its slot instead of what is worn there, and no decorations.
    void initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType, const std::vector<int>& equipmentIds,
                              int lookId) const;

    void bindEquip(Skeleton& skeleton, const EquipLooksConfig& look) const;

private:
    using Slots = std::set<const HeroItemUIType*>;
    void fixNakedSkeleton(Skeleton& skeleton, GlobalType* heroType, const Slots& filledSlots) const;
};
