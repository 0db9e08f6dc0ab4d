/*
 * Holds all players in memory and mirrors each in a JSON file named after his uid; one more file
 * keeps the clock's lead. The constructor locks the folder before it reads anything, and from then
 * on lookups touch only the map. Changes go to the disk first and to memory second, so a failed
 * write leaves the two in agreement.
 */
#include "server/PlayerStore.h"

#include "Classes/utils/FileUtil.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

#include <algorithm>
#include <fcntl.h>
#include <fstream>
#include <iterator>
#include <stdexcept>
#include <sys/file.h>

namespace {

constexpr char kClockFile[] = "clock.json";

// The lock lasts as long as the returned descriptor is open, so the caller has to keep it.
Socket lockFolder(const std::filesystem::path& folder) {
    // The digests of passwords lie there.
    if (std::filesystem::create_directories(folder))
        std::filesystem::permissions(folder, std::filesystem::perms::owner_all);
    Socket lock(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (!lock) throw std::runtime_error("server: cannot open " + folder.string());
    // Without LOCK_NB a second server would hang here until the first one ends.
    if (flock(lock.get(), LOCK_EX | LOCK_NB) != 0)
        throw std::runtime_error("server: another server uses " + folder.string());
    return lock;
}

Json::Value readDocument(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    return JsonUtil::GetJsonFromString(std::string{std::istreambuf_iterator<char>(file), {}});
}

[[noreturn]] void reportDamage(const std::filesystem::path& path) {
    throw std::runtime_error("server: " + path.string() + " is damaged; mend or remove it");
}

}  // namespace

// `m_folder` is declared before `m_lock` and so is ready when the lock is taken from it.
PlayerStore::PlayerStore(std::filesystem::path folder)
    : m_folder(std::move(folder)), m_lock(lockFolder(m_folder)) {
    Seconds latest = 0;
    for (const auto& entry : std::filesystem::directory_iterator(m_folder)) {
        const std::filesystem::path& path = entry.path();
        if (path.filename() == kClockFile &&
            !fromJson(JsonUtil::member(readDocument(path), "ahead"), m_timeAhead))
            reportDamage(path);
        int uid = 0;
        if (path.extension() != ".json" || !json_fields::fromKey(path.stem(), uid)) continue;
        Player player;
        // The uid inside must match the file's name, so a file copied to another number counts as
        // damaged.
        if (!fromJson(readDocument(path), player) || player.base.uid != uid) reportDamage(path);
        latest = std::max(latest, player.now);
        m_players[static_cast<unsigned>(uid)] = std::move(player);
    }
    // After the machine's clock has been set back, all timers would stand still until it has caught up.
    const Seconds behind = latest - engine::Clock::get().seconds() - m_timeAhead;
    // With the newest player at 1000, the machine at 700 and a lead of 100, `behind` is 200. The
    // lead becomes 300, and the server's time is 1000 again.
    if (behind > 0) setTimeAhead(m_timeAhead + behind);
}

const Player* PlayerStore::find(unsigned uid) const {
    const auto entry = m_players.find(uid);
    return entry == m_players.end() ? nullptr : &entry->second;
}

// Goes by ascending uid, so the lowest one wins when several match.
const Player* PlayerStore::findIf(const std::function<bool(const Player&)>& matches) const {
    for (const auto& [uid, player] : m_players) {
        if (matches(player)) return &player;
    }
    return nullptr;
}

const Player* PlayerStore::findByAccount(const std::string& name) const {
    return findIf([&name](const Player& player) { return player.account.name == name; });
}

const Player& PlayerStore::create(const std::string& account, const std::string& passwordHex) {
    Player player;
    player.account = {.name = account, .isDevice = passwordHex.empty(), .passwordHex = passwordHex};
    // One above the highest uid, and gaps stay: after 1001 and 1005 comes 1006.
    player.base.uid = static_cast<int>(m_players.empty() ? m_firstUid : m_players.rbegin()->first + 1);
    player.base.hasOwnPassword = !passwordHex.empty();
    if (!save(player)) throw std::runtime_error("a new player cannot be written");
    return m_players.at(player.uid());
}

bool PlayerStore::save(const Player& player) {
    if (!write(std::to_string(player.uid()) + ".json", toFrameText(toJson(player)))) return false;
    // Assigns into the existing entry, so pointers from `find` stay valid and see the new state.
    m_players[player.uid()] = player;
    return true;
}

void PlayerStore::setTimeAhead(Seconds seconds) {
    if (!write(kClockFile, toFrameText(jsonObject({{"ahead", seconds}}))))
        throw std::runtime_error("server: the clock cannot be written");
    // Only after the write, so that the old lead stays in force when it throws.
    m_timeAhead = seconds;
}

bool PlayerStore::write(const std::string& name, const std::string& text) const {
    const std::string path = m_folder / name;
    if (m_waitsForDisk ? FileUtil::writeStringToFile(path, text) : FileUtil::writeCacheFile(path, text))
        return true;
    engine::Log::line("server: cannot write %s", path.c_str());
    return false;
}
