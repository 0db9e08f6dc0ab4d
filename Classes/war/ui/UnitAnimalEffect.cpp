#include "Classes/war/ui/UnitAnimalEffect.h"

#include "assets/catalogue.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/UnitSuspend.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kSmokeTime = 0.4f;  // until the animal is there
constexpr float kPigScales[] = {0.5f, 2 / 3.0f, 0.9f};
constexpr float kSheepScales[] = {0.3f, 0.4f, 0.5f, 0.6f, 0.6f, 0.75f, 1};

constexpr struct {
    const GlobalType* type;
    const char* hair;
} kPigHair[] = {{&GlobalType::hero_orc, "sp_pighair1"},
                {&GlobalType::hero_undead, "sp_pighair2"},
                {&GlobalType::hero_elf, "sp_piggirl"}};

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

UnitAnimalEffect::UnitAnimalEffect(WarEffectManager& manager, Id kind)
    : UnitSuspendEffect(manager, kind),
      m_animal(isPig() ? spine_war_effect_pig : spine_war_effect_sweetsheep),
      m_smoke(isPig() ? spine_war_effect_pigSmoke : spine_war_effect_sweetsheepsmoke) {}

void UnitAnimalEffect::start(RenderUnit& view) {
    UnitSuspendEffect::start(view);
    takeUnitsPlace();
    view.getSkeleton()->setVisible(false);
    m_phase = kFadeIn;
    m_timer = 0;

    const UnitInfo& unit = *view.getUnitInfo();
    for (Skeleton* part : {m_smoke.get(), m_animal.get()}) {
        part->setScale(isPig() ? byWidth(kPigScales, unit.getWidth())
                               : byWidth(kSheepScales, unit.getWidth()));
        part->setPosition(view.getSkeleton()->getPosition());
        WarHelper::addSkeletonHS_Buttom(part, unit.getRow(), true);
    }
    m_animal->setFlipX(view.isLeftInBattle());
    m_animal->setVisible(false);
    isPig() ? dressPig() : dressSheep();
    m_smoke.play(SkeletonFactory::kDefaultAni);
}

void UnitAnimalEffect::dressPig() {
    m_animal.enableBone("bone4", m_view->getUnitType() == &GlobalType::hero_orc);
    Bone* head = m_animal.enableBone("bone3", false);
    for (const auto& [type, hair] : kPigHair) {
        if (!head || type != m_view->getUnitType()) continue;
        head->setEnable(true);
        head->setAttachName(hair);
    }
}

void UnitAnimalEffect::dressSheep() {
    const GlobalType* unitType = m_view->getUnitType();
    const auto face = std::find(std::begin(kSheepFaces), std::end(kSheepFaces), unitType) - kSheepFaces;
    m_animal->resetSkin();
    for (const char* name : {"head", "eye", "eye_1", "eye_2"}) {
        if (Bone* bone = m_animal->findBone(name)) bone->setAttachIndex(static_cast<int>(face));
    }
    for (const auto& [type, bone] : kSheepExtras)
        m_animal.enableBone(bone, type == unitType);
}

void UnitAnimalEffect::update(float dt) {
    m_smoke->setVisible(m_smoke.update(dt));
    if (m_phase == kFadeOut) {
        if (!m_smoke.isPlaying()) finish();
    } else if (m_phase == kFadeIn) {
        if ((m_timer += dt) >= kSmokeTime) toNormal();
    } else if (!isHeld(isPig() ? UnitSuspend::kPig : UnitSuspend::kSheep)) {
        toFadeOut();
    } else if (!m_animal.update(dt)) {
        m_animal.play(SkeletonFactory::kStandAni, WarFigure::kLoop);
    }
}

void UnitAnimalEffect::toNormal() {
    m_phase = kNormal;
    m_animal->setVisible(true);
    m_animal.play(SkeletonFactory::kBornAni);
}

void UnitAnimalEffect::toInteract() {
    if (m_phase == kNormal && !m_animal.shows("hurt")) m_animal.play("hurt");
}

void UnitAnimalEffect::toFadeOut() {
    m_phase = kFadeOut;
    leaveUnitsPlace();
    m_view->getSkeleton()->setVisible(true);
    m_animal->setVisible(false);
    m_smoke.play(SkeletonFactory::kDefaultAni);
}

void UnitAnimalEffect::finish() {
    UnitSuspendEffect::finish();
    m_animal->removeFromParent();
    m_smoke->removeFromParent();
}
