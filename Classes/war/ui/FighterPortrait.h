#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/HeroDataProcessUI.h"

#include <optional>

class Unit;
class WarInfoData;

/// The card of one side in an upper corner of a battle: its name, its level, and the life of the unit whose
/// fall decides the fight.
class FighterPortrait : public MyWidgetLayer {
public:
    /// `ownInfo` takes the name and level of the record's left side. The unit may be null, and must else be
    /// there for as long as the card gets frames.
    [[nodiscard]] static FighterPortrait* create(const Unit* unit, bool ownInfo, bool leftSide,
                                                 const WarInfoData& info) {
        return engine::make<FighterPortrait>(unit, ownInfo, leftSide, info);
    }
    bool init(const Unit* unit, bool ownInfo, bool leftSide, const WarInfoData& info);
    /// Not scheduled: the controller calls it.
    void update(float dt) override;

private:
    void addNameAndLevel(const std::string& name, int level, bool leftSide);

    std::optional<HeroDataProcessUI> m_bar;
};
