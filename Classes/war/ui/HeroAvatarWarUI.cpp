/*
 * Pops the hero's head up or shrinks it away, and holds back its frames meanwhile. `fade` clears
 * `m_current`, without which `update` passes nothing on; the end of the pop-up starts the normal
 * animation.
 */
#include "Classes/war/ui/HeroAvatarWarUI.h"

#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "skeleton/Skeleton.h"

using engine::make;

namespace {

constexpr float kHeadScale = 0.68f;  // all of it fits into the round window
constexpr float kScaleTime = 0.1f;
constexpr float kFadeTime = 0.2f;

}  // namespace

bool HeroAvatarWarUI::init(GlobalType* heroType, int face) {
    setSkeletonScale(kHeadScale);
    setHeroType(heroType, face);
    return true;
}

void HeroAvatarWarUI::fade(bool in) {
    m_current = nullptr;
    if (!m_skeleton) return;
    // A pop-up still running would otherwise go on scaling against the new actions and start the
    // animation after all.
    m_skeleton->stopAllActions();
    if (in) {
        m_skeleton->setScale(0.1f);
        // Runs beside the fade: the animation starts after 0.1 s, when the head is half faded in.
        m_skeleton->runAction(make<engine::Sequence>(make<engine::ScaleTo>(kScaleTime, getSkeletonScale()),
                                                     make<engine::Call>(this, &HeroAvatarWarUI::onFadedIn)));
        m_skeleton->runAction(make<engine::FadeIn>(kFadeTime));
    } else {
        // Swells, then shrinks to nothing; the two steps of 0.1 s last as long as the fade.
        m_skeleton->runAction(make<engine::Sequence>(make<engine::ScaleTo>(kScaleTime, 1.2f),
                                                     make<engine::ScaleTo>(kScaleTime, 0.0f)));
        m_skeleton->runAction(make<engine::FadeOut>(kFadeTime));
    }
}

void HeroAvatarWarUI::update(float seconds) {
    if (m_current) HeroAvatarUI::update(seconds);
}
