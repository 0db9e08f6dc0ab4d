/*
 * Reads XML files of texts into one flat table for each language and answers lookups from them.
 * The parser's delegate writes straight into the table while the file is read, turning names and
 * list positions into keys. The player's language is set by init, and lookups that name no
 * language depend on it.
 */
#include "Classes/utils/CCLocalizedString.h"

#include "Classes/utils/StringUtil.h"
#include "engine/base/Log.h"
#include "engine/data/XmlReader.h"

namespace {

std::string itemKey(const std::string& array, int index) {
    return array + "[" + std::to_string(index) + "]";
}

class StringResXmlDelegator : public engine::XmlDelegate {
public:
    explicit StringResXmlDelegator(std::map<std::string, std::string>& table) : m_table(table) {}

    void startElement(const std::string& element, const engine::XmlAttributes& attributes) override {
        // Drops what was gathered before, such as the blanks between two elements.
        m_text.clear();
        if (element == "string" || element == "string-array") m_name = attributes.get("name");
        if (element == "string-array") m_index = 0;
    }

    // Appends, so that a text delivered in several pieces comes out whole.
    void textHandler(const std::string& text) override { m_text += text; }

    void endElement(const std::string& element) override {
        if (element != "string" && element != "item") return;
        // The file spells a line break as a backslash and an n; here the two become one real line
        // break.
        StringUtil::Replace(m_text, "\\n", "\n");
        // The first item of the list "tips" gets the key "array_tips[0]". A key that comes again
        // replaces the earlier text.
        m_table[element == "string" ? "str_" + m_name : itemKey("array_" + m_name, m_index++)] = m_text;
    }

private:
    std::map<std::string, std::string>& m_table;
    std::string m_name;
    std::string m_text;
    int m_index = 0;
};

}  // namespace

CCLocalizedString* CCLocalizedString::Instance() {
    static CCLocalizedString instance;
    return &instance;
}

void CCLocalizedString::init(const std::string& language) {
    m_tables.clear();
    m_language = language;
    loadLocalStrings(language);
    // These go into a table of their own: a lookup in "tw" does not fall back to them, only one
    // that names "cn" finds them.
    if (language == "tw") loadLocalStrings("cn");
}

void CCLocalizedString::loadLocalStrings(const std::string& language) {
    // The table is created even if the file yields no text, and from then on missing texts of this
    // language are logged.
    StringResXmlDelegator delegate(m_tables[language]);
    engine::XmlReader::parse(language == "en" ? "strings/string.xml" : "strings/string_" + language + ".xml",
                             delegate);
}

const std::string* CCLocalizedString::find(const std::string& language, const std::string& key) const {
    const auto table = m_tables.find(language);
    if (table == m_tables.end()) return nullptr;
    const auto text = table->second.find(key);
    // The pointer leads into the table and must not be kept across init or a purge, which clear
    // it.
    return text == table->second.end() || text->second.empty() ? nullptr : &text->second;
}

std::string CCLocalizedString::getLocalString(const std::string& language, const std::string& key) const {
    const std::string* text = find(language, key);
    // A language whose table is not loaded logs nothing, otherwise every key would be reported.
    if (!text && key.starts_with("str_") && m_tables.contains(language))
        engine::Log::line("the text %s is missing in \"%s\"", key.c_str(), language.c_str());
    return text ? *text : key;
}

std::vector<std::string> CCLocalizedString::getLocalStrings(const std::string& name) const {
    std::vector<std::string> texts;
    // The number of texts found so far is the next index. An empty item counts as missing and so
    // ends the list too.
    while (const std::string* text = find(m_language, itemKey(name, static_cast<int>(texts.size())))) {
        texts.push_back(*text);
    }
    return texts;
}
