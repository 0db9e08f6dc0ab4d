/*
 * Reads jsoncpp values as plain C++ numbers and texts and turns documents into text and back,
 * checking the kind of a value before a library call that could throw. The strict reads behind
 * GetWithDefault sort numbers with kindOf and wholePart and hand back the caller's fallback when
 * the value does not fit. The loose conversions give 0 or an empty text instead, and AsVector
 * reaches them through convert. Lookups that find nothing end in a shared null value, so they can
 * be chained without checks in between. Nothing here keeps state between calls.
 */
#include "Classes/utils/JsonUtil.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/StringUtil.h"

#include <cfloat>
#include <cmath>
#include <json/reader.h>
#include <json/writer.h>
#include <memory>
#include <optional>

namespace {

/// How a number counts here. The library keeps long whole numbers in 64 bits, but all documents are made
/// for readers that know 32-bit ones only and take longer ones for fractions; so the value decides.
enum class Kind { None, Signed, Unsigned, Real };

// The stored type is tested first because the library's isInt() also accepts a fraction-typed
// value that happens to be whole. So 5 is Signed, 5.0 is Real, 3000000000 is Unsigned, and
// 5000000000 is Real because it is longer than 32 bits.
Kind kindOf(const Json::Value& value) {
    if (value.type() == Json::realValue) return Kind::Real;
    if (value.type() != Json::intValue && value.type() != Json::uintValue) return Kind::None;
    if (value.isInt()) return Kind::Signed;
    return value.isUInt() ? Kind::Unsigned : Kind::Real;
}

/// The whole part of a number, if 64 bits can hold it.
std::optional<long long> wholePart(const Json::Value& value) {
    // Integers never pass through a double, which would round long ones: 9007199254740993 would
    // lose its last digit. An unsigned value above the signed 64-bit range gives nothing.
    if (value.type() != Json::realValue)
        return value.isInt64() ? std::optional(value.asInt64()) : std::nullopt;
    const double number = value.asDouble();
    // This is 2 to the power of 63, which a double holds exactly. The lower limit itself still
    // fits into a long long, the upper one does not, hence >= on one side and < on the other.
    constexpr double kLimit = 9223372036854775808.0;
    // Written as a negated condition so that NaN, for which both comparisons are false, is turned
    // away too. Casting such a number to an integer would be undefined.
    if (!(number >= -kLimit && number < kLimit)) return std::nullopt;
    // The cast cuts towards zero: 2.7 becomes 2 and -2.7 becomes -2.
    return static_cast<long long>(number);
}

// An empty indentation makes the library write everything on one line. Comments kept from a parsed
// document are dropped, since a line comment would swallow the rest of such a line.
std::string write(const Json::Value& value, const char* indentation) {
    Json::StreamWriterBuilder builder;
    builder["indentation"] = indentation;
    builder["commentStyle"] = "None";
    return Json::writeString(builder, value);
}

}  // namespace

// The library's find throws on a value that is neither object nor null, so the kind is tested
// first. It takes the key as a range, which is why the view needs no zero byte at its end. The
// result points into the object and lives no longer than that member.
const Json::Value* JsonUtil::find(const Json::Value& object, std::string_view key) {
    return object.isObject() ? object.find(key.data(), key.data() + key.size()) : nullptr;
}

const Json::Value& JsonUtil::member(const Json::Value& object, std::string_view key) {
    const Json::Value* value = find(object, key);
    // A reference to the library's static null value can be handed out without lifetime worries;
    // one to a found member depends on the object, so do not keep it when the object is a
    // temporary.
    return value ? *value : Json::Value::nullSingleton();
}

const Json::Value& JsonUtil::element(const Json::Value& list, int index) {
    // Only these two cases need a check: for an index past the end, the constant operator[]
    // returns the null value by itself.
    if (!list.isArray() || index < 0) return Json::Value::nullSingleton();
    return list[index];
}

Json::Value& JsonUtil::openObject(Json::Value& parent, std::string_view key) {
    // The inner call makes the parent an object, operator[] adds a missing key as null, and the
    // outer call makes that member an object. A parent of 5 with the key "a" becomes {"a":{}},
    // while an existing object keeps its members.
    return makeObject(makeObject(parent)[std::string(key)]);
}

int JsonUtil::asInt(const Json::Value& value) {
    // The library calls a number convertible only if it fits into an int, so 2.7 gives 2 but
    // 3000000000 gives 0, as does a text.
    return value.isConvertibleTo(Json::intValue) ? value.asInt() : 0;
}

long long JsonUtil::asInt64(const Json::Value& value) {
    // Booleans are answered here because wholePart yields nothing for them.
    if (value.isBool()) return value.asBool();
    return value.isNumeric() ? wholePart(value).value_or(0) : 0;
}

double JsonUtil::asDouble(const Json::Value& value) {
    return value.isConvertibleTo(Json::realValue) ? value.asDouble() : 0;
}

std::string JsonUtil::asString(const Json::Value& value) {
    // Lists and objects are the kinds for which the library's asString throws. Unlike the strict
    // read of a text, this keeps fractions and writes booleans.
    return value.isArray() || value.isObject() ? std::string() : value.asString();
}

int JsonUtil::read(const Json::Value& value, int fallback) {
    // Signed guarantees that asInt cannot throw. Both 3.0 and 3000000000 give the fallback.
    return kindOf(value) == Kind::Signed ? value.asInt() : fallback;
}

