/*
 * Reads a word list on first use and searches texts for it, ignoring case and blanks.
 */
#include "Classes/configs/DirtyWordsConfig.h"

#include "Classes/utils/HString.h"
#include "engine/data/Files.h"

#include <algorithm>
#include <cctype>
#include <cstdio>
#include <cstring>
#include <memory>

DirtyWordsConfig DirtyWordsConfig::_instance;

bool DirtyWordsConfig::checkLoad() {
    if (m_loaded) return true;
    const std::string path = engine::Files::fullPath("configs/dirty_words.conf");
    const std::unique_ptr<FILE, int (*)(FILE*)> file(std::fopen(path.c_str(), "r"), std::fclose);
    if (!file) return false;

    char line[256];  // a longer line gives several words
    while (std::fgets(line, sizeof line, file.get())) {
        // `fgets` keeps the line break, so an empty line has length 1.
        if (std::strlen(line) < 2) continue;
        const HString word = HString(line).trim().lower();
        // An empty word would be found in every text.
        if (!word.empty()) m_words.insert(word);
    }
    // Set only after reading, so a missing file is tried again at the next text.
    m_loaded = true;
    return true;
}

bool DirtyWordsConfig::isDirty(const std::string& text) {
    checkLoad();
    const std::string lower = HString(text).lower();
    // "B a d" becomes "bad" here; `lower` still serves words that contain a blank.
    std::string compact = lower;
    std::erase_if(compact, [](unsigned char c) { return std::isspace(c); });
    if (compact.empty()) return false;
    return std::any_of(m_words.begin(), m_words.end(), [&](const std::string& word) {
        return lower.find(word) != std::string::npos || compact.find(word) != std::string::npos;
    });
}
