/*
 * Holds both scenes of a change until `finish` asks the director for the incoming one.
 */
#include "engine/stage/TransitionScene.h"

#include "engine/stage/Director.h"

namespace engine {

bool TransitionScene::init(Scene* incoming) {
    m_incoming = incoming;
    m_outgoing = Director::shared().getRunningScene();
    return incoming != nullptr;
}

void TransitionScene::finish() {
    Director::shared().replace(m_incoming);
}

}  // namespace engine
