#pragma once

#include "engine/base/Object.h"

#include <map>
#include <string>

namespace engine {

/// A text as an object.
class Text : public Object {
public:
    explicit Text(std::string value) : m_value(std::move(value)) {}
    [[nodiscard]] const std::string& getValue() const { return m_value; }

private:
    std::string m_value;
};

/// Objects by name; it holds them.
class Dictionary : public Object {
public:
    bool init() { return true; }

    void set(const std::string& key, Object* value) { m_values[key] = value; }
    void setText(const std::string& key, std::string value) {
        m_values[key] = Ref<Object>::adopt(new Text(std::move(value)));
    }
    /// Null when there is none.
    [[nodiscard]] Object* get(const std::string& key) const {
        const auto found = m_values.find(key);
        return found == m_values.end() ? nullptr : found->second.get();
    }
    /// Empty when there is none, or it is no text.
    [[nodiscard]] std::string getText(const std::string& key) const {
        const auto* text = dynamic_cast<const Text*>(get(key));
        return text ? text->getValue() : std::string();
    }
    void remove(const std::string& key) { m_values.erase(key); }

private:
    std::map<std::string, Ref<Object>> m_values;
};

}  // namespace engine
