#include "Classes/data/SaveUserData.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"

SaveUserData& SaveUserData::SharedUserData() {
    static auto* const shared = new SaveUserData;
    return *shared;
}

bool SaveUserData::load(unsigned uid) {
    cache = m_file.load(uid);
    if (!cache.isObject()) cache = Json::Value();
    if (cache.isNull()) return false;
    DataManager::SharedManager().initiate(cache, false);
    return true;
}

bool SaveUserData::save() {
    if (!m_file.hasPlayer()) return false;
    const std::string text = JsonUtil::toCompactText(cache);
    if (!m_file.save(text)) return false;
    // Numbers come back in the kinds in which the next start will read them.
    cache = JsonUtil::GetJsonFromString(text);
    return true;
}

void SaveUserData::reset() {
    m_file.reset();
    cache = Json::Value();
}

std::string SaveUserData::getTimeStr() const {
    return JsonUtil::GetWithDefault<std::string>(cache, "time", "0");
}
