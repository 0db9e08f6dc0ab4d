/*
 * Keeps the answers in one JSON object keyed by node id as decimal text, and rewrites the whole
 * file after each new answer and on reset.
 */
#include "Classes/data/MysteryCacheData.h"

#include "Classes/utils/JsonUtil.h"

MysteryCacheData MysteryCacheData::_instance;

void MysteryCacheData::reset() {
    m_nodes = Json::Value();
    m_file.save(m_nodes);
}

void MysteryCacheData::fromJson(int nodeId, const Json::Value& answer) {
    JsonUtil::makeObject(m_nodes)[std::to_string(nodeId)] = answer;
    m_file.save(m_nodes);
}

const Json::Value& MysteryCacheData::getJsonData(int nodeId) const {
    return JsonUtil::member(m_nodes, std::to_string(nodeId));
}
