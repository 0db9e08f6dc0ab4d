#pragma once

#include "net/Error.h"

#include <json/value.h>
#include <string>

/// One reply or push, as filters and callbacks get it. Lives for the time of the call only.
struct NetResponse {
    /// Set by whoever has dealt with it for good: nobody after that is called.
    bool handled = false;
    /// 0 is success, else an `Error`. Servers may know others.
    int result = 0;
    int command = 0;
    int sequence = 0;
    /// The player has had to wait for it.
    bool isAwaited = false;
    /// Milliseconds from sending until the frame in which it is delivered.
    float elapsed = 0;
    /// Not 0: the body is no JSON and stands in `text` only.
    int raw = 0;
    /// Null when the body is empty, raw or unreadable.
    Json::Value json;
    /// The body's bytes, deciphered.
    std::string text;
};
