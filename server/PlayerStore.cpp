#include "server/PlayerStore.h"

#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Log.h"

#include <fstream>
#include <iterator>

namespace {

constexpr unsigned kFirstUid = 1001;

std::string toText(const Player& player) {
    Json::Value document;
    document["account"] = player.account;
    document["passwd"] = player.passwordHex;
    document["data"] = player.data;
    return JsonUtil::toStyledText(document);
}

}  // namespace

PlayerStore::PlayerStore(std::filesystem::path folder) : m_folder(std::move(folder)) {
    std::filesystem::create_directories(m_folder);
    // The digests of passwords lie there.
    std::filesystem::permissions(m_folder, std::filesystem::perms::owner_all);
    for (const auto& entry : std::filesystem::directory_iterator(m_folder)) {
        const auto uid = static_cast<unsigned>(std::strtoul(entry.path().stem().c_str(), nullptr, 10));
        if (uid == 0 || entry.path().extension() != ".json") continue;
        std::ifstream file(entry.path(), std::ios::binary);
        std::string text{std::istreambuf_iterator<char>(file), {}};
        const Json::Value document = JsonUtil::GetJsonFromString(text);
        if (!document.isObject()) {
            engine::Log::line("server: cannot read %s", entry.path().c_str());
            // Its number is taken, or the next new player would overwrite what may still be saved by hand.
            m_players[uid].player.uid = uid;
            continue;
        }
        m_players[uid] = {{.uid = uid,
                           .account = JsonUtil::GetWithDefault(document, "account", std::string()),
                           .passwordHex = JsonUtil::GetWithDefault(document, "passwd", std::string()),
                           .data = JsonUtil::member(document, "data")},
                          std::move(text)};
    }
}

Player* PlayerStore::find(unsigned uid) {
    const auto found = m_players.find(uid);
    return found == m_players.end() ? nullptr : &found->second.player;
}

Player* PlayerStore::findByAccount(const std::string& account) {
    for (auto& [uid, record] : m_players) {
        if (!account.empty() && record.player.account == account) return &record.player;
    }
    return nullptr;
}

Player& PlayerStore::create(const std::string& account, const std::string& passwordHex) {
    const unsigned uid = m_players.empty() ? kFirstUid : m_players.rbegin()->first + 1;
    Player& player = m_players[uid].player;
    player = {.uid = uid, .account = account, .passwordHex = passwordHex};
    Json::Value& base = player.data["base"];
    base["uid"] = uid;
    base["name"] = "";
    base["level"] = 1;
    base["tutoria"] = 0;
    save(player);
    return player;
}

void PlayerStore::save(const Player& player) {
    std::string text = toText(player);
    std::string& saved = m_players[player.uid].saved;
    if (text == saved) return;
    const std::filesystem::path path = m_folder / (std::to_string(player.uid) + ".json");
    if (FileUtil::writeStringToFile(path, text)) {
        saved = std::move(text);
    } else {
        engine::Log::line("server: cannot write %s", path.c_str());
    }
}
