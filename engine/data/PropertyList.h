#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

namespace engine {

/// A value of an XML property list: a text, a number, a flag, or further values by name. Any thread.
///
/// Whatever is missing or of another kind reads as empty, 0 or false, so that a reader need not ask first:
/// `PropertyList::read(file).get("frames").get("hero").getNumber("x")`.
class PropertyList {
public:
    using Entries = std::map<std::string, PropertyList, std::less<>>;

    /// The outermost dictionary; empty, with a line in the log, when the file is missing or broken.
    [[nodiscard]] static PropertyList read(const std::string& file);

    [[nodiscard]] const Entries& getEntries() const { return m_entries; }
    [[nodiscard]] bool has(std::string_view key) const { return m_entries.contains(key); }
    [[nodiscard]] const PropertyList& get(std::string_view key) const;

    [[nodiscard]] const std::string& getText(std::string_view key) const { return get(key).m_text; }
    [[nodiscard]] float getNumber(std::string_view key, float missing = 0) const;
    /// A whole number; what stands behind a decimal point is cut off.
    [[nodiscard]] std::int64_t getInteger(std::string_view key) const;
    [[nodiscard]] bool getFlag(std::string_view key) const { return getText(key) == "true"; }

    void set(const std::string& key, std::string text) { m_entries[key].m_text = std::move(text); }

private:
    class Builder;

    std::string m_text;
    Entries m_entries;
};

}  // namespace engine
