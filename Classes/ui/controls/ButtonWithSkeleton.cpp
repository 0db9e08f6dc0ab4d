/*
 * Takes a button through its four states with one animation, played forward to fade in and
 * backward to fade out. A toAnima call starts a fade, and update settles it as enabled or disabled
 * once the player has finished.
 */
#include "Classes/ui/controls/ButtonWithSkeleton.h"

#include "assets/ImageData.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr std::size_t kIconBone = 3;

}  // namespace

ButtonWithSkeleton::ButtonWithSkeleton(const ResourceData& resource)
    : Skeleton(SkeletonFactory::sharedManager()->getSkeletonData(resource)) {
    setOwnDraw();
    activeAllBones(true);
    m_player = createAnimationPlayer(SkeletonFactory::kDefaultAni, false);
}

void ButtonWithSkeleton::play(State state) {
    m_state = state;
    // Without a player the state still changes, and the next update ends the fade at once.
    if (!m_player) return;
    m_player->setReversePlay(state == kFadeOut);
    m_player->reset(false);
    m_player->play();
}

void ButtonWithSkeleton::toAnima_FadeIn() {
    play(kFadeIn);
    setVisible(true);
}

void ButtonWithSkeleton::toAnima_FadeOut() {
    play(kFadeOut);
}

void ButtonWithSkeleton::toAnima_Enable() {
    m_state = kEnabled;
    setToBindPose();
    updateTransform();
    setVisible(true);
}

void ButtonWithSkeleton::toAnima_Disable() {
    m_state = kDisabled;
    setVisible(false);
}

void ButtonWithSkeleton::update(float seconds) {
    if (!isPlaying() || (m_player && m_player->update(seconds))) return;
    if (m_state == kFadeIn) {
        toAnima_Enable();
    } else {
        toAnima_Disable();
    }
}

void ButtonWithSkeleton::setImageData(const ImageData* image, bool blankFirst) {
    // Index 3 needs at least four bones; a skeleton with fewer is left as it is.
    if (getBones().size() <= kIconBone) return;
    Bone& icon = getBones()[kIconBone];
    if (blankFirst) icon.setAttachName("ui_button_pikeman_none");
    if (image) icon.setAttachName(image->name);
}

void ButtonWithSkeleton::activate() {
    // Keeps the button alive if its handler lets go of it.
    const engine::Ref<ButtonWithSkeleton> held = this;
    m_handler(this);
}
