/*
 * Puts a hero's head into a frame that is made once and gives the node its size; each call of
 * `setPlayerType` replaces the head.
 */
#include "Classes/ui/PlayerAvatar.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

namespace {

enum Depth { kFrame = 1, kHead = 2 };

constexpr float kHeadScale = 0.9f;

}  // namespace

bool PlayerAvatar::init() {
    engine::Sprite* frame = ResourceDataHelper::createSpirte(image_ui_commonframe_big);
    setContentSize(frame->getContentSize());
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    UIHelper::addNodeToCenter(this, frame, kFrame);
    return true;
}

void PlayerAvatar::setPlayerType(const GlobalType* heroType, int face, bool isAdmin) {
    // The field is null from here on, so that an early return leaves no pointer to the removed
    // head.
    removeChild(std::exchange(m_head, nullptr));
    const ImageData* head =
        isAdmin ? &image_ui_admin : ResourceDataHelper::getHeroHeadImageData(heroType, face);
    if (!head) return;
    // For an admin the hero type and the face play no part.
    m_head = ResourceDataHelper::createSpirte(*head);
    m_head->setScale(kHeadScale);
    UIHelper::addNodeToCenter(this, m_head, kHead);
}
