/*
 * Draws a node's children through a mask: the stencil is drawn first, then used while the node
 * itself is visited. The stencil is no child, so `visit` sets its transform by hand and restores
 * the outer one before `Node::visit`.
 */
#include "engine/sprites/ClippingNode.h"

#include "engine/draw/Renderer.h"

namespace engine {

bool ClippingNode::init(Node* stencil, float alphaThreshold) {
    m_stencil = stencil;
    m_alphaThreshold = alphaThreshold;
    return true;
}

void ClippingNode::visit(Renderer& renderer) {
    if (!isVisible()) return;
    if (!m_stencil) {
        Node::visit(renderer);
        return;
    }
    const Affine outer = renderer.getTransform();
    renderer.beginStencil(m_alphaThreshold);
    renderer.setTransform(Affine::concat(nodeToParent(), outer));
    m_stencil->visit(renderer);
    renderer.setTransform(outer);
    renderer.useStencil();
    Node::visit(renderer);
    renderer.endStencil();
}

}  // namespace engine
