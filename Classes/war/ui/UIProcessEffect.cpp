/*
 * Shows a pause on a button as a shade that covers less as time goes by, then swaps it for a
 * looping glow. The caller reports progress through setPercent and time through update; the glow's
 * own visibility is the record of whether the pause is over.
 */
#include "Classes/war/ui/UIProcessEffect.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/ProgressTimer.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

enum Depth { kShade = 3, kGlow = 4 };
constexpr float kGlowOverhang = 1.1f;

}  // namespace

UIProcessEffect::UIProcessEffect(engine::Node* node, float shadeSize, float readySize)
    : m_shade(engine::make<engine::ProgressTimer>(UIHelper::createSprite(image_ui_recruit_blank))),
      m_glow(SkeletonFactory::sharedManager()->createSkeleton(spine_ui_itemready, false, true, true)) {
    m_shade->setPercentage(100);
    m_shade->setScale(shadeSize / static_cast<float>(image_ui_recruit_blank.w));
    UIHelper::addNodeToCenter(node, m_shade, kShade);

    m_glow->setScale(readySize * kGlowOverhang / static_cast<float>(image_ui_closebtn_board.w));
    m_glow->setPosition(pointInSize(node->getContentSize(), 0.5f, 0.5f));
    m_glow->setVisible(false);
    node->addChild(m_glow.get(), kGlow);
}

void UIProcessEffect::setPercent(float percent) {
    const bool isOver = percent >= 1;
    // At 0.25 the shade still covers 75 percent. The cap keeps a progress above 1 from giving a
    // negative percentage.
    m_shade->setPercentage((1 - std::min(percent, 1.0f)) * 100);
    m_shade->setVisible(!isOver);
    // Only a change of state gets through, so repeated calls at 1 do not restart the loop.
    if (isOver != m_glow->isVisible()) showEffect(isOver);
}

void UIProcessEffect::showEffect(bool on) {
    m_glow->setVisible(on);
    if (on) m_glow.play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
}

void UIProcessEffect::update(float dt) {
    if (m_glow->isVisible()) m_glow.update(dt);
}
