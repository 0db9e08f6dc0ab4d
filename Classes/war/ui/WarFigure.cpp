/*
 * Plays named animations on one skeleton and takes that skeleton out of the scene when the figure
 * is destroyed. `play` picks the current player, which `stop`, `update` and `isPlaying` then work
 * on. Players are made on first use and kept by name.
 */
#include "Classes/war/ui/WarFigure.h"

#include "skeleton/AnimationPlayer.h"
#include "skeleton/SkeletonFactory.h"

// Null is replaced by an empty skeleton, so the other methods need no check.
WarFigure::WarFigure(Skeleton* skeleton) : m_skeleton(skeleton ? skeleton : new Skeleton(nullptr)) {}

WarFigure::WarFigure(const ResourceData& resource, bool flipX)
    : WarFigure(SkeletonFactory::sharedManager()->createSkeleton(resource, flipX, false, true)) {}

WarFigure::~WarFigure() {
    m_skeleton->removeFromParent();
}

bool WarFigure::has(std::string_view animation) const {
    return m_skeleton->getData().animations.contains(std::string(animation));
}

AnimationPlayer* WarFigure::getPlayer(std::string_view animation) {
    for (const auto& [name, player] : m_players) {
        if (name == animation) return player;
    }
    const std::string name(animation);
    // A null player is kept too, so a missing animation is not asked for again.
    return m_players.emplace_back(name, m_skeleton->createAnimationPlayer(name, false)).second;
}

void WarFigure::play(std::string_view animation, Repeat repeat, From from) {
    m_player = getPlayer(animation);
    // Set before the null check, so `shows` is true even for an animation without a player.
    m_animation = animation;
    if (!m_player) return;
    m_player->setLoop(repeat == kLoop);
    m_player->reset(from == kAnywhere);
    m_player->play();
}

void WarFigure::stop() {
    if (m_player) m_player->stop();
}

bool WarFigure::update(float dt) {
    return m_player && m_player->update(dt);
}

bool WarFigure::isPlaying() const {
    return m_player && m_player->isPlaying();
}

void WarFigure::setAttachment(std::size_t bone, int picture) {
    if (bone < m_skeleton->getBones().size()) m_skeleton->getBones()[bone].setAttachIndex(picture);
}

Bone* WarFigure::enableBone(const std::string& name, bool enable) {
    Bone* bone = m_skeleton->findBone(name);
    if (bone) bone->setEnable(enable);
    return bone;
}
