/*
 * Sizes a scene to the director's window and anchors it in the middle.
 */
#include "engine/stage/Scene.h"

#include "engine/stage/Director.h"

namespace engine {

Scene::Scene() {
    setAnchorPoint({0.5f, 0.5f});
    setAnchorCounted(false);
    Node::setContentSize(Director::shared().getWindowSize());
}

}  // namespace engine
