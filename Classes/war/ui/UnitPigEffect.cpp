/*
 * Makes the animal effect a pig by supplying its skeletons, its scale and, for three types of
 * hero, the hair. The phases and their timing are those of UnitAnimalEffect, whose start calls
 * getScale and dress.
 */
#include "Classes/war/ui/UnitPigEffect.h"

#include "assets/catalogue.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/UnitSuspend.h"

namespace {

// Width 2 gives two thirds, and 3 or more gives 0.9.
constexpr float kPigScales[] = {0.5f, 2 / 3.0f, 0.9f};

constexpr struct {
    const GlobalType* type;
    const char* hair;
} kPigHair[] = {{&GlobalType::hero_orc, "sp_pighair1"},
                {&GlobalType::hero_undead, "sp_pighair2"},
                {&GlobalType::hero_elf, "sp_piggirl"}};

}  // namespace

UnitPigEffect::UnitPigEffect(WarEffectManager& manager, Id kind)
    : UnitAnimalEffect(manager, kind, UnitSuspend::kPig, spine_war_effect_pig, spine_war_effect_pigSmoke) {}

float UnitPigEffect::getScale(const UnitInfo& unit) const {
    return byWidth(kPigScales, unit.getWidth());
}

void UnitPigEffect::dress() {
    m_animal.enableBone("bone4", m_view->getUnitType() == &GlobalType::hero_orc);
    // Off to begin with, so a type that is not in kPigHair stays without hair.
    Bone* head = m_animal.enableBone("bone3", false);
    for (const auto& [type, hair] : kPigHair) {
        if (!head || type != m_view->getUnitType()) continue;
        head->setEnable(true);
        head->setAttachName(hair);
    }
}
