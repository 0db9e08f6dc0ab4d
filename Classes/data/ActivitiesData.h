#pragma once

#include "Classes/data/PlayerFile.h"

#include <json/value.h>
#include <memory>
#include <vector>

class ActivityData;

/// The notices about the game's events, and which of them the player has read.
///
/// They are kept in a file of his own: the server sends them only when they have changed, and knows nothing
/// of the reading. Posts `Msg_UpdateActivityData` after every change.
class ActivitiesData {
public:
    using Activities = std::vector<std::shared_ptr<const ActivityData>>;

    /// Takes up the player's file. False when there is none yet.
    bool loadFromFile(unsigned uid);
    /// Takes the server's answer.
    void syncData(const Json::Value& json);

    /// Those that are not over.
    [[nodiscard]] const Activities& getActivityDatas() const { return m_activities; }
    /// Null when there is none.
    [[nodiscard]] std::shared_ptr<const ActivityData> getActivity(int id) const;
    [[nodiscard]] int getunReadCount() const;
    void setReadFlag(int id, bool read);
    /// By this the server knows which notices we have.
    [[nodiscard]] int getVer() const { return m_version; }

private:
    void rebuild();

    PlayerFile m_file{"activity.json"};
    /// The last answer with the player's marks, as the file keeps it.
    Json::Value m_cache;
    Activities m_activities;
    int m_version = 0;
};
