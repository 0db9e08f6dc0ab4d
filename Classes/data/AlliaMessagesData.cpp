/*
 * Merges the messages of a reply into the chat by id, drops the front ones beyond 100, and has the
 * saved copy follow what is left.
 */
#include "Classes/data/AlliaMessagesData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/ServerNumbers.h"

#include <algorithm>

void AlliaMessagesData::fromJson(const Json::Value& json, Json::Value* mirror) {
    constexpr std::size_t kMost = 100;
    const Json::Value* list = JsonUtil::find(json, "l");
    if (!list) return;
    for (const Json::Value& entry : *list) {
        const auto message = std::make_shared<AlliaMessageItem>();
        message->uid = JsonUtil::GetWithDefault(entry, "uid", 0);
        message->id = JsonUtil::GetWithDefault(entry, "id", 0);
        message->time = timeOf(entry, "time");
        message->type = JsonUtil::GetWithDefault(entry, "t", 0);
        message->content = JsonUtil::member(entry, "content");
        const auto known = std::ranges::find(m_items, message->id, &AlliaMessageItem::id);
        // Puts in a new object instead of changing the old one, so a holder of the old pointer
        // keeps what it had.
        if (known != m_items.end()) {
            *known = message;
        } else {
            m_items.push_back(message);
        }
    }
    // 98 held and 5 new ones make 103, so 3 go from the front.
    while (m_items.size() > kMost)
        m_items.pop_front();

    // Collected after the trimming, so that the saved copy loses the same messages.
    std::vector<int> ids;
    for (const auto& message : m_items)
        ids.push_back(message->id);
    AlliaMirror::updateList(json, mirror, "id", ids);
}

std::shared_ptr<const AlliaMessageItem> AlliaMessagesData::findItemByID(int id) const {
    const auto message = std::ranges::find(m_items, id, &AlliaMessageItem::id);
    return message == m_items.end() ? nullptr : *message;
}

int AlliaMessagesData::getMaxMessageID() const {
    int last = 0;
    // Looks at all of them, since the order is that of arrival, not of ids.
    for (const auto& message : m_items)
        last = std::max(last, message->id);
    return last;
}
