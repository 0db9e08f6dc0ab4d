/*
 * Holds the login group in use, a backup of it and the list of known groups, and moves data
 * between them. `syncCur2List` writes the current group into the list, `syncList2Cur` fetches the
 * list's entry back, and `saveFile` does the former before it writes. While credentials are
 * pending the list is not touched by that step. Changing the world also swaps the servers, after
 * which `NetConfig` is set up again.
 */
#include "Classes/data/LoginData.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/utils/FileUtil.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"
#include "net/VerCheckData.h"

#include <algorithm>
#include <set>

namespace {

constexpr char kFolder[] = "data/";

std::string getPath() {
    return FileUtil::getWritablePath() + kFolder + "logindata.json";
}

}  // namespace

LoginData& LoginData::instance() {
    static LoginData data;
    return data;
}

LoginData::LoginData() {
    // The hook reads `m_current` when it is called, so it follows later changes of group or world.
    GameNet::instance().hooks().rememberedServers = [this] { return m_current.loginServers; };
}

bool LoginData::readFile() {
    // Everything is reset first, so a missing or broken file leaves no group from before, and
    // unsaved changes are lost.
    m_current = {};
    m_list.clear();
    m_pendingCredentials = false;
    Json::Value document;
    JsonSerializable::fromJsonFile(getPath(), document);
    if (document.isObject()) {
        m_current.parse(document);
        for (const Json::Value& group : JsonUtil::member(document, "l"))
            m_list.emplace_back().parse(group);
        std::erase_if(m_list,
                      [](const LoginGroupItem& group) { return group.authType == LoginGroupItem::kNobody; });
        syncCur2List();
    }
    // Makes `rollback` return to what was just read.
    backup();
    return document.isObject();
}

bool LoginData::saveFile() {
    syncCur2List();
    // The document is the current group's own object with the list added under "l", which is why
    // `readFile` parses the root as a group too.
    Json::Value document = m_current.toJson();
    Json::Value& list = document["l"] = Json::Value(Json::arrayValue);
    for (const LoginGroupItem& group : m_list)
        list.append(group.toJson());
    return FileUtil::creatDirectory(kFolder) && JsonSerializable::toJsonFile(getPath(), document);
}

void LoginData::rollback() {
    m_current = m_backup;
    // Has to be cleared before the sync, which would otherwise leave the list alone.
    m_pendingCredentials = false;
    syncCur2List();
}

bool LoginData::syncList2Cur() {
    if (m_current.authType == LoginGroupItem::kNobody) return false;
    const auto known = std::find_if(m_list.begin(), m_list.end(), [this](const LoginGroupItem& group) {
        return group.isSameGroup(m_current);
    });
    if (known == m_list.end()) return false;
    // The entry replaces the current group whole, including changes that were not yet synced.
    m_current = *known;
    return true;
}

void LoginData::syncCur2List() {
    if (m_current.authType == LoginGroupItem::kNobody || m_current.name.empty()) return;
    // Stands before the pending check so that the current group gets its servers even while the
    // list waits.
    if (m_current.loginServers.empty()) takeWorldServers();
    if (m_pendingCredentials) return;
    const auto known = std::find_if(m_list.begin(), m_list.end(), [this](const LoginGroupItem& group) {
        return group.isSameGroup(m_current);
    });
    if (known == m_list.end()) {
        m_list.push_back(m_current);
    } else {
        *known = m_current;
    }
    filterSameName();
}

// The first group of each world and nick stays: a second "Ann" in world 1 goes, an "Ann" in world
// 2 stays. Groups without a nick are all kept.
void LoginData::filterSameName() {
    std::set<std::pair<int, std::string>> seen;
    std::erase_if(m_list, [&seen](const LoginGroupItem& group) {
        return !group.nick.empty() && !seen.emplace(group.world, group.nick).second;
    });
}

bool LoginData::clearCur() {
    if (m_current.authType == LoginGroupItem::kNobody || m_current.name.empty()) return false;
    // The list is searched before the current group is wiped, as the comparison needs its data.
    // Nothing is saved here, so the file keeps the group until the next `saveFile`.
    const bool known = std::erase_if(m_list, [this](const LoginGroupItem& group) {
                           return group.isSameGroup(m_current);
                       }) > 0;
    m_current.forgetPlayer();
    m_current.authType = LoginGroupItem::kNobody;
    return known;
}

void LoginData::rememberNick(const std::string& nick) {
    if (m_current.nick == nick) return;
    m_current.nick = nick;
    saveFile();
}

