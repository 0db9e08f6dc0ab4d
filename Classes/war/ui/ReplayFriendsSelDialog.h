#pragma once

#include "Classes/camp/ui/social/FriendsSelDialog.h"

#include <json/value.h>

/// Sends a replay into the chats of the friends whom the player chooses, and into that of his union.
class ReplayFriendsSelDialog : public FriendsSelDialog {
public:
    bool init(Json::Value replay);

protected:
    void onSelecteOK(const Accounts& chosen) override;

private:
    void sendToUnion();
    void sendToFriends(const Json::Value& uids);
    void sendMessage_back(NetResponse* reply);
    void union_sendMessage_back(NetResponse* reply);
    /// Who sees his choice still open would share the replay twice.
    void onFailed(NetResponse* reply);
    void storeLines();
    void closeWhenAnswered();

    Json::Value m_replay;
    Json::Value m_message;  ///< the last one to friends
    NetRequest m_toFriends;
    NetRequest m_toUnion;
};
