#include "Classes/data/SaveUserData.h"

#include "Classes/data/JsonSerializable.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"

SaveUserData& SaveUserData::SharedUserData() {
    static auto* const shared = new SaveUserData;
    return *shared;
}

bool SaveUserData::load(unsigned uid) {
    if (uid == 0) return false;
    const std::string folder = HString::format("data/%u/", uid);
    m_path = FileUtil::getWritablePath() + folder + "userdata.json";
    Json::Value loaded;
    JsonSerializable::fromJsonFile(m_path, loaded);
    if (!loaded.isObject()) {
        FileUtil::creatDirectory(folder);
        return false;
    }
    cache = std::move(loaded);
    read(cache);
    return true;
}

bool SaveUserData::save() {
    if (m_path.empty()) return false;
    const std::string text = JsonUtil::toCompactText(cache);
    if (!FileUtil::writeStringToFile(m_path, text)) return false;
    // Numbers come back in the kinds in which the next start will read them.
    cache = JsonUtil::GetJsonFromString(text);
    return true;
}

void SaveUserData::reset() {
    m_path.clear();
    cache = Json::Value();
}

std::string SaveUserData::getTimeStr() const {
    return JsonUtil::GetWithDefault<std::string>(cache, "time", "0");
}
