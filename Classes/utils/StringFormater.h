#pragma once

#include "Classes/utils/HString.h"

/// Turns the conversions of a pattern into text; see `HString::format`.
class StringFormater {
public:
    /// The text for "%" and this character. Takes what it needs from the front of `values`, which may be
    /// empty. This one gives nothing and takes nothing.
    [[nodiscard]] virtual HString charFormat(char /*conversion*/,
                                             std::span<const FormatArgument>& /*values*/) const {
        return {};
    }
    virtual ~StringFormater() = default;
};
