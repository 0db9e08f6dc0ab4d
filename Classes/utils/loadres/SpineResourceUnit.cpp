/*
 * Creates the shared skeleton factory as a step of loading.
 */
#include "Classes/utils/loadres/SpineResourceUnit.h"

#include "assets/ResourceData.h"
#include "skeleton/SkeletonFactory.h"

bool SpineResourceUnit::init() {
    // Grows with the catalogue: 3 spine entries give 1 + 40 * 3 = 121.
    m_cost = 1 + 40 * static_cast<float>(ResourceData::resourceNumOfType("spine"));
    return true;
}

void SpineResourceUnit::read() {
    (void)SkeletonFactory::sharedManager();
}
