/*
 * Builds a tree of values from XML and looks values up in it. While parsing, a key is remembered
 * until the value behind it closes or, for a dictionary, opens; the value then becomes an entry of
 * the innermost open dictionary. Look-ups turn the stored text into numbers only when asked.
 */
#include "engine/data/PropertyList.h"

#include "engine/data/XmlReader.h"

#include <charconv>
#include <vector>

namespace engine {

/// Fills the dictionaries that are open, the innermost last.
class PropertyList::Builder : public XmlDelegate {
public:
    explicit Builder(PropertyList& root) : m_root(root) {}

    void startElement(const std::string& name, const XmlAttributes& /*attributes*/) override {
        // Drops the white space between tags, and keeps an empty value from taking over the text
        // of its key.
        m_text.clear();
        if (name == "dict") m_open.push_back(m_open.empty() ? &m_root : &newEntry());
    }
    void endElement(const std::string& name) override {
        if (name == "dict") {
            m_open.pop_back();
        } else if (name == "key") {
            m_key = m_text;
        } else if (!m_open.empty()) {
            // Flags have no text, so their tag's name is stored, which `getFlag` compares with.
            newEntry().m_text = name == "true" || name == "false" ? name : m_text;
        }
    }
    void textHandler(const std::string& text) override { m_text = text; }

private:
    // A repeated key starts afresh, so the last value wins. Pointers in `m_open` stay valid, as a
    // map's entries do not move.
    PropertyList& newEntry() { return m_open.back()->m_entries[m_key] = PropertyList(); }

    PropertyList& m_root;
    std::vector<PropertyList*> m_open;
    std::string m_key;
    std::string m_text;
};

PropertyList PropertyList::read(const std::string& file) {
    PropertyList root;
    Builder builder(root);
    // Returns nothing rather than the half that was read before the fault.
    if (!XmlReader::parse(file, builder)) return {};
    return root;
}

const PropertyList& PropertyList::get(std::string_view key) const {
    static const PropertyList empty;
    const auto found = m_entries.find(key);
    return found == m_entries.end() ? empty : found->second;
}

float PropertyList::getNumber(std::string_view key, float missing) const {
    const std::string& text = getText(key);
    float number = missing;
    // On failure `number` keeps its value, so `missing` also stands in for text that is no number.
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

std::int64_t PropertyList::getInteger(std::string_view key) const {
    const std::string& text = getText(key);
    std::int64_t number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

}  // namespace engine
