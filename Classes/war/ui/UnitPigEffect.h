#pragma once

#include "Classes/war/ui/UnitAnimalEffect.h"

/// A unit turned into a pig. A hero keeps his hair.
class UnitPigEffect : public UnitAnimalEffect {
public:
    UnitPigEffect(WarEffectManager& manager, Id kind);

private:
    [[nodiscard]] float getScale(const UnitInfo& unit) const override;
    void dress() override;
};
