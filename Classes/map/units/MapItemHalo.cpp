/*
 * Loops a ring skeleton whose animation depends on `other`, and whose two bones take attachment 0
 * for a friend, else 1.
 */
#include "Classes/map/units/MapItemHalo.h"

#include "assets/catalogue.h"
#include "skeleton/SkeletonFactory.h"

bool MapItemHalo::init(bool friendly, bool other) {
    m_ring.show(*this, spine_map_unithalo);
    m_ring.play(other ? SkeletonFactory::kOtherPlayerAni : SkeletonFactory::kStandAni, MapFigure::kLoop);
    for (const char* bone : {"bone1", "bone2"})
        m_ring.showAttachment(bone, friendly ? 0 : 1);
    return true;
}
