#pragma once

#include "Classes/configs/Reward.h"

#include <initializer_list>
#include <json/value.h>
#include <map>
#include <optional>
#include <string>
#include <vector>

// One way from plain values to JSON and back: numbers, texts, lists, sets, maps, optionals, and every struct
// that names its members:
//
//     struct Study {
//         int unit = 0;
//         void fields(auto& field) { field("v", unit); }
//     };

/// Things and their counts; in JSON the flat list [id, count, id, count, ...].
using Rewards = std::vector<Reward>;

/// Numbers by id that travel in the same flat form.
struct FlatCounts : std::map<int, int> {};

/// An empty optional is null, and is left out of a struct.
template <class T>
[[nodiscard]] Json::Value toJson(const T& value);
/// Strict: false when anything is of another kind. Members that a struct's JSON lacks keep their values.
template <class T>
[[nodiscard]] bool fromJson(const Json::Value& json, T& value);

/// A name and anything that `toJson` takes.
struct JsonMember {
    template <class T>
    JsonMember(const char* key, const T& content) : name(key), value(toJson(content)) {}

    const char* name;
    Json::Value value;
};

/// `jsonObject({{"id", 3}, {"rew", rewards}})`
[[nodiscard]] Json::Value jsonObject(std::initializer_list<JsonMember> members);

/// On one line and in UTF-8: escaped, a Chinese character would take six bytes of a frame.
[[nodiscard]] std::string toFrameText(const Json::Value& json);

namespace json_fields {

struct Writer {
    template <class T>
    void operator()(const char* name, const T& value) {
        if (Json::Value member = toJson(value); !member.isNull()) json[name] = std::move(member);
    }
    Json::Value json{Json::objectValue};
};

struct Reader {
    template <class T>
    void operator()(const char* name, T& value) {
        if (json.isMember(name)) isSound = fromJson(json[name], value) && isSound;
    }
    const Json::Value& json;
    bool isSound = true;
};

template <class T>
concept Struct = requires(T value, Writer writer) {
    value.fields(writer);
};
template <class T>
concept Map = requires {
    typename T::mapped_type;
};
template <class T>
concept Optional = std::same_as<T, std::optional<typename T::value_type>>;

[[nodiscard]] inline std::string toKey(const std::string& key) {
    return key;
}
[[nodiscard]] inline std::string toKey(int key) {
    return std::to_string(key);
}
[[nodiscard]] inline bool fromKey(const std::string& text, std::string& key) {
    key = text;
    return true;
}
[[nodiscard]] bool fromKey(const std::string& text, int& key);

}  // namespace json_fields

template <class T>
Json::Value toJson(const T& value) {
    using namespace json_fields;
    if constexpr (std::constructible_from<Json::Value, T>) {
        return Json::Value(value);
    } else if constexpr (Struct<T>) {
        Writer writer;
        const_cast<T&>(value).fields(writer);  // one list of fields serves both ways; the writer only reads
        return std::move(writer.json);
    } else if constexpr (Optional<T>) {
        return value ? toJson(*value) : Json::Value();
    } else if constexpr (std::same_as<T, Rewards>) {
        return Reward::getJsonArrayFromArray(value);
    } else if constexpr (std::same_as<T, FlatCounts>) {
        Rewards pairs;
        for (const auto& [id, count] : value)
            pairs.emplace_back(id, count);
        return toJson(pairs);
    } else if constexpr (Map<T>) {
        Json::Value object(Json::objectValue);
        for (const auto& [key, member] : value)
            object[toKey(key)] = toJson(member);
        return object;
    } else {
        Json::Value list(Json::arrayValue);
        for (const auto& element : value)
            list.append(toJson(element));
        return list;
    }
}

template <class T>
bool fromJson(const Json::Value& json, T& value) {
    using namespace json_fields;
    if constexpr (std::same_as<T, Json::Value>) {
        value = json;
    } else if constexpr (std::is_arithmetic_v<T> || std::same_as<T, std::string>) {
        if (!json.is<T>()) return false;
        value = json.as<T>();
    } else if constexpr (Struct<T>) {
        if (!json.isObject()) return false;
        Reader reader{json};
        value.fields(reader);
        return reader.isSound;
    } else if constexpr (Optional<T>) {
        return fromJson(json, value.emplace());
    } else if constexpr (std::same_as<T, Rewards>) {
        std::vector<int> numbers;
        if (!fromJson(json, numbers) || numbers.size() % 2 != 0) return false;
        value = Reward::getVectorFromIntArray<Reward>(numbers);
    } else if constexpr (std::same_as<T, FlatCounts>) {
        Rewards pairs;
        if (!fromJson(json, pairs)) return false;
        value.clear();
        for (const Reward& pair : pairs)
            value[pair.getType()] = pair.getCount();
    } else if constexpr (Map<T>) {
        if (!json.isObject()) return false;
        value.clear();
        for (auto member = json.begin(); member != json.end(); ++member) {
            typename T::key_type key{};
            if (!fromKey(member.name(), key) || !fromJson(*member, value[key])) return false;
        }
    } else {
        if (!json.isArray()) return false;
        value.clear();
        for (const Json::Value& each : json) {
            typename T::value_type element{};
            if (!fromJson(each, element)) return false;
            value.insert(value.end(), std::move(element));
        }
    }
    return true;
}
