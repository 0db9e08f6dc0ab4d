/*
 * Rewrites the children's positions whenever its own position is set.
 */
#include "engine/stage/ParallaxNode.h"

namespace engine {

void ParallaxNode::add(Node* child, int z, Point ratio, Point offset) {
    addChild(child, z);
    if (!child || child->getParent() != this) return;
    m_followers.push_back({child, ratio, offset});
    place(m_followers.back());
}

void ParallaxNode::setPosition(Point position) {
    Node::setPosition(position);
    // Dead or reparented children must go before `place` uses their pointers.
    std::erase_if(m_followers, [this](const Follower& follower) {
        return !follower.node || follower.node->getParent() != this;
    });
    for (const Follower& follower : m_followers)
        place(follower);
}

void ParallaxNode::place(const Follower& follower) {
    const Point own = getPosition();
    // The child already moves along as a child, hence ratio - 1: with own x 100, ratio 0.25 and
    // offset 10, it gets -65 and appears at 35.
    follower.node->setPosition({follower.offset.x + (follower.ratio.x - 1) * own.x,
                                follower.offset.y + (follower.ratio.y - 1) * own.y});
}

}  // namespace engine
