/*
 * Shows a hero's animated bust inside a masked window and keeps it idling. Hero and window may be
 * set in either order: each setter calls showSkeleton, which joins the two as soon as both exist.
 * In every frame update advances the running animation and has the next one chosen by chance when
 * it has ended.
 */
#include "Classes/ui/HeroAvatarUI.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/HeroFaceConfig.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/ClippingNode.h"
#include "engine/sprites/Sprite.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr std::array kAnimations{"stand_1", "stand_2", "stand_3"};
constexpr float kMaskThreshold = 0.05f;

}  // namespace

HeroAvatarUI::HeroAvatarUI() = default;
HeroAvatarUI::~HeroAvatarUI() = default;

void HeroAvatarUI::setHeroType(GlobalType* heroType, int face, bool looksLeft) {
    if (m_skeleton) m_skeleton->removeFromParent();
    m_current = nullptr;
    m_players = {};
    m_heroType = heroType;
    // Forgetting the face makes updateAvatarIndex dress the new skeleton even if the face number
    // is unchanged.
    m_face.reset();
    m_skeleton = SkeletonFactory::sharedManager()->createAvatarSkeleton(heroType, looksLeft);
    if (!m_skeleton) return;

    m_skeleton->setScale(m_skeletonScale);
    showSkeleton();
    updateAvatarIndex(face);
    for (std::size_t i = 0; i < m_players.size(); ++i)
        m_players[i] = m_skeleton->createAnimationPlayer(kAnimations[i], false);
    showNormalAnimation(0);
}

void HeroAvatarUI::updateAvatarIndex(int face) {
    // The face is remembered only while there is a skeleton; the same number again returns before
    // the skin is touched.
    if (!m_skeleton || std::exchange(m_face, face) == face) return;
    m_skeleton->resetSkin();
    const HeroFaceConfig* config = BattleConfigs::sharedConfigs()->getHeroFaceConfig(m_heroType, face);
    if (!config) return;
    if (config->showSkin) config->showSkin->attach(*m_skeleton);
    if (config->hideSkin) config->hideSkin->detach(*m_skeleton);
}

void HeroAvatarUI::setLayout(engine::Node* widget, const ImageData& mask) {
    if (m_window) m_window->removeFromParent();
    m_window = engine::make<engine::ClippingNode>(ResourceDataHelper::createSpirte(mask), kMaskThreshold);
    m_window->setCascadeOpacity(true);
    m_window->addChild(ResourceDataHelper::createSpirte(image_ui_hero_head_floorboard));
    // showSkeleton reads this, so it is set first: a mask 100 high gives -50, measured from the
    // window's centre.
    m_floor = -static_cast<float>(mask.h) / 2;
    showSkeleton();
    m_window->setPosition({widget->getContentSize().width / 2, widget->getContentSize().height / 2});
    widget->addChild(m_window);
}

void HeroAvatarUI::showSkeleton() {
    if (!m_skeleton || !m_window) return;
    m_skeleton->removeFromParent(false);
    m_skeleton->setPositionY(m_floor);
    m_window->addChild(m_skeleton);
}

void HeroAvatarUI::setSkeletonScale(float scale) {
    m_skeletonScale = scale;
    if (m_skeleton) m_skeleton->setScale(scale);
}

void HeroAvatarUI::showNormalAnimation(int index) {
    if (index < 0 || index >= std::ssize(m_players)) return;
    m_current = m_players[static_cast<std::size_t>(index)];
    if (!m_current) return;
    m_current->reset(false);
    m_current->play();
}

void HeroAvatarUI::displayNextAnimation() {
    // Two throws: with even odds over the range, index 0 comes at 0.8 * 0.8 = 64%, index 1 at 16%
    // and index 2 at 20%.
    const bool calm = randomFloat(0, 1) < 0.8f;
    const bool stirs = randomFloat(0, 1) < 0.2f;
    showNormalAnimation(calm ? (stirs ? 1 : 0) : 2);
}

void HeroAvatarUI::update(float seconds) {
    // With no animation running it tries anew at each call, which has no effect as long as there
    // are no players.
    if (!m_current || !m_current->update(seconds)) displayNextAnimation();
}
