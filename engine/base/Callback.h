#pragma once

#include "engine/base/Object.h"

#include <array>
#include <cstring>

namespace engine {

template <class Signature>
class Callback;

/// A member function of an object, to be called later.
///
/// It does not hold the object: when that is gone, a call does nothing and gives the empty result (false,
/// 0, null). During a call the object is held. Two callbacks are equal when object and function are.
template <class Result, class... Args>
class Callback<Result(Args...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    /// `target` is any class that derives from Object, also beside other bases.
    template <std::derived_from<Object> Target, class Owner>
    requires std::derived_from<Target, Owner> Callback(Target* target, Result (Owner::*member)(Args...))
        : m_target(static_cast<Object*>(target)),
          m_owner(target ? static_cast<Owner*>(target) : nullptr),
          m_call(&call<Owner>) {
        static_assert(sizeof member <= sizeof m_member);
        std::memcpy(m_member.data(), &member, sizeof member);
    }

    Result operator()(Args... args) const {
        Ref<Object> held = m_target.get();
        if (!held) return Result();
        return m_call(m_owner, m_member, std::forward<Args>(args)...);
    }

    /// The object, or null when there is none or it is gone.
    [[nodiscard]] Object* getTarget() const { return m_target.get(); }
    explicit operator bool() const { return m_target.get() != nullptr; }
    friend bool operator==(const Callback& left, const Callback& right) {
        return left.m_target.get() == right.m_target.get() && left.m_member == right.m_member;
    }

private:
    using Member = std::array<std::byte, 2 * sizeof(void*)>;

    template <class Owner>
    static Result call(void* owner, const Member& bytes, Args... args) {
        Result (Owner::*member)(Args...);
        std::memcpy(&member, bytes.data(), sizeof member);
        return (static_cast<Owner*>(owner)->*member)(std::forward<Args>(args)...);
    }

    WeakRef<Object> m_target;
    void* m_owner = nullptr;
    Member m_member{};
    Result (*m_call)(void*, const Member&, Args...) = nullptr;
};

}  // namespace engine
