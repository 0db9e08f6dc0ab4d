#pragma once

#include "Classes/data/PlayerFile.h"

/// The file that keeps the player's talks with his friends: the server forgets them once they are delivered.
class SaveChatData {
public:
    [[nodiscard]] static SaveChatData& SharedChatData();

    /// Takes up the player's file and hands every message to the data manager. False when there is none yet.
    bool readChatData(unsigned uid);
    bool saveChatData(const Json::Value& messages) const { return m_file.save(messages); }
    /// Lets go of the player.
    void reset() { m_file.reset(); }

private:
    PlayerFile m_file{"chatdata.json"};
};
