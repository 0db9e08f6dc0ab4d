#pragma once

#include "engine/base/Callback.h"

#include <memory>
#include <optional>

struct NetResponse;

/// What has become of one request. Keep it instead of a flag: a callback does not hear of most errors.
///
///     if (m_purchase.isOpen()) return;
///     m_purchase = GameNet::instance().send(kBuy, body, {this, &Shop::onBought}, true);
///     m_purchase.onFailure({this, &Shop::onNotBought});
///
/// Copies stand for the same request. Main thread only.
class NetRequest {
public:
    /// No request: never open, and without a result.
    NetRequest() = default;

    /// From sending until the request has ended, however it ends. Filters and callback find it ended already.
    [[nodiscard]] bool isOpen() const { return m_state && !m_state->result; }
    /// None while it is open; else 0 or the error, `Error::Abandoned` when no reply will ever be seen.
    [[nodiscard]] std::optional<int> getResult() const { return m_state ? m_state->result : std::nullopt; }

    /// Is called once when the request ends with any result but 0, after the filters and the callback and
    /// whether or not they have handled it. Its target is not held.
    void onFailure(const engine::Callback<void(NetResponse*)>& callback) const {
        if (m_state) m_state->failure = callback;
    }

private:
    friend class GameNet;
    struct State {
        int command = 0;
        std::optional<int> result;
        engine::Callback<void(NetResponse*)> failure;
    };
    std::shared_ptr<State> m_state;
};
