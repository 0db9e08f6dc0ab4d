#pragma once

#include <set>
#include <string>

/// Finds forbidden words in what players write for others to read.
///
/// The words are the lines of "configs/dirty_words.conf", read when the first text is tested. Without the
/// file every text is clean. Compares bytes, so texts and file must share an encoding.
class DirtyWordsConfig {
public:
    static DirtyWordsConfig _instance;

    /// Reads the file unless that is done; false when there is none.
    bool checkLoad();

    /// Also finds words in capitals and words with blanks between their letters.
    [[nodiscard]] bool isDirty(const std::string& text);

private:
    bool m_loaded = false;
    std::set<std::string> m_words;
};
