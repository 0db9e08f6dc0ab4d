#pragma once

#include "Classes/data/PlayerFile.h"

#include <json/value.h>
#include <map>
#include <string>

/// The last known state of the player's data, kept in a file of his own ("data/<uid>/userdata.json"), so that
/// after a login the server only has to send what has changed since.
///
/// While data from the server is read, every section copies it into `cache`. Main thread only.
class SaveUserData {
public:
    [[nodiscard]] static SaveUserData& SharedUserData();

    /// Takes up the file of this player and fills the player's data from it. False when there is none yet, or
    /// when it is broken: then the server sends everything.
    bool load(unsigned uid);
    /// False before `load` and when the disk does not take it; the file then keeps its earlier state.
    bool save() { return save(cache); }
    /// The same when nothing has changed but the members of sections that `update` has: a lot faster.
    bool save(const Json::Value& update);
    /// Forgets the player: the login board opens.
    void reset();

    /// The server's time of the last sync, in decimal digits; "0" when there was none.
    [[nodiscard]] std::string getTimeStr() const;

    /// May be changed in place, followed by `save`.
    Json::Value cache;

private:
    PlayerFile m_file{"userdata.json"};
    /// The members of each section as they stand in the file.
    std::map<std::string, std::map<std::string, std::string>> m_texts;
};
