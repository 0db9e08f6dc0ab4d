#pragma once

#include "Classes/war/ArmyInfo.h"

/// An army of the player's own, from the rows of a formation: [class id, column, row].
///
/// Levels, and all that the hero carries, are those of the player now.
class LayoutInfo : public ArmyInfo {
public:
    void initiate(const std::vector<std::vector<int>>& rows, int version) override;
    /// Gives the hero what he wears, can do and drinks by now.
    void updateHeroInfo();
};
