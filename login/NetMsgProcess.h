#pragma once

#include <json/forwards.h>

struct NetResponse;

/// What every reply and push of the server goes through before its caller gets it.
class NetMsgProcess {
public:
    /// A filter for `GameNet`. Takes the player's and the union's data out of whatever brings them, and hands
    /// pushes to the data. An error is shown and kept from the caller, unless the command is one of those
    /// whose callers deal with their errors themselves; `BossIsDead` reaches nobody but
    /// `NetRequest::onFailure`.
    static void def_netrsp_filter(NetResponse* reply);

    /// Queues one pushed tip for the ticker.
    static void show_tips(const Json::Value& tip);
};
