#pragma once

#include "engine/base/Log.h"

#include <typeinfo>

/// Counts the living objects of a class and tells the log when there are more than expected, or when one is
/// destroyed twice. The class derives from the counter of itself:
///
///     class Unit : public Entity, public ObjectCounter<Unit, 100> { ... };
///
/// Main thread only.
template <class T, int Threshold>
class ObjectCounter {
public:
    /// Warns unless all objects are gone.
    static void checkZero() {
        if (s_count == 0) return;
        engine::Log::line(
            "[ObjectCounter] Warning: object count is expected to be 0 but not. Type: %s, Count: %d, "
            "Threshold: %d",
            typeid(T).name(), s_count, Threshold);
    }

protected:
    ObjectCounter() { count(); }
    ObjectCounter(const ObjectCounter&) { count(); }
    ObjectCounter& operator=(const ObjectCounter&) = default;
    ~ObjectCounter() {
        --s_count;
        const char* type = typeid(T).name();
        if (s_count == Threshold) {
            engine::Log::line(
                "[ObjectCounter] Objects count lower to threshold. Type: %s, Count / Threshold: %d", type,
                s_count);
        }
        if (s_count == 0) {
            engine::Log::line("[ObjectCounter] Objects count lower to 0. Type: %s", type);
        } else if (s_count < 0) {
            engine::Log::line(
                "[ObjectCounter] Oops~! Objects count is below 0. Might be deleted multiple times. Type: %s, "
                "Count / Threshold: %d",
                type, s_count);
        }
    }

private:
    static void count() {
        if (++s_count <= Threshold) return;
        engine::Log::line(
            "[ObjectCounter] Warning: more objects above threshold. Type: %s, Count: %d, Threshold: %d",
            typeid(T).name(), s_count, Threshold);
    }

    static inline int s_count = 0;
};
