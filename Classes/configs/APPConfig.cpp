/*
 * Fills the one `APPConfig` from the packaged JSON file. Each field is set from the document or to
 * a fixed default, so a second load leaves nothing of the first.
 */
#include "Classes/configs/APPConfig.h"

#include "Classes/utils/JsonUtil.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

APPConfig APPConfig::_instance;

void APPConfig::loadFromFile() {
    // Straight from the package: whether downloaded files count is what we are about to learn.
    const std::string text = engine::Files::readText("configs/app.conf");
    engine::Log::line("APPConfig::loadFromFile,,,%s", text.c_str());
    const Json::Value document = JsonUtil::GetJsonFromString(text);
    // A broken document is only logged. The reads below still run and find no members, which is
    // what sets the defaults.
    if (!document.isObject()) engine::Log::line("configs/app.conf: missing or broken");

    // The loop below appends, so without this a second load would list each server twice.
    loginServers.clear();
    for (const std::string& address :
         JsonUtil::AsVector<std::string>(JsonUtil::member(document, "login_svr"))) {
        loginServers.push_back(ServerAddr::parse(address));
    }
    heartBeatGap = JsonUtil::GetWithDefault(document, "heart_beat_gap", 0);
    channel = JsonUtil::GetWithDefault(document, "channel", 0);
    version = JsonUtil::GetWithDefault<std::string>(document, "version", "");
    backupDomain = JsonUtil::GetWithDefault<std::string>(document, "bak_domain", "");
    backupPort = JsonUtil::GetWithDefault(document, "bak_port", 0);
    syncRes = JsonUtil::GetWithDefault(document, "sync_res", false);
}
