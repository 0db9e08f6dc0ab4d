#pragma once

#include "Classes/configs/Ability.h"
#include "Classes/configs/BetterEnum.h"
#include "skeleton/SkinData.h"

#include <map>
#include <memory>
#include <vector>

class AbilityType;
class GlobalType;
class HeroItemUIType;
class QualityType;

/// The design of a piece of equipment: who wears it where, how it looks, and what forging, improving and
/// breaking it takes.
struct EquipLooksConfig {
    int id = 0;     ///< -1 for a look that is no item, such as the hero's bare head
    int group = 0;  ///< the suit that it belongs to
    std::unique_ptr<const SkinData> showSkin;  ///< null when there is nothing to show
    std::unique_ptr<const SkinData> hideSkin;  ///< null when there is nothing to hide
    HeroItemUIType* slot = nullptr;
    int identifyCoin = 0;
    int identifyTime = 0;
    GlobalType* heroType = nullptr;  ///< null for everybody's
    int level = 0;                   ///< the player's level that it takes
    int breakNum = 0;
    int basicMaterial = 0;  ///< the id of the basic material in it
    /// What a piece of each quality can do, from the least to the most.
    EnumMap<QualityType, EnumMap<AbilityType, Ability>> abilities;
    std::map<int, int> materials;       ///< how many of which material forging takes
    std::map<int, int> breakMaterials;  ///< how many of which material breaking returns
    std::vector<int> stoneCounts;       ///< the stones that the next quality takes, by quality id
    std::vector<int> strengthenExps;    ///< the experience that completes a quality, by quality id
    bool noForge = false;               ///< cannot be forged, only found
    bool disable = false;               ///< switched off; then all but id and group stays empty

    /// Reads an element of the file's list into a new look.
    void initFromJson(const Json::Value& row);
    /// Coin for completing a quality; 0 for one without a row.
    [[nodiscard]] int getStrengthenCost(int quality) const;
    /// The stones that breaking a piece of this quality returns.
    [[nodiscard]] int getBreakEngStoneNum(int quality) const;
};
