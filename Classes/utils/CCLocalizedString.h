#pragma once

#include <map>
#include <string>
#include <vector>

/// The texts of the game, from one file for each language.
///
/// "str_NAME" is the text of <string name="NAME">, "array_NAME[i]" that of the i-th <item> of
/// <string-array name="NAME">.
class CCLocalizedString {
public:
    [[nodiscard]] static CCLocalizedString* Instance();

    /// Makes a language ("en", "cn", ...) the player's and loads its texts; with "tw", those of "cn" too.
    void init(const std::string& language);
    [[nodiscard]] const std::string& getLanguage() const { return m_language; }
    /// Adds a language's texts to those it already has.
    void loadLocalStrings(const std::string& language);
    void purgeCCLocalizedStringCached() { m_tables.clear(); }

    /// For keys that need not exist.
    [[nodiscard]] bool hasLocalString(const std::string& key) const { return find(m_language, key); }
    /// The key itself when there is no text, so that players and testers see what is missing; one that begins
    /// with "str_" is also named in the log.
    [[nodiscard]] std::string getLocalString(const std::string& key) const {
        return getLocalString(m_language, key);
    }
    [[nodiscard]] std::string getLocalString(const std::string& language, const std::string& key) const;
    /// The texts "NAME[0]", "NAME[1]", ... up to the first that is missing.
    [[nodiscard]] std::vector<std::string> getLocalStrings(const std::string& name) const;

private:
    /// Null when there is no text, or an empty one.
    [[nodiscard]] const std::string* find(const std::string& language, const std::string& key) const;

    std::string m_language;
    std::map<std::string, std::map<std::string, std::string>> m_tables;
};

/// The text of a key ("str_...") in the player's language.
[[nodiscard]] inline std::string LOC_STR(const std::string& key) {
    return CCLocalizedString::Instance()->getLocalString(key);
}

/// The texts of a list ("array_...") in the player's language.
[[nodiscard]] inline std::vector<std::string> LOC_STR_ARRAY(const std::string& name) {
    return CCLocalizedString::Instance()->getLocalStrings(name);
}
