#pragma once

#include "engine/base/Object.h"

#include <string>

/// A plain value for an event or a callback, which carry objects only. The kinds that it does not hold read
/// as 0, false or empty.
class MyBasicObject : public engine::Object {
public:
    [[nodiscard]] static MyBasicObject* create(int value) { return engine::make<MyBasicObject>(value); }
    bool init(int value) { return hold({.whole = value}); }
    bool init(float value) { return hold({.real = value}); }
    bool init(bool value) { return hold({.flag = value}); }
    bool init(const std::string& value) { return hold({.text = value}); }
    bool init(const char* value) { return init(std::string(value)); }

    [[nodiscard]] int getInt() const { return m_value.whole; }
    [[nodiscard]] float getFloat() const { return m_value.real; }
    [[nodiscard]] bool getBool() const { return m_value.flag; }
    [[nodiscard]] const std::string& getString() const { return m_value.text; }

private:
    struct Value {
        int whole = 0;
        float real = 0;
        bool flag = false;
        std::string text{};
    };
    bool hold(Value value) {
        m_value = std::move(value);
        return true;
    }

    Value m_value;
};
