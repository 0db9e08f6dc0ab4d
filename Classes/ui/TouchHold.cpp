/*
 * Turns the dispatcher's single delivery flag off and on, while `m_holds` remembers whether this
 * object still has a hold to give back.
 */
#include "Classes/ui/TouchHold.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

void TouchHold::hold() {
    m_holds = true;
    engine::Director::shared().getTouchDispatcher().setDelivery(false);
}

void TouchHold::release() {
    // Clears the flag while reading it, so a second call, such as the destructor's after `onExit`,
    // does nothing.
    if (!std::exchange(m_holds, false)) return;
    engine::Director& director = engine::Director::shared();
    // A change of scene gives them back itself, when it ends.
    const engine::Scene* scene = director.getRunningScene();
    if (scene && scene->isTransition() && scene->isRunning()) return;
    director.getTouchDispatcher().setDelivery(true);
}
