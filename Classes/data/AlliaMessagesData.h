#pragma once

#include <cstdint>
#include <deque>
#include <json/value.h>
#include <memory>

/// One message in the chat of a union.
struct AlliaMessageItem {
    int uid = 0;  ///< who has written it
    int id = 0;
    std::int64_t time = 0;  ///< server seconds
    int type = 0;           ///< as in `ChatData`
    Json::Value content;
};

/// The chat of the player's union: the last messages, in the order in which they came.
class AlliaMessagesData {
public:
    using Items = std::deque<std::shared_ptr<const AlliaMessageItem>>;

    /// Adds what is new; a known message is replaced at its place.
    void fromJson(const Json::Value& json, Json::Value* mirror);

    [[nodiscard]] const Items& getItems() const { return m_items; }
    /// Null when there is none.
    [[nodiscard]] std::shared_ptr<const AlliaMessageItem> findItemByID(int id) const;
    /// By this the server knows what is new to us; 0 without messages.
    [[nodiscard]] int getMaxMessageID() const;

private:
    Items m_items;
};
