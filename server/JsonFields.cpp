/*
 * Holds the parts of the JSON conversion that need no templates: building objects, writing compact
 * text and reading whole-number map keys.
 */
#include "server/JsonFields.h"

#include <charconv>
#include <json/writer.h>

Json::Value jsonObject(std::initializer_list<JsonMember> members) {
    Json::Value object(Json::objectValue);
    for (const JsonMember& member : members) {
        if (!member.value.isNull()) object[member.name] = member.value;
    }
    return object;
}

std::string toFrameText(const Json::Value& json) {
    Json::StreamWriterBuilder builder;
    builder["indentation"] = "";
    builder["emitUTF8"] = true;
    builder["precision"] = 9;
    return Json::writeString(builder, json);
}

bool json_fields::fromKey(const std::string& text, int& key) {
    const char* const end = text.data() + text.size();
    const auto [rest, error] = std::from_chars(text.data(), end, key);
    // The number must fill the text: "12a" stops at the "a" and fails, as do an empty text and a
    // value too large for an int.
    return error == std::errc() && rest == end;
}
