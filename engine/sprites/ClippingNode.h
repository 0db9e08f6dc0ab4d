#pragma once

#include "engine/stage/Node.h"

namespace engine {

/// Shows its children only within the shape of another node. May lie within another clipping node.
class ClippingNode : public Node {
public:
    /// `stencil` lies in this node's space and is held, but is no child and not itself shown. Null clips
    /// nothing.
    bool init(Node* stencil = nullptr, float alphaThreshold = 1);

    void setStencil(Node* stencil) { m_stencil = stencil; }
    /// 1 takes the whole quads of the stencil, anything less only pixels whose alpha (0 to 1) is above it.
    void setAlphaThreshold(float threshold) { m_alphaThreshold = threshold; }

    void visit(Renderer& renderer) override;

private:
    Ref<Node> m_stencil;
    float m_alphaThreshold = 1;
};

}  // namespace engine
