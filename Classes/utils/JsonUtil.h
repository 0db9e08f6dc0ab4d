#pragma once

#include "Classes/configs/BetterEnum.h"

#include <concepts>
#include <json/value.h>
#include <string>
#include <string_view>
#include <vector>

class ClassType;
class GlobalType;

/// What `JsonUtil` reads out of a document.
template <class T>
concept JsonReadable =
    std::same_as<T, int> || std::same_as<T, long> || std::same_as<T, long long> || std::same_as<T, float> ||
    std::same_as<T, double> || std::same_as<T, bool> || std::same_as<T, std::string>;

/// Reads JSON documents of any origin without ever throwing.
///
/// The library's own `value["key"]`, `asInt()` and `getMemberNames()` throw on a value of another kind, so
/// documents from files, the server and other players go through here. (Iterating over any value is
/// safe: what is no list and no object has no elements.)
class JsonUtil {
public:
    /// The member, or the default when it is missing or of another kind.
    ///
    /// Strict on purpose: an int is only read from a whole number of 32 bits written without a fraction,
    /// a bool only from true or false. `long`, `long long` and `double` take any number and booleans;
    /// texts also take numbers, cut to whole ones.
    template <JsonReadable T>
    [[nodiscard]] static T GetWithDefault(const Json::Value& object, std::string_view key,
                                          const T& fallback) {
        const Json::Value* value = find(object, key);
        return value ? read(*value, fallback) : fallback;
    }

    /// The member, or a null value: reads on into it are safe and end in their defaults.
    [[nodiscard]] static const Json::Value& member(const Json::Value& object, std::string_view key);
    /// The same for an element of a list.
    [[nodiscard]] static const Json::Value& element(const Json::Value& list, int index);
    /// The member, or null when there is none.
    [[nodiscard]] static const Json::Value* find(const Json::Value& object, std::string_view key);
    /// The value to set members of; whatever else it was becomes an empty object.
    static Json::Value& makeObject(Json::Value& value) {
        return value.isObject() ? value : value = Json::Value(Json::objectValue);
    }
    /// The member of that kind; the parent becomes an object too.
    [[nodiscard]] static Json::Value& openObject(Json::Value& parent, std::string_view key);

    /// The library's loose conversions: fractions are cut, true is 1, null is 0 or an empty text. What it
    /// cannot convert (a text as a number, a list) gives 0 or an empty text too.
    [[nodiscard]] static int asInt(const Json::Value& value);
    [[nodiscard]] static long long asInt64(const Json::Value& value);
    [[nodiscard]] static double asDouble(const Json::Value& value);
    [[nodiscard]] static std::string asString(const Json::Value& value);

    /// The elements of a list through the conversions above; empty for anything else. Besides those,
    /// `long long` reads numbers written as texts. For int, char, double, long long, std::string and
    /// std::vector<int>.
    template <class T>
    [[nodiscard]] static std::vector<T> AsVector(const Json::Value& list) {
        std::vector<T> values;
        values.reserve(list.size());
        for (const Json::Value& value : list)
            convert(value, values.emplace_back());
        return values;
    }
    [[nodiscard]] static std::vector<std::vector<int>> getIntegerArrayArray(const Json::Value& list) {
        return AsVector<std::vector<int>>(list);
    }

    template <class T>
    [[nodiscard]] static Json::Value GetJsonFromVector(const std::vector<T>& values) {
        return CreateArray(values);
    }
    template <class Vector>
    [[nodiscard]] static Json::Value CreateArray(const Vector& values) {
        Json::Value list(Json::arrayValue);
        for (const auto& value : values)
            list.append(value);
        return list;
    }
    /// Sets the member to a list of lists.
    template <class T>
    static void saveArrayArray(Json::Value& object, const std::string& key,
                               const std::vector<std::vector<T>>& rows) {
        Json::Value list(Json::arrayValue);
        for (const auto& row : rows)
            list.append(CreateArray(row));
        makeObject(object)[key] = std::move(list);
    }
    /// [{"id": "10", "count": 3}, ...]: those of the classes that are counted, in the order of the list.
    [[nodiscard]] static Json::Value GetJsonFromClassTypeIntMap(const EnumMap<ClassType, int>& counts,
                                                                const std::vector<ClassType*>& types);
    /// id, count, id, count, ... by rising id.
    [[nodiscard]] static std::vector<int> GetIDIntArrayFromTypeIntMap(const EnumMap<GlobalType, int>& counts);
    /// "[1,2,]": the server wants the comma after the last number too.
    [[nodiscard]] static std::string ToJsonString(const std::vector<int>& values);

    /// A text as it is, a number as text; anything else is empty.
    [[nodiscard]] static std::string valueString(const Json::Value& value);

    /// Reads a document. False when the text is no valid one.
    [[nodiscard]] static bool parse(std::string_view text, Json::Value& document);
    /// The document; null when the text is no valid one.
    [[nodiscard]] static Json::Value GetJsonFromString(std::string_view text);
    /// The document on one line, without a line break at its end.
    [[nodiscard]] static std::string toCompactText(const Json::Value& value);
    /// The document indented, for people.
    [[nodiscard]] static std::string toStyledText(const Json::Value& value);

    /// Deletes what the vector owns and empties it.
    template <class T>
    static void deleteVector(std::vector<T*>& owned) {
        std::vector<T*> doomed;
        doomed.swap(owned);
        for (T* one : doomed)
            delete one;
    }

private:
    static int read(const Json::Value& value, int fallback);
    static long read(const Json::Value& value, long fallback);
    static long long read(const Json::Value& value, long long fallback);
    static float read(const Json::Value& value, float fallback);
    static double read(const Json::Value& value, double fallback);
    static bool read(const Json::Value& value, bool fallback);
    static std::string read(const Json::Value& value, const std::string& fallback);

    static void convert(const Json::Value& value, int& result) { result = asInt(value); }
    static void convert(const Json::Value& value, char& result) { result = static_cast<char>(asInt(value)); }
    static void convert(const Json::Value& value, double& result) { result = asDouble(value); }
    static void convert(const Json::Value& value, long long& result);
    static void convert(const Json::Value& value, std::string& result);
    static void convert(const Json::Value& value, std::vector<int>& result) { result = AsVector<int>(value); }
};
