#pragma once

#include "Classes/utils/CompactArray.h"
#include "Classes/utils/Entity.h"

#include <map>
#include <memory>
#include <vector>

/// Runs entities frame by frame and keeps the finished ones, by id, to be used again:
///
///     auto* arrow = fetchEntity<Arrow>(Arrow::kThrownID);
///     if (!arrow) arrow = new Arrow;
///     arrow->aim(target);
///     arrow->start();
///     addEntityToActive(arrow);
///
/// Owns every entity it is given. Entities may add and finish others and clear the pool from inside their
/// own code: what has to go is destroyed when the pool is done with it. Main thread only.
class EntityManager {
public:
    /// Entities beyond the capacities are not kept: `active` run at once, `recycle` of one id wait.
    EntityManager(int activeCapacity, int recycleCapacity);
    EntityManager(const EntityManager&) = delete;
    EntityManager& operator=(const EntityManager&) = delete;
    /// Destroys what is left without telling anybody; `clear` before if listeners are still there.
    virtual ~EntityManager();

    /// The one of this id that has waited longest, or null: then make a new one. All entities of an id must
    /// be of the same class.
    template <class T>
    [[nodiscard]] T* fetchEntity(int id) {
        return static_cast<T*>(fetch(id));
    }

    /// Runs the entity from now on. When there is no room, it is destroyed after the next frame.
    virtual void addEntityToActive(Entity* entity);
    /// One frame. Entities added meanwhile run in it too; one that finishes is put aside in the next.
    virtual void updateEntities(float dt);
    /// Keeps a finished entity for its next use.
    virtual void recycleEntity(Entity* entity);

    /// Appends the running entities of an id.
    void fetchActiveEntity(int id, std::vector<Entity*>& out) const;
    [[nodiscard]] bool isAnyEntityActive() const { return m_active.getCount() > 0; }

    /// Finishes and destroys all entities of the array.
    void clearArray(CompactArray<Entity>& array);
    /// Destroys the waiting entities of an id.
    void clearArrayByID(int id);
    /// Destroys everything.
    void clear();

protected:
    /// Destroys it after the frame, or after the next one; for those who recycle in their own way too.
    void destroyLater(Entity* entity) { m_doomed.emplace_back(entity); }

    CompactArray<Entity> m_active;

private:
    /// While one exists, entities may be running and none is destroyed.
    class Busy;

    /// Finished entities of one id. Never allocates once it is made.
    class Queue {
    public:
        explicit Queue(int capacity) : m_slots(capacity) {}
        /// False when it is full.
        bool add(Entity* entity);
        /// The one that has waited longest, or null.
        Entity* take();

    private:
        std::vector<Entity*> m_slots;  ///< a ring
        std::size_t m_first = 0;
        std::size_t m_count = 0;
    };

    Entity* fetch(int id);

    std::map<int, Queue> m_recycled;
    int m_recycleCapacity;
    std::vector<std::unique_ptr<Entity>> m_doomed;
    int m_busy = 0;
};
