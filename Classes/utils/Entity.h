#pragma once

#include "Classes/utils/ObjectCounter.h"

/// Told once when an entity that it follows finishes.
class EntityListener {
public:
    virtual void onTargetFinish() = 0;

protected:
    ~EntityListener() = default;
};

/// Something short-lived of a battle (an effect, a projectile, an item to pick up) that is used again and
/// again instead of being destroyed. See `EntityManager`.
class Entity : public ObjectCounter<Entity, 1000> {
public:
    virtual ~Entity() = 0;

    /// Called every frame with the seconds that have passed, until it is finished.
    virtual void update(float /*dt*/) {}
    [[nodiscard]] virtual bool isFinished() const { return finished; }
    [[nodiscard]] virtual bool isRecycleAble() const { return true; }
    /// Makes a new or used entity run.
    virtual void start() { finished = false; }
    /// Ends it, and tells the listener, who is forgotten then.
    virtual void finish();

    EntityListener* listener = nullptr;  ///< not owned
    int id = -1;                         ///< names the kind: entities of one id can replace each other
    bool finished = false;
};
