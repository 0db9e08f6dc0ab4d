#include "login/NetMsgProcess.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"
#include "net/NetResponse.h"

void NetMsgProcess::def_netrsp_filter(NetResponse* reply) {
    const Json::Value* userData = JsonUtil::find(reply->json, "userdata");
    if (userData) DataManager::SharedManager().syncData(*userData);
}
