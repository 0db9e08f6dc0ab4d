/*
 * Sets the camp's scroll position outright, without an animation, so that the building can be
 * touched at once.
 */
#include "driver/CampWalk.h"

#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "engine/stage/ParallaxNode.h"

#include <algorithm>

void scrollToBuilding(const std::string& target) {
    const CampLayer* camp = CampScene::current() ? CampScene::current()->getCampLayer() : nullptr;
    if (!camp || camp->existDialog()) return;
    for (const CampBuilding* building : camp->getCampForeground()->getTouchOrder()) {
        if (building->getWidgetLayout()->getName() != target) continue;
        // In a layer 960 wide, a building at 700 gives -220; one at 300 would give 180, which
        // becomes 0.
        const float x = camp->getContentSize().width / 2 - building->getTouchRect().midX();
        camp->getCCParallaxNode()->stopAllActions();
        camp->getCCParallaxNode()->setPosition({std::min(x, 0.0f), 0});
    }
}
