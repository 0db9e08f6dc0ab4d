#pragma once

#include <string>

namespace engine {

/// The attributes of one element; valid during `startElement`.
class XmlAttributes {
public:
    explicit XmlAttributes(const char** pairs) : m_pairs(pairs) {}
    /// The attribute's text, or `missing`.
    [[nodiscard]] const char* get(const char* name, const char* missing = "") const;

private:
    const char** m_pairs;
};

/// Told what an XML file holds, in order.
class XmlDelegate {
public:
    virtual void startElement(const std::string& name, const XmlAttributes& attributes) = 0;
    virtual void endElement(const std::string& name) = 0;
    /// All text between two tags in one piece; not called where there is none.
    virtual void textHandler(const std::string& text) = 0;
    virtual ~XmlDelegate() = default;
};

/// Reads XML files, always as UTF-8. Any thread.
class XmlReader {
public:
    /// False, with a line in the log, when the file is missing or broken; the delegate has then been told
    /// what comes before the fault.
    static bool parse(const std::string& file, XmlDelegate& delegate);
};

}  // namespace engine
