/*
 * Loads a whole file and lets expat parse it in one call, passing each event on to the delegate.
 * Text is collected in `Reading` and handed over before the next opening or closing tag, so the
 * delegate hears everything in the order of the file.
 */
#include "engine/data/XmlReader.h"

#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <cstring>
#include <expat.h>
#include <memory>

namespace engine {
namespace {

/// Gathers the text, which the parser hands over in pieces.
struct Reading {
    XmlDelegate& delegate;
    std::string text;

    void passText() {
        if (text.empty()) return;
        delegate.textHandler(text);
        text.clear();
    }
};

void XMLCALL onStart(void* data, const char* name, const char** attributes) {
    auto* reading = static_cast<Reading*>(data);
    // Text that stands before the tag has to go out first, or it would seem to belong inside the
    // new element.
    reading->passText();
    reading->delegate.startElement(name, XmlAttributes(attributes));
}

void XMLCALL onEnd(void* data, const char* name) {
    auto* reading = static_cast<Reading*>(data);
    reading->passText();
    reading->delegate.endElement(name);
}

void XMLCALL onText(void* data, const char* text, int length) {
    // The piece is not closed by a zero, so its length must be used.
    static_cast<Reading*>(data)->text.append(text, length);
}

struct FreeParser {
    void operator()(XML_Parser parser) const { XML_ParserFree(parser); }
};

}  // namespace

const char* XmlAttributes::get(const char* name, const char* missing) const {
    // Names and values alternate, and a null stands where the next name would be.
    for (const char** pair = m_pairs; *pair; pair += 2) {
        if (std::strcmp(pair[0], name) == 0) return pair[1];
    }
    return missing;
}

bool XmlReader::parse(const std::string& file, XmlDelegate& delegate) {
    unsigned long size = 0;
    const std::unique_ptr<unsigned char[]> data(Files::read(file.c_str(), "rb", &size));
    if (!data) {
        Log::line("%s: cannot be read", file.c_str());
        return false;
    }
    // Naming the encoding here overrules the one that the file declares.
    const std::unique_ptr<XML_ParserStruct, FreeParser> parser(XML_ParserCreate("UTF-8"));
    Reading reading{delegate, {}};
    XML_SetUserData(parser.get(), &reading);
    XML_SetElementHandler(parser.get(), onStart, onEnd);
    XML_SetCharacterDataHandler(parser.get(), onText);
    // `true` marks this as the last piece, so that a file ending with open elements is an error
    // and not a wait for more.
    if (XML_Parse(parser.get(), reinterpret_cast<const char*>(data.get()), static_cast<int>(size), true) ==
        XML_STATUS_OK) {
        return true;
    }
    Log::line("%s:%lu: %s", file.c_str(), XML_GetCurrentLineNumber(parser.get()),
              XML_ErrorString(XML_GetErrorCode(parser.get())));
    return false;
}

}  // namespace engine
