#pragma once

#include "Classes/data/DataRecord.h"
#include "Classes/data/JsonSerializable.h"

#include <memory>
#include <string>
#include <vector>

class FriendRequestData;
class SysMailData;

/// The player's mail: friend requests, letters from the game and reports of battles against players, which it
/// hands to `PvpReports`.
///
/// The server sends only what is new. The saved data keep the latest of each kind, and that is what is shown.
class MailData : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] const std::vector<std::shared_ptr<FriendRequestData>>& getFriendsRequestData() const {
        return m_requests;
    }
    [[nodiscard]] const std::vector<std::shared_ptr<SysMailData>>& getSysMailDatas() const {
        return m_sysMails;
    }
    [[nodiscard]] int getUnreadSysMailCount() const;
    /// Marks a letter as read, also in the saved data. Posts nothing.
    void markSysMailRead(const std::string& id);
    /// Deletes a letter for good. The id comes by value: it may be the letter's own.
    void removeSysMail(std::string id);

    /// A letter that wants to be shown at once has come. The camp takes the flag back when it shows it.
    [[nodiscard]] bool getPopUp() const { return m_popUp; }
    void setPopUp(bool popUp) { m_popUp = popUp; }

private:
    void rebuildSysMails(const Json::Value& list);

    std::vector<std::shared_ptr<FriendRequestData>> m_requests;
    std::vector<std::shared_ptr<SysMailData>> m_sysMails;
    DataRecord::Period m_requestPeriod;
    DataRecord::Period m_sysMailPeriod;
    bool m_popUp = false;
};
