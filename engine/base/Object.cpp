/*
 * Counts references, clears weak ones and keeps an autorelease pool per thread. The last `release`
 * first nulls the anchor and then calls `destroy`, so watchers see null even while a deletion
 * waits for the main thread. The scopes of a thread share one list, and the innermost owns the
 * stretch from its start to the end.
 */
#include "engine/base/Object.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"

#include <vector>

namespace engine {
namespace {

struct Pool {
    std::vector<Object*> objects;
    std::size_t scopeStart = 0;
    int scopes = 0;
};

Pool& pool() {
    thread_local Pool ofThread;
    return ofThread;
}

}  // namespace

Object::~Object() {
    // Needed here too, for an object that is deleted without `release` or first watched in a
    // derived destructor.
    forget();
    WeakAnchor* anchor = m_anchor.load(std::memory_order_acquire);
    if (anchor && anchor->holders.fetch_sub(1, std::memory_order_acq_rel) == 1) delete anchor;
}

void Object::release() {
    if (m_count.fetch_sub(1, std::memory_order_acq_rel) != 1) return;
    forget();
    destroy();
}

void Object::autorelease() {
    Pool& ours = pool();
    if (ours.scopes == 0 && !MainQueue::isMainThread()) {
        Log::assertion("autorelease on a thread without an AutoreleaseScope", __FILE__, __func__, __LINE__);
    }
    ours.objects.push_back(this);
}

WeakAnchor* Object::watch() {
    WeakAnchor* anchor = m_anchor.load(std::memory_order_acquire);
    if (!anchor) {
        // The object itself is the first holder, so that the anchor lives as long as it does.
        auto* fresh = new WeakAnchor{this, 1};
        // When two threads watch at once, the loser finds the winner's anchor in `anchor` and
        // drops its own.
        if (m_anchor.compare_exchange_strong(anchor, fresh, std::memory_order_acq_rel)) {
            anchor = fresh;
        } else {
            delete fresh;
        }
    }
    anchor->holders.fetch_add(1, std::memory_order_relaxed);
    return anchor;
}

void Object::forget() {
    if (WeakAnchor* anchor = m_anchor.load(std::memory_order_acquire)) {
        anchor->object.store(nullptr, std::memory_order_release);
    }
}

AutoreleaseScope::AutoreleaseScope() : m_outer(pool().scopeStart) {
    pool().scopeStart = pool().objects.size();
    ++pool().scopes;
}

AutoreleaseScope::~AutoreleaseScope() {
    // Comes before the start moves back, or the outer scope's objects would go too: with 3 of
    // those, only index 3 and up are released.
    drain();
    pool().scopeStart = m_outer;
    --pool().scopes;
}

void AutoreleaseScope::drain() {
    Pool& ours = pool();
    // By index: a destructor may hand further objects to the pool.
    for (std::size_t i = ours.scopeStart; i < ours.objects.size(); ++i)
        ours.objects[i]->release();
    ours.objects.resize(ours.scopeStart);
}

}  // namespace engine
