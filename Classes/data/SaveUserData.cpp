#include "Classes/data/SaveUserData.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"

SaveUserData& SaveUserData::SharedUserData() {
    static auto* const shared = new SaveUserData;
    return *shared;
}

bool SaveUserData::load(unsigned uid) {
    m_texts.clear();
    cache = m_file.load(uid);
    if (!cache.isObject()) cache = Json::Value();
    if (cache.isNull()) return false;
    DataManager::SharedManager().initiate(cache, false);
    return true;
}

bool SaveUserData::save(const Json::Value& update) {
    if (!m_file.hasPlayer()) return false;
    std::string document = "{";
    for (auto section = cache.begin(); section != cache.end(); ++section) {
        const std::string name = section.name();
        std::string& text = m_texts[name];
        if (text.empty() || JsonUtil::find(update, name)) text = JsonUtil::toCompactText(*section);
        if (document.size() > 1) document += ',';
        document += JsonUtil::toCompactText(name) + ':' + text;
    }
    if (m_file.save(document + '}')) return true;
    m_texts.clear();
    return false;
}

void SaveUserData::reset() {
    m_file.reset();
    m_texts.clear();
    cache = Json::Value();
}

std::string SaveUserData::getTimeStr() const {
    return JsonUtil::GetWithDefault<std::string>(cache, "time", "0");
}
