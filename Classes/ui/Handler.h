#pragma once

#include "engine/base/Callback.h"

#include <functional>
#include <type_traits>

/// What a button or an event does: a member function, which may take the sender or the event's object or
/// nothing, or a lambda. A member is not called any more once its object is gone.
class Handler {
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <class Target, class Owner>
    Handler(Target* target, void (Owner::*member)(engine::Object*))
        : m_call(engine::Callback<void(engine::Object*)>(target, member)) {}
    template <class Target, class Owner>
    Handler(Target* target, void (Owner::*member)()) : Handler(engine::Callback<void()>(target, member)) {}
    /// What the lambda refers to must outlive whoever keeps the handler, as a screen does its own buttons.
    template <class Function>
    requires std::is_invocable_v<const Function&> Handler(Function function)
        : m_call([function = std::move(function)](engine::Object*) { function(); }) {}

    void operator()(engine::Object* object) const {
        // A copy, since the call may replace or destroy this handler.
        if (const auto call = m_call) call(object);
    }

private:
    std::function<void(engine::Object*)> m_call;
};
