#pragma once

#include "Classes/configs/Reward.h"

#include <cstdint>
#include <string>
#include <vector>

/// What a gift holds.
using GiftPack = std::vector<Reward>;

/// One event of the game as its notice tells it.
class ActivityData {
public:
    explicit ActivityData(const Json::Value& json);

    [[nodiscard]] int getID() const { return m_id; }
    /// What it leads to; the notice knows the kinds.
    [[nodiscard]] int getType() const { return m_type; }
    [[nodiscard]] const std::string& getTitle() const { return m_title; }
    [[nodiscard]] const std::string& getContent() const { return m_content; }
    /// For the player to read.
    [[nodiscard]] const std::string& getTimeStart() const { return m_timeStart; }
    [[nodiscard]] const std::string& getTimeEnd() const { return m_timeEnd; }
    /// Server seconds.
    [[nodiscard]] std::int64_t getSecTimeEnd() const { return m_secTimeEnd; }
    [[nodiscard]] bool getisRead() const { return m_isRead; }
    [[nodiscard]] const std::vector<GiftPack>& getGifts() const { return m_gifts; }

private:
    int m_id;
    int m_type;
    std::string m_title;
    std::string m_content;
    std::string m_timeStart;
    std::string m_timeEnd;
    std::int64_t m_secTimeEnd;
    bool m_isRead;
    std::vector<GiftPack> m_gifts;
};
