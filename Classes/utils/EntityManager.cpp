/*
 * Updates the active entities, moves finished ones into a queue for their id, and hands them out
 * again from there. An entity for which a list or queue has no room is destroyed instead. Updating
 * and clearing can call back into the manager, so they hold a Busy while they run, and m_doomed is
 * emptied only when the outermost one ends.
 */
#include "Classes/utils/EntityManager.h"

#include <utility>

class EntityManager::Busy {
public:
    explicit Busy(EntityManager& manager) : m_manager(manager) { ++manager.m_busy; }
    ~Busy() {
        if (--m_manager.m_busy > 0) return;
        // The member is emptied before its old content is destroyed at the end of this block, so
        // destructors that reach the manager find it empty.
        const auto doomed = std::exchange(m_manager.m_doomed, {});
    }

private:
    EntityManager& m_manager;
};

bool EntityManager::Queue::add(Entity* entity) {
    // Also catches a queue of capacity 0, before the remainder below would divide by it.
    if (m_count == m_slots.size()) return false;
    // The slots form a ring. With 4 slots, the first item at 3 and 2 items waiting, the new one
    // goes to (3 + 2) % 4 = 1.
    m_slots[(m_first + m_count++) % m_slots.size()] = entity;
    return true;
}

Entity* EntityManager::Queue::take() {
    if (m_count == 0) return nullptr;
    --m_count;
    Entity* entity = m_slots[m_first];
    m_first = (m_first + 1) % m_slots.size();
    return entity;
}

EntityManager::EntityManager(int activeCapacity, int recycleCapacity)
    : m_active(activeCapacity), m_recycleCapacity(recycleCapacity) {}

EntityManager::~EntityManager() {
    // Unlike clear, this does not call finish on the entities that are still active.
    for (Entity* entity : m_active)
        destroyLater(entity);
    for (auto& [id, waiting] : m_recycled) {
        while (Entity* entity = waiting.take())
            destroyLater(entity);
    }
}

void EntityManager::addEntityToActive(Entity* entity) {
    if (!entity || m_active.add(entity)) return;
    // It has never run, so only its listener has to know; `finish` of its class might start others.
    entity->Entity::finish();
    destroyLater(entity);
}

void EntityManager::updateEntities(float dt) {
    const Busy busy(*this);
    // The count is read anew each time, so entities added by an update still get their turn in the
    // same call.
    for (int i = 0; i < m_active.getCount(); ++i) {
        Entity* entity = m_active[i];
        if (entity->isFinished()) {
            // The slot is only emptied, which keeps the other indices valid until compact closes
            // the gaps after the loop. An entity that finishes during its own update is moved in
            // the next call.
            m_active.vacate(i);
            recycleEntity(entity);
        } else {
            entity->update(dt);
        }
    }
    m_active.compact();
}

void EntityManager::recycleEntity(Entity* entity) {
    // Kinds that nobody has fetched yet have no limit of their own.
    constexpr int kUnfetchedCapacity = 1000;
    Queue& waiting = m_recycled.try_emplace(entity->id, kUnfetchedCapacity).first->second;
    if (!waiting.add(entity)) destroyLater(entity);
}

Entity* EntityManager::fetch(int id) {
    // Asking for an id creates its queue and so fixes its limit, even if nothing waits there and
    // null is returned. A queue that exists keeps the capacity it has.
    return m_recycled.try_emplace(id, m_recycleCapacity).first->second.take();
}

void EntityManager::fetchActiveEntity(int id, std::vector<Entity*>& out) const {
    for (Entity* entity : m_active) {
        // Slots can be null here when this is called from an entity's update.
        if (entity && entity->id == id) out.push_back(entity);
    }
}

void EntityManager::clearArray(CompactArray<Entity>& array) {
    const Busy busy(*this);
    // All are finished before the first one goes: they may listen to each other. Finishing may add more.
    for (int i = 0; i < array.getCount(); ++i) {
        if (array[i] && !array[i]->isFinished()) array[i]->finish();
    }
    for (Entity* entity : array) {
        if (entity) destroyLater(entity);
    }
    array.clear();
}

void EntityManager::clearArrayByID(int id) {
    const Busy busy(*this);
    // The queue leaves the map first, so an entity recycled under this id in the meantime goes
    // into a new queue and not into the one being emptied.
    auto waiting = m_recycled.extract(id);
    while (Entity* entity = waiting ? waiting.mapped().take() : nullptr)
        destroyLater(entity);
}

void EntityManager::clear() {
    const Busy busy(*this);
    clearArray(m_active);
    // Starts from the beginning each time, because every call removes the entry it is given and
    // would invalidate an iterator to it.
    while (!m_recycled.empty())
        clearArrayByID(m_recycled.begin()->first);
}
