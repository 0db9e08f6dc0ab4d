#pragma once

#include <string>
#include <string_view>
#include <vector>

class TiXmlElement;
class TiXmlNode;

/// Typed reads of the attributes of parsed XML.
namespace framework {

/// Null when the element has no such attribute.
[[nodiscard]] const char* Query_String_XmlAttribute(const TiXmlElement* element, const char* name);
/// Only "True" is true, with a capital letter.
[[nodiscard]] bool Query_Bool_XmlAttribute(const TiXmlElement* element, const char* name);
/// 0 when it is missing or no number; so for float.
[[nodiscard]] int Query_Int_XmlAttribute(const TiXmlElement* element, const char* name);
[[nodiscard]] float Query_Float_XmlAttribute(const TiXmlElement* element, const char* name);

/// The next node on the same level, or null.
[[nodiscard]] TiXmlNode* MoveToStartTag(TiXmlNode* node);

/// Appends the parts between single delimiters, also the empty ones.
void Split_String(std::string_view text, std::string_view delimiters, std::vector<std::string>& out);

}  // namespace framework
