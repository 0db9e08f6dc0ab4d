#pragma once

#include "engine/base/Object.h"

#include <cstddef>

namespace engine {

/// Points at whoever a control tells or asks, without owning it.
///
/// One that is an `Object` is held during each call, so that a dialog may close itself in there, and reads as
/// null once it is gone. Any other must take itself away before it goes.
///
///     if (m_delegate) m_delegate->tableCellTouched(this, cell);
template <class Interface>
class Delegate {
public:
    /// Holds the delegate for as long as it lives itself.
    struct Held {
        Interface* delegate;
        Ref<Object> object;
        Interface* operator->() const { return delegate; }
    };

    Delegate() = default;
    Delegate(std::nullptr_t) {}
    Delegate(Interface* delegate)
        : m_delegate(delegate), m_object(dynamic_cast<Object*>(delegate)), m_isObject(m_object) {}

    [[nodiscard]] Interface* get() const { return m_isObject && !m_object ? nullptr : m_delegate; }
    explicit operator bool() const { return get() != nullptr; }
    Held operator->() const { return {get(), m_object.get()}; }

private:
    Interface* m_delegate = nullptr;
    WeakRef<Object> m_object;
    bool m_isObject = false;
};

}  // namespace engine
