#include "Classes/ui/TouchHold.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"

void TouchHold::hold() {
    m_holds = true;
    engine::Director::shared().getTouchDispatcher().setDelivery(false);
}

void TouchHold::release() {
    if (std::exchange(m_holds, false)) engine::Director::shared().getTouchDispatcher().setDelivery(true);
}
