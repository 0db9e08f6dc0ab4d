#pragma once

#include "Classes/war/ui/UnitAnimalEffect.h"

/// A unit turned into a sheep. A hero keeps his face.
class UnitSheepEffect : public UnitAnimalEffect {
public:
    UnitSheepEffect(WarEffectManager& manager, Id kind);

private:
    [[nodiscard]] float getScale(const UnitInfo& unit) const override;
    void dress() override;
};
