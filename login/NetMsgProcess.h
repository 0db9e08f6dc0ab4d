#pragma once

struct NetResponse;

/// What every reply and push of the server goes through before its caller gets it.
class NetMsgProcess {
public:
    /// A filter for `GameNet`: takes the player's data out of whatever brings them.
    static void def_netrsp_filter(NetResponse* reply);
};
