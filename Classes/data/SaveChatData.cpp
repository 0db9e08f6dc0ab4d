#include "Classes/data/SaveChatData.h"

#include "Classes/data/DataManager.h"

#include <json/value.h>

SaveChatData& SaveChatData::SharedChatData() {
    static SaveChatData shared;
    return shared;
}

bool SaveChatData::readChatData(unsigned uid) {
    const Json::Value messages = m_file.load(uid);
    for (const Json::Value& message : messages)
        DataManager::SharedManager().chatMessage(message, false, false);
    return !messages.isNull();
}
