#pragma once

#include "Classes/data/AlliaBasicData.h"
#include "Classes/data/AlliaDonatData.h"
#include "Classes/data/AlliaEventsData.h"
#include "Classes/data/AlliaHelpsData.h"
#include "Classes/data/AlliaMembersData.h"
#include "Classes/data/AlliaMessagesData.h"
#include "Classes/data/AlliaReqsData.h"

/// All that the player knows of his union. Empty while he is in none.
class AlliaData {
public:
    /// Every section takes what has come for it; the others stay as they are. `mirror` is the saved copy, or
    /// null when that is what is read. Returns how many tip messages there are about it.
    int fromJson(const Json::Value& json, Json::Value* mirror);
    /// Takes the unions that the server recommends to a player without one.
    void loadRecom(const Json::Value& json);

    /// 0 for none.
    [[nodiscard]] int getID() const { return m_id; }
    void setID(int id) { m_id = id; }
    [[nodiscard]] const AlliaBasicData& getBasicData() const { return m_basic; }
    [[nodiscard]] const AlliaMembersData& getMembersData();
    [[nodiscard]] AlliaReqsData& getReqsData() { return m_reqs; }
    [[nodiscard]] const AlliaEventsData& getEventsData() const { return m_events; }
    [[nodiscard]] const AlliaDonatData& getDonatData() const { return m_donat; }
    [[nodiscard]] AlliaHelpsData& getHelpsData() { return m_helps; }
    [[nodiscard]] const AlliaMessagesData& getMessagesData() const { return m_messages; }
    [[nodiscard]] const std::vector<std::shared_ptr<const AlliaBasicData>>& getRecom() const {
        return m_recom;
    }

    /// Chat messages have come that the player has not seen. The chat takes the flag back when it shows them.
    [[nodiscard]] bool getHasMessages() const { return m_hasMessages; }
    void setHasMessages(bool has) { m_hasMessages = has; }

private:
    int m_id = 0;
    AlliaBasicData m_basic;
    AlliaMembersData m_members;
    AlliaReqsData m_reqs;
    AlliaEventsData m_events;
    AlliaDonatData m_donat;
    AlliaHelpsData m_helps;
    AlliaMessagesData m_messages;
    std::vector<std::shared_ptr<const AlliaBasicData>> m_recom;
    DataRecord::Period m_recomPeriod;
    bool m_hasMessages = false;
};
