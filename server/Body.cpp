/*
 * Reads checked values out of a request's JSON: each reader passes what it finds through require,
 * so a caller gets a value within its rules or the request is refused. Nested bodies point into
 * the same document.
 */
#include "server/Body.h"

int Body::number(const char* key, int least, int most) const {
    const int value = get<int>(key);
    require(value >= least && value <= most);
    return value;
}

int Body::id(const char* key) const {
    const Json::Value& member = JsonUtil::member(*m_json, key);
    int value = -1;
    // A text is parsed by fromKey, anything else is read by fromJson.
    require(member.isString() ? json_fields::fromKey(member.asString(), value) : fromJson(member, value));
    require(value >= 0);
    return value;
}

std::string Body::text(const char* key, std::size_t mostBytes) const {
    auto value = get<std::string>(key);
    require(value.size() <= mostBytes);
    return value;
}

Body Body::object(const char* key) const {
    const Json::Value& member = JsonUtil::member(*m_json, key);
    require(member.isObject());
    return Body(member);
}

std::vector<Body> Body::objects(const char* key) const {
    const Json::Value& list = JsonUtil::member(*m_json, key);
    require(list.isArray());
    std::vector<Body> objects;
    for (const Json::Value& element : list) {
        // One element of another kind refuses the whole list.
        require(element.isObject());
        objects.emplace_back(element);
    }
    return objects;
}
