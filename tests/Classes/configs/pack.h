/*
 * Compresses a text with zlib in a buffer of the largest size it may need, then cuts that to the
 * real size.
 */
#pragma once

#include <string>
#include <zlib.h>

/// A document as configuration files hold it.
inline std::string pack(const std::string& text) {
    std::string packed(compressBound(text.size()), '\0');
    uLongf size = packed.size();
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(text.data()),
             text.size());
    packed.resize(size);
    return packed;
}
