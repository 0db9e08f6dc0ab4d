/*
 * Holds one row per channel and answers for the channel named in `APPConfig`. The row is searched
 * anew on each question, so a reload or a changed channel takes effect at once.
 */
#include "Classes/configs/ChannelConfig.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/stage/Director.h"

#include <algorithm>

ChannelConfig ChannelConfig::_instance;

void ChannelConfig::ConfItem::fromJson(const Json::Value& row) {
    m_canChangePasswd = JsonUtil::GetWithDefault(row, "change_pwd", false);
    m_canRegister = JsonUtil::GetWithDefault(row, "regedister", false);
    m_versionCheck = JsonUtil::GetWithDefault(row, "vcheck", false);
    m_id = JsonUtil::GetWithDefault(row, "id", 0);
    m_supportMail = JsonUtil::GetWithDefault<std::string>(row, "email", "");
    m_rootUrl = JsonUtil::GetWithDefault<std::string>(row, "help", "");
    m_sharePlatforms = JsonUtil::AsVector<int>(JsonUtil::member(row, "s_l"));
    m_downloadUrls.clear();
    for (const Json::Value& entry : JsonUtil::member(row, "u_l")) {
        const int platform = JsonUtil::GetWithDefault(entry, "tp", -1);
        // An entry without "tp" reads as -1 and is skipped; of two entries for one platform the
        // later wins.
        if (platform != -1)
            m_downloadUrls[platform] = JsonUtil::GetWithDefault<std::string>(entry, "url", "");
    }
}

std::string ChannelConfig::ConfItem::getDownloadUrl() const {
    const auto found = m_downloadUrls.find(engine::Director::shared().getTargetPlatform());
    return found == m_downloadUrls.end() ? "" : found->second;
}

void ChannelConfig::fromJson(const Json::Value& list) {
    // Pointers from `getChannelConf` lead into this vector, so none may be held across a reload.
    m_rows.clear();
    for (const Json::Value& row : list)
        m_rows.emplace_back().fromJson(row);
}

const ChannelConfig::ConfItem* ChannelConfig::getChannelConf(int id) const {
    const auto found =
        std::find_if(m_rows.begin(), m_rows.end(), [id](const auto& row) { return row.getID() == id; });
    return found == m_rows.end() ? nullptr : &*found;
}

const ChannelConfig::ConfItem& ChannelConfig::current() const {
    // Stands in for a missing row so that callers need no null test; static, because a reference
    // to it is returned.
    static const ConfItem kNone;
    const ConfItem* row = getChannelConf(APPConfig::_instance.channel);
    return row ? *row : kNone;
}

std::string ChannelConfig::page(const char* name) const {
    const std::string& root = current().getRootUrl();
    // Nothing is put between the two parts, so the root has to bring its own closing slash.
    return root.empty() ? "" : root + name;
}
