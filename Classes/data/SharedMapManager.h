#pragma once

#include "Classes/utils/Any.h"

#include <functional>
#include <map>

/// The board on which one screen leaves values for the next: the fight to start, the map to enter, the
/// callbacks of an open purchase.
///
/// Keys are constants of `MyProtocal` or `SPara` and are told apart by address: an equal text elsewhere is
/// another key. Main thread only.
class SharedMapManager {
public:
    [[nodiscard]] static SharedMapManager& sharedManager();

    /// Replaces an earlier value.
    void putValue(const char* key, const Any& value) { m_values.insert_or_assign(key, value); }
    /// The value, or the default when there is none.
    [[nodiscard]] Any getValue(const char* key, const Any& fallback) const;
    /// The same, and takes the value from the board.
    Any getAndRemoveValue(const char* key, const Any& fallback);
    /// Takes a bool, an int or a float; false or 0 when there is none. Read with the type that was put.
    template <class T>
    requires std::is_arithmetic_v<T> T getAndRemoveValue(const char* key) {
        return getAndRemoveValue(key, T()).template value<T>();
    }
    /// Takes every value from the board: another player comes.
    void clear();

private:
    std::map<const char*, Any, std::less<>> m_values;
};
