/*
 * Holds one skeleton with its animation players and tracks which of them is running. `show` must
 * come first, since the other methods reach through the skeleton; `play` then picks a player, and
 * the owner's `advance` moves it on.
 */
#include "Classes/map/units/MapFigure.h"

#include "Classes/map/MapHelper.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

MapFigure::MapFigure() = default;
MapFigure::~MapFigure() = default;

void MapFigure::show(engine::Node& parent, const ResourceData& skeleton, engine::Point place, int z) {
    show(parent, SkeletonFactory::sharedManager()->createSkeleton(skeleton, false, true, true), place, z);
}

void MapFigure::show(engine::Node& parent, Skeleton* skeleton, engine::Point place, int z) {
    if (m_skeleton) m_skeleton->removeFromParent();
    // The players belong to the skeleton just removed, so none may outlive it here.
    m_players.clear();
    m_player = nullptr;
    // An empty skeleton stands in for a missing one, so that callers need no null check.
    m_skeleton = skeleton ? skeleton : new Skeleton(nullptr);
    m_skeleton->setPosition(place);
    parent.addChild(m_skeleton, z);
}

void MapFigure::showUnit(engine::Node& parent, Skeleton* skeleton, const ClassType& type, engine::Point place,
                         int z) {
    show(parent, skeleton, place, z);
    m_skeleton->setScale(MapHelper::getMapSkeletonScale(type));
    play(SkeletonFactory::kStandAni, kLoop);
}

void MapFigure::showAttachment(const std::string& bone, int index) {
    if (Bone* found = m_skeleton->findBone(bone)) found->setAttachIndex(index);
}

void MapFigure::face(bool left) {
    // Flipped means facing right, so a flip equal to `left` is the wrong way round.
    if (m_skeleton->getFlipX() == left) m_skeleton->setFlipX(!left);
}

bool MapFigure::play(const std::string& animation, Play how) {
    AnimationPlayer*& player = m_players[animation];
    if (!player) player = m_skeleton->createAnimationPlayer(animation, false);
    // Set even when null: a missing animation ends the one before instead of letting it run on.
    m_player = player;
    if (!player) return false;
    player->setLoop(how == kLoop);
    player->setReversePlay(how == kBackwards);
    player->reset(false);
    player->play();
    player->update(0);  // for what is seen before its first update
    return true;
}

void MapFigure::skipToEnd() {
    if (m_player) m_player->update(m_player->getDuration());
}

bool MapFigure::advance(float seconds) {
    return m_player && m_player->update(seconds);
}

float MapFigure::getPercent() const {
    // Nothing playing counts as finished, so whoever waits for a share of an animation is not held
    // up.
    return m_player ? m_player->getPercent() : 1;
}
