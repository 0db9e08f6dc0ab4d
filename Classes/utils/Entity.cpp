/*
 * Marks the entity as finished and detaches its listener before telling it, so that a listener
 * that calls finish again is not told twice.
 */
#include "Classes/utils/Entity.h"

#include <utility>

Entity::~Entity() = default;

void Entity::finish() {
    finished = true;
    if (EntityListener* told = std::exchange(listener, nullptr)) told->onTargetFinish();
}
