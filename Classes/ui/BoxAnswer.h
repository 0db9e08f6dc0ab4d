#pragma once

#include "Classes/ui/UIHelper.h"

#include <cstdint>

/// Who hears the answer to a box: a member function with the button, and a value.
///
/// Nobody is called when the target is gone by then, or has left the stage that it was on when it asked.
class BoxAnswer {
public:
    static constexpr int kOk = 0;
    static constexpr int kCancel = 1;

    BoxAnswer() = default;
    BoxAnswer(std::nullptr_t) {}
    template <class Target, class Owner>
    BoxAnswer(Target* target, void (Owner::*member)(int, void*))
        : m_callback(target, member), m_wasOnStage(!UIHelper::hasLeftStage(target)) {}

    void operator()(int button, void* value) const {
        if (!m_wasOnStage || !UIHelper::hasLeftStage(m_callback.getTarget())) m_callback(button, value);
    }
    explicit operator bool() const { return static_cast<bool>(m_callback); }
    bool operator==(const BoxAnswer&) const = default;

    /// The count that the player has chosen travels as the value.
    [[nodiscard]] static int toCount(void* value) {
        return static_cast<int>(reinterpret_cast<std::intptr_t>(value));
    }
    [[nodiscard]] static void* fromCount(int count) { return reinterpret_cast<void*>(std::intptr_t{count}); }

private:
    engine::Callback<void(int, void*)> m_callback;
    bool m_wasOnStage = false;
};
