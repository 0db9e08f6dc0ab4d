#pragma once

#include <cstdint>
#include <json/value.h>

/// One message between the player and a friend.
class ChatData {
public:
    explicit ChatData(const Json::Value& json);
    [[nodiscard]] Json::Value toJson() const;

    /// What the content is; the chat knows the kinds.
    [[nodiscard]] int getType() const { return m_type; }
    [[nodiscard]] const Json::Value& getContent() const { return m_content; }
    /// Server seconds.
    [[nodiscard]] std::int64_t getTime() const { return m_time; }
    /// The friend, whoever has written.
    [[nodiscard]] int getUid() const { return m_uid; }
    [[nodiscard]] bool getFromSelf() const { return m_fromSelf; }
    /// Messages of the first versions do not tell who has written them.
    [[nodiscard]] bool getNewFormat() const { return m_newFormat; }

private:
    int m_type;
    Json::Value m_content;
    std::int64_t m_time;
    int m_uid;
    bool m_newFormat;
    bool m_fromSelf;
};
