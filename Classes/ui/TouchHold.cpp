#include "Classes/ui/TouchHold.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/TransitionScene.h"

void TouchHold::hold() {
    m_holds = true;
    engine::Director::shared().getTouchDispatcher().setDelivery(false);
}

void TouchHold::release() {
    if (!std::exchange(m_holds, false)) return;
    engine::Director& director = engine::Director::shared();
    // A change of scene gives them back itself, when it has ended.
    if (dynamic_cast<const engine::TransitionScene*>(director.getRunningScene())) return;
    director.getTouchDispatcher().setDelivery(true);
}
