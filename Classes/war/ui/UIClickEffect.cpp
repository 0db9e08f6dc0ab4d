/*
 * Plays a one-shot flash over a node: the constructor hangs the hidden skeleton on it, showEffect
 * reveals and starts it, and update, which needs calling every frame, hides it again once the
 * animation has ended.
 */
#include "Classes/war/ui/UIClickEffect.h"

#include "assets/catalogue.h"
#include "Classes/utils/ViewUtil.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr int kAboveAll = 2000;

}  // namespace

UIClickEffect::UIClickEffect(engine::Node* node)
    : m_flash(SkeletonFactory::sharedManager()->createSkeleton(spine_ui_button_click, false, true, true)) {
    m_flash->setPosition(pointInSize(node->getContentSize(), 0.5f, 0.5f));
    m_flash->setVisible(false);
    node->addChild(m_flash.get(), kAboveAll);
}

void UIClickEffect::showEffect() {
    m_flash->setVisible(true);
    m_flash.play(SkeletonFactory::kDefaultAni);
}

void UIClickEffect::update(float dt) {
    if (m_flash->isVisible() && !m_flash.update(dt)) m_flash->setVisible(false);
}
