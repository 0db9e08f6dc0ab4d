/*
 * Works out where on the screen a node lies, and finds the layer to hear its touches by climbing
 * from the node through its parents.
 */
#include "guidance/GuideTarget.h"

#include "engine/stage/Layer.h"

engine::Rect worldRectOf(const engine::Node& node) {
    return node.nodeToWorld().apply(engine::Rect({}, node.getContentSize()));
}

engine::Layer* touchLayerOf(engine::Node& node) {
    for (engine::Node* above = &node; above; above = above->getParent()) {
        auto* layer = dynamic_cast<engine::Layer*>(above);
        if (layer && (above == &node || layer->isTouchEnabled())) return layer;
    }
    return nullptr;
}
