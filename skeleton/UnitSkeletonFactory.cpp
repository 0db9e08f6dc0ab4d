/*
 * Makes skeletons through `SkeletonFactory` and dresses heroes by attaching and detaching skins.
 * Each `initiateHeroSkeleton` begins with `resetSkin` and then binds looks one after the other.
 * Those that take equipment ids also note which slots they fill, and `fixNakedSkeleton` gives the
 * other slots the looks of suit 0. The factory holds no state of its own: the looks come from
 * `BattleConfigs`, and what is worn is kept in the skeleton.
 */
#include "skeleton/UnitSkeletonFactory.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

UnitSkeletonFactory* UnitSkeletonFactory::sharedManager() {
    static UnitSkeletonFactory instance;
    return &instance;
}

Skeleton* UnitSkeletonFactory::createOwnSkeleton(bool flipX, SpineBatch* batch) const {
    return SkeletonFactory::sharedManager()->createSkeletonByType(&ClassType::hero_orc_none, flipX, batch);
}

Skeleton* UnitSkeletonFactory::createHeroSkeleton(ClassType* classType, bool flipX, SpineBatch* batch) const {
    Skeleton* skeleton = SkeletonFactory::sharedManager()->createSkeletonByType(classType, flipX, batch);
    if (skeleton) initiateHeroSkeleton(*skeleton, classType->toUnitType(), 2);
    return skeleton;
}

Skeleton* UnitSkeletonFactory::createHeroSkeleton(ClassType* classType, bool flipX,
                                                  const std::vector<int>& equipmentIds,
                                                  SpineBatch* batch) const {
    Skeleton* skeleton = SkeletonFactory::sharedManager()->createSkeletonByType(classType, flipX, batch);
    if (skeleton) initiateHeroSkeleton(*skeleton, classType->toUnitType(), equipmentIds);
    return skeleton;
}

Skeleton* UnitSkeletonFactory::creatUnitSkeleton(const UnitInfo& unit, bool flipX, SpineBatch* batch) const {
    ClassType* classType = unit.getClassType();
    // Anyone but a hero keeps the skins he was made with and gets no banner.
    if (!unit.isHero())
        return SkeletonFactory::sharedManager()->createSkeletonByType(classType, flipX, batch);
    Skeleton* hero = createHeroSkeleton(classType, flipX, batch);
    if (hero) raiseBanner(*hero);
    return hero;
}

void UnitSkeletonFactory::raiseBanner(Skeleton& hero) const {
    Bone* banner = hero.findBone("banner");
    if (!banner) return;
    banner->setActive(true);
    // `Timeline::update` passes over a disabled bone, so without this no animation would move the
    // banner.
    banner->setEnable(true);
    banner->setAttachIndex(0);
}

void UnitSkeletonFactory::initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType, int suit) const {
    skeleton.resetSkin();
    for (const EquipLooksConfig* look : BattleConfigs::sharedConfigs()->getHeroSuitEquips(heroType, suit))
        bindEquip(skeleton, *look);
}

void UnitSkeletonFactory::initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType,
                                               const std::vector<int>& equipmentIds) const {
    skeleton.resetSkin();
    Slots filledSlots;
    for (const int id : equipmentIds) {
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(id);
        // An id without a look fills no slot, so `fixNakedSkeleton` still covers the place it
        // leaves.
        if (!look) continue;
        bindEquip(skeleton, *look);
        filledSlots.insert(look->slot);
    }
    fixNakedSkeleton(skeleton, heroType, filledSlots);
}

void UnitSkeletonFactory::initiateHeroSkeleton(Skeleton& skeleton, GlobalType* heroType,
                                               const std::vector<int>& equipmentIds, int lookId) const {
    skeleton.resetSkin();
    const EquipLooksConfig* preferred = BattleConfigs::sharedConfigs()->getEquipLookConfig(lookId);
    // The skin is already reset here: an unknown `lookId` leaves the hero without even the basic
    // looks.
    if (!preferred) return;
    Slots filledSlots;
    for (const int id : equipmentIds) {
        const EquipLooksConfig* look = BattleConfigs::sharedConfigs()->getEquipLookConfig(id);
        if (!look || look->slot == &HeroItemUIType::el_decorate) continue;
        bindEquip(skeleton, look->slot == preferred->slot ? *preferred : *look);
        filledSlots.insert(look->slot);
    }
    // The insertion succeeds only if nothing worn had this slot; otherwise the loop has bound the
    // preferred look already. It also lets a decoration through if `lookId` itself names one,
    // since the loop skips those that are worn.
    if (filledSlots.insert(preferred->slot).second) bindEquip(skeleton, *preferred);
    fixNakedSkeleton(skeleton, heroType, filledSlots);
}

void UnitSkeletonFactory::fixNakedSkeleton(Skeleton& skeleton, GlobalType* heroType,
                                           const Slots& filledSlots) const {
    for (const EquipLooksConfig* look : BattleConfigs::sharedConfigs()->getHeroSuitEquips(heroType, 0)) {
        // A missing decoration leaves nothing bare, so the one of suit 0 is not put on uninvited.
        if (!filledSlots.contains(look->slot) && look->slot != &HeroItemUIType::el_decorate) {
            bindEquip(skeleton, *look);
        }
    }
}

void UnitSkeletonFactory::bindEquip(Skeleton& skeleton, const EquipLooksConfig& look) const {
    // Either part may be null: a look can show a skin, hide one, do both or neither.
    if (look.showSkin) look.showSkin->attach(skeleton);
    if (look.hideSkin) look.hideSkin->detach(skeleton);
}
