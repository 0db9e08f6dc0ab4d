/*
 * Turns the flags into text and back, with the first flag as the first character.
 */
#include "Classes/map/BitArray.h"

std::string BitArray::toString() const {
    std::string text(m_bits.size(), '0');
    for (std::size_t i = 0; i < text.size(); ++i)
        if (m_bits[i]) text[i] = '1';
    return text;
}

void BitArray::fromString(std::string_view text) {
    // Overwrites every flag, also those beyond a short text: "10" read into four flags gives on,
    // off, off, off.
    for (std::size_t i = 0; i < m_bits.size(); ++i)
        m_bits[i] = i < text.size() && text[i] == '1';
}
