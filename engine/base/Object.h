#pragma once

#include <atomic>
#include <concepts>
#include <cstddef>
#include <utility>

namespace engine {

class Object;

/// Tells whoever watches an object whether it is still there. Outlives the object while it is watched.
struct WeakAnchor {
    std::atomic<Object*> object;
    std::atomic<int> holders;
};

/// Base of everything that is shared by reference counting.
///
/// A new object has the count 1, which belongs to whoever made it. `make<T>()` gives that count to the
/// pool, so that an object nobody holds is gone at the end of the frame. Hold objects by `Ref<T>`.
/// The count may be changed on any thread.
class Object {
public:
    Object() = default;
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;
    virtual ~Object();

    void retain() { m_count.fetch_add(1, std::memory_order_relaxed); }
    void release();
    /// Releases the object once when the innermost pool of this thread is emptied.
    void autorelease();
    [[nodiscard]] int getReferenceCount() const { return m_count.load(std::memory_order_relaxed); }

    /// Called by the scheduler with the seconds that have passed.
    virtual void update(float /*seconds*/) {}

protected:
    /// Deletes the object after its last release. Those that may go on the main thread only override it.
    virtual void destroy() { delete this; }

private:
    template <class T>
    friend class WeakRef;
    WeakAnchor* watch();
    void forget();

    std::atomic<int> m_count{1};
    std::atomic<WeakAnchor*> m_anchor{nullptr};
};

/// Holds an object, or null.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : m_object(object) {
        if (m_object) m_object->retain();
    }
    Ref(const Ref& other) : Ref(other.m_object) {}
    Ref(Ref&& other) noexcept : m_object(std::exchange(other.m_object, nullptr)) {}
    template <std::derived_from<T> Other>
    Ref(const Ref<Other>& other) : Ref(static_cast<T*>(other.get())) {}
    ~Ref() {
        if (m_object) m_object->release();
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(m_object, other.m_object);
        return *this;
    }

    /// Takes over the count that a plain `new` has given.
    [[nodiscard]] static Ref adopt(T* object) {
        Ref held;
        held.m_object = object;
        return held;
    }

    [[nodiscard]] T* get() const { return m_object; }
    T* operator->() const { return m_object; }
    T& operator*() const { return *m_object; }
    operator T*() const { return m_object; }

private:
    T* m_object = nullptr;
};

/// Watches an object without holding it: null as soon as the object's destructor starts. Can be taken in
/// the object's constructor. For use on the thread that destroys the object, the main thread for nodes.
template <class T>
class WeakRef {
public:
    WeakRef() = default;
    WeakRef(std::nullptr_t) {}
    WeakRef(T* object) : m_object(object), m_anchor(object ? object->watch() : nullptr) {}
    WeakRef(const WeakRef& other) : m_object(other.m_object), m_anchor(other.m_anchor) {
        if (m_anchor) m_anchor->holders.fetch_add(1, std::memory_order_relaxed);
    }
    WeakRef(WeakRef&& other) noexcept
        : m_object(std::exchange(other.m_object, nullptr)),
          m_anchor(std::exchange(other.m_anchor, nullptr)) {}
    ~WeakRef() {
        if (m_anchor && m_anchor->holders.fetch_sub(1, std::memory_order_acq_rel) == 1) delete m_anchor;
    }
    WeakRef& operator=(WeakRef other) noexcept {
        std::swap(m_object, other.m_object);
        std::swap(m_anchor, other.m_anchor);
        return *this;
    }

    [[nodiscard]] T* get() const {
        return m_anchor && m_anchor->object.load(std::memory_order_acquire) ? m_object : nullptr;
    }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }
    friend bool operator==(const WeakRef& left, const T* right) { return left.get() == right; }

private:
    T* m_object = nullptr;
    WeakAnchor* m_anchor = nullptr;
};

/// Collects the autoreleased objects of this thread from here on, and releases them when it ends.
/// A thread other than the main one needs a scope on its stack; the main one has the frame's.
class AutoreleaseScope {
public:
    AutoreleaseScope();
    ~AutoreleaseScope();
    AutoreleaseScope(const AutoreleaseScope&) = delete;
    AutoreleaseScope& operator=(const AutoreleaseScope&) = delete;

    /// Releases what has been collected since the innermost scope of this thread began.
    static void drain();

private:
    std::size_t m_outer;
};

/// Makes an object, calls its `init` and gives it to the pool; null when `init` says false.
template <class T, class... Args>
T* make(Args&&... args) {
    T* object = new T;
    if (!object->init(std::forward<Args>(args)...)) {
        object->release();
        return nullptr;
    }
    object->autorelease();
    return object;
}

}  // namespace engine