long JsonUtil::read(const Json::Value& value, long fallback) {
    return static_cast<long>(read(value, static_cast<long long>(fallback)));
}

long long JsonUtil::read(const Json::Value& value, long long fallback) {
    if (value.isBool()) return value.asBool();
    // Takes fractions, cut to their whole part, and differs from asInt64 in giving the fallback,
    // not 0, for a number beyond 64 bits.
    return value.isNumeric() ? wholePart(value).value_or(fallback) : fallback;
}

float JsonUtil::read(const Json::Value& value, float fallback) {
    const Kind kind = kindOf(value);
    // Unsigned is not accepted: 3000000000 gives the fallback, whereas 5000000000 counts as Real
    // and is read.
    if (kind != Kind::Signed && kind != Kind::Real) return fallback;
    const double number = value.asDouble();
    // The range is tested before the cast because a double beyond it has no defined float value.
    // 1e300 gives the fallback, and so does NaN, as its comparison is false.
    return std::abs(number) <= FLT_MAX ? static_cast<float>(number) : fallback;
}

double JsonUtil::read(const Json::Value& value, double fallback) {
    return value.isNumeric() || value.isBool() ? value.asDouble() : fallback;
}

bool JsonUtil::read(const Json::Value& value, bool fallback) {
    return value.isBool() ? value.asBool() : fallback;
}

std::string JsonUtil::read(const Json::Value& value, const std::string& fallback) {
    if (value.isString()) return value.asString();
    // A member that is present but null reads as an empty text; only a missing one gets the
    // fallback, which GetWithDefault sees to before it comes here.
    if (value.isNull()) return "";
    const Kind kind = kindOf(value);
    if (kind != Kind::Signed && kind != Kind::Real) return fallback;
    // 3.9 becomes "3", and a number too large for 64 bits gives the fallback.
    const std::optional<long long> whole = wholePart(value);
    return whole ? StringUtil::ToString(*whole) : fallback;
}

void JsonUtil::convert(const Json::Value& value, long long& result) {
    // A text such as "12abc" gives 12, and one without a number at its start gives 0, the default
    // of HString::to.
    result = value.isString() ? HString(value.asString()).to<long long>() : asInt64(value);
}

void JsonUtil::convert(const Json::Value& value, std::string& result) {
    result = asString(value).c_str();  // up to its first zero byte
}

Json::Value JsonUtil::GetJsonFromClassTypeIntMap(const EnumMap<ClassType, int>& counts,
                                                 const std::vector<ClassType*>& types) {
    Json::Value list(Json::arrayValue);
    for (ClassType* type : types) {
        const auto found = counts.find(type);
        // Classes without a count or with a count of 0 are left out. The list decides what is
        // written, so a class that stands in it twice appears twice, and one that is only in the
        // map not at all.
        if (!type || found == counts.end() || found->second == 0) continue;
        // The id goes out as a text, the count as a number. build() refers into the temporary
        // builder, which lasts until append has copied the value.
        list.append(
            JsonBuilder().set("id", StringUtil::ToString(type->id)).set("count", found->second).build());
    }
    return list;
}

std::vector<int> JsonUtil::GetIDIntArrayFromTypeIntMap(const EnumMap<GlobalType, int>& counts) {
    std::vector<int> numbers;
    for (const auto& [type, count] : counts) {
        // Each type adds two neighbouring numbers. A count of 0 is kept here, so counts of 3 and 0
        // for the ids 10 and 12 give 10, 3, 12, 0.
        if (type) numbers.insert(numbers.end(), {type->id, count});
    }
    return numbers;
}

std::string JsonUtil::ToJsonString(const std::vector<int>& values) {
    // With no values the loop adds nothing and the result is "[]", without a comma.
    std::string text = "[";
    for (const int value : values)
        text += StringUtil::ToString(value) + ",";
    return text + "]";
}

// Whole numbers of the int range are written from an int; fractions and whole numbers longer than
// 32 bits go through a double.
std::string JsonUtil::valueString(const Json::Value& value) {
    if (value.isString()) return value.asString();
    switch (kindOf(value)) {
        case Kind::Signed:
            return StringUtil::ToString(value.asInt());
        case Kind::Real:
            return StringUtil::ToString(value.asDouble());
        default:
            return "";
    }
}

bool JsonUtil::parse(std::string_view text, Json::Value& document) {
    // The reader throws on lists nested too deeply.
    try {
        // newCharReader hands over a raw pointer that the caller must delete, which the unique_ptr
        // does even when the reader throws. Without a place for error messages, the result tells
        // only that reading failed.
        const std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
        if (reader->parse(text.data(), text.data() + text.size(), &document, nullptr)) return true;
    } catch (const std::exception&) {
    }
    document = Json::Value();  // it holds what was read before the fault
    return false;
}

Json::Value JsonUtil::GetJsonFromString(std::string_view text) {
    Json::Value document;
    (void)parse(text, document);
    // A failed read leaves null, which is also what the valid text "null" gives. Call parse where
    // the two must be told apart.
    return document;
}

std::string JsonUtil::toCompactText(const Json::Value& value) {
    return write(value, "");
}

std::string JsonUtil::toStyledText(const Json::Value& value) {
    return write(value, "\t");
}
