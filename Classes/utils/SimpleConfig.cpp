/*
 * Reads the file once into a map, from which all look-ups are answered.
 */
#include "Classes/utils/SimpleConfig.h"

#include "Classes/utils/FileUtil.h"
#include "Classes/utils/StringUtil.h"

namespace {

// A quote that is never closed counts as an ordinary character, so a "#" after it still cuts the
// value.
HString withoutComment(const HString& value) {
    for (std::size_t i = 0; i < value.size(); ++i) {
        if (value[i] == SimpleConfig::comment_char) return value.substr(0, i);
        const std::size_t closing = value[i] == '"' ? value.find('"', i + 1) : HString::npos;
        // Jumps to the closing quote; the loop then goes on behind it.
        if (closing != HString::npos) i = closing;
    }
    return value;
}

}  // namespace

bool SimpleConfig::open(const std::string& name) {
    unsigned long size = 0;
    const auto data = FileUtil::getFileData(FileUtil::fullPathForFilename(name), "r", &size);
    if (!data) return false;
    // Cleared only after the file was read, so a failed `open` keeps the former values.
    m_values.clear();
    for (const std::string& text :
         StringUtil::split({reinterpret_cast<const char*>(data.get()), size}, "\n")) {
        const std::size_t equals = text.find('=');
        if (equals == std::string::npos || equals == 0) continue;
        const HString line = text;
        // `emplace` leaves a key that is already there alone, which makes its first line count.
        m_values.emplace(line.substr(0, equals).trim(), withoutComment(line.substr(equals + 1).trim()));
    }
    return true;
}

HString SimpleConfig::getValue(const HString& key) const {
    const auto found = m_values.find(key);
    return found == m_values.end() ? HString() : found->second;
}
