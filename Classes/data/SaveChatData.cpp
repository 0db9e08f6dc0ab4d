#include "Classes/data/SaveChatData.h"

#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"

#include <json/value.h>

SaveChatData& SaveChatData::SharedChatData() {
    static SaveChatData shared;
    return shared;
}

bool SaveChatData::readChatData(unsigned uid) {
    // What friends wrote in the meantime can arrive before the login is through. It comes after the rest.
    ChatDataSet& talks = DataManager::SharedManager().getChatDataSet();
    const Json::Value early = m_file.hasPlayer() ? Json::Value() : talks.toJson();
    talks.clearMessages();
    const Json::Value messages = m_file.load(uid);
    for (const Json::Value* list : {&messages, &early})
        for (const Json::Value& message : *list)
            DataManager::SharedManager().chatMessage(message, false, false);
    if (!early.empty()) saveChatData(talks.toJson());
    return !messages.isNull();
}
