#pragma once

#include "Classes/ui/BoxAnswer.h"

/// What a screen wants done when a purchase has been confirmed, or cancelled: `{this, &Shop::buy}`, or `{}`
/// for nothing. The member function is `void buy(int payKind, void* count)`.
struct CallObj {
    CallObj() = default;
    template <class Target, class Owner>
    CallObj(Target* target, void (Owner::*member)(int, void*), int intParam = 0, void* dataParam = nullptr)
        : callback(target, member), intParam(intParam), dataParam(dataParam) {}

    /// For the price of one piece that follows the player's data: the function that asks about it. It is
    /// called again when he agrees. Its box comes back only if the price has risen meanwhile; when there is
    /// nothing to ask about any more, it must say so.
    [[nodiscard]] CallObj askedBy(const engine::Callback<void()>& question) && {
        askAgain = question;
        return *this;
    }

    bool operator==(const CallObj&) const = default;

    BoxAnswer callback;
    engine::Callback<void()> askAgain;
    /// Becomes 1 when zeus is spent; `UIHelper::getCurTypeStr` names it for the server.
    int intParam = 0;
    /// On success it becomes the chosen count, see `BoxAnswer::toCount`.
    void* dataParam = nullptr;
    /// Leaves `intParam` as it is when zeus is spent.
    bool keepIntParam = false;
};
