/*
 * Wraps TinyXML reads so that failure needs no check of its own: a caller cannot tell a missing
 * number from a written 0. No element or node may be null.
 */
#include "Classes/utils/XmlAttribute.h"

#include "Classes/utils/StringUtil.h"

#include <cstring>
#include <iterator>
#include <tinyxml.h>

namespace framework {

const char* Query_String_XmlAttribute(const TiXmlElement* element, const char* name) {
    return element->Attribute(name);
}

bool Query_Bool_XmlAttribute(const TiXmlElement* element, const char* name) {
    const char* text = element->Attribute(name);
    // `Attribute` gives null for a missing name, which `strcmp` must not get.
    return text && std::strcmp(text, "True") == 0;
}

int Query_Int_XmlAttribute(const TiXmlElement* element, const char* name) {
    int value = 0;
    return element->QueryIntAttribute(name, &value) == TIXML_SUCCESS ? value : 0;
}

float Query_Float_XmlAttribute(const TiXmlElement* element, const char* name) {
    double value = 0;
    return element->QueryDoubleAttribute(name, &value) == TIXML_SUCCESS ? static_cast<float>(value) : 0;
}

TiXmlNode* MoveToStartTag(TiXmlNode* node) {
    return node->NextSibling();
}

void Split_String(std::string_view text, std::string_view delimiters, std::vector<std::string>& out) {
    std::vector<std::string> parts = StringUtil::split(text, delimiters);
    // The parts go behind what `out` already holds, so clear a vector before using it again.
    std::move(parts.begin(), parts.end(), std::back_inserter(out));
}

}  // namespace framework
