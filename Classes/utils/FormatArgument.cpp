/*
 * Turns the stored value of a `FormatArgument` into the number a conversion needs.
 */
#include "Classes/utils/FormatArgument.h"

#include <cstdint>

long long FormatArgument::asWhole() const {
    switch (m_kind) {
        case Kind::Signed:
        case Kind::Unsigned:
            return m_whole;
        case Kind::Real: {
            constexpr double kLimit = 9223372036854775808.0;
            // The limit is 2^63, which a double holds exactly. A cast from beyond the range would
            // be undefined; NaN fails both comparisons and gives `INT64_MIN`.
            if (m_real >= kLimit) return INT64_MAX;
            return m_real >= -kLimit ? static_cast<long long>(m_real) : INT64_MIN;
        }
        default:
            return 0;
    }
}

double FormatArgument::asReal() const {
    switch (m_kind) {
        case Kind::Signed:
            return static_cast<double>(m_whole);
        case Kind::Unsigned:
            // The largest unsigned value is stored as -1; casting back restores it.
            return static_cast<double>(static_cast<unsigned long long>(m_whole));
        case Kind::Real:
            return m_real;
        default:
            return 0;
    }
}
