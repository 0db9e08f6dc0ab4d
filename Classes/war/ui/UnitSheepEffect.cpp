/*
 * Makes the animal effect a sheep by supplying its skeletons, its scale and the looks that tell
 * some units apart. UnitAnimalEffect runs the phases and calls dress once at the start, which
 * picks the face and switches the extra parts by the type of the unit.
 */
#include "Classes/war/ui/UnitSheepEffect.h"

#include "assets/catalogue.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/UnitSuspend.h"

namespace {

// Widths 4 and 5 share 0.6; from 7 cells on the sheep has its full size.
constexpr float kSheepScales[] = {0.3f, 0.4f, 0.5f, 0.6f, 0.6f, 0.75f, 1};

/// In the order of their pictures; everybody else has the one after them.
constexpr const GlobalType* kSheepFaces[] = {&GlobalType::rams, &GlobalType::hero_magister,
                                             &GlobalType::hero_orcthunder, &GlobalType::hero_soulblade,
                                             &GlobalType::witch};

constexpr struct {
    const GlobalType* type;
    const char* bone;
} kSheepExtras[] = {
    {&GlobalType::rams, "wing"},     {&GlobalType::rams, "wing_1"},   {&GlobalType::hero_magister, "plait"},
    {&GlobalType::witch, "body2"},   {&GlobalType::witch, "head2"},   {&GlobalType::witch, "tail2"},
    {&GlobalType::witch, "b_leg21"}, {&GlobalType::witch, "b_leg22"}, {&GlobalType::witch, "f_leg21"},
    {&GlobalType::witch, "f_leg22"},
};

}  // namespace

UnitSheepEffect::UnitSheepEffect(WarEffectManager& manager, Id kind)
    : UnitAnimalEffect(manager, kind, UnitSuspend::kSheep, spine_war_effect_sweetsheep,
                       spine_war_effect_sweetsheepsmoke) {}

float UnitSheepEffect::getScale(const UnitInfo& unit) const {
    return byWidth(kSheepScales, unit.getWidth());
}

void UnitSheepEffect::dress() {
    const GlobalType* unitType = m_view->getUnitType();
    // The position in the table is the picture's index: the witch gives 4, and a type that is not
    // listed gives the end, 5.
    const auto face = std::find(std::begin(kSheepFaces), std::end(kSheepFaces), unitType) - kSheepFaces;
    m_animal->resetSkin();
    for (const char* name : {"head", "eye", "eye_1", "eye_2"}) {
        if (Bone* bone = m_animal->findBone(name)) bone->setAttachIndex(static_cast<int>(face));
    }
    // Goes through the whole table, because the parts of other types have to be switched off too.
    for (const auto& [type, bone] : kSheepExtras)
        m_animal.enableBone(bone, type == unitType);
}
