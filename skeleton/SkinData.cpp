#include "skeleton/SkinData.h"

#include "Classes/utils/JsonUtil.h"

std::unique_ptr<SkinData> SkinData::createFromJson(const Json::Value& array, bool forced) {
    if (array.isNull()) return nullptr;
    auto skin = std::make_unique<SkinData>();
    skin->forced = forced;
    for (const Json::Value& pair : array) {
        skin->pairs.push_back(
            {JsonUtil::asInt(JsonUtil::member(pair, "b")), JsonUtil::GetWithDefault(pair, "a", -1)});
    }
    return skin;
}
