/*
 * Empties a portrait and stacks small stars down its left edge, as many as the last digit of a
 * normal unit's id says.
 */
#include "Classes/ui/markRank.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

void markRank(engine::Node& portrait, const ClassType* type) {
    constexpr float kStarSize = 22;
    portrait.removeAllChildren();
    portrait.setCascadeOpacity(true);
    // An id ending in 2 gives two stars; null or a type that is not a normal unit gives none.
    const int stars = type && type->isNormalUnit() ? type->id % 10 : 0;
    for (int i = 0; i < stars; ++i) {
        engine::Sprite* star = ResourceDataHelper::createSpirte(image_star);
        star->setScale(kStarSize / static_cast<float>(image_star.w));
        star->setPosition(
            {kStarSize / 2, portrait.getContentSize().height - kStarSize * (static_cast<float>(i) + 0.7f)});
        portrait.addChild(star);
    }
}
