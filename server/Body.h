#pragma once

#include "server/JsonFields.h"
#include "server/Refusal.h"

/// The body of a request, or an object within it. What is missing, of another kind or out of its bounds
/// refuses the request with `Error::BadRequest`.
class Body {
public:
    /// The document must outlive this.
    explicit Body(const Json::Value& json) : m_json(&json) {}

    [[nodiscard]] bool has(const char* key) const { return JsonUtil::find(*m_json, key) != nullptr; }

    /// Anything that `fromJson` reads, such as a bool or rows of numbers.
    template <class T>
    [[nodiscard]] T get(const char* key) const {
        T value{};
        require(has(key) && fromJson((*m_json)[key], value));
        return value;
    }

    /// Within the bounds, both included.
    [[nodiscard]] int number(const char* key, int least, int most) const;
    /// The element of a list whose index the body gives.
    template <class List>
    [[nodiscard]] auto& element(const char* key, List& list) const {
        return list[static_cast<std::size_t>(number(key, 0, static_cast<int>(list.size()) - 1))];
    }
    /// A number from 0 on, which some screens write as a text.
    [[nodiscard]] int id(const char* key = "id") const;
    [[nodiscard]] std::string text(const char* key, std::size_t mostBytes = 200) const;
    [[nodiscard]] Body object(const char* key) const;
    [[nodiscard]] std::vector<Body> objects(const char* key) const;

private:
    const Json::Value* m_json;
};
