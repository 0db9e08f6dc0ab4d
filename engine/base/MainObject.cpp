/*
 * Deletes at once on the main thread, else through the main queue; `release` has cleared the weak
 * references by then.
 */
#include "engine/base/MainObject.h"

#include "engine/base/MainQueue.h"

namespace engine {

void MainObject::destroy() {
    if (MainQueue::isMainThread()) {
        delete this;
    } else {
        MainQueue::post([this] { delete this; });
    }
}

}  // namespace engine
