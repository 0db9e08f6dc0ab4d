#include "Classes/utils/EntityManager.h"

#include <utility>

class EntityManager::Busy {
public:
    explicit Busy(EntityManager& manager) : m_manager(manager) { ++manager.m_busy; }
    ~Busy() {
        if (--m_manager.m_busy > 0) return;
        const auto doomed = std::exchange(m_manager.m_doomed, {});
    }

private:
    EntityManager& m_manager;
};

EntityManager::EntityManager(int activeCapacity, int recycleCapacity)
    : m_active(activeCapacity), m_recycleCapacity(recycleCapacity) {}

EntityManager::~EntityManager() {
    for (Entity* entity : m_active)
        destroyLater(entity);
    for (const auto& [id, waiting] : m_recycled) {
        for (Entity* entity : waiting)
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
    for (int i = 0; i < m_active.getCount(); ++i) {
        Entity* entity = m_active[i];
        if (entity->isFinished()) {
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
    CompactArray<Entity>& waiting = m_recycled[entity->id];
    if (waiting.getCapacity() == 0) waiting.setCapacity(kUnfetchedCapacity);
    if (!waiting.add(entity)) destroyLater(entity);
}

Entity* EntityManager::fetch(int id) {
    const auto [found, isNew] = m_recycled.try_emplace(id);
    CompactArray<Entity>& waiting = found->second;
    if (isNew) waiting.setCapacity(m_recycleCapacity);
    Entity* entity = waiting.getFirst();
    if (entity) waiting.remove(entity);
    return entity;
}

void EntityManager::fetchActiveEntity(int id, std::vector<Entity*>& out) const {
    for (Entity* entity : m_active) {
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
    if (auto taken = m_recycled.extract(id)) clearArray(taken.mapped());
}

void EntityManager::clear() {
    const Busy busy(*this);
    clearArray(m_active);
    for (auto& [id, waiting] : std::exchange(m_recycled, {}))
        clearArray(waiting);
}
