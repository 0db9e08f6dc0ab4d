#pragma once

#include <deque>
#include <json/value.h>
#include <string>

class TipMsgType;

/// What another player did for, or with, the player.
struct stTipMsg {
    TipMsgType* type = nullptr;
    std::string from;  ///< the players' names, with "," between them
    Json::Value info;  ///< more about it, by type; may be null
};

/// The tip messages that have come and wait to be shown, the oldest first. They are not saved.
struct TipMsgData {
    std::deque<stTipMsg> messages;
};
