#pragma once

#include "engine/base/Log.h"

#include <concepts>
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <typeinfo>

/// Holds a copy of one value of any type, or nothing.
///
/// Some values are held in a form that all their readers share: an enumeration as int, every text as
/// std::string, and a pointer to a class that names an `AnyPointer` as a pointer to that class:
///
///     class FightInfoData { public: using AnyPointer = FightInfoData; ... };   // also for derived ones
///
/// Pointers are copied, what they point to is never owned.
class Any {
public:
    /// Holds the value. Whoever compares or copies an `Any` does not know its type.
    class AnyValueBase {
    public:
        virtual ~AnyValueBase() = default;
        [[nodiscard]] virtual std::unique_ptr<AnyValueBase> Clone() const = 0;
        [[nodiscard]] virtual const void* value() const = 0;
        [[nodiscard]] bool SameTypeAs(const AnyValueBase* other) const {
            return other && type() == other->type();
        }
        /// Both expect a holder of the same type. Values of a type without a comparison are only equal to
        /// themselves, not to their copies.
        [[nodiscard]] virtual bool EqualsTo(const AnyValueBase& other) const = 0;
        [[nodiscard]] virtual bool LessThan(const AnyValueBase& other) const = 0;
        [[nodiscard]] virtual const std::type_info& type() const = 0;
    };

    Any() = default;
    template <class T>
    requires(!std::same_as<T, Any> && !std::convertible_to<T, const char*>) Any(const T& value)
        : m_holder(std::make_unique<AnyValue<Held<T>>>(static_cast<Held<T>>(value))) {}
    Any(const char* text) : Any(std::string(text ? text : "")) {}
    Any(const Any& other) : m_holder(other.m_holder ? other.m_holder->Clone() : nullptr) {}
    Any(Any&&) noexcept = default;
    Any& operator=(Any other) noexcept {
        m_holder.swap(other.m_holder);
        return *this;
    }

    /// True for equal values of the same type, and for two that are empty.
    friend bool operator==(const Any& left, const Any& right) {
        if (left.m_holder == right.m_holder) return true;
        return left.m_holder && left.m_holder->SameTypeAs(right.m_holder.get()) &&
               left.m_holder->EqualsTo(*right.m_holder);
    }

    /// The value. Asking for another type than the one put in is a bug: it is logged and gives 0, null or
    /// an empty value. Compare with an `Any` of a known type where both may come.
    template <class T>
    [[nodiscard]] T value() const {
        if (!m_holder || m_holder->type() != typeid(Held<T>)) {
            engine::Log::assertion("a value of another type is asked for", __FILE__, typeid(T).name(),
                                   __LINE__);
            return T();
        }
        const auto& held = *static_cast<const Held<T>*>(m_holder->value());
        if constexpr (std::is_pointer_v<T> && !std::same_as<T, Held<T>>)
            return dynamic_cast<T>(held);
        else
            return static_cast<T>(held);
    }

private:
    template <class T>
    struct HeldAs {
        using Type = T;
    };
    template <class T>
    requires std::is_enum_v<T>
    struct HeldAs<T> {
        using Type = int;
    };
    template <std::derived_from<std::string> T>
    struct HeldAs<T> {
        using Type = std::string;
    };
    template <class T>
    requires requires { typename T::AnyPointer; }
    struct HeldAs<T*> {
        using Type = typename T::AnyPointer*;
    };
    template <class T>
    using Held = typename HeldAs<T>::Type;

    template <class T>
    class AnyValue : public AnyValueBase {
    public:
        explicit AnyValue(const T& value) : m_value(value) {}
        [[nodiscard]] std::unique_ptr<AnyValueBase> Clone() const override {
            return std::make_unique<AnyValue>(m_value);
        }
        [[nodiscard]] const void* value() const override { return &m_value; }
        [[nodiscard]] bool EqualsTo(const AnyValueBase& other) const override {
            if constexpr (std::equality_comparable<T>)
                return m_value == get(other);
            else
                return this == &other;
        }
        [[nodiscard]] bool LessThan(const AnyValueBase& other) const override {
            if constexpr (requires(const T& a) { a < a; })
                return std::less<>()(m_value, get(other));
            else
                return std::less<>()(this, &other);
        }
        [[nodiscard]] const std::type_info& type() const override { return typeid(T); }

    private:
        static const T& get(const AnyValueBase& other) { return *static_cast<const T*>(other.value()); }
        T m_value;
    };

    std::unique_ptr<AnyValueBase> m_holder;
};
