#pragma once

#include "Classes/utils/HString.h"

#include <map>

/// A small text file of lines "key = value  # comment".
///
/// A "#" between double quotes belongs to the value, as do the quotes. The first line of a key counts.
/// The game has no such file yet.
class SimpleConfig {
public:
    static constexpr char comment_char = '#';

    /// False when the file cannot be read.
    bool open(const std::string& name);
    /// Empty when there is none.
    [[nodiscard]] HString getValue(const HString& key) const;

private:
    std::map<HString, HString> m_values;
};
