#pragma once

#include "engine/base/Callback.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Tells whoever listens that something named has happened. Main thread only.
///
/// Listeners are not held and are called at once, in order of adding. Posts may nest. A listener removed
/// meanwhile is not called; one added meanwhile gets the next post.
class NotificationCentre {
public:
    using Listener = Callback<void(Object*)>;

    [[nodiscard]] static NotificationCentre& shared();

    /// A second listener of the same target for the same name is ignored.
    void add(const Listener& listener, std::string_view name);
    template <std::derived_from<Object> Target, class Owner>
    void add(Target* target, void (Owner::*member)(Object*), std::string_view name) {
        add(Listener(target, member), name);
    }
    void remove(Object* target, std::string_view name);
    /// `object` may be null.
    void post(std::string_view name, Object* object = nullptr);

private:
    struct Entry {
        std::string name;
        Listener listener;
    };
    std::vector<Entry> m_entries;
    int m_posting = 0;
};

}  // namespace engine
