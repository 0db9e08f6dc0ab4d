#pragma once

#include "engine/stage/Node.h"

#include <vector>

namespace engine {

/// A node whose children move at their own share of its speed, for landscapes with depth.
class ParallaxNode : public Node {
public:
    bool init() { return true; }

    /// Keeps the child at offset + ratio x this node's position, seen from this node's parent; a ratio of 1
    /// moves along, one of 0 stands still.
    void add(Node* child, int z, Point ratio, Point offset);

    void setPosition(Point position) override;

private:
    struct Follower {
        WeakRef<Node> node;
        Point ratio;
        Point offset;
    };
    void place(const Follower& follower);

    std::vector<Follower> m_followers;
};

}  // namespace engine
