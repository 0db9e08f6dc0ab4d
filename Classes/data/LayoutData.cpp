/*
 * Reads the saved formations into two vectors that run in step: name i belongs to layout i.
 */
#include "Classes/data/LayoutData.h"

void LayoutData::fromJson(const Json::Value& json, Json::Value* mirror) {
    // Without "v" both vectors stay, yet the mirror still takes what came.
    if (const Json::Value* list = JsonUtil::find(json, "v")) {
        m_layouts.clear();
        m_names.clear();
        for (const Json::Value& layout : *list) {
            m_names.push_back(JsonUtil::GetWithDefault<std::string>(layout, "name", ""));
            m_layouts.push_back(JsonUtil::getIntegerArrayArray(JsonUtil::member(layout, "v")));
        }
    }
    copyToMirror(json, mirror, "layout");
}
