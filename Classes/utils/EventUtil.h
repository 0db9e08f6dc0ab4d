#pragma once

#include "engine/stage/NotificationCentre.h"

#include <string_view>

/// Named events between screens that do not know each other. The names are constants of `MyProtocal`.
///
/// Screens add their listeners when they enter and remove each of them when they leave. Listeners are called
/// inside `postEvent`, on the main thread.
class EventUtil {
public:
    /// `callback` is a member function of the target: void(engine::Object* object).
    template <class Target, class Owner>
    static void addListener(Target* target, void (Owner::*callback)(engine::Object*), std::string_view name) {
        engine::NotificationCentre::shared().add(target, callback, name);
    }
    static void removeListener(engine::Object* target, std::string_view name) {
        engine::NotificationCentre::shared().remove(target, name);
    }
    /// `object` goes to every listener and may be null.
    static void postEvent(std::string_view name, engine::Object* object = nullptr) {
        engine::NotificationCentre::shared().post(name, object);
    }
};
