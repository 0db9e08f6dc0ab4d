#pragma once

#include "Classes/data/DataRecord.h"

#include <cstdint>
#include <json/forwards.h>
#include <string>

/// A letter from the game to the player.
class SysMailData : public DataRecord {
public:
    static constexpr int kRewardMail = 3;

    explicit SysMailData(const Json::Value& json);

    [[nodiscard]] const std::string& getID() const { return m_id; }
    [[nodiscard]] const std::string& getMailTitle() const { return m_title; }
    [[nodiscard]] const std::string& getMailContent() const { return m_content; }
    /// Server seconds, and the same for the player to read.
    [[nodiscard]] std::int64_t getMailTime() const { return m_time; }
    [[nodiscard]] const std::string& getTimeStr() const { return m_timeStr; }
    [[nodiscard]] int getMailType() const { return m_type; }
    /// It wants to be shown at once.
    [[nodiscard]] bool getisPopUp() const { return m_isPopUp; }
    [[nodiscard]] bool getisRead() const { return m_isRead; }
    void setisRead(bool read) { m_isRead = read; }

private:
    std::string m_id;
    std::string m_title;
    std::string m_content;
    std::int64_t m_time;
    std::string m_timeStr;
    int m_type;
    bool m_isPopUp;
    bool m_isRead;
};
