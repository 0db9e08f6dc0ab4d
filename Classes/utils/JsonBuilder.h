#pragma once

#include "Classes/utils/JsonUtil.h"

#include <string>

/// Sets members of a JSON object, in a chain of calls:
///
///     JsonBuilderRef(body).set(SPara::kID, id).set(SPara::kCount, 3);
class JsonBuilderRef {
public:
    /// Writes into `object`, which must outlive the chain. Anything but an object is replaced by one.
    explicit JsonBuilderRef(Json::Value& object) : m_object(&JsonUtil::makeObject(object)) {}

    JsonBuilderRef& set(const std::string& key, const std::string& value) { return setObject(key, value); }
    JsonBuilderRef& set(const std::string& key, const char* value) {
        return setObject(key, value ? value : "");
    }
    JsonBuilderRef& set(const std::string& key, int value) { return setObject(key, value); }
    JsonBuilderRef& set(const std::string& key, unsigned int value) { return setObject(key, value); }
    JsonBuilderRef& set(const std::string& key, bool value) { return setObject(key, value); }

    /// Sets a member to a whole document.
    JsonBuilderRef& setObject(const std::string& key, const Json::Value& value) {
        (*m_object)[key] = value;
        return *this;
    }

private:
    Json::Value* m_object;
};

/// A builder that owns what it builds: the body of a request.
///
///     GameNet::request(command, JsonBuilder().set(SPara::kID, id).build(), ...);
class JsonBuilder {
public:
    template <class T>
    JsonBuilder& set(const std::string& key, const T& value) {
        JsonBuilderRef(m_body).set(key, value);
        return *this;
    }
    JsonBuilder& setObject(const std::string& key, const Json::Value& value) {
        JsonBuilderRef(m_body).setObject(key, value);
        return *this;
    }

    /// Null when nothing has been set.
    [[nodiscard]] const Json::Value& build() const { return m_body; }

private:
    Json::Value m_body;
};