void LoginData::selectChannelType(int type) {
    m_current.forgetPlayer();
    m_current.channelType = type;
    m_current.authType = LoginGroupItem::kChannel;
    // If the list knows this login, its entry takes over; otherwise the emptied group set up above
    // stays.
    syncList2Cur();
}

// --- Own accounts ---

std::vector<LoginGroupItem> LoginData::selfLoginList() const {
    std::vector<LoginGroupItem> groups;
    std::copy_if(m_list.begin(), m_list.end(), std::back_inserter(groups),
                 [this](const LoginGroupItem& group) {
                     return group.world == m_current.world && group.isSelfLogin();
                 });
    return groups;
}

// Same order as `selfLoginList`, so an index into the names fits `selectSelfLogin`.
std::vector<std::string> LoginData::selfLoginNames() const {
    std::vector<std::string> names;
    for (const LoginGroupItem& group : selfLoginList())
        names.push_back(group.nick);
    return names;
}

// The index counts within `selfLoginList`, not `m_list`, and holds only until the list or the
// world changes. Any other number out of range does nothing.
void LoginData::selectSelfLogin(int index) {
    const std::vector<LoginGroupItem> groups = selfLoginList();
    if (index >= 0 && index < static_cast<int>(groups.size())) {
        m_current = groups[index];
    } else if (index == -1) {
        m_current.forgetPlayer();
        m_current.authType = LoginGroupItem::kOwnAccount;
    }
}

// Prefers the current nick, then the first group with a channel login, then the first of all. With
// Ann and Bob listed and Bob current, the result is 1.
int LoginData::selectSelfLogin() {
    const std::vector<LoginGroupItem> groups = selfLoginList();
    const auto find = [&groups](auto condition) {
        return std::find_if(groups.begin(), groups.end(), condition);
    };
    auto best = find([this](const LoginGroupItem& group) { return group.nick == m_current.nick; });
    if (best == groups.end())
        best = find([](const LoginGroupItem& group) { return group.authType == LoginGroupItem::kChannel; });
    if (best == groups.end()) best = groups.begin();
    const int index = groups.empty() ? -1 : static_cast<int>(best - groups.begin());
    selectSelfLogin(index);
    return index;
}

std::string LoginData::randNickName() const {
    for (const LoginGroupItem& group : selfLoginList()) {
        if (!group.isGuest()) return group.nick;
    }
    return {};
}

// --- Worlds ---

const WorldData* LoginData::getSelectedWorld() const {
    const std::vector<WorldData>& worlds = VerCheckData::instance().getWorlds();
    const auto found = std::find_if(worlds.begin(), worlds.end(),
                                    [this](const WorldData& world) { return world.id == m_current.world; });
    return found == worlds.end() ? nullptr : &*found;
}

std::string LoginData::getSelectedWorldName() const {
    const WorldData* world = getSelectedWorld();
    return world ? world->name : "";
}

void LoginData::takeWorldServers() {
    if (const WorldData* world = getSelectedWorld()) m_current.freshLoginHost(world->servers);
}

void LoginData::selectWorld(int world) {
    if (world == m_current.world) return;
    selectWorldImpl(world);
    takeWorldServers();
    // Used when neither the login taken up nor the world's data brought any servers; `NetConfig`
    // is set up only after that.
    if (m_current.loginServers.empty()) m_current.loginServers = APPConfig::_instance.loginServers;
    NetConfig::instance().init();
    saveFile();
}

void LoginData::selectWorldImpl(int world) {
    m_current.world = world;
    // Looks for the same login in the new world first, then for the first one used there, and last
    // starts an empty group.
    if (syncList2Cur()) return;
    const auto used = std::find_if(m_list.begin(), m_list.end(),
                                   [world](const LoginGroupItem& group) { return group.world == world; });
    m_current = used == m_list.end() ? LoginGroupItem() : *used;
    // An empty group does not know the world yet, so it is set again.
    m_current.world = world;
}

void LoginData::initFromCheckData() {
    const std::vector<WorldData>& worlds = VerCheckData::instance().getWorlds();
    bool changed = false;
    for (const WorldData& world : worlds) {
        for (LoginGroupItem& group : m_list) {
            // `|=` calls `freshLoginHost` even when `changed` is already true; `||` would skip the
            // groups after the first change.
            if (group.world == world.id) changed |= group.freshLoginHost(world.servers);
        }
    }
    // An empty list of worlds leaves the current one as it is.
    if (!worlds.empty() && !getSelectedWorld()) {
        m_current.world = worlds.front().id;
        changed = true;
    }
    // The list was refreshed above, so the current group now takes the new servers from its entry.
    if (changed) syncList2Cur();
    takeWorldServers();
    if (changed) saveFile();
    NetConfig::instance().init();
}
