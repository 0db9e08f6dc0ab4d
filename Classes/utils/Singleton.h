#pragma once

/// The one T of the process, made on first use:
///
///     Singleton<ConfigsManager>::sharedInstance().load();
///
/// The first use may be on any thread. Destroyed when the program ends.
template <class T>
class Singleton {
public:
    [[nodiscard]] static T& sharedInstance() {
        static T instance;
        return instance;
    }
};
