/*
 * Wraps one tip in a one-element array and queues it behind the reply.
 */
#include "server/Request.h"

#include "Classes/configs/TipMsgType.h"
#include "net/Requests.h"

void Request::pushTip(const TipMsgType& tip, int fromUid) {
    Json::Value tips;
    tips.append(jsonObject({{"t", tip.name}, {"from", std::vector{fromUid}}}));
    push(Pushes::kTips, tips);
}
