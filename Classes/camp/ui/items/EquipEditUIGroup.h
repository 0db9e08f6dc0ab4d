#pragma once

#include "Classes/camp/ui/items/WornUIGroup.h"

/// The seven slots of what the hero wears.
class EquipEditUIGroup : public WornUIGroup {
public:
    bool init();

    /// Also has the hero's figures dress anew.
    void updateData() override;
    /// The slot of the piece's type. For an ornament the first that is free, or else the second.
    [[nodiscard]] int checkTargetIndex(const BattleItem& item) const override;

    /// Only a finger that is lifted on the slot that it pressed shows the board.
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    [[nodiscard]] std::shared_ptr<BattleItem> getWorn(std::size_t index) const override;
};
