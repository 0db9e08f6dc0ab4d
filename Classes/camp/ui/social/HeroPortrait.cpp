/*
 * Puts an animated hero's head into a frame, in one of two sizes. The format picks frame, clip and
 * scale together, and the node takes its size from the frame.
 */
#include "Classes/camp/ui/social/HeroPortrait.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/HeroAvatarUI.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/Sprite.h"

HeroPortrait::HeroPortrait() = default;
HeroPortrait::~HeroPortrait() = default;

bool HeroPortrait::init(const ClassType* hero, int face, Format format) {
    const bool isLarge = format == kLarge;
    engine::Sprite* frame =
        UIHelper::createSprite(isLarge ? image_ui_heroframe_showalone : image_ui_heroframe);
    setContentSize(frame->getContentSize());
    UIHelper::addNodeToCenter(this, frame, 1);

    m_avatar = HeroAvatarUI::create();
    m_avatar->setSkeletonScale(isLarge ? 0.85f : 0.75f);
    // Without a hero the avatar gets a null unit type, and the frame is still there.
    m_avatar->setHeroType(hero ? hero->toUnitType() : nullptr, face, true);
    m_avatar->setLayout(this, isLarge ? image_ui_heroframe_showalone_clip : image_ui_heroframe_clip);
    // Needed for the animation: update() passes the time on to the avatar.
    scheduleUpdate();
    return true;
}

void HeroPortrait::setFace(int face) {
    m_avatar->updateAvatarIndex(face);
}

void HeroPortrait::update(float seconds) {
    m_avatar->update(seconds);
}
