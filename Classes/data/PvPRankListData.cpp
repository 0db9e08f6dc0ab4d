/*
 * Turns the server's arena ranking into ranked entries, the player's own place and the rules. Each
 * `fromJson` rebuilds the entries, while rules and place stay as they were when their member is
 * missing. The player's medals and wins do not come from this answer but are copied from his own
 * data at that moment.
 */
#include "Classes/data/PvPRankListData.h"

#include "Classes/data/BasicData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/ServerTexts.h"
#include "engine/base/Log.h"

PvPRankItem::PvPRankItem(const Json::Value& json, int rank)
    : m_uid(static_cast<unsigned>(JsonUtil::GetWithDefault<long long>(json, "uid", 0))),
      m_herotype(JsonUtil::GetWithDefault(json, "herot", 0)),
      m_level(countOf(json, "level")),
      m_name(nameOf(json, "name")),
      m_medalCount(JsonUtil::GetWithDefault(json, "metal", 0)),
      m_winCount(JsonUtil::GetWithDefault(json, "pvp_win", 0)),
      m_rank(rank),
      m_iconIndex(countOf(json, "icon")),
      m_isVip(JsonUtil::asInt(JsonUtil::member(json, "isvip")) != 0) {
    // One missing member is enough for the log, so the loop stops there; the entry stays in the
    // list with its defaults.
    for (const char* key : {"uid", "herot", "level", "name", "metal", "pvp_win"}) {
        if (JsonUtil::find(json, key)) continue;
        engine::Log::assertion("Incomplete field in pvp rank msg!", __FILE__, __func__, __LINE__);
        break;
    }
}

PvPRankListData& PvPRankListData::getInstance() {
    static PvPRankListData shared;
    return shared;
}

void PvPRankListData::fromJson(const Json::Value& json) {
    m_ranks.clear();
    const Json::Value& list = JsonUtil::member(json, "list");
    if (list.isArray()) {
        for (const Json::Value& item : list)
            m_ranks.emplace_back(item, static_cast<int>(m_ranks.size()) + 1);
    }
    // The server counts from 0.
    if (JsonUtil::find(json, "v")) {
        // A "v" of 0 becomes place 1 and 4 becomes 5; a negative one means that he is not ranked.
        const int place = JsonUtil::GetWithDefault(json, "v", -1);
        m_myRank = place >= 0 ? countOf(place) + 1 : -1;
    }
    if (const Json::Value* rules = JsonUtil::find(json, "rule"))
        m_rules = JsonUtil::AsVector<std::string>(*rules);
    const DataManager& player = DataManager::SharedManager();
    m_myMedal = player.getMetal();
    m_myWins = player.getOwnData().getHeroData().getPvpWeekAtWin();
}
