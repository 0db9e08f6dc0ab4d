#pragma once

#include "Classes/data/LoginGroupItem.h"

#include <string>
#include <vector>

struct WorldData;

/// How players have logged in on this device, so that they need not type it again.
///
/// The login screens work on the current group; the list has every one that ever led into the game. Both are
/// kept in "data/logindata.json".
class LoginData {
public:
    [[nodiscard]] static LoginData& instance();

    /// False when there is no file yet, or a broken one.
    bool readFile();
    /// Also puts the current group into the list.
    bool saveFile();

    [[nodiscard]] LoginGroupItem& getCurrent() { return m_current; }
    [[nodiscard]] const std::vector<LoginGroupItem>& getList() const { return m_list; }

    /// Before the player changes the current group; `rollback` undoes what he did.
    void backup() { m_backup = m_current; }
    void rollback();
    /// Set while nobody knows whether the name and password that were typed are right: the list has to wait.
    void setPendingCredentials(bool pending) { m_pendingCredentials = pending; }
    [[nodiscard]] bool hasPendingCredentials() const { return m_pendingCredentials; }

    /// Takes over what the list knows of the current group; false when it does not know it.
    bool syncList2Cur();
    void syncCur2List();
    /// Forgets the current group altogether; false when the list did not know it.
    bool clearCur();

    /// The current group is known by its hero's name from now on; saves when that is news.
    void rememberNick(const std::string& nick);

    /// The player logs in by a platform.
    void selectChannelType(int type);

    // --- The game's own accounts in the current world ---

    [[nodiscard]] std::vector<LoginGroupItem> selfLoginList() const;
    [[nodiscard]] std::vector<std::string> selfLoginNames() const;
    /// Makes one of them current; -1 begins a new one.
    void selectSelfLogin(int index);
    /// Makes the likeliest current and returns its index; without any, begins a new one and returns -1.
    int selectSelfLogin();
    /// The first name that a player has chosen himself; may be empty.
    [[nodiscard]] std::string randNickName() const;

    // --- Worlds; known after the version check ---

    /// Null as long as the current world is not known.
    [[nodiscard]] const WorldData* getSelectedWorld() const;
    [[nodiscard]] std::string getSelectedWorldName() const;
    /// Goes to another world, with the login that was used there. Does nothing for the current one.
    void selectWorld(int world);
    /// Takes up a login that was used in the world; without any, nobody is current.
    void selectWorldImpl(int world);
    /// The version check has answered: takes over its servers, and leaves a world that is no more.
    void initFromCheckData();

private:
    LoginData();
    void filterSameName();
    void takeWorldServers();

    LoginGroupItem m_current;
    LoginGroupItem m_backup;
    std::vector<LoginGroupItem> m_list;
    bool m_pendingCredentials = false;
};
