/*
 * Makes a figure from the skeleton of its class, scaled for its unit type, and changes its looks
 * and the way it faces.
 */
#include "Classes/camp/figures/CampUnit.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

engine::Ref<CampUnit> CampUnit::create(ClassType* type) {
    if (!type) return nullptr;
    Skeleton* skeleton = SkeletonFactory::sharedManager()->createSkeletonByType(type, true, nullptr);
    if (!skeleton) return nullptr;
    skeleton->setScale(RenderUnitHelper::getSkeletonScale(type->toUnitType()));
    return engine::Ref<CampUnit>::adopt(new CampUnit(type, skeleton));
}

void CampUnit::dress(const std::vector<int>& equipmentIds) {
    // `m_looks` holds no value at first, so the first call dresses a hero even with an empty list.
    // Later calls with an unchanged list do no work.
    if (!m_type->isHero() || m_looks == equipmentIds) return;
    m_looks = equipmentIds;
    UnitSkeletonFactory::sharedManager()->initiateHeroSkeleton(*getSkeleton(), m_type->toUnitType(),
                                                               equipmentIds);
}

void CampUnit::updateOrientation(bool left) {
    if (left == getOrieLeft()) return;
    // A skeleton that is not flipped looks to the left, so the flag is the opposite of `left`;
    // `getOrieLeft` reads it back the same way.
    getSkeleton()->setFlipX(!left);
    getSkeleton()->updateTransform();
}

bool CampUnit::getOrieLeft() const {
    return !getSkeleton()->getFlipX();
}
